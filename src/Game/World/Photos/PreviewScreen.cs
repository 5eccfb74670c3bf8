using Encore.Engine;

namespace Encore.Game;

/// <summary>A card that was tapped: it turns and comes to the front.</summary>
internal static class PreviewScreen
{
    public static SceneObject Declare()
    {
        var popup = new RiroCardPreviewPopup();
        popup.paper = PhotoPaper.Declare(PhotoPaper.Large, out popup.image, out popup.caption).Named("Front");
        popup.turning = new Animator { RealTime = true, Controller = Turning };
        var card = new SceneObject("Card")
        {
            // The counters at the top stay lit.
            Layout = Place.Center(0, 0, 0, -62),
            Components = { popup.turning },
            Children =
            {
                popup.paper.With(Kit.Close(popup.OnCloseButton)),
                Kit.Frame("photo-back").Named("Back").At(Place.Center(607, 784)).Off(),
            },
        };
        return PopupFrame.Declare(RiroCardPreviewPopup.PopupName, popup, card);
    }

    private static AnimatorController Turning { get; } = new()
    {
        new AnimatorState("Still"),
        new AnimatorState("Turn", new AnimationClip
        {
            { "Back", AnimationClip.Active(0, 0.14f) },
            { "Back", Channel.ScaleX, AnimationCurve.Between(1, 0.02f, 0.14f, Easing.InQuad) },
            { "Front", AnimationClip.Active(0.14f) },
            { "Front", Channel.ScaleX, new AnimationCurve((0.14f, 0.02f, Easing.OutBack), (0.42f, 1)) },
        }) { Next = "Still" },
    };
}
