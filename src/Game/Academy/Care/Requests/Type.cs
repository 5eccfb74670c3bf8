namespace Encore.Game.ZiraReduvazo;

public enum Type
{
    Furniture = 0,
    Food = 1,
}
