using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Runs one stage: puts the academy's current venue up, starts its concert with the first idol and counts down to its end.</summary>
public partial class ConcertManager : Component
{
    private const float CheckPause = 0.5f, ReminderSeconds = 4;

    /// <summary>Where the venue goes.</summary>
    public required SceneObject ConcertsParent;

    /// <summary>The time that is left; its parent shows while there is some.</summary>
    public required Label timer;

    private ConcertStageController? stageController;
    private TutorialLoveBlock? tutorialLoveBlock;
    private int coinsReward, loveReward, shardsReward;
    private bool isShowingExitRipple, isJustBooked, hasOpened;

    /// <summary>The venue, from just before <see cref="ZTGameManager.IsAllDataLoaded"/>.</summary>
    public ConcertStageController StageController => stageController!;

    /// <summary>The countdown runs.</summary>
    public bool ConcertEnabled { get; private set; }

    public int FameRequired => TheAcademy.Venue.fameTarget;

    /// <summary>The love that fills the heart meter.</summary>
    public int LoveRequired => TheAcademy.Venue.loveTarget;

    /// <summary>What the line-up is worth, without multipliers.</summary>
    public int CoinsRewardBrut => coinsReward;
    public int LoveRewarBrut => loveReward;
    public int ShardsReward => shardsReward;

    /// <summary>Served fans may leave drops of their own.</summary>
    public bool TutorialLoveEnd =>
        tutorialLoveBlock is not { Finished: false } || ZTTutorialController.Finished || ZTGameManager.BonusTimeLoveUI.isDoingEffect;

    private static MainHudController Hud => ZTGameManager.MainHudController;

    private static StoresManager Stores => ZTGameManager.StoresManager;

    private bool HasLineUp => StageController.ConcertData.ConcertSave.IdolsInConcert.Exists(static id => id != 0);

    protected override void OnStart() => StartRoutine(Begin());

    private IEnumerator<Wait> Begin()
    {
        yield return Wait.EndOfFrame;
        if (!TheAcademy.Exists || TheAcademy.Concerts.CurrentConcert is not { stageTemplate: { } template } venue)
        {
            ZTGameManager.SessionManager.StopSession();
            ZTGameManager.TransitionController.BackToVizevaz();
            yield break;
        }
        tutorialLoveBlock = Scenes.Find<TutorialLoveBlock>();
        useLoveCurve = useCoinsCurve = true;
        ClearMultipliers();
        template.Instantiate<ConcertStageController>(ConcertsParent, prepare: stage => stageController = stage);
        if (venue is { overrideCurves: true, concerCurves: { } curves }) ZTGameManager.SessionManager.OverrideCurves(curves);
        else ZTGameManager.SessionManager.SetDefaultCurves();
        Stores.Initialize();
        Stores.OnStageComplete += StageComplate;
        ZTGameManager.TransitionController.OnReturnToVizevaz += FadeMusicOut;
        FillFanPool();

        yield return Wait.EndOfFrame;
        ZTGameManager.Instance!.AllDataLoaded();
        yield return Wait.EndOfFrame;
        StageController.LoadIdols();
        Tour.PlayFinale();
        // With the line-up, or a quit in the next second would keep the idols at a concert that never ends.
        if (HasLineUp) SetEnd();
        hasOpened = true;
        Tour.ShowBadge();

        yield return Wait.Seconds(1);
        Stores.UpdateSlideProgress();
        Stores.onAddMultiplier += AddMultiplier;
        Stores.onRemoveMultiplier += RemoveMultiplier;
        SaveProgress(fromInit: true);
        if (ZiraReduvazo.ZTTutorialController.Finished) StartRoutine(PointAtFreePlace());
    }

