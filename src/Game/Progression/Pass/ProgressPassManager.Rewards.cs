using Encore.Engine;

namespace Encore.Game;

// What the end of a stage brings.
public partial class ProgressPassManager
{
    /// <summary>Pays the current stage out and begins the next one.</summary>
    public void FinishProgressStage()
    {
        Log.Info("Finish progress:");
        GiveReward();
        PassLevel++;
        if (IsComplete) SaveManager.SetPersistentVariable(SaveVariables.EndOfRoadWaits, true);
        SendRoadToFame(0);
        if (PassLevel > 1)
        {
            StartRoutine(Conclude());
            Log.Info(string.Create(SaveCulture.Instance, $"Should Ask for review {PassLevel}"));
        }
        OverrideQuests();
        Quests.ClearMilestoneActiveQuest();
        LoadProgressPass();
        PutOutBadge();
    }

    public void GiveReward()
    {
        Log.Info("Give Reward");
        var stage = CurrentLevelData;
        Pay(CurrencyController.CurrencyType.Coins, stage.CoinsReward);
        Pay(CurrencyController.CurrencyType.Cash, stage.GemsReward);
        Pay(CurrencyController.CurrencyType.Exp, stage.ExperienceReward);
        ShowBFDItems(stage, closeOthers: true);
    }

    /// <summary>Gives a stage's items to the player and reveals them.</summary>
    public void ShowBFDItems(ProgressPassLevelData levelData) => ShowBFDItems(levelData, closeOthers: false);

    /// <summary>Shows what the current stage will bring.</summary>
    public void ShowPreviewRewards()
    {
        if (CurrentLevelData.ItemsReward.Length == 0) return;
        Log.Info(CurrentLevelData.Name + " current level data");
        var rewards = new StageRewards(CurrentLevelData);
        foreach (var item in rewards.Items) Log.Info(string.Create(SaveCulture.Instance, $"{CurrentLevelData.Name} rewards {item.id}"));
        ShowReveal(rewards, isPreview: true);
    }

    /// <summary>Has the counters begin anew that only count within a stage.</summary>
    public void OverrideQuests()
    {
        foreach (var kind in (ReadOnlySpan<Quest>)
        [
            Quest.PerformConcerts, Quest.RiroLevel, Quest.RoomsUnlocked, Quest.IdolsUnlocked, Quest.EvolvedIdols,
            Quest.PurchaseFurnitures, Quest.PurchaseLocation, Quest.FinishUpgradingConcert, Quest.ComplateQuest, Quest.PurchaseItems,
        ]) Quests.ResetQuestProgress(kind);
    }

    /// <summary>Gives the player the academy that a stage brings.</summary>
    public void UnlockVizevaz(int index)
    {
        if (StageRewards.AcademyOf(passLevelDatas[index]) is not { } academy || ZTGameManager.VizevazManager.VizevazSave.VizevazUnlocked(academy.id)) return;
        ZTGameManager.VizevazManager.UnlockVizevaz(academy);
        Log.Info("Should unlock " + academy.Name);
    }

    private void ShowBFDItems(ProgressPassLevelData stage, bool closeOthers)
    {
        if (stage.ItemsReward.Length == 0) return;
        var rewards = new StageRewards(stage);
        rewards.Grant();
        if (closeOthers) Zevra.PopUp?.CloseAll();
        ShowReveal(rewards, isPreview: false);
    }

    private void ShowReveal(StageRewards rewards, bool isPreview)
    {
        var reveal = ZTGameManager.MainHud.CallModalPopupWithName<ProgressPass_BFD>(isPreview ? ProgressPass_BFD.PreviewName : ProgressPass_BFD.PopupName);
        reveal?.SetData(rewards.Items, PassLevel + 1, rewards.IsIdolRandom, isPreview);
        reveal?.photoCard = rewards.PhotoCard;
    }

    /// <summary>Lets a reward fly out of the middle of the view.</summary>
    private static void Pay(CurrencyController.CurrencyType type, int amount)
    {
        if (amount <= 0) return;
        var middle = Camera.Main?.Object.WorldPosition ?? default;
        ZTGameManager.CurrencyController.AddTo(type, amount, middle.X, middle.Y, "OverUI");
    }

    /// <summary>Gives back what a finished stage brought and the player lacks, unless it can be used up.</summary>
    private void RestoreRewards()
    {
        foreach (var stage in passLevelDatas.Take(PassLevel))
            foreach (var item in StageRewards.ItemsOf(stage))
                if (item is not ConsumableInventoryData && item.GetAmount() <= 0) StageRewards.Add(item);
    }

    private IEnumerator<Wait> CheckPreviousRewards()
    {
        yield return Wait.EndOfFrame;
        for (var i = 0; i < Math.Min(PassLevel, passLevelDatas.Count); i++) UnlockVizevaz(i);
    }

    /// <summary>The last words after a stage: those of the whole road after its last one, and the question how the player likes the game.</summary>
    private IEnumerator<Wait> Conclude()
    {
        yield return Wait.Seconds(1);
        yield return StartRoutine(AwaitQuiet());
        if (IsComplete)
        {
            ShowEndOfRoad();
            yield return StartRoutine(AwaitQuiet());
        }
        Zevra.RateMe?.AskForNextReview();
    }

    private static void ShowEndOfRoad()
    {
        if (Zevra.PopUp?.GetPopup<ProgressPassPopup>("ProgressPass_Popup") is not { } tasks) return;
        tasks.keepsStrayTapsOff = true;
        ZTGameManager.MainHud.PopUpInteraction(tasks);
        tasks.Celebrate();
        SaveManager.SetPersistentVariable(SaveVariables.EndOfRoadWaits, false);
    }

    /// <summary>Waits until all that the stage brought has been shown: its cards, an idol, a new level. One may follow the other in a moment.</summary>
    private static IEnumerator<Wait> AwaitQuiet()
    {
        do
        {
            yield return Wait.Until(static () => ZTGameManager.MainHud.IsFree);
            yield return Wait.Seconds(0.3f);
        }
        while (!ZTGameManager.MainHud.IsFree);
    }
}
