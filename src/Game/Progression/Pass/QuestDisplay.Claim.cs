using Encore.Engine;

namespace Encore.Game;

// What happens when a row's buttons are pressed.
public partial class QuestDisplay
{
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
        var hud = ZTGameManager.MainHud;
        var kind = questData.questId;
        if (kind == Quest.PerformAConcert || kind == Quest.PerformConcerts || kind == Quest.FameLevel) Go(hud.OpenConcert);
        else if (kind == Quest.PurchaseFurniture) Go(hud.OpenStoreFurniture);
        else if (kind == Quest.PurchaseFood) Go(hud.OpenStoreFood);
        else if (kind == Quest.PurchaseGacha || kind == Quest.IdolsUnlocked) Go(hud.OpenStorePopup);
        else if (kind == Quest.RiroLevel || kind == Quest.EvolvedIdols) Go(hud.OpenInventoryPopup);
        else if (kind == Quest.PurchaseClothes) Go(hud.OpenStoreClothes);
        else if (kind == Quest.CleanRoom || kind == Quest.CleanTrash) Go(TrashHint.Show);
        else if (kind == Quest.FullfillRequests) Go(WishHint.Show);
        else progressPassPopup.ClosePopUp();
    }

    private static void Go(Action open)
    {
        Zevra.PopUp?.CloseAll();
        open();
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
    }
}
