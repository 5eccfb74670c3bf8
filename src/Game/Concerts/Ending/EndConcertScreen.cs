using Encore.Engine;

namespace Encore.Game;

/// <summary>The end panel, as a part of a concert game's own interface.</summary>
internal static class EndConcertScreen
{
    public static SceneObject Declare()
    {
        var panel = new PopupEndConcert { extraPercent = 25, anim = new Animator { RealTime = true, Controller = Movement } };
        return new SceneObject(nameof(PopupEndConcert))
        {
            Layout = Place.Fill(),
            Components = { new CanvasGroup(), panel.anim, panel },
            Children =
            {
                Kit.Overlay().Named("Shade"),
                Kit.ColumnCard("@Concert_Over", 760, 24,
                    panel.offer = new SceneObject("Offer") { Layout = Place.TopStrip(0, 280) }.With(
                        Kit.Text("", TextStyles.Heading.Centered()).At(Place.TopStrip(0, 48)).Part(out panel.textRewartType),
                        Kit.Text("", TextStyles.Heading with { Size = 64, Align = TextAlign.Center }).At(Place.TopStrip(52, 84)).Part(out panel.textReward),
                        Kit.Pink("@Concert_ExtraVideo", icon: "video").At(Place.Bottom(0, 360, 120)).Part(out panel.AdButton)),
                    Kit.Mint("@Stage_Home").At(Place.Center(480, 120)).Part(out panel.ExitButton)).Named("Card"),
            },
        }.Off();
    }

    private static AnimatorController Movement { get; } = PopupMotion.Make(static () => new NoHook(), static () => new NoHook());

    private sealed class NoHook : StateHook;
}
