using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

internal static partial class AcademyHud
{
    /// <summary>So far into a wide window the counters reach.</summary>
    internal const float CountersEnd = 974;

    /// <summary>Fame, coins and shards.</summary>
    private static SceneObject Counters(MainHudController hud)
    {
        var counters = new SceneObject("Counters")
        {
            Layout = Place.Fill(),
            Components = { Above(CountersOrder) },
            Children =
            {
                Kit.Bar("lavender").At(Place.TopLeft(136, 46, 226, 40), Place.TopLeft(136, 46, 152, 40)).Part(out ProgressBar experience).With(
                    Kit.Text("", TextStyles.Number).At(Place.Fill(12, 0, 8, 2)).Part(out Label experienceText)),
                Kit.Icon("fame", 128).Named("Fame").At(Place.TopLeft(18, 0, 128, 128)).With(
                    Kit.Text("", TextStyles.Number with { Size = 44 }).At(Place.Center(90, 60, 0, -4)).Part(out Label level)).As(out var star),
                Kit.Pill("coin", "0").Named("Coins").At(Place.TopLeft(410, 30, 250, 72), Place.TopLeft(324, 30, 216, 72)).Part(out Label coins).As(out var coinsPill),
                Kit.Pill("shard", "0", right: 64).Named("Shards").At(Place.TopLeft(CountersEnd - 250, 30, 250, 72), Place.TopLeft(592, 30, 240, 72)).Part(out Label shards).As(out var shardsPill).With(
                    (hud.moreShards = More(hud.OpenStoreIAP)).At(Place.Right(-2, 96, 104))),
            },
        };
        // The count runs up by itself; a bar that eased after each step would stand still until the end.
        experience.FollowTime = 0;
        return counters.With(
            new CurrencyUIController { coinsText = coins, cashText = shards },
            hud.fameUI = new FameUI { textFame = level, textExp = experienceText, imgFill = experience, starGameObject = star },
            new ByWindow { Changed = tall => hud.fameUI.ShowsShare = tall },
            new CounterTargets { Coins = coinsPill.Children[0], Shards = shardsPill.Children[0], Experience = star, Season = hud.BottomLayoutController.Shop.Object });
    }

    /// <summary>Map, settings and the next task.</summary>
    private static SceneObject Corner(MainHudController hud)
    {
        var location = AtTop("map", hud.OpenLocation).At(Place.TopRight(136, 24, 96, 104), Place.TopRight(128, 24, 96, 104));
        var options = AtTop("settings", () => hud.BottomLayoutController.OpenSettings()).At(Place.TopRight(24, 24, 96, 104));
        hud.topLayoutController = new TopLayoutController { location = location.Get<ZTButton>(), options = options.Get<ZTButton>() };
        // The badge of the next task hangs lowest.
        hud.cornerMovement = Movement(280);
        return new SceneObject("Corner")
        {
            Layout = Place.Fill(),
            Components = { hud.topLayoutController, hud.cornerMovement },
            Children = { location.Named("Map"), options.Named("Settings"), TaskAlertScreen.Declare().With(new FoldsAside()) },
        };
    }

    internal static SceneObject More(Action clicked)
    {
        var plus = Kit.Text("+", TextStyles.OnMint with { Size = 84 }).Named("Face").At(Place.Fill(0, 0, 0, 10));
        var button = Kit.Pressable(Looks.RoundMint, plus, clicked).Named("More");
        button.Scale = new Vector2(0.65f);
        return button;
    }

    /// <summary>A round button at the top of the window, which its badge does not leave when it hops.</summary>
    internal static SceneObject AtTop(string icon, Action clicked) => Badged(Kit.Round(icon, clicked), 60, above: 4);

    /// <summary>Puts an alert badge on a button's upper right corner.</summary>
    internal static SceneObject Badged(SceneObject button, float x, ZTButton? badge = null, float above = 18)
    {
        badge ??= new ZTButton();
        badge.alert = Kit.Alert().At(Place.TopLeft(x, -above, 48, 48)).Off();
        return button.With(badge.alert).With(badge);
    }

    /// <summary>Slides its object out of the window while the switch "Away" is on.</summary>
    private static Animator Movement(float distance) => new()
    {
        RealTime = true,
        Controller = new AnimatorController
        {
            new AnimatorState("Here", Still(0)) { Blend = 0.22f },
            new AnimatorState("Gone", Still(distance)) { Blend = 0.16f },
            Transition.If(MainHudController.Away, true, "Gone"),
            Transition.If(MainHudController.Away, false, "Here"),
        },
    };

    private static AnimationClip Still(float y) => new() { { "", Channel.Y, AnimationCurve.Constant(y) } };
}
