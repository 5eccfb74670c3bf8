using Encore.Engine;

namespace Encore.Game;

/// <summary>The end panel, as a part of a concert game's own interface.</summary>
internal static class EndConcertScreen
{
    public static SceneObject Declare()
    {
        var card = Kit.ColumnCard("@Concert_Over", 940, 22,
            Kit.Text("@Concert_Winnings", TextStyles.Heading.Centered()).At(Place.TopStrip(0, 48)),
            Kit.Inset(Kit.Row(44, Won("coin", out var coins), Won("shard", out var shards), Won("fame", out var fame)).At(Place.Fill())).At(Place.TopStrip(0, 150)),
            Kit.Paragraph("", TextStyles.Quiet.Centered()).Part(out Label note),
            Kit.Plate(
                Kit.Text("", TextStyles.Strong).At(Place.TopStrip(22, 40, 40, 340)).Part(out Label kind),
                Kit.Text("", TextStyles.Heading with { Size = 56 }).At(Place.TopStrip(60, 72, 40, 340)).Part(out Label extra),
                Kit.Pink("@Concert_ExtraVideo", icon: "video").At(Place.Right(24, 300, 112, 4)).Part(out Button video)).Named("Offer").At(Place.TopStrip(0, 164)).As(out var offer)).Named("Card");
        shards.Object.Parent!.Children[0].With(Kit.Icon("gift", 60).Named("Present").At(Place.BottomLeft(-18, -10, 60, 60)).As(out var present));
        // In the corner, or far below the card: the player was tapping the middle until a moment ago.
        var home = Kit.Mint("@Stage_Home").At(Place.BottomRight(36, 32, 500, 120), Place.Bottom(100, 560, 120)).Part(out Button leave);
        var panel = new PopupEndConcert
        {
            extraPercent = 25,
            anim = new Animator { RealTime = true, Controller = Movement },
            wonCoins = coins,
            wonShards = shards,
            wonFame = fame,
            present = present,
            note = note,
            offer = offer,
            confetti = Kit.Effect(Effects.Confetti).At(Place.Center(0, 0, 0, 260)),
            textRewartType = kind,
            textReward = extra,
            AdButton = video,
            ExitButton = leave,
        };
        return new SceneObject(nameof(PopupEndConcert))
        {
            Layout = Place.Fill(),
            Components = { new CanvasGroup(), panel.anim, panel },
            Children = { Kit.Overlay().Named("Shade"), card, home, panel.confetti },
        }.Off();
    }

    /// <summary>An amount beside the icon of its currency.</summary>
    public static SceneObject Won(string icon, out Label amount) => new SceneObject(icon)
    {
        Layout = Place.Center(0, 100),
        Components = { new Row { Gap = 8, FitsWidth = true } },
    }.With(Kit.Icon(icon, 92), Kit.Text("", TextStyles.Heading with { Size = 56 }).Part(out amount));

    private static AnimatorController Movement { get; } = PopupMotion.Make(static () => new NoHook(), static () => new NoHook());

    private sealed class NoHook : StateHook;
}
