namespace Encore.Game.ZiraReduvazo;

public enum Personality
{
    Sport = 0,
    Sassy = 1,
    Sweet = 2,
    Sad = 3,
    Smart = 4,
    Sexy = 5,
}
