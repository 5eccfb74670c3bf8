namespace Encore.Game;

/// <summary>What an idol can ask for. The numbers are saved.</summary>
public enum RequestTypes
{
    Chat = 0,
    Furniture = 1,
    Food = 2,
    Sleep = 3,
    Rest = 4,
    Clean = 5,
    Training = 6,
    LevelUp = 7,
    Envolve = 8,
    Concert = 9,
    Story = 10,
    Work = 11,
}
