namespace Encore.Game.DadaZererazo;

// Stub
internal static class VenueEconomy
{
    public static void Furnish(VenueScenery venue) { }
}
