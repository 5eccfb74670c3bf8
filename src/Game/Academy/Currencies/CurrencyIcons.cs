using Encore.Engine;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game;

internal static class CurrencyIcons
{
    public static string NameOf(CurrencyType currency) => currency switch
    {
        CurrencyType.Coins => "coin",
        CurrencyType.Cash => "shard",
        CurrencyType.Exp => "fame",
        _ => "season-token",
    };

    public static Picture Of(CurrencyType currency) => Kit.IconPicture(NameOf(currency));
}
