namespace Encore.Game.ZiraReduvazo;

public enum Rarity
{
    Common = 0,
    Rare = 1,
    Celeb = 2,
    Star = 3,
}
