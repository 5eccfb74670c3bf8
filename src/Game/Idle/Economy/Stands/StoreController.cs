using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>A stand that serves the fans in its queue one after the other, and rests when its stock is gone. A service pays nothing.</summary>
public class StoreController : BaseStoreController
{
    /// <summary>The id of the <see cref="RequestData"/> that it sells.</summary>
    public string ware = "";
    public Picture? iconSprite;
    public Label? timeText;

    /// <summary>The rings round its sign: of a service, and of a rest.</summary>
    public SceneObject? waitTime, restocking;
    public Image? waitTimeFill, restockingFill;
    public VendorController? vendor;
    public int MaxStock = 10, currentStock;
    public float restockingTime = 5;

    /// <summary>The places that ask for its ware. Their fans stay where they stand.</summary>
    public readonly List<FanSlotController> fans = [];

    private FanSlotController? dispatchingFan;
    private float storeTimeMultiplier = 1, currentTimeMultiplier = 1;
    private float timeCounter;

    public event Action<FanSlotController>? onCompleteFanRequest;

    public Picture? IconSprite => iconSprite;
    public string WareName => Localization.Get("Ware_" + ware);
    public List<FanSlotController> Fans => fans;
    public float StoreTimeMultiplier => storeTimeMultiplier;

    /// <summary>Seconds for one fan, without any multiplier.</summary>
    public float WaitTime { get; private set; }
    public bool IsRestocking { get; private set; }

    /// <summary>What one fan is worth with all multipliers.</summary>
    public double EarningsMultipliers =>
        Math.Round(Earnings * ZTGameManager.StoresManager.MultiplierOf(GameBalance.MultiplierType.Earnings) * storeEarningsMultiplier);

    /// <summary>Over the roof, where its feedback shows.</summary>
    public Vector3 Above => Object.WorldPosition + new Vector3(0, 3, 0);

    public override void SetStore(ConcertSaveData.StoreData storeData)
    {
        base.SetStore(storeData);
        currentStock = MaxStock;
    }

    public override void SetIcon() => icon?.Picture = iconSprite;

    public virtual void SetTimer()
    {
        WaitTime = ZTGameManager.GameBalance.GetTimeStore(id);
        timeText?.Text = $"{Extensions.SecondsToTimeString(WaitTime / storeTimeMultiplier, true)} {HallMoney.ClockTag}";
    }

    public override void BuyUpgrade()
    {
        var before = Earnings;
        base.BuyUpgrade();
        if (Earnings > before) GiveCurrencyBFD.Show(Above, 0.7f)?.SetCurrencyReward(Earnings - before, RewardType.Coins);
        SetTimer();
    }

    public void OverrideStoreTimeMultiplier(float multiplier)
    {
        storeTimeMultiplier = multiplier;
        SetTimer();
    }

    public void OverrideStoreEarningsMultiplier(float multiplier)
    {
        storeEarningsMultiplier = multiplier;
        SetEarnings();
    }

    /// <summary>Unlike the other two, this one builds on the last.</summary>
    public void OverrideStockingRestTime(float multiplier) => restockingTime /= multiplier;

    public void ClearRequest()
    {
        fans.Clear();
        waitTime?.Active = false;
        timeCounter = 0;
    }

    public override void OpenPanel()
    {
        base.OpenPanel();
        if (!IsRestocking || ZTGameManager.BonusTimeLoveUI.isDoingEffect) return;
        ZTGameManager.ParticlesManager.StopBFDByTag(RestingFeedback.Tag);
        ShowResting();
    }

    protected override void OnUpdate()
    {
        if (fans.Count == 0 || !IsUnlocked) return;
        if (dispatchingFan is null) BeginService();
        if (dispatchingFan is not { } place) return;
        var length = WaitTime / currentTimeMultiplier;
        timeCounter += Time.Delta;
        var done = Math.Min(timeCounter / length, 1);
        waitTime?.Active = true;
        waitTimeFill?.FillAmount = done;
        place.UpdateProgress(done);
        if (timeCounter >= length) EndService(place);
    }

    private void BeginService()
    {
        if (currentStock <= 0 || fans.Find(static place => place.HasFan && place.HasRequest) is not { } next) return;
        dispatchingFan = next;
        next.DispatchRequest();
        currentStock--;
        currentTimeMultiplier = ZTGameManager.StoresManager.MultiplierOf(GameBalance.MultiplierType.Timer) * storeTimeMultiplier;
    }

    private void EndService(FanSlotController place)
    {
        if (currentStock == 0)
        {
            ShowResting();
            StartRoutine(Restock());
        }
        waitTime?.Active = false;
        timeCounter = 0;
        // First, so that whoever hears of it may queue the place anew.
        fans.Remove(place);
        dispatchingFan = null;
        place.CompleteRequest();
        onCompleteFanRequest?.Invoke(place);
    }

    private IEnumerator<Wait> Restock()
    {
        SetRestocking(true);
        for (var elapsed = 0f; elapsed < restockingTime; elapsed += Time.Delta)
        {
            restockingFill?.FillAmount = elapsed / restockingTime;
            yield return Wait.NextFrame;
        }
        currentStock = MaxStock;
        SetRestocking(false);
    }

    private void SetRestocking(bool rests)
    {
        IsRestocking = rests;
        restocking?.Active = rests;
        vendor?.ToggleTired(rests);
    }

    private void ShowResting() => RestingFeedback.ShowAt(Above);
}