    /// <summary>Counts what the line-up is worth, starts the concert if somebody is on stage, and opens the fans' places.</summary>
    /// <param name="fromInit">False when the player has just placed an idol.</param>
    public void SaveProgress(bool fromInit)
    {
        if (IsOver) return;
        var idols = LineUp();
        if (HasLineUp) StartConcert(fromInit);
        coinsReward = idols.Sum(static idol => idol.GetCoins());
        loveReward = idols.Sum(static idol => idol.GetLove());
        shardsReward = idols.Sum(static idol => idol.GetShards());
        // A concert whose time ran out elsewhere has just ended.
        if (!IsOver) UpdateFans(idols);
    }

    /// <summary>A concert that has its end already keeps it.</summary>
    public void StartConcert(bool fromInit)
    {
        var venue = StageController.ConcertData;
        SetEnd();
        var isNew = isJustBooked;
        isJustBooked = false;
        if (!ZiraReduvazo.ZTTutorialController.RequestFinished) return;
        // The academy has done this for a line-up that was chosen there.
        if (isNew && !fromInit)
        {
            // A bonus is earned in the line-up popup; here it is only left over from a proposal that was not taken.
            venue.ConcertSave.hasBonus = false;
            TheAcademy.Concerts.Report("Concert_Start", venue, 1, "Concert");
        }
        if (!ConcertEnabled) StartRoutine(CountDown(venue.ConcertSave));
    }

    /// <summary>Empties the place that shows an idol.</summary>
    public void RemoveRiroFromSlot(RiroData data)
    {
        if (Array.Find(StageController.RiroSlots, place => place.RiroID == data.id) is not { } slot) return;
        data.MoveInConcert(false);
        ZTGameManager.IdolsManager.SaveProgress();
        slot.ClearSlot();
    }

    /// <summary>A new concert brings the next entry of the check list for free, in the frame that books it.</summary>
    private void SetEnd()
    {
        var venue = StageController.ConcertData;
        if (venue.ConcertSave.availableClaim) return;
        isJustBooked = true;
        venue.ConcertSave.ConcertDate = NTimeManager.CurrentTime.AddMinutes(venue.concertDuration);
        venue.ConcertSave.SetClaim(true);
        TheAcademy.Concerts.SetCooldownResetTime(venue);
        venue.SaveConcertProgression();
        if (ZiraReduvazo.ZTTutorialController.RequestFinished && StageController.CheckListController?.EnableNextUpgrade() is { } gift) StartRoutine(ShowGift(gift));
    }

    private List<RiroData> LineUp() =>
        [.. StageController.ConcertData.ConcertSave.IdolsInConcert.Where(static id => id != 0).Select(TheAcademy.Idols.GetUserRiroDataByInventoryID).OfType<RiroData>()];

    private IEnumerator<Wait> CountDown(ConcertSaveData concert)
    {
        ConcertEnabled = timer.Object.Parent!.Active = true;
        while (ConcertEnabled)
        {
            var left = concert.ConcertDate - NTimeManager.CurrentTime;
            timer.Text = Countdown.Of(left);
            if (left <= TimeSpan.Zero)
            {
                ConcertEnabled = false;
                StageComplate();
                yield break;
            }
            if (left is { Minutes: > 0, Seconds: 0 } && !isShowingExitRipple) StartRoutine(RemindOfWayHome());
            yield return Wait.Seconds(CheckPause);
        }
    }

    /// <summary>The concert goes on without the player, too, and after its end there is nothing left to do.</summary>
    private IEnumerator<Wait> RemindOfWayHome()
    {
        isShowingExitRipple = true;
        var back = Hud.BackBtn;
        if (back.ActiveInHierarchy && CanvasGroup.AllowsInteraction(back))
        {
            ZTGameManager.ParticlesManager.PlayParticleNotPlaying(HallEffects.Alert, HallView.Behind(back), 0.4f);
            back.ScaleTo(1.2f, 0.5f, Easing.OutElastic).Then(() => back.ScaleTo(1, 0.3f, Easing.OutQuint));
        }
        yield return Wait.Seconds(ReminderSeconds);
        ZTGameManager.ParticlesManager.StopParticle(HallEffects.Alert);
        isShowingExitRipple = false;
    }
}
