using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>
/// A stand or a prop: locked or open, with a card of its values that a tap brings up. It has one level, which costs nothing;
/// the check list is what opens and improves it.
/// </summary>
public class BaseStoreController : Component
{
    internal const string DisplayOn = "Display_On", DisplayOff = "Display_Off";

    private const int Level = 1;

    /// <summary>Its row of <see cref="InitialData"/>.</summary>
    public int id;
    public Label? coinsText;
    public Image? icon;

    /// <summary>The roof sign, and the free place of a locked stand. Both buy.</summary>
    public Button? upgradeButton, firstTimeBuyButton;

    /// <summary>What shows while it is locked, and what is added once it is open.</summary>
    public SceneObject? emptySlot, UpgradablePanel;

    /// <summary>Its picture, which takes the taps.</summary>
    public SceneObject? iconObj;
    public UpgradeBoxController? boxController;
    public ParticleEmitter? objUpgrade;

    /// <summary>Opens and closes the card.</summary>
    public Animator? animatorController;

    protected float storeEarningsMultiplier = 1;

    public event Action? OnCloseStore;

    public int ID => id;
    public double Price => 0;

    /// <summary>For one fan, without any multiplier.</summary>
    public double Earnings { get; private set; }
    public float StoreEarningsMultiplier => storeEarningsMultiplier;

    /// <summary>Saved with the venue, under the object's name.</summary>
    public ConcertSaveData.StoreData StoreData { get; private set; } = new();
    public bool IsUnlocked => StoreData.IsUnlock;

    /// <summary>It is the one that a venue has from the start.</summary>
    public bool IsFree { get; private set; }
    public UpgradeBoxController? MainBoxController => boxController.OrNone();
    public Button? UpgradeButton => upgradeButton;
    public SceneObject? EmptySlot => emptySlot;

    private HoldToRepeat? Hold => upgradeButton?.Get<HoldToRepeat>();

    protected override void OnCreate()
    {
        upgradeButton?.Clicked += BuyUpgrade;
        upgradeButton?.Clicked += OpenPanel;
        firstTimeBuyButton?.Clicked += BuyUpgrade;
        iconObj?.Get<TapperSprite>()?.SetAction(OpenPanel);
    }

    public virtual void SetStore(ConcertSaveData.StoreData storeData)
    {
        StoreData = storeData;
        SetEarnings();
        CheckCurrency();
        SetIcon();
        SetObject();
    }

    public virtual void SetIcon()
    {
    }

    /// <summary>The coins have changed.</summary>
    public virtual void CheckCurrency()
    {
    }

    public virtual void SetEarnings()
    {
        Earnings = ZTGameManager.GameBalance.GetEarnings(id, Level);
        coinsText?.Text = $"{Extensions.NumberToNotation(Earnings * storeEarningsMultiplier, needsLineBreak: true)} {HallMoney.CoinTag}";
    }

    /// <summary>What its first level would cost: a venue's stands are ordered by it.</summary>
    public double GetInitialPrice() => ZTGameManager.GameBalance.GetTotalBusinessPrice(id, 0);

    /// <summary>In the lesson it stays locked until the lesson opens it.</summary>
    public virtual void SetFree()
    {
        IsFree = true;
        if (ZTTutorialController.Finished && !IsUnlocked) Unlock();
    }

    public virtual void BuyUpgrade()
    {
        var purse = ZTGameManager.CurrencyController;
        if (purse.Coins < Price) return;
        purse.Coins -= Price;
        LevelUpStore();
        Hold?.Bounce();
        ZTGameManager.ParticlesManager.PlayParticleNotPlaying("UpgradeCoin", (upgradeButton?.Object ?? Object).WorldPosition);
        objUpgrade?.Play();
    }

    public void HoldUpgradeButtonDown() => Hold?.Begin();

    public void HoldUpgradeButtonUp() => Hold?.End();

    public void LevelUpStore()
    {
        if (!IsUnlocked) Unlock();
    }

    public void Unlock()
    {
        StoreData.Unlock();
        TheAcademy.Concerts.SaveConcertDatas();
        EnableStore();
        Object.PunchScale(0.25f, 0.6f);
    }

    public void EnableStore()
    {
        Object.Active = true;
        SetObject();
        SetPanel();
    }

    /// <summary>Shows it open, or as a box that opens it.</summary>
    public void SetObject()
    {
        iconObj?.Active = IsUnlocked;
        MainBoxController?.Object.Active = !IsUnlocked;
        if (!IsUnlocked) MainBoxController?.SetBox(this, null, LevelUpStore);
    }

    public void SetPanel()
    {
        if (!IsUnlocked) return;
        emptySlot?.Active = false;
        UpgradablePanel?.Active = true;
    }

    /// <summary>A box that was meant for it has opened.</summary>
    public virtual void BoxOpened()
    {
    }

    /// <summary>It was tapped. In bonus time the player taps everything, and no card is to cover the drops.</summary>
    public virtual void OpenPanel()
    {
        var stores = ZTGameManager.StoresManager;
        if (ZTGameManager.BonusTimeLoveUI.isDoingEffect || stores.HasDismissed(this) || stores.CurrentStorePanel == this) return;
        stores.SetAsCurrentStorePanel(this);
        animatorController?.Play(DisplayOn);
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Pop1");
    }

    public void ClosePanel()
    {
        Hold?.End();
        animatorController?.Play(DisplayOff);
        OnCloseStore?.Invoke();
    }
}
