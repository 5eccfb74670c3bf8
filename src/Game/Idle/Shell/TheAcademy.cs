namespace Encore.Game.DadaZererazo;

/// <summary>What the hall needs of the academy, whose managers come along. Many have a namesake here.</summary>
internal static class TheAcademy
{
    public static bool Exists => ZiraReduvazo.ZTGameManager.Instance is not null;

    public static ZiraReduvazo.ConcertManager Concerts => ZiraReduvazo.ZTGameManager.ConcertManager;

    /// <summary>The venue that the player is at.</summary>
    public static ConcertData Venue => Concerts.CurrentConcert!;

    public static UserIdolsManager Idols => ZiraReduvazo.ZTGameManager.UserIdolsManager;

    public static RiroDatabaseManager Catalogue => ZiraReduvazo.ZTGameManager.RiroDatabaseManager;

    public static ZiraReduvazo.MainHudController Hud => ZiraReduvazo.ZTGameManager.MainHud;

    /// <summary>Has the hands that point.</summary>
    public static ZiraReduvazo.ZTTutorialController Lessons => ZiraReduvazo.ZTGameManager.ZTTutorialController;

    /// <summary>A lesson lets the player touch nothing but what its hand points at.</summary>
    public static bool HoldsPlayer => Exists && Lessons.hand?.Shade.KeepsOff == true;
}
