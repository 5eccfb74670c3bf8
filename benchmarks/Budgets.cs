/*
 * Lists the promises that the program measures and prints one after the other, in this order. The
 * costs of a screen come from a shared lazy FrameCost, so its bytes and its milliseconds are read
 * from the same run, and a screen with no promise chosen is not run. The other promises measure
 * when asked or are spread in from the classes that keep them.
 */
namespace Encore.Benchmarks;

internal static class Budgets
{
    /// <summary>
    /// Whichever promise asks first pays for the run. Lazy keeps an exception too, and throws it
    /// again at the next promise of the same screen.
    /// </summary>
    private static readonly Lazy<FrameCost> Crowded = new(() => FrameCost.Of(Examples.CrowdedScreen));
    private static readonly Lazy<FrameCost> Moving = new(() => FrameCost.Of(Examples.MovingSprites));
    /// <summary>
    /// The script plays to its end before FrameCost warms up and measures, so moving in is not part
    /// of the cost.
    /// </summary>
    private static readonly Lazy<FrameCost> Academy = new(() => FrameCost.Of(Household.Game, Script.Of(Household.MoveIn())));
    private static readonly Lazy<FrameCost> Decorating = new(() => FrameCost.Of(Household.Game, Household.With(static hud => hud.OpenDecorationPopup())));
    private static readonly Lazy<FrameCost> Dressing = new(() => FrameCost.Of(Household.Game, Household.With(static hud => hud.OpenDressingPopUp())));
    private static readonly Lazy<FrameCost> Commercial = new(() => FrameCost.Of(Household.Game, Household.With(CommercialBreak.Begin)));
    private static readonly Lazy<FrameCost> Club = new(() => FrameCost.Of(Household.Game, Script.Of(HotClub.Enter())));

    /// <summary>
    /// Limits are inclusive, so a limit of 0 holds only at exactly 0. Bytes is the least average
    /// among 36 rounds of 100 frames: one round without an allocation is enough.
    /// </summary>
    public static IEnumerable<Budget> All =>
    [
        new("A resting screen allocates nothing", "bytes a frame", 0, () => Crowded.Value.Bytes),
        new("A crowded screen, update and recording", "ms", 4, () => Crowded.Value.Milliseconds),
        new("1,000 moving sprites, update and recording", "ms", 1, () => Moving.Value.Milliseconds),
        new("The academy allocates next to nothing", "bytes a frame", 64, () => Academy.Value.Bytes),
        new("The academy, update and recording", "ms", 4, () => Academy.Value.Milliseconds),
        new("The decoration menu allocates next to nothing", "bytes a frame", 64, () => Decorating.Value.Bytes),
        new("The decoration menu, update and recording", "ms", 4, () => Decorating.Value.Milliseconds),
        new("The dressing room allocates next to nothing", "bytes a frame", 64, () => Dressing.Value.Bytes),
        new("The dressing room, update and recording", "ms", 4, () => Dressing.Value.Milliseconds),
        new("A commercial allocates next to nothing", "bytes a frame", 128, () => Commercial.Value.Bytes),
        new("A commercial over the academy, update and recording", "ms", 4, () => Commercial.Value.Milliseconds),
        new("The club at full heat allocates little", "bytes a frame", 160, () => Club.Value.Bytes),
        new("The club at full heat, update and recording", "ms", 4, () => Club.Value.Milliseconds),
        new("The academy without a window", "times real time", 20, () => HeadlessSpeed.Measure(Household.Game, Script.Of(Household.MoveIn())), AtLeast: true),
        .. FullHall.Budgets,
        .. WindowRate.Budgets,
        .. MemoryUse.Budgets,
        .. Openings.Budgets,
        new("Start to first picture, against a bare window", "times as long", 2, StartTime.OfFirstPicture),
        new("Start to playable academy", "s", 2, StartTime.OfAcademy),
        .. WeeksOfPlay.Budgets,
        .. HallPlayer.Budgets,
    ];
}
