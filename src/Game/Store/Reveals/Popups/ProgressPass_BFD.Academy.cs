using Encore.Engine;

namespace Encore.Game;

// Somebody lives in a new academy from its first day on.
public partial class ProgressPass_BFD
{
    /// <summary>Whoever owns more idols chooses for themselves who moves.</summary>
    private const int FewIdols = 2;

    private static UserIdolsManager Roster => ZTGameManager.UserIdolsManager;

    public override void OnAcceptButton() => OnCloseButton();

    /// <summary>Whatever closes it: a button, a tap beside the cards or the back key.</summary>
    public override void Close()
    {
        base.Close();
        if (isPreview) return;
        if (vizevazToSwitch is not { } academy)
        {
            // Who comes without an academy has moved in already, and has no way to show.
            if (riroUnlocked is not null) Reveal(riroUnlocked, static () => { });
            riroUnlocked = null;
            return;
        }
        if (!ZTGameManager.VizevazManager.autoTransition) return;
        vizevazToSwitch = null;
        if (riroUnlocked is null) Log.Info("vizevaz data is null False");
        // The pass has let its idol move in before the reveal, so that nobody gets lost with the program.
        else if (Roster.GetUserRiroDataByInventoryID(riroUnlocked.id) is null) Roster.UnlockRiroNewVizevaz(riroUnlocked, academy.id);
        Roster.SaveProgress();
        ZTGameManager.VizevazManager.UnlockVizevaz(academy);
        if (riroUnlocked is { } guide) Reveal(guide, () => Scenes.Find<TutorialNewLocationBlock>()?.ManualTrigger(guide));
        ZTGameManager.MainHud.TopLayoutController.Location.EnableAlert(false);
        Settle(academy);
    }

    private void Reveal(RiroInventoryItemData entry, Action onEnd)
    {
        if (Roster.GetUserRiroDataByInventoryID(entry.id) is { } idol) ZTGameManager.BFDManager.Introduce(idol, onEnd, photoCard);
    }

    /// <summary>Idols without a home move in as far as there is room. If there are none, one of a player's few idols does.</summary>
    private static void Settle(VizevazData academy)
    {
        var homeless = Roster.MyIdols.Where(static idol => idol.IsHomeless).Take(academy.PlacesLeft).ToList();
        foreach (var idol in homeless) Log.Info($"CHANGE IDOLS IN VIZEVAZ {idol.id}");
        if (homeless.Count == 0 && Roster.MyIdols.Count <= FewIdols && academy.PlacesLeft > 0 && PickMover() is { } mover) homeless.Add(mover);
        if (homeless.Count > 0) Roster.Arrange(academy, [.. academy.MyIdolsVizevaz, .. homeless]);
    }

    /// <summary>The last one who has nothing to do, else the first one at a station, who leaves it.</summary>
    private static RiroData? PickMover()
    {
        if (Roster.MyIdols.FindLast(static idol => idol is { isAtStation: false, isInConcert: false }) is { } free) return free;
        if (Roster.MyIdols.Find(static idol => idol.isAtStation) is not { } busy) return null;
        ZTGameManager.RequestManager.ResetRequestByCharacter(busy.id);
        return busy;
    }
}
