using System.Globalization;
using Encore.Engine;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game;

/// <summary>A venue in the list: locked, ready for a line-up, playing, or with a reward to take.</summary>
public partial class ConcertUIItem : Component
{
    public required Label title, durationText, idolsRequired, fameRequired;
    public required Image iconImg;

    /// <summary>What a full line-up earns, or the present one; each text in a row of its own.</summary>
    public required Label coinsReward, shardsReward, fameReward;

    /// <summary>Shows while too few idols are free.</summary>
    public required SceneObject notConcertAvailable;

    /// <summary>Pictures for those who are on stage.</summary>
    public Image[] faces = [];

    /// <summary>Raised each time a reward is shown.</summary>
    public Action? OnClaimReady;

    private ConcertData _concertData = null!;
    private Concert_Popup2 concertPopup = null!;
    private bool canEnterConcert;

    public ConcertData Venue => _concertData;

    private ConcertSaveData Save => _concertData.ConcertSave;

    private static ConcertManager Concerts => ZTGameManager.ConcertManager;

    public void SetData(ConcertData concert, Concert_Popup2 popup)
    {
        (_concertData, concertPopup) = (concert, popup);
        SetInfo();
        CheckState();
    }

    /// <summary>Catalogue entries of the idols who could go on stage now.</summary>
    internal static List<RiroInventoryItemData> FreeEntries() =>
        [.. LineUpPopup.FreeIdols().Select(static idol => idol.Entry).OfType<RiroInventoryItemData>()];

    /// <summary>Shows what the venue asks and offers.</summary>
    public void SetInfo()
    {
        // The line-up popup calls back when it closes, perhaps after the list has.
        if (this.OrNone() is null) return;
        var venue = _concertData;
        title.Text = "@" + venue.ConcertTitleKey;
        iconImg.Picture = venue.ConcertIcon;
        idolsRequired.Text = Numbers.Plain(venue.MaxIdols);
        fameRequired.Text = string.Create(CultureInfo.InvariantCulture, $"{venue.MinLeveRequired}-{venue.MaxLevelRequired}");
        // The only stage with a card is the lesson's, where no time runs.
        durationText.Text = venue.concerType == ConcertData.ConcerType.Concert ? "@Concerts_NoLimit"
            : LocalizedTimers.GetRemainingTimeForSpan(TimeSpan.FromMinutes(venue.concertDuration));

        canEnterConcert = LineUpPopup.FreeIdols().Count(idol => idol.level >= venue.MinLeveRequired) >= venue.MinIdols;
        notConcertAvailable.Active = !canEnterConcert && ZTTutorialController.ConcertFinished && !Save.availableClaim && _concertData.IsUnlocked;
        var lacksLevel = venue.MinLeveRequired > 1 && ZTGameManager.UserIdolsManager.MyIdols.Count(idol => idol.level >= venue.MinLeveRequired) < venue.MinIdols;
        notConcertAvailable.GetInChildren<Label>(includeInactive: true)!.Text = lacksLevel ? Localization.GetFormat("Concerts_TooLow", venue.MinLeveRequired) : "@Concerts_TooFew";
        // A stage's card leads straight there.
        if (venue.concerType == ConcertData.ConcerType.Concert) startButton.Label!.Text = "@Concert_GoStage";
        // It still leads to the idols, where one sees what keeps them.
        startButton.Look = notConcertAvailable.Active ? Looks.Cream : Looks.Mint;
        ShowRewards();
    }

    private void ShowRewards()
    {
        var earned = Save.availableClaim ? ConcertEarnings.Of(_concertData, ConcertManager.OnStage(_concertData)) : ConcertEarnings.OfFull(_concertData);
        foreach (var (currency, label) in (ReadOnlySpan<(CurrencyType, Label)>)[(CurrencyType.Coins, coinsReward), (CurrencyType.Cash, shardsReward), (CurrencyType.Exp, fameReward)])
        {
            label.Object.Parent!.Active = earned[currency] > 0;
            label.Text = Prices.Text(earned[currency]);
        }
    }

    private void ShowFaces(List<RiroData> idols)
    {
        for (var i = 0; i < faces.Length; i++)
        {
            faces[i].Object.Parent!.Active = i < idols.Count;
            if (i < idols.Count) faces[i].Picture = idols[i].Entry?.Portrait;
        }
    }
}
