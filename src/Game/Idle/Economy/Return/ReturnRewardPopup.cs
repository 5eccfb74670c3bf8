using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>What the stands earned while the player was away, a concert's length at most. A video pays it, twice; nothing else does.</summary>
public class ReturnRewardPopup : ModalWithClosePopup
{
    public const string PopupName = "ReturnRewardPopup";

    private ReturnRewardController? owner;
    private double reward;

    /// <summary>The time away, against the length of a concert.</summary>
    public required ProgressBar SlideUI { get; init; }
    public required Label SlideText { get; init; }
    public required Label AmountReward { get; init; }
    public required Label DoubledReward { get; init; }

    public void SetData(ReturnRewardController controller)
    {
        owner = controller;
        var venue = ZTGameManager.ConcertManager.StageController.ConcertData;
        var length = TimeSpan.FromMinutes(venue.concertDuration);
        var away = NTimeManager.CurrentTime - venue.ConcertSave.LastConcertDate;
        var lengthText = Extensions.SecondsToTimeString((float)length.TotalSeconds, false).Trim();
        var minutes = Math.Round(away.TotalMinutes);
        reward = Math.Round(ZTGameManager.StoresManager.EarningsIn(length.TotalSeconds) * controller.RevenueMultiplier);
        if (away <= length) reward = Math.Round(reward * minutes / length.TotalMinutes);
        SlideUI.Value = (float)Math.Min(away / length, 1);
        SlideText.Text = $"{(away <= length ? $"{minutes}{Localization.Get("General_ShortMinutes")}" : lengthText)} / {lengthText}";
        AmountReward.Text = HallMoney.Coins(reward);
        DoubledReward.Text = Localization.GetFormat("ReturnReward_Collect", HallMoney.Coins(reward * 2));
        SetOnAccept(DoubleReward);
    }

    public void DoubleReward() => HallVideos.Show(this, "AD_ReturnReward", Pay);

    public override void Close()
    {
        owner?.Settle();
        owner = null;
        base.Close();
    }

    private void Pay()
    {
        if (owner is null) return;
        // Or the same absence would pay again after a crash.
        owner.Settle();
        owner = null;
        Log.Info($"Give coins {reward * 2}");
        GiveCurrencyBFD.PayCoins(reward * 2, default, default, 2);
        OnCloseButton();
    }
}
