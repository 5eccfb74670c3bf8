namespace Encore.Game.DadaZererazo;

/// <summary>The venues that have a stage, in their order. A full check list opens the next one.</summary>
internal static class Tour
{
    public static List<ConcertData> Venues => TheAcademy.Concerts.ConcertDatas.FindAll(static venue => venue.tourSite.Length > 0);

    /// <summary>Some venue still has something to buy for its stage, open or not.</summary>
    public static bool HasCheckListsLeft => TheAcademy.Concerts.ConcertDatas.Exists(static venue => venue.tourSite.Length > 0 && !venue.HasFullCheckList);

    /// <summary>The venue after the present one, once it is open. After the lesson's comes the first.</summary>
    public static ConcertData? Next => Following is { IsUnlocked: true } next ? next : null;

    private static ConcertData? Following => Venues.ElementAtOrDefault(Venues.IndexOf(TheAcademy.Venue) + 1);

    /// <summary>The last venue has everything, and the player has yet to see the finale.</summary>
    public static bool OwesFinale =>
        ZTGameManager.StoresManager.StageProgress >= 1 && Following is null && !SaveManager.GetPersistentVariable(SaveVariables.TourFinaleSeen, false);

    /// <summary>Open, but the player has never been there.</summary>
    public static bool IsNew(ConcertData venue) => venue.IsUnlocked && venue.ConcertSave.StoresData.Count == 0;

    /// <summary>A concert that runs can be joined at any time.</summary>
    public static bool IsResting(ConcertData venue) => !venue.AutoConcertInProgress() && TheAcademy.Concerts.UserCooldown && !venue.ConcertAvaliable();

    public static void OpenNextVenue()
    {
        if (Following is not { IsUnlocked: false } next) return;
        next.SetUnlocked();
        next.SaveConcertProgression();
        ShowBadge();
        Announce("Hall_NewVenue");
    }

    /// <summary>The last venue has no other to open; the purchase that fills its list gets a word and a finale of its own.</summary>
    public static void CelebrateEnd()
    {
        if (Following is not null) return;
        Announce("Hall_TourComplete");
        PlayFinale();
    }

    /// <summary>Whoever has left without it gets it on the next visit.</summary>
    public static void PlayFinale()
    {
        if (OwesFinale) ZTGameManager.ConcertManager.StageController.StartRoutine(TourFinale.Play());
    }

    /// <summary>What the check list is good for, or has brought.</summary>
    public static void TellProgress() => ZTGameManager.MainHudController.InfoNoteController.TellInstead(
        ZTGameManager.StoresManager.StageProgress < 1 ? "Tutorial_Concert_Progress" : Following is null ? "Hall_TourComplete" : "Hall_NewVenue", PopUpInfoController.TypeInfo.Concert);

    public static void ShowBadge() => ZTGameManager.MainHudController.Map.Get<ZTButton>()!.EnableAlert(Next is { } next && IsNew(next));

    private static void Announce(string key) => ZTGameManager.MainHudController.InfoNoteController.TellInstead(key, PopUpInfoController.TypeInfo.Concert, 8);
}
