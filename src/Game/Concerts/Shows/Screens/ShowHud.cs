using Encore.Engine;

namespace Encore.Game;

/// <summary>The pieces of the interface that both tap concerts show.</summary>
internal static class ShowHud
{
    private const float PillWidth = 210, PillHeight = 68;

    public static SceneObject Back() => Kit.Round("back").Named("Back").At(Place.TopLeft(24, 24, 96, 104));

    /// <summary>The countdown, which freezes over while an ability holds it.</summary>
    public static SceneObject Countdown(out TimerUiManager timer)
    {
        var pill = Kit.Pill("clock", "").Named("Timer").At(Place.Top(26, 234, 72, 12)).Part(out Label text);
        var frost = new SceneObject("Frost") { Layout = Place.Fill(), Components = { new CanvasGroup { Alpha = 0 }.As(out var group) } }.With(
            Kit.Frame("timer-frost").At(Place.TopLeft(-8, -14, 250, 110)),
            Kit.Ring(out var fill).At(Place.Left(-32, 96, 96)));
        return pill.With(frost).With(timer = new TimerUiManager { text = text, groupPause = group, timerFill = fill });
    }

    /// <summary>Says what to tap.</summary>
    public static SceneObject Hint(string text) =>
        Kit.Note("hand", text).Named("Hint").At(Place.Bottom(36, 0, 104), Place.Top(240, 0, 104)).Off();

    /// <summary>The tappers' counters, their combo, and the area in which they come.</summary>
    /// <param name="underBar">In a wide window the counters hang under a bar, in one column.</param>
    /// <param name="left">What is taken at the left edge.</param>
    /// <param name="tappers">Their manager, on the same object.</param>
    public static SceneObject Tappers(bool underBar, float left, out ConcertTappersManager tappers)
    {
        var counters = Kit.Grid(new(PillWidth, PillHeight), 0,
            Counter("coin", out var coins), Counter("shard", out var shards), Counter("fame", out var fame), Counter("gift", out var gifts)).Named("Counters");
        var grid = counters.Get<Grid>()!;
        (grid.Gap, grid.CentersLastLine) = (new(44, 20), true);
        counters.With(new ByWindow
        {
            Wide = underBar ? Place.TopRight(28, 126, PillWidth, 4 * PillHeight + 60) : Place.TopRight(28, 28, 2 * PillWidth + 44, 2 * PillHeight + 20),
            Tall = Place.Top(150, 4 * PillWidth + 3 * 44, PillHeight, 12),
            Changed = tall => grid.Columns = tall ? 4 : underBar ? 1 : 2,
        });

        var digits = TextStyles.OnPink with { Size = 84 };
        var combo = Kit.Frame("combo",
            Kit.Text("", digits with { Color = Palette.DeepPink }).At(Place.Center(124, 100, 0, -5)).Part(out Label shadow),
            Kit.Text("", digits).At(Place.Center(124, 100, 0, 2)).Part(out Label count),
            Kit.Text("@Concert_Combo", TextStyles.Number with { Size = 34 }).At(Place.Bottom(-36, 220, 44))).At(Place.Center(220, 220));

        var free = new SceneObject("Free").At(Place.Fill(left + 10, underBar ? 120 : 200, 270, 145), Place.Fill(left + 10, 345, 10, 380));
        var target = new SceneObject("Target");
        tappers = new ConcertTappersManager
        {
            tappers = TapperKinds.OfConcerts(),
            clearance = TapperKinds.Radius,
            freeArea = free,
            worldTarget = target,
            counters = counters,
            coinsDisplay = coins,
            shardsDisplay = shards,
            fameDisplay = fame,
            giftsDisplay = gifts,
            comboDisplayA = count,
            comboDisplayB = shadow,
        };
        return new SceneObject("Tappers") { Layout = Place.Fill() }.With(tappers).With(
            counters, new SceneObject("Combo").At(Place.Right(30, 220, 220, underBar ? -70 : 40), Place.BottomRight(24, underBar ? 180 : 150, 220, 220)).With(combo), free, target);
    }

    private static SceneObject Counter(string icon, out Label value) => Kit.Pill(icon, "", right: 14).At(Place.Center(PillWidth, PillHeight)).Part(out value);
}
