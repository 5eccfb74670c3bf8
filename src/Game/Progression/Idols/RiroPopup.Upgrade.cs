using Encore.Engine;

namespace Encore.Game;

// Below the level cap the button gives the idol the levels that it has earned; at the cap duplicates let it evolve.
public partial class RiroPopup
{
    public Button levelUpButton = null!;

    private static bool IsAtCap(RiroData idol) => idol.level >= idol.GetMaxLevel();

    internal static bool CanEvolve(RiroData idol) => idol.evolutionLevel < idol.GetMaxLevelCap() && idol.duplicates >= idol.GetDupesRequired();

    private void ShowUpgrade(RiroData idol)
    {
        var isAtCap = IsAtCap(idol);
        levelUpButton.Object.Active = !isAtCap || idol.evolutionLevel < idol.GetMaxLevelCap();
        levelUpButton.Interactable = isAtCap ? CanEvolve(idol) : idol.CanLevelUp();
        var deed = isAtCap ? "RiroPopup_Evolve" : "RiroPopup_LevelUp";
        // Below the cap the bars tell the price.
        var note = !levelUpButton.Interactable ? Lack(idol) : isAtCap ? Localization.GetFormat("RiroPopup_TakesCopies", idol.GetDupesRequired()) : null;
        levelUpButton.Label!.Text = note is null ? "@" + deed : $"{Localization.Get(deed)}\n<size=23>{note}</size>";
    }

    /// <summary>The first thing that keeps the button grey.</summary>
    private static string Lack(RiroData idol) => !IsAtCap(idol) && idol.GetTrainingPointsRequired() - idol.trainingLevel is > 0 and var points
        ? Localization.GetFormat("RiroPopup_LacksTraining", points)
        : Localization.GetFormat("RiroPopup_LacksCopies", idol.GetDupesRequired() - idol.duplicates);

    /// <summary>The button's press.</summary>
    public void Upgrade()
    {
        if (userRiroData is not { } idol) return;
        if (IsAtCap(idol)) Evolve();
        else LevelUp(idol);
    }

    public void Evolve()
    {
        if (userRiroData is not { } idol || inventoryRiro is not { } entry || idol.evolutionLevel >= idol.GetMaxLevelCap()) return;
        var reveal = ZTGameManager.BFDManager.BFD_RiroEnvolve;
        var next = OnEnvolve ?? WayBackTo(idol);
        OnEnvolve = null;
        var evolves = CanEvolve(idol);
        if (evolves)
        {
            Zevra.PopUp?.CloseAll();
            reveal?.SetEvolve(idol);
            idol.Evolve();
            ZTGameManager.QuestManager.UpdateQuestProgress(Quest.EvolvedIdols, 1);
            ZTAnalytics.Send("Riro_Upgrade", new() { ["Ruzu"] = entry.Name, ["Level"] = idol.evolutionLevel });
        }
        else
        {
            ShowProfile(idol, entry);
            ShowTraining(idol);
        }
        ZTGameManager.UserIdolsManager.SaveProgress();
        if (reveal is not null) reveal.onEndBFD = next;
        else if (evolves) next();
    }

    private void LevelUp(RiroData idol)
    {
        if (!idol.CanLevelUp()) return;
        var next = OnLevelUp ?? WayBackTo(idol);
        OnLevelUp = null;
        Zevra.PopUp?.CloseAll();
        if (RequestEndCaller.Rise(idol) is { } reveal) reveal.onEndBFD = next;
        else next();
    }

    /// <summary>Call it while the popups are still open: whoever came from the list will want to go on there.</summary>
    private static Action WayBackTo(RiroData idol)
    {
        var hasList = Zevra.PopUp?.IsOpen<PopupInventory>() == true;
        return () =>
        {
            if (hasList) ZTGameManager.MainHud.OpenInventoryPopup();
            ReturnTo(idol);
        };
    }

    /// <summary>Shows the idol as it is now. If it had wished for this, the wish is fulfilled.</summary>
    private static void ReturnTo(RiroData idol)
    {
        ZTGameManager.RequestManager.ComplateRequestByID(idol.id, RequestTypes.Envolve);
        // Its bubble must not go on wishing.
        ZTGameManager.UserIdolsManager.UserIdolsGameObjects.GetValueOrDefault(idol.id).OrNone()?.GetInChildren<RiroIdleRequest>(includeInactive: true)?.Init(idol);
        Open(idol, ZTGameManager.MainHud.CallModalPopupWithName<RiroPopup>("Riro_popup"));
    }
}
