using Encore.Engine;

namespace Encore.Game;

// What happens when a row's buttons are pressed.
public partial class QuestDisplay
{
    /// <summary>Where the quests of each kind are done. A stage ends by itself, so it has no such place.</summary>
    private static readonly Dictionary<Quest, Action<MainHudController>> Places = new()
    {
        [Quest.CleanRoom] = static _ => TrashHint.Show(),
        [Quest.CleanTrash] = static _ => TrashHint.Show(),
        [Quest.FullfillRequests] = static _ => WishHint.Show(),
        [Quest.RoomsUnlocked] = static _ => RoomHint.Show(),
        [Quest.PurchaseLocation] = static hud => hud.OpenLocation(),
        [Quest.PerformAConcert] = static hud => hud.OpenConcert(),
        [Quest.PerformConcerts] = static hud => hud.OpenConcert(),
        [Quest.FinishUpgradingConcert] = static hud => hud.OpenConcert(),
        [Quest.FameLevel] = static hud => hud.OpenConcert(),
        [Quest.PurchaseGacha] = static hud => hud.OpenStorePopup(),
        [Quest.IdolsUnlocked] = static hud => hud.OpenStorePopup(),
        [Quest.PurchaseFurniture] = static hud => hud.OpenStoreFurniture(),
        [Quest.PurchaseFurnitures] = static hud => hud.OpenStoreFurniture(),
        [Quest.PurchaseClothes] = static hud => hud.OpenStoreClothes(),
        [Quest.PurchaseFood] = static hud => hud.OpenStoreFood(),
        // Clothes and furniture count, too, but food is never sold out.
        [Quest.PurchaseItems] = static hud => hud.OpenStoreFood(),
        [Quest.RiroLevel] = static hud => hud.OpenInventoryPopup(),
        [Quest.EvolvedIdols] = static hud => hud.OpenInventoryPopup(),
    };

    public void OnClick() => Claim();

    public void Claim()
    {
        if (IsRedeemable()) Collect();
        else if (IsStage) ZTGameManager.ProgressPassManager.ShowPreviewRewards();
    }

    public void GiveReward()
    {
        if (!isSeasonQuest)
        {
            questData.Pay(questIcon.Object);
            return;
        }
        ZTGameManager.ProgressPassManager.PaySeasonPoint(questIcon.Object);
        questData.PayExperience(questIcon.Object);
    }

    /// <summary>Leads to the place where the quest is done.</summary>
    public void GoToComplete()
    {
        if (!Places.TryGetValue(questData.questId, out var open))
        {
            progressPassPopup.ClosePopUp();
            return;
        }
        Zevra.PopUp?.CloseAll();
        open(ZTGameManager.MainHud);
        if (Zevra.PopUp?.Top is { } popup) StrayTaps.KeepOff(popup);
    }

    private void Collect()
    {
        var kind = assignedActiveQuest.questId;
        Log.Info("Claimed " + kind.Name);
        Quests.Redeem(kind, isMilestone);
        assignedActiveQuest.isRedeemed = true;
        completedOverlay.Active = false;
        ShowRedeemed(true);
        if (isMilestone) ZTGameManager.ProgressPassManager.MissionFinished(kind);
        GiveReward();
        if (isMilestone) Quests.UpdateQuestProgress(Quest.ComplateQuest, 1);
        ChangeClaimText(false);
        var redeemed = onRedem;
        onRedem = null;
        redeemed?.Invoke();
        ZTGameManager.ProgressPassManager.TaskAlert?.RemoveQuestCompleted(kind, isMilestone);
        ZTGameManager.ProgressPassManager.PutOutBadge();
    }
}
