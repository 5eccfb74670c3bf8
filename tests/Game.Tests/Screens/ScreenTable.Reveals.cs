namespace Encore.Game.Tests.Screens;

internal static partial class ScreenTable
{
    /// <summary>No popups: they live in the academy, and lie over it while they play.</summary>
    private static Screen[] Reveals =>
    [
        Reveal("level of fame", 0.5f, static reveals => reveals.BFD_LevelUp!.SetLevelUp(5)),
        Reveal("idol's level", 3, static reveals =>
        {
            reveals.BFD_Riro_LevelUp!.SetLevelUp(Idol);
            Idol.level = 9;
        }),
        Reveal("evolution", 5, static reveals => reveals.BFD_RiroEnvolve!.SetEvolve(Idol)),
        Reveal("contract", 5, static reveals => reveals.BFD_Contract!.OpenBFD(Idol, End, isRiroCard: false, -1, buttonSkip: true, canGetRiroCard: true)),
        Reveal("photo card", 3, static reveals => reveals.BFD_RiroCard!.OpenBFD(Idol, End, isRiroCard: true, 0, buttonSkip: true, canGetRiroCard: true)),
        Reveal("twenty things", 20, static reveals => reveals.BFD_Items!.OpenBFD([.. Foods.Take(20)], End, null)),
        Reveal("audition", 1, static reveals =>
        {
            reveals.BFD_GatchaRiro!.OpenBFD(Idol, [.. Foods.Take(3)], End, buttonSkip: true);
            reveals.BFD_GatchaRiro.Close();
        }),
        Reveal("line-up", 1.5f, static reveals => reveals.BFD_Concert!.OpenBFD([.. ZTGameManager.UserIdolsManager.MyIdols], End)),
    ];

    private static IEnumerable<InventoryItemData> Foods => Encore.Engine.Assets.Load<InventoryData>("Inventory/Foods").items;

    private static void End() { }

    /// <param name="name">What is celebrated.</param>
    /// <param name="seconds">Until all of it is on show.</param>
    /// <param name="open">Begins it.</param>
    private static Screen Reveal(string name, float seconds, Action<BFD_Manager> open) => new("Reveal, " + name, host =>
    {
        open(ZTGameManager.BFDManager);
        host.Run(seconds);
    });
}
