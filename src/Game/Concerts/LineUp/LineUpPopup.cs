using System.Globalization;
using System.Numerics;
using Encore.Engine;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game;

/// <summary>A venue with places for its line-up, the idols who are free, and what they would earn there.</summary>
public abstract class LineUpPopup : PopupDragRiroBase
{
    /// <summary>The largest line-up of all venues.</summary>
    public const int MostPlaces = 6;

    public Label idolscountTxt = null!;
    public Image concertPreview = null!;

    /// <summary>Each in a frame of its own, which shows only if the venue pays that.</summary>
    public Label rewardCoins = null!, rewardShards = null!, rewardFame = null!;

    /// <summary>Says who earns the bonus, and how much once somebody does.</summary>
    public SceneObject bonus = null!;
    public Label textBonus = null!, bonusAmout = null!;
    public Image bonusIcon = null!, bonusCurrency = null!;
    public ParticleEmitter ParticleBonus = null!;

    /// <summary>Names who would find the own place at home taken after the concert. In a wide window it stands beside the button, else above it.</summary>
    public Label warning = null!;
    public CardPlace card = null!;
    public string DragSFX = "SFX_Drag", DropBonusSFX = "SFX_Good";

    protected int countIdols;
    protected ConcertData? currentConcert;

    public ConcertData? CurrentConcert => currentConcert;
    public IReadOnlyList<LineUpRiroDrag> LineUpIdols => [.. dragIdols.Cast<LineUpRiroDrag>()];
    public IReadOnlyList<LineUpSlot> SlotsOrder => [.. riroSlots.Cast<LineUpSlot>()];

    protected static ConcertManager Concerts => ZTGameManager.ConcertManager;

    /// <summary>Off while nobody can join or leave.</summary>
    public virtual bool CanPlace => true;

    /// <summary>The lesson's tap concert has neither fee nor bonus.</summary>
    private bool PaysOnlyHearts => currentConcert is { IsTapConcert: true } && !ZTTutorialController.ConcertFinished;

    /// <summary>The saved states of those who have a place, in order.</summary>
    protected IEnumerable<RiroData> Placed => riroSlots.Select(static slot => slot.CurrentRiro?.RiroData).OfType<RiroData>();

    /// <summary>Idols who could leave the academy now.</summary>
    public static IEnumerable<RiroData> FreeIdols() => AtHome.Where(static idol => !IsKept(idol));

    /// <summary>Enough of them are of the right level to play at the venue.</summary>
    public static bool CanFill(ConcertData venue) => FreeIdols().Count(venue.Admits) >= venue.MinIdols;

    private static IEnumerable<RiroData> AtHome => ZTGameManager.UserIdolsManager.MyIdols.Where(static idol => idol.isAtHome);

    /// <summary>Busy, waiting to be collected at a station, or with a wish.</summary>
    private static bool IsKept(RiroData idol) => idol.IsBusy || ZTGameManager.RequestManager.RiroRequestCount(idol.id, getAll: false) > 0;

    /// <summary>Lists these idols, and behind them, greyed, those who cannot come.</summary>
    protected void Offer(IEnumerable<RiroInventoryItemData> idols)
    {
        Init(MostPlaces, [.. idols.Select(static idol => ZTGameManager.UserIdolsManager.GetUserRiroDataByInventoryID(idol.id)).OfType<RiroData>()]);
        if (dragIdols.Count == 0 && CanPlace)
        {
            ZTGameManager.MainHud.PopUpInfo.Tell("Info_ConcertLocked");
            ZTGameManager.RequestManager.ShowWish();
        }
        var atDoor = ZTGameManager.UserIdolsManager.MyIdols.Where(static idol => idol.isOutside);
        foreach (var idol in AtHome.Where(IsKept).Concat(atDoor).Except(LineUpIdols.Select(static icon => icon.Data)))
        {
            var icon = riroBase.Instantiate<LineUpRiroDrag>(idolsParent);
            icon.StaysHome = true;
            icon.SetRiro(idol.Entry, this);
            dragIdols.Add(icon);
        }
        if (WhoWouldLoseHome(FreeIdols()).Count == 0) return;
        card.TallHeight = card.Height + LineUpScreen.WarningHeight;
        card.Fit();
        _acceptButton!.Object.At(LineUpScreen.FootBesideWarning, LineUpScreen.Foot);
    }

    /// <summary>The lessons' concert is too short for anybody to move in.</summary>
    private static List<RiroData> WhoWouldLoseHome(IEnumerable<RiroData> performers) =>
        ZTTutorialController.Finished ? ZTGameManager.UserIdolsManager.WhoWouldLoseHome(performers) : [];

