namespace Encore.Game.ZiraReduvazo;

public enum Rarity
{
    Common = 0,
    Rare = 1,
    Celeb = 2,
    Star = 3,
}

public static class RarityLetters
{
    /// <summary>How an idol is rated: B, A, S or SS.</summary>
    public static string Letter(this Rarity rarity) => rarity switch
    {
        Rarity.Common => "B",
        Rarity.Rare => "A",
        Rarity.Celeb => "S",
        _ => "SS",
    };
}
