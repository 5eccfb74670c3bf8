/*
 * Builds and runs one row of the cheat list. Declare makes the plate and the folded part, then
 * Initialize adds an input for each parameter and sets both buttons. A press on the plate goes to
 * Toggle, which first folds the row noted in the shared LastPressed, so that one row is open at a
 * time. Apply goes to Run, which reads the inputs, invokes the cheat and then acknowledges it or
 * reports the error.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The row of one cheat. A press unfolds its inputs and the button that runs it.</summary>
public sealed class MethodUIElement : Component
{
    /// <summary>
    /// Shared by all rows. Refilling the list removes its rows, so this may still point at one that
    /// is gone; Toggle therefore passes it through OrNone.
    /// </summary>
    private static MethodUIElement? LastPressed;

    public required SceneObject ExtraPanel, MethodsContainer;
    public required Button Apply, head;

    /// <summary>Hears of a cheat that fails.</summary>
    public required Action<string> report;

    public List<ParameterUIElement> Parameters { get; } = [];

    /// <summary>Gives the row the inputs of a cheat, and has its buttons unfold and run it.</summary>
    public void Initialize(CheatMethodInfo cheat)
    {
        foreach (var parameter in cheat.Parameters)
        {
            MethodsContainer.Children.Add(ParameterUIElement.Declare(parameter).Part(out ParameterUIElement input));
            Parameters.Add(input);
        }
        MethodsContainer.Active = Parameters.Count > 0;
        (head.Clicked, Apply.Clicked) = (Toggle, () => Run(cheat));
    }

    public void OnImportantChanged(bool value) => CheatsManager.SaveDB();

    internal static SceneObject Declare(CheatMethodInfo method, Action<string> report)
    {
        var inputs = Kit.Column(10).At(Place.TopStrip(0, 0));
        var extra = Kit.Column(10, inputs, Kit.Mint("Apply").At(Place.Right(0, 280, 96)).Part(out Button apply)).At(Place.TopStrip(0, 0)).Off();
        extra.Get<Column>()!.Padding = new(32, 4, 24, 12);
        var row = Kit.Column(6, Head(method.MethodName, method.MethodDescription, null).Part(out Button head), extra).Named(method.MethodName).At(Place.TopStrip(0, 0));
        var element = new MethodUIElement { ExtraPanel = extra, MethodsContainer = inputs, Apply = apply, head = head, report = report };
        // Gives the head its click, as it was made with none.
        element.Initialize(method);
        return row.With(element);
    }

    /// <summary>A plate to press, with a name over a description.</summary>
    internal static SceneObject Head(string title, string description, Action? clicked, string note = "")
    {
        // With a note beside it, the title stops 210 from the right edge instead of 70.
        var right = note.Length > 0 ? 210 : 70;
        var face = new SceneObject("Face") { Layout = Place.Fill() }.With(
            Kit.Text(title, TextStyles.Heading).At(Place.TopStrip(12, 46, 32, right)),
            Kit.Text(description, TextStyles.Quiet).At(Place.TopStrip(56, 38, 32, 70)),
            Kit.Text(note, TextStyles.Quiet with { Align = TextAlign.Right }).At(Place.TopRight(76, 16, 130, 40)),
            Kit.Image(Kit.Piece("chevron"), 28, 42).At(Place.Right(28, 28, 42)));
        var plate = Kit.Pressable(Looks.Row, face, clicked).Named(title).At(Place.TopStrip(0, 112));
        // As wide as the window, it would grow out of its list.
        plate.Get<Button>()!.Bounces = false;
        return plate;
    }

    /// <summary>
    /// A row hidden while it still says "Called" gets its usual text back when it is shown again.
    /// </summary>
    protected override void OnEnable() => Apply.Label!.Text = nameof(Apply);

    private void Toggle()
    {
        var before = LastPressed.OrNone();
        before?.Unfold(false);
        // Press A and it opens; press B and A folds while B opens; press B again and none is open.
        LastPressed = before == this ? null : this;
        LastPressed?.Unfold(true);
    }

    private void Unfold(bool open)
    {
        ExtraPanel.Active = open;
        head.Look = open ? Looks.RowSelected : Looks.Row;
        if (!open) return;
        ResetInputs();
        // The column is laid out again before the scroll, so that Reveal works with the unfolded
        // height.
        Object.Parent!.Get<Column>()!.Rebuild();
        Object.GetInParents<ScrollView>()?.Reveal(Object);
    }

    private void Run(CheatMethodInfo cheat)
    {
        var values = Parameters.ConvertAll(static input => input.GetObjectValue());
        // Null marks an input that cannot be read as its type. The first such field refuses, the
        // cheat does not run, and the inputs keep what was entered.
        if (values.IndexOf(null) is >= 0 and var invalid)
        {
            Parameters[invalid].noBoolParameter.Refuse();
            return;
        }
        try
        {
            CheatMethodInvoker.Invoke(CheatMethodInvoker.GetInvokeInfo(cheat, [.. values!]));
            // The cheat may have closed the panel, and a hidden row has nobody to show the
            // acknowledgement to.
            if (Object.ActiveInHierarchy) StartRoutine(Acknowledge());
        }
        catch (Exception error)
        {
            Log.Exception(error, cheat.MethodName);
            report($"{cheat.MethodName} failed: {error.Message}");
        }
        // Reached after success and failure alike; only the early return above skips it.
        ResetInputs();
    }

    /// <summary>Most cheats work out of sight, behind the panel.</summary>
    private IEnumerator<Wait> Acknowledge()
    {
        Apply.Label!.Text = "Called";
        yield return Wait.RealSeconds(1);
        Apply.Label.Text = nameof(Apply);
    }

    private void ResetInputs()
    {
        foreach (var input in Parameters) input.ResetValues();
    }
}
