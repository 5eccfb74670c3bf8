namespace Encore.Game;

// What the concert hall remembers of its cards and its shop.
public static partial class SaveVariables
{
    public static readonly string HallCards = Record("Idle", "UserIdols");
    public static readonly string HallAuditions = Record("Idle", "Gachas");
    public static readonly string HallDeals = Text("Idle", "IdolDeals");
    public static readonly string HallDealsReload = Date("Idle", "IdolReload");
    public static readonly string HallGift = Date("Idle", "IdolGift");
}
