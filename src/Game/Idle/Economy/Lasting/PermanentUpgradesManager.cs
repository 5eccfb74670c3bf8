using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Keeps the lasting upgrades, and puts the badge on the check list's button when something can be bought.</summary>
public class PermanentUpgradesManager : Component
{
    public List<PermanentUpgradeBaseData> upgrades = Assets.Load<PermanentUpgradeList>("Idle/LastingUpgrades").upgrades;
    public string userUpgradesVar = SaveVariables.HallUpgrades;

    /// <summary>The badge is left alone.</summary>
    public bool blockAlert;

    /// <summary>The badge is there for a lasting upgrade, so the popup opens on their list.</summary>
    public bool openPermanent;

    private UserUpgradesData record = new();
    private CurrencyController? purse;

    public class UserUpgradesData
    {
        public List<UpgradeData> upgradeDatas = [];
    }

    /// <summary>Its fields are the record, in this order.</summary>
    public class UpgradeData
    {
        public string ID = "";
        public int CurrentLevel, CurrentStep;
    }

    public List<PermanentUpgradeBaseData> Upgrades => upgrades;
    public bool OpenPermanent => openPermanent;
    public ZTButton UpgradesButton => ZTGameManager.MainHudController.ZTButtonUpgrade!;

    public string UserUpgrades
    {
        get => SaveManager.GetPersistentVariable(userUpgradesVar, "") ?? "";
        set => SaveManager.SetPersistentVariable(userUpgradesVar, value);
    }

    private static CheckListController? CheckList => ZTGameManager.ConcertManager.StageController.OrNone()?.CheckListController;

    public void SaveProgress() => UserUpgrades = PlainRecord.Write(record);

    public void UpdateUpgrades()
    {
        foreach (var upgrade in upgrades) upgrade.UpdateEffect();
    }

    public void BlockAlert(bool blocks) => blockAlert = blocks;

    public bool CanConcertUpgrade() => CheckList?.Cheapest is { CanBuy: true };

    public bool CanPermanentUpgrade() => upgrades.Exists(static upgrade => upgrade.CanBuy);

    /// <summary>Whether there are still any to be had, now or later.</summary>
    /// <param name="money">What they cost; null for all.</param>
    internal bool HasMore(CurrencyController.CurrencyType? money = null)
    {
        foreach (var upgrade in upgrades)
            if (!upgrade.IsComplete && (money is null || upgrade.currencyType == money)) return true;
        return false;
    }

    public void CheckPremanentUpgrades()
    {
        if (blockAlert || !CanPermanentUpgrade()) return;
        UpgradesButton.EnableAlert(true);
        openPermanent = true;
    }

    protected override void OnStart() => StartRoutine(Load());

    protected override void OnDestroy()
    {
        purse?.RemoveListener(CheckUpgrades);
        purse?.RemoveCashListener(CheckPremanentUpgrades);
    }

    protected override void OnUpdate()
    {
        if (Input.IsPressed(Key.R) && purse is not null && UpgradesButton is { IsActiveAndEnabled: true, Button.IsUsable: true }
            && Zevra.PopUp?.IsAnyPopupOpen() != true && !ZTGameManager.MainHudController.Transition.IsTransitioning)
            ZTGameManager.MainHudController.OpenChecklist(CheckListUpgradesPopup.Forever);
    }

    /// <summary>Not before the venue stands: its start clears the multipliers, and its fan places take one of the effects.</summary>
    private IEnumerator<Wait> Load()
    {
        yield return Wait.Until(static () => ZTGameManager.IsAllDataLoaded);
        if (UserUpgrades.Length == 0) SaveProgress();
        else record = KeptRecord.Read<UserUpgradesData>(userUpgradesVar);
        foreach (var upgrade in upgrades) upgrade.SetData(EntryOf(upgrade.ID));
        UpgradesButton.onEnableAlert += isOn => openPermanent &= isOn;
        CheckList?.Granted += _ => CheckUpgrades();
        purse = ZTGameManager.CurrencyController;
        purse.AddListener(CheckUpgrades);
        purse.AddCashListener(CheckPremanentUpgrades);
        CheckUpgrades();
    }

    private UpgradeData EntryOf(string id)
    {
        if (record.upgradeDatas.Find(entry => entry.ID == id) is { } known) return known;
        record.upgradeDatas.Add(new() { ID = id });
        return record.upgradeDatas[^1];
    }

    /// <summary>Gems fall among coins while the button is away, so the badge that they brought stays until the list is opened.</summary>
    private void CheckUpgrades()
    {
        openPermanent = openPermanent && CanPermanentUpgrade();
        if (!blockAlert) UpgradesButton.EnableAlert(openPermanent || CanConcertUpgrade());
    }
}

public class PermanentUpgradeList : DataAsset
{
    public List<PermanentUpgradeBaseData> upgrades = [];
}
