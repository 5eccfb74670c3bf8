using Encore.Engine;

namespace Encore.Game;

/// <summary>How a short note looks and moves: it drops in from above, and leaves the same way.</summary>
internal static class NoteScreen
{
    /// <summary>Icons in the order of <see cref="PopUpInfoController.TypeInfo"/>.</summary>
    private static readonly string[] Icons = ["concert", "food", "decorate", "rest", "shop", "chat", "fame", "coin", "shard", "info", "quests", "trash"];

    public static Picture?[] Pictures() => [.. Icons.Select(Kit.IconPicture)];

    public static SceneObject Declare(PopUpInfoController note)
    {
        var card = Kit.Note("info", "").Named("Card").At(Place.Top(NotePlace.UsualTop, 0, NotePlace.Height)).With(new NotePlace(), new CanvasGroup());
        note.tmpro = card.Find("Text")!.Get<Label>();
        note.Icon = card.Find("Image")!.Get<Image>();
        note.sprites = Pictures();
        if (note is PopUpInfoTutorialController)
        {
            // Words alone: any press closes it.
            note.Icon!.Object.Active = false;
            card.Get<Row>()!.Padding = Kit.Piece("note").Content;
        }
        else card.With(Kit.SmallClose().Part<Button>(out note.closeButton));
        return new SceneObject("Note")
        {
            Layout = Place.Fill(),
            Components = { note, new Animator { Controller = Movement } },
            Children = { card.Off() },
        };
    }

    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("Hidden", new AnimationClip { { "Card", AnimationClip.Active(1) } }) { Transitions = { Transition.If("Enabled", true, "Shown") } },
        new AnimatorState("Shown", new AnimationClip
        {
            { "Card", AnimationClip.Active(0) },
            { "Card", Channel.Y, AnimationCurve.Between(280, 0, 0.3f, Easing.OutBackBy(1.2f)) },
            { "Card", Channel.Alpha, AnimationCurve.Between(0, 1, 0.12f) },
        }) { Transitions = { Transition.If("Enabled", false, "Leaves") } },
        new AnimatorState("Leaves", new AnimationClip
        {
            { "Card", Channel.Y, AnimationCurve.Between(0, 280, 0.18f, Easing.InCubic) },
            { "Card", Channel.Alpha, AnimationCurve.Between(1, 0, 0.18f) },
        }) { Next = "Hidden" },
    };
}
