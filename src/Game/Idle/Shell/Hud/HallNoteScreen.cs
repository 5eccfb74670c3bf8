using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The hall's notes: a bubble that pops up clear of the floor, where drops are to be taken, and of the tray.</summary>
internal static class HallNoteScreen
{
    /// <summary>From here on a window has room for a note between the clock and the buttons in the corner.</summary>
    public const float RoomyWindow = 1900;

    private const float Width = 680, Height = 136;

    /// <summary>So far from the middle the gift of the stage bar ends, and so far from the right edge the buttons begin.</summary>
    private const float StageBar = 236, Buttons = 252;

    public static SceneObject Declare(PopUpInfoController note)
    {
        var card = Kit.Frame("bubble").Named("Card").At(Place.Fill()).With(new CanvasGroup());
        var text = Kit.Paragraph("", TextStyles.Small.Centered()).Part(out Label label);
        label.VerticalAlign = VerticalAlign.Middle;
        note.tmpro = label;
        if (note is PopUpInfoTutorialController) card.With(text.At(Place.Fill(30, 8, 30, 16)));
        else
        {
            note.sprites = NoteScreen.Pictures();
            var close = Kit.Close().Part<Button>(out note.closeButton);
            card.With(
                Kit.Icon("info", 60).At(Place.Left(18, 60, 60, 4)).Part<Image>(out note.Icon),
                text.At(Place.Fill(84, 8, 28, 16)),
                new SceneObject("Corner") { Layout = Place.TopRight(14, 12, 0, 0), Scale = new(0.7f), Children = { close.At(Place.Center(96, 104)) } });
        }
        return new SceneObject("Note") { Components = { note, new Animator { Controller = Movement } }, Children = { card.Off() } }
            .At(Place.Top(144, Width, Height), Place.Bottom(456, Width, Height));
    }

    /// <summary>Off the stage, which is to be admired, wherever the window has room. In bonus time that is below the countdown.</summary>
    public static RectLayout PlaceIn(float window, bool isInBonus = false)
    {
        if (ByWindow.IsTall) return Place.Bottom(456, Width, Height);
        if (isInBonus) return Place.TopRight(40, 220, Width, Height);
        if (window < RoomyWindow) return Place.Top(144, Width, Height);
        var width = Math.Min(Width, window / 2 - StageBar - Buttons);
        return Place.Top(26, width, 128, StageBar + width / 2);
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
