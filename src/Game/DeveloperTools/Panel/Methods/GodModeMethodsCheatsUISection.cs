/*
 * Fills one list with either the classes of cheats or the cheats of the open class. OnCreate reads
 * the cheats once and ties the filter and the buttons to the list; from then on each change of
 * class or filter ends in Fill, which builds the rows anew. OnClass is a place in Class and
 * chooses between the two views.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Lists the classes of cheats, and the methods of the class that is opened.</summary>
public sealed class GodModeMethodsCheatsUISection : CheatsUISection
{
    private const string Return = "< Return";

    public required SceneObject methodsContent;
    public required TextField filterText;
    public required Button filterClear, returnFromClass;

    private CheatMethodInfo[] methods = [];

    public IReadOnlyList<string> Class { get; private set; } = [];

    /// <summary>The place of the open class; -1 while none is.</summary>
    public int OnClass { get; private set; } = -1;

    public override void Enable()
    {
        base.Enable();
        ShowUnfiltered(-1);
    }

    /// <summary>
    /// Keeps the filter, unlike ShowUnfiltered, so that a class opened from a filtered list shows
    /// only its matching cheats. -1 goes back to the classes and switches the return button off.
    /// </summary>
    public void OpenClass(int index)
    {
        OnClass = index;
        returnFromClass.Interactable = index >= 0;
        // The text begins with "<", so it is escaped lest the label take it for a tag.
        returnFromClass.Label!.Text = TextTags.Escape(index < 0 ? Return : $"{Return} from \"{Class[index]}\"");
        Fill();
    }

    internal static SceneObject Declare()
    {
        var list = Kit.Column(10).Named("List");
        var bar = new SceneObject("Bar") { Layout = Place.TopStrip(0, 0), Components = { new RowOrColumn { Gap = 12 } } }.With(
            Kit.Button(Looks.Cream, Return, textSize: 28).At(Place.Center(620, 92), Place.TopStrip(0, 92)).Part(out Button back),
            Kit.Row(12,
                Kit.Field("", "Filter").At(Place.TopStrip(0, 88)).Part(out TextField filter),
                Kit.SmallClose().Part(out Button clear)).At(Place.TopStrip(0, 88)));
        return Kit.Column(12, bar, Kit.Inset(Kit.Scroll(list)).At(Place.Fill())).Named("Methods")
            .With(new GodModeMethodsCheatsUISection { name = "Methods", methodsContent = list, filterText = filter, filterClear = clear, returnFromClass = back });
    }

    protected override void OnCreate()
    {
        // Subscribes the section to the results that CheatsManager announces.
        base.OnCreate();
        methods = CheatMethodInvoker.GetAllCheatMethods();
        Class = [.. methods.Select(static method => method.ClassName).Distinct()];
        filterText.Changed = _ => Fill();
        filterClear.Clicked = () => ShowUnfiltered(OnClass);
        returnFromClass.Clicked = () => ShowUnfiltered(-1);
    }

    private void ShowUnfiltered(int classIndex)
    {
        filterText.Text = "";
        OpenClass(classIndex);
    }

    /// <summary>The filter keeps the cheats whose class, name or description holds its text, and the classes that have any.</summary>
    private void Fill()
    {
        // Every string contains the empty one, so an empty filter keeps all cheats. Spaces around
        // the words do not count, though a field with only spaces still offers the clear button.
        var wanted = filterText.Text.Trim();
        filterClear.Object.Active = filterText.Text.Length > 0;
        var found = Array.FindAll(methods, method => Holds(method.ClassName) || Holds(method.MethodName) || Holds(method.MethodDescription));
        List<SceneObject> rows = OnClass >= 0
            ? [.. found.Where(method => method.ClassName == Class[OnClass]).Select(method => MethodUIElement.Declare(method, NotifyResult))]
            : [.. found.GroupBy(static method => method.ClassName).Select(ClassButton)];
        // Also makes sure that rows[0] exists for the scroll below.
        if (rows.Count == 0) rows.Add(Kit.Text("No cheat matches the filter.", TextStyles.Quiet.Centered()).At(Place.TopStrip(0, 96)));

        // A copy is walked, since Remove takes the row out of Children.
        foreach (var row in methodsContent.Children.ToArray()) row.Remove();
        foreach (var row in rows) methodsContent.Children.Add(row);
        methodsContent.Parent!.Get<ScrollView>()!.Reveal(rows[0], atOnce: true);

        bool Holds(string text) => text.Contains(wanted, StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>
    /// The place is looked up in Class, not taken from the filtered groups: when the filter leaves
    /// only the third class, its button must open 2, not 0. The count covers only the cheats that
    /// passed the filter.
    /// </summary>
    private SceneObject ClassButton(IGrouping<string, CheatMethodInfo> cheats) =>
        MethodUIElement.Head(cheats.Key, cheats.First().ClassDescription, () => OpenClass(Class.ToList().IndexOf(cheats.Key)), cheats.Count() == 1 ? "1 cheat" : $"{cheats.Count()} cheats");
}