    /// <summary>Shows the venue with empty places.</summary>
    public virtual void ShowConcertInfo()
    {
        var venue = currentConcert!;
        if (CanPlace && !PaysOnlyHearts) venue.SetCurrentPersonality();
        title?.Text = "@" + venue.ConcertTitleKey;
        concertPreview.Picture = venue.ConcertIcon;
        foreach (var idol in LineUpIdols)
        {
            if (idol.MySlot is not null) idol.ResetPosition(doSFX: false);
            idol.Judge();
        }
        for (var i = 0; i < riroSlots.Count; i++) riroSlots[i].Object.Active = i < venue.MaxIdols;
        // The lesson leads on, not back; but it must not lock in a player who has too few idols to start.
        _closeButton?.Object.Active = ZTTutorialController.ConcertFinished || LineUpIdols.Count(static idol => !idol.IsLocked) < venue.MinIdols;
        ShowBonus(venue);
        UpdateIdolsSlots();
    }

    public override void UpdateIdolsSlots()
    {
        base.UpdateIdolsSlots();
        if (currentConcert is not { } venue) return;
        countIdols = Placed.Count();
        idolscountTxt.Text = Numbers.OutOf(countIdols, venue.MaxIdols);
        SetConcertRewards();
        var homeless = CanPlace && countIdols >= venue.MinIdols ? WhoWouldLoseHome(Placed) : [];
        warning.Text = homeless.Count > 0 ? Localization.GetFormat("Concert_Homeless", UserIdolsManager.NamesOf(homeless)) : "";
    }

    public void SetConcertRewards()
    {
        var venue = currentConcert!;
        // A running concert keeps what its line-up has earned.
        if (CanPlace) venue.ConcertSave.hasBonus = riroSlots.Exists(static slot => slot.CurrentRiro is LineUpRiroDrag { isBonus: true });
        bonusAmout.Object.Active = venue.ConcertSave.hasBonus;
        var line = Placed.ToList();
        var won = PaysOnlyHearts ? new(0, 0, TutorialConcertBlock2.HeartsTutorial) : CanPlace ? default : ConcertManager.WinningsOf(venue);
        foreach (var (currency, label) in ((CurrencyType, Label)[])[(CurrencyType.Coins, rewardCoins), (CurrencyType.Cash, rewardShards), (CurrencyType.Exp, rewardFame)])
        {
            var reward = PaysOnlyHearts ? null : venue.concertRewards.FindLast(r => r.type == currency);
            label.Object.Parent!.Active = reward is not null || won[currency] > 0;
            var earned = won[currency] + (reward is null || line.Count == 0 ? 0 : Expect(ConcertEarnings.Of(venue, reward, line)));
            if (venue.ConcertSave.hasBonus && venue.BonusReward.type == currency) earned += venue.BonusReward.Amount;
            label.Text = string.Create(CultureInfo.InvariantCulture, $"+{earned}");
        }
    }

    /// <summary>What of the earnings is to be expected.</summary>
    protected virtual int Expect(int earnings) => earnings;

    internal void CelebrateBonus(RiroDragSlotBase slot)
    {
        ParticleBonus.Object.WorldPosition = slot.Object.WorldPosition;
        ParticleBonus.Play();
        Zevra.AudioManager?.PlaySoundOneShotByName(DropBonusSFX);
        if (Camera.Main is not { } view) return;
        // The sum pops up in the world, in front of this popup.
        var unit = view.OrthographicSize / 5;
        var place = view.ScreenToWorld(slot.Object.ToScreen()) + new Vector3(0, 0.5f * unit, 0);
        var reward = currentConcert!.BonusReward;
        ZTGameManager.ParticlesManager.PlaceBDF("GiveCurrencyBFD", place, 0.5f * unit)?.Get<GiveCurrencyBFD>()?
            .SetCurrencyReward(reward.Amount, reward.type, frontUI: true, speed: 2);
    }

    private void ShowBonus(ConcertData venue)
    {
        bonus.Active = venue.IsBonusDrawn;
        if (!venue.IsBonusDrawn) return;
        bonusIcon.Picture = IdolIcons.Of(venue.BonusPersonality);
        textBonus.Text = Localization.Get("Concert_Bonus") + "\n" + Localization.Get("Type_" + venue.BonusPersonality);
        bonusAmout.Text = string.Create(CultureInfo.InvariantCulture, $"<incr>+{venue.BonusReward.Amount}</incr>");
        bonusCurrency.Picture = CurrencyIcons.Of(venue.BonusReward.type);
    }
}
