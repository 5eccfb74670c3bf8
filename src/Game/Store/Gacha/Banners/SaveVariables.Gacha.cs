namespace Encore.Game;

// What the banners remember.
public static partial class SaveVariables
{
    public static readonly string Gachas = Record("Gacha", "Banners");
    public static readonly string PremiumGachas = Record("Gacha", "PremiumBanners");
    public static readonly string SecondIdolDrawn = Bool("Gacha", "SecondIdolDrawn");
    public static readonly string Pulls = Int("Gacha", "Pulls");
    public static readonly string SeasonPulls = Int("Gacha", "SeasonPulls");
}
