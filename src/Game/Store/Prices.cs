using System.Globalization;

namespace Encore.Game;

/// <summary>How prices are written.</summary>
internal static class Prices
{
    public static string Text(int price) => price > 0 ? price.ToString("#,0", CultureInfo.InvariantCulture) : "@Button_Free";
}
