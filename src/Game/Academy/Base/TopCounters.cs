/*
 * Builds the row of counters and tells the flying icons where to land. Declare makes the star and
 * the two pills, gives their labels to CurrencyUIController and their icons to FlightTargets, and
 * lets Fame add the level and the experience bar. FlightTargets then passes its lists to the
 * particle controller of each scene that loads.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Fame, coins and shards at the top of the window. What the player gains flies to them.</summary>
public static class TopCounters
{
    public static SceneObject Declare()
    {
        // Made before the rest because both the flight targets and Fame need this same object.
        var star = Kit.Icon("fame", 128).Named("Star");
        var coins = Kit.Pill("coin", "0").Named("Coins").Part(out Label coinsText);
        var shards = Kit.Pill("shard", "0").Named("Shards").Part(out Label shardsText);
        // The button must come after the pill's own children, since the first child serves as
        // flight target below. The HUD is looked up at the press, so it need not exist yet.
        shards.Children.Add(Kit.Round("plus", static () => ZTGameManager.MainHud.OpenStoreIAP(), Looks.RoundMint).Named("More").At(Place.Right(-14, 72, 78)));
        return new SceneObject("Counters")
        {
            Layout = Place.Fill(),
            Components =
            {
                new CurrencyUIController { coinsText = coinsText, cashText = shardsText },
                new FlightTargets
                {
                    Targets = [coins.Children[0], shards.Children[0], star, null],
                    Pictures = [Kit.IconPicture("coin"), Kit.IconPicture("shard"), Kit.IconPicture("fame"), Kit.IconPicture("season-token")],
                },
            },
            Children =
            {
                Fame(star),
                coins.At(Place.TopLeft(410, 30, 250, 72), Place.TopLeft(324, 30, 216, 72)),
                shards.At(Place.TopLeft(724, 30, 250, 72), Place.TopLeft(592, 30, 216, 72)),
            },
        };
    }

    private static SceneObject Fame(SceneObject star)
    {
        var bar = Kit.Bar("lavender", text: "0").Part(out ProgressBar fill).Part(out Label experience);
        star.Children.Add(Kit.Text("0", TextStyles.OnPink with { Size = 40, Outline = Palette.Ink }).Part(out Label level).At(Place.Fill(0, 10)));
        // The bar is told each step of its way.
        fill.FollowTime = 0;
        // ByWindow switches ShowsShare on for tall windows and off again for others.
        var fame = new FameUI { textFame = level, textExp = experience, imgFill = fill, starGameObject = star };
        return new SceneObject("Fame")
        {
            Layout = Place.TopLeft(18, 0, 340, 128),
            Components = { fame, new ByWindow { Changed = tall => fame.ShowsShare = tall } },
            Children = { bar.At(Place.TopLeft(78, 46, 250, 40), Place.TopLeft(78, 46, 176, 40)), star.At(Place.TopLeft(0, 0, 128, 128)) },
        };
    }
}

/// <summary>Tells the flying icons where the counters are. Each scene brings icons of its own.</summary>
internal sealed class FlightTargets : Component
{
    /// <summary>
    /// Runs parallel to Pictures, in the order of CurrencyType: coins 0, cash 1, experience 2,
    /// season 3. The season entry is null because this row has no counter for it.
    /// </summary>
    public required SceneObject?[] Targets { get; init; }
    public required Picture?[] Pictures { get; init; }

    protected override void OnCreate() => Scenes.SceneLoaded += Register;

    /// <summary>
    /// The scene already open may have loaded before the subscription, so it is registered by hand.
    /// </summary>
    protected override void OnStart() => Register(Scenes.Current);

    /// <summary>
    /// Scenes outlives this component; without unsubscribing, its event would go on calling a
    /// destroyed one.
    /// </summary>
    protected override void OnDestroy() => Scenes.SceneLoaded -= Register;

    private void Register(Scene scene)
    {
        // A scene without a particle controller is passed over; the next load tries again.
        if (Zevra.ParticleController is not { } flights) return;
        flights.ParticleTargets = Targets;
        flights.ParticleSprites = Pictures;
    }
}
