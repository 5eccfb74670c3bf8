namespace Encore.Game;

/// <summary>The lessons. The numbers are their ids and part of the names of their saved variables.</summary>
public enum TutorialKeys
{
    /// <summary>No lesson.</summary>
    None = 0,
    Start = 9289,
    Request = 9482,
    Repair = 4041,
    Decorate = 1509,
    Concert = 6664,
    PlaceRiro = 8847,
    Gacha = 5142,
    Progress = 2895,
    Upgrades = 9492,
    FreeAd = 8997,
    BonusTimeUpgrade = 6794,
    End = 4128,
    NewLocation = 1261,
}

public enum TutorialBlockStateType
{
    Triggered = 0,
    Finished = 1,
}
