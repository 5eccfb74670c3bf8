using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The hall's notes: a bubble that pops up clear of the floor, where drops are to be taken, and of the tray.</summary>
internal static class HallNoteScreen
{
    public static SceneObject Declare(PopUpInfoController note)
    {
        var card = Kit.Frame("bubble").Named("Card").At(Place.Fill()).With(new CanvasGroup());
        var text = Kit.Paragraph("", TextStyles.Body.Centered()).Part(out Label label);
        label.VerticalAlign = VerticalAlign.Middle;
        note.tmpro = label;
        if (note is PopUpInfoTutorialController) card.With(text.At(Place.Fill(30, 8, 30, 16)));
        else
        {
            note.sprites = NoteScreen.Pictures();
            var close = Kit.Close().Part<Button>(out note.closeButton);
            card.With(
                Kit.Icon("info", 80).At(Place.Left(22, 80, 80, 4)).Part<Image>(out note.Icon),
                text.At(Place.Fill(118, 8, 44, 16)),
                new SceneObject("Corner") { Layout = Place.TopRight(14, 12, 0, 0), Scale = new(0.7f), Children = { close.At(Place.Center(96, 104)) } });
        }
        return new SceneObject("Note") { Components = { note, new Animator { Controller = Movement } }, Children = { card.Off() } }
            .At(Place.Top(144, 680, 136), Place.Bottom(456, 680, 136));
    }

    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("Hidden", new AnimationClip { { "Card", AnimationClip.Active(1) } }) { Transitions = { Transition.If("Enabled", true, "Shown") } },
        new AnimatorState("Shown", new AnimationClip
        {
            { "Card", AnimationClip.Active(0) },
            { "Card", Channel.Scale, AnimationCurve.Between(0.6f, 1, 0.26f, Easing.OutBack) },
            { "Card", Channel.Alpha, AnimationCurve.Between(0, 1, 0.12f) },
        }) { Transitions = { Transition.If("Enabled", false, "Leaves") } },
        new AnimatorState("Leaves", new AnimationClip { { "Card", Channel.Alpha, AnimationCurve.Between(1, 0, 0.16f) } }) { Next = "Hidden" },
    };
}
