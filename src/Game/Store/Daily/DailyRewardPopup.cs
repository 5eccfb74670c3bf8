using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows a week of gifts, and hands over today's. Whoever closes it has taken the gift.</summary>
public partial class DailyRewardPopup : ModalWithClosePopup
{
    public const string PopupName = "DailyRewardPopup";

    /// <summary>The next gift of a kind is looked for among so many.</summary>
    private const int LooksAhead = 11;

    public DailyRewardList dailyRewardData = Assets.Load<DailyRewardList>("DailyRewards/Calendar");

    /// <summary>Whoever signs up on a day that brings an idol.</summary>
    public GachaData gachaData = Assets.Load<GachaData>("DailyRewards/Idols");

    public required Item currentDay;
    public Item[] days = [];
    public required Button _claimButton;

    /// <summary>Doubles the gift for a video.</summary>
    public required Button _adClaimButton;

    /// <summary>Takes the gift's place once it is taken.</summary>
    public required SceneObject _claimedFeedBack;

    public bool doubleReward, wasClaimed;
    public DailyReward? currentReward;

    /// <summary>Whoever takes the gift after midnight has taken that of the day before.</summary>
    private DateTime today;

    /// <summary>A gift on the screen.</summary>
    public sealed class Item
    {
        public required Image rewardIcon;
        public required Label amount, day;
        public required SceneObject claimed;

        /// <summary>Lights up behind today's gift.</summary>
        public SceneObject? today;
    }

    private static DailyRewardsManager Manager => ZTGameManager.DailyRewardManager;

    protected override void OnStart()
    {
        base.OnStart();
        InitConfiguration();
    }

    private void InitConfiguration()
    {
        _adClaimButton.Clicked += TapAdButton;
        SetUIData();
    }

    public virtual void SetUIData()
    {
        Log.Info("SetUIData");
        today = NTimeManager.Today;
        var day = Manager.DaysClaimed;
        Log.Info(string.Create(SaveCulture.Instance, $"Current reward day {day}"));
        var count = dailyRewardData.dailyRewardList.Count;
        var first = day - day % days.Length;
        for (var i = 0; i < days.Length; i++)
        {
            Show(days[i], isRewardAvailable((first + i) % count), first + i);
            days[i].claimed.Active = first + i < day;
            days[i].today?.Active = first + i == day;
        }
        currentReward = isRewardAvailable(day % count);
        Show(currentDay, currentReward, day);
        // The picture stands for a kind of gift, not for the very thing.
        if (currentReward is not null) currentDay.day.Text = Localization.GetFormat("General_Colon", currentDay.day.Shown, Localization.Get($"Daily_{currentReward.dailyRewardType}"));
        if (Manager.WasRewardedToday)
        {
            Log.Info("Today it's already claimed");
            DisableClaimButton();
            DisableAdButton();
        }
        else
        {
            EnableClaimButton();
        }
    }

    /// <summary>
    /// The gift of a day. Whoever has all clothes gets the next coins in their place, and where no idol has anything left to gain, the next shards
    /// come.
    /// </summary>
    public DailyReward? isRewardAvailable(int day)
    {
        var reward = dailyRewardData.dailyRewardList[day];
        Log.Info(string.Create(SaveCulture.Instance, $"Day {day} daily {reward.dailyRewardType}"));
        int? outfits = reward.dailyRewardType == DailyRewardType.Outfit ? ZTGameManager.DressingDatabaseManager.GetLeftPoolDressing().Count : null;
        if (outfits == 0) reward = GetNearestReward(day, DailyRewardType.Coins);
        else if (reward.dailyRewardType == DailyRewardType.Ruzu && gachaData.idolsUnlockeables.TrueForAll(static idol => idol.IsComplete))
            reward = GetNearestReward(day, DailyRewardType.Premium) ?? reward;
        // Neither an idol nor the last outfit is there twice.
        if (outfits == 1 || reward is null or { dailyRewardType: DailyRewardType.Ruzu }) DisableAdButton();
        else EnableAdButton();
        return reward;
    }

    public DailyReward? GetNearestReward(int index, DailyRewardType type)
    {
        var list = dailyRewardData.dailyRewardList;
        return Enumerable.Range(index + 1, LooksAhead).Select(day => list[day % list.Count]).FirstOrDefault(reward => reward.dailyRewardType == type);
    }

    public void EnableClaimButton() => SetClaimed(false);

    public void DisableClaimButton() => SetClaimed(true);

    /// <summary>Only where there are videos.</summary>
    public void EnableAdButton() => _adClaimButton.Object.Active = Zevra.Ads?.IsAdAvaible() == true;

    public void DisableAdButton()
    {
        Log.Info("Disable Ad");
        _adClaimButton.Object.Active = false;
    }

    public void TapAdButton()
    {
        if (Zevra.Ads is not { } videos || !videos.IsAdAvaible()) return;
        videos.ShowVideoAd((_, completed) =>
        {
            if (!completed || wasClaimed || !this.IsAlive()) return;
            Log.Info("Double reward");
            doubleReward = true;
            OnCloseButton();
        }, "AD_DoubleDailyReward");
    }

    /// <summary>Whichever way it closes: by its buttons, by the veil or by the back key.</summary>
    public override void Close()
    {
        OnClaimReward();
        AskNotificationPermission();
        base.Close();
    }

    /// <summary>Whoever likes gifts may like to hear of the next one.</summary>
    public void AskNotificationPermission()
    {
        Zevra.Notifications?.RequestPermission();
        Log.Info("Ask for permission");
    }

    private void SetClaimed(bool claimed)
    {
        currentDay.rewardIcon.Object.Active = !claimed;
        _claimedFeedBack.Active = claimed;
        _claimButton.Interactable = !claimed;
    }

    private void Show(Item slot, DailyReward? reward, int day)
    {
        slot.day.Text = Localization.GetFormat("Daily_Day", day + 1);
        slot.rewardIcon.Picture = reward is null ? null : dailyRewardData.GetIcon(reward.dailyRewardType);
        slot.amount.Text = reward is null ? "" : Times(reward.amount);
    }

    private static string Times(int amount) => string.Create(CultureInfo.InvariantCulture, $"x{amount}");
}
