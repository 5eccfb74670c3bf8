/*
 * Switches one panel between a list of collections and a list of variables, and applies or drops
 * pending edits. OnCollection and the search text together decide what is listed: ShowPage resets
 * the text after a change of collection, and Filter fills the lists from both. The rows stage
 * their edits in PendingEdits, whose CountChanged event shows or hides the foot buttons. Save and
 * Cancel act on the opened collection, or on every edit when none is open.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Browses the saved variables by collection or by name. Nothing reaches the save before "Save".</summary>
public sealed class GodModeVarsCheatsUISection : CheatsUISection
{
    /// <summary>
    /// Counts matching paths before they are resolved and checked by CanShow, so fewer rows than
    /// this may appear though more variables match.
    /// </summary>
    private const int MostMatches = 15;

    public required VirtualList<Collection> collectionsContent;
    public required VirtualList<Line> variablesContent;
    public required SceneObject collectionsPage, variablesPage, nothingFound, FootButtons;
    public required TextField filterText;
    public required Button filterClear, cancel, save, returnFromCollection;

    private List<Collection> Collections = [];
    /// <summary>
    /// Is -1 while no collection is open. IndexOf gives the same number for a collection it does
    /// not find, so opening such a one leads back to the list.
    /// </summary>
    private int OnCollection = -1;

    /// <summary>A variable in the list, and whether its title names its collection too.</summary>
    public readonly record struct Line(VariableBase Variable, bool HasFullPath);

    private Collection? Opened => OnCollection < 0 ? null : Collections[OnCollection];

    public void Open(Collection collection)
    {
        OnCollection = Collections.IndexOf(collection);
        ShowPage();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Collections = SaveManager.SaveScritableFile.Collections.Collections;
        filterText.Changed = _ => Filter();
        filterClear.Clicked = () => filterText.Enter("");
        (returnFromCollection.Clicked, save.Clicked, cancel.Clicked) = (Return, Save, Cancel);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        PendingEdits.CountChanged += OnCountChanged;
        Return();
        FootButtons.Active = false;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        PendingEdits.CountChanged -= OnCountChanged;
    }

    private void OnCountChanged() => FootButtons.Active = PendingEdits.In(null).Count > 0;

    private void Return()
    {
        OnCollection = -1;
        ShowPage();
    }

    private void ShowPage()
    {
        returnFromCollection.Interactable = Opened is not null;
        returnFromCollection.Label!.Text = TextTags.Escape(Opened is null ? "< Return" : $"< Return from \"{Opened.nameCollection}\"");
        FootButtons.Active = PendingEdits.In(Opened).Count > 0;
        filterText.Text = "";
        Filter();
    }

    private void Filter()
    {
        var text = filterText.Text;
        var listsCollections = Opened is null && text.Length == 0;
        filterClear.Object.Active = text.Length > 0;
        (collectionsPage.Active, variablesPage.Active) = (listsCollections, !listsCollections);
        // The catalogue's first collection is the one for what is no longer used.
        if (listsCollections) collectionsContent.Items = Collections[1..];
        else
        {
            // Inside a collection named "Shop" the text "gold" becomes the key "Shop:gold";
            // outside, it is searched as typed. Opened is not null where the text is empty,
            // because that pair has taken the branch above.
            var found = text.Length == 0 ? Opened!.GetVariables() : Search(Opened is null ? text : $"{Opened.nameCollection}:{text}");
            variablesContent.Items = [.. found.Where(VariableUIElement.CanShow).Select(variable => new Line(variable, Opened is null))];
            variablesContent.Reveal(0);
        }
        nothingFound.Active = !listsCollections && variablesContent.Items.Count == 0;
    }

    /// <summary>
    /// Splits at the first colon alone: "Shop:gold:max" gives "Shop" and "gold:max". Every path
    /// must hold a colon, since the second part is read without a check.
    /// </summary>
    private static IEnumerable<VariableBase> Search(string key) => SaveManager.GetPersistentVariableMatchWith(key).Take(MostMatches)
        .Select(static path => path.Split(':', 2))
        .Select(static names => SaveManager.GetPersistentVariableBase(names[0], names[1]))
        .OfType<VariableBase>();

    private void Save()
    {
        var edited = PendingEdits.In(Opened);
        // The test itself does the saving. Of three edits with one refused, two are written and
        // leave the pending list, and the third is kept. TrySave may drop entries meanwhile
        // because In returns a new list.
        var refused = edited.FindAll(static variable => !PendingEdits.TrySave(variable));
        if (refused.Count == 0)
        {
            NotifyResult("Variables saved: " + Numbers.Plain(edited.Count));
            Return();
            return;
        }
        NotifyResult("Not of its type, still pending: " + string.Join(", ", refused.Select(static variable => variable.FullPath)));
        save.Refuse();
        // Unlike Return, this keeps the collection and the search, so that the refused edits can
        // be mended where they are.
        Filter();
    }

    private void Cancel()
    {
        foreach (var variable in PendingEdits.In(Opened)) PendingEdits.Drop(variable.IdVariable);
        Return();
    }
}
