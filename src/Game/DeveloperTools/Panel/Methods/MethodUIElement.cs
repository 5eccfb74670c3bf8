using Encore.Engine;

namespace Encore.Game;

/// <summary>The row of one cheat. A press unfolds its inputs and the button that runs it.</summary>
public sealed class MethodUIElement : Component
{
    private static MethodUIElement? LastPressed;

    public required SceneObject ExtraPanel;
    public required Button Apply, head;
    public required CheatMethodInfo cheat;
    public required List<ParameterUIElement> Parameters;

    /// <summary>Hears of a cheat that fails.</summary>
    public required Action<string> report;

    public void OnImportantChanged(bool value) => CheatsManager.SaveDB();

    internal static SceneObject Declare(CheatMethodInfo method, Action<string> report)
    {
        var inputs = method.Parameters.Select(ParameterUIElement.Declare).ToArray();
        var extra = Kit.Column(10, [.. inputs, Kit.Mint("Apply").At(Place.Right(0, 280, 96)).Part(out Button apply)]).At(Place.TopStrip(0, 0)).Off();
        extra.Get<Column>()!.Padding = new(32, 4, 24, 12);
        return Kit.Column(6, Head(method.MethodName, method.MethodDescription, null).Part(out Button head), extra).Named(method.MethodName).At(Place.TopStrip(0, 0))
            .With(new MethodUIElement
            {
                ExtraPanel = extra,
                Apply = apply,
                head = head,
                cheat = method,
                Parameters = [.. inputs.Select(static input => input.Get<ParameterUIElement>()!)],
                report = report,
            });
    }

    /// <summary>A plate to press, with a name over a description.</summary>
    internal static SceneObject Head(string title, string description, Action? clicked, string note = "")
    {
        var right = note.Length > 0 ? 210 : 70;
        var face = new SceneObject("Face") { Layout = Place.Fill() }.With(
            Kit.Text(title, TextStyles.Heading).At(Place.TopStrip(12, 46, 32, right)),
            Kit.Text(description, TextStyles.Quiet).At(Place.TopStrip(56, 38, 32, 70)),
            Kit.Text(note, TextStyles.Quiet with { Align = TextAlign.Right }).At(Place.TopRight(76, 16, 130, 40)),
            Kit.Image(Kit.Piece("chevron"), 28, 42).At(Place.Right(28, 28, 42)));
        return Kit.Pressable(Looks.Row, face, clicked).Named(title).At(Place.TopStrip(0, 112));
    }

    protected override void OnCreate()
    {
        head.Clicked = Toggle;
        Apply.Clicked = Run;
    }

    private void Toggle()
    {
        var before = LastPressed.OrNone();
        before?.Unfold(false);
        LastPressed = before == this ? null : this;
        LastPressed?.Unfold(true);
    }

    private void Unfold(bool open)
    {
        ExtraPanel.Active = open;
        head.Look = open ? Looks.RowSelected : Looks.Row;
        if (!open) return;
        ResetInputs();
        Object.Parent!.Get<Column>()!.Rebuild();
        Object.GetInParents<ScrollView>()?.Reveal(Object);
    }

    private void Run()
    {
        var values = Parameters.ConvertAll(static input => input.GetObjectValue());
        if (values.IndexOf(null) is >= 0 and var invalid)
        {
            Parameters[invalid].noBoolParameter.Refuse();
            return;
        }
        try
        {
            CheatMethodInvoker.Invoke(CheatMethodInvoker.GetInvokeInfo(cheat, [.. values!]));
        }
        catch (Exception error)
        {
            Log.Exception(error, cheat.MethodName);
            report($"{cheat.MethodName} failed: {error.Message}");
        }
        ResetInputs();
    }

    private void ResetInputs()
    {
        foreach (var input in Parameters) input.ResetValues();
    }
}
