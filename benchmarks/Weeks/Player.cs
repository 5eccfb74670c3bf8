using Encore.Engine;
using Encore.Game;
using Encore.Game.ZiraReduvazo;

namespace Encore.Benchmarks;

/// <summary>
/// Somebody keen who looks in for a quarter of an hour, takes whatever is ready and keeps every idol busy. He calls what the
/// buttons call, and never goes to a stage: he books it, and takes a typical sum for his taps.
/// </summary>
internal sealed partial class Player(HeadlessHost host, Ledger ledger, bool watchesVideos)
{
    private const int Minutes = 15, MinutesAtHarbour = 3;

    /// <summary>Seconds from one look around to the next.</summary>
    private const float Glance = 10;

    /// <summary>Long frames make the days short.</summary>
    private const float Frame = 0.5f;

    private DateTime leaving;

    public static string Standing =>
        $"stage {Pass.PassLevel + 1}, fame {Purse.Fame}, {Purse.Coins} coins, {Purse.Cash} shards, {Roster.MyIdols.Count} idols, "
        + $"the favourite at level {Favourite.level} with {Favourite.duplicates} copies and {Favourite.trainingLevel} points; "
        + string.Join(", ", Quests.GetMilestoneActiveQuests().SkipLast(1).Select(static quest => $"{quest.questId.Name} {Quests.TrackedQuestsData.ProgressOf(quest)}/{quest.goal}"));

    private static MainHudController Hud => ZTGameManager.MainHud;
    private static CurrencyController Purse => ZTGameManager.CurrencyController;
    private static ProgressPassManager Pass => ZTGameManager.ProgressPassManager;
    private static QuestManager Quests => ZTGameManager.QuestManager;
    private static VizevazManager Academies => ZTGameManager.VizevazManager;

    /// <param name="staysLong">For an hour, in which all visitors come.</param>
    public void Visit(bool staysLong)
    {
        leaving = host.LocalNow.AddMinutes(staysLong ? 60 : Minutes);
        Preferences.SetInt(CCPA.AgeKey, 30);
        Scenes.Load(AcademyScene.Name);
        Wait(8);
        Settle();
        if (Academies.AcademiesDatas is [var campus, { IsPurchased: true } harbour])
        {
            Travel(harbour);
            PlayUntil(host.LocalNow.AddMinutes(MinutesAtHarbour));
            Travel(campus);
        }
        Shop();
        Sing();
        PlayUntil(leaving.AddMinutes(-2));
        Shop();
        PlayUntil(leaving);
    }

    private void PlayUntil(DateTime end)
    {
        while (host.LocalNow < end && !Pass.IsComplete)
        {
            Earn("Fan mail", OpenMail);
            Earn("Visitors", MeetVisitors);
            // Litter pays a token; it is there for the tasks.
            foreach (var litter in Scenes.FindAll<RoomTrash>().ToList())
                while (litter.tapCount < litter.tapsRequired) litter.OnTap();
            Repair();
            CollectConcerts();
            Earn("Work", CollectStays);
            Raise();
            FulfilWishes();
            StartConcerts();
            FillStations();
            Earn("Tasks", CollectTasks);
            Settle();
            Wait(Glance);
        }
    }

    private void OpenMail()
    {
        if (Scenes.Find<MailboxController>() is not { isReady: true } box) return;
        if (!box.useAd) box.OpenMailbox();
        else if (!Watch("AD_FanMail", box.OpenMailbox)) return;
        Wait(5);
    }

    private void MeetVisitors()
    {
        foreach (var visitor in VisitorTable.Current.visitors.Where(static visitor => visitor.IsAvailable()))
            if (Press(visitor.placementAd, () => visitor.WatchAdReward(static _ => { }))) Wait(5);
    }

    private void Repair()
    {
        foreach (var room in Scenes.FindAll<UnlockRoomController>().ToList())
        {
            if (room.done.Active) room.OnClickDone();
            else if (room.timer.Active) Press("AD_QuickRoomRepair", room.OnClickWatchAd);
            else if (room.repair.Active && Purse.Coins >= room.product!.costAmmount) room.Purchase();
        }
    }

    private void CollectTasks()
    {
        var done = Quests.TrackedQuestsData;
        foreach (var quest in done.repeatableQuests.Where(done.IsRedeemable)) Collect(quest.questId, isMilestone: false);
        foreach (var quest in done.milestoneQuests.Where(done.IsRedeemable))
        {
            Collect(quest.questId, isMilestone: true);
            if (quest.questId == Quest.ComplateQuest) Pass.FinishProgressStage();
            else Quests.UpdateQuestProgress(Quest.ComplateQuest, 1);
        }
        if (Quests.AreAllRepeatableActiveQuestsRedeemed()) Watch("AD_RefreshMissions", static () => Pass.RenewDailyQuests(Pass.dailyQuestCount, []));

        static void Collect(Quest kind, bool isMilestone)
        {
            Quests.Redeem(kind, isMilestone);
            QuestDatabase.GetQuestById(kind)!.Pay(Hud.Object);
        }
    }

    private void Travel(VizevazData academy)
    {
        Academies.ChangeVizevaz(academy, showUnlockBFD: false, null);
        Wait(8);
    }

    /// <summary>Answers whatever has opened, until the academy is in sight again.</summary>
    private void Settle()
    {
        while (Zevra.PopUp!.IsAnyPopupOpen() || Scenes.Find<RevealShow>() is not null)
        {
            if (Scenes.Find<Popup_DoubleRiro>() is { IsOpen: true } copy)
            {
                if (!Press("AD_Gacha", copy.AdClick)) copy.Exit();
            }
            else if (Scenes.Find<DailyRewardPopup>() is { wasClaimed: false } gift)
            {
                Earn("Daily gifts", () =>
                {
                    if (!gift._adClaimButton.Object.Active || !Press("AD_DoubleDailyReward", gift.TapAdButton)) gift.OnCloseButton();
                    Wait(1);
                });
            }
            else if (Zevra.PopUp.IsAnyPopupOpen()) Zevra.PopUp.CloseAll();
            // Past what the idol has to say about its new level.
            else if (Scenes.Find<BFD_RiroLevelUp>() is { container.Active: true } rise) rise.Close();
            else if (Scenes.Find<RevealShow>() is { Back: { } back }) back();
            Wait(1);
        }
    }

    private bool CanWatch(string placement) => watchesVideos && Zevra.Ads!.IsAdCappedAvailable(placement);

    private bool Watch(string placement, Action reward) => Press(placement, () => Zevra.Ads!.ShowVideoAd((_, completed) =>
    {
        if (completed) reward();
    }, placement));

    /// <summary>Presses a video's button and sits through the commercial, if he is one who does and today's cap allows it.</summary>
    private bool Press(string placement, Action press)
    {
        if (!CanWatch(placement)) return false;
        press();
        if (!CommercialScreen.IsOnAir) return false;
        while (CommercialScreen.IsOnAir)
        {
            if (CommercialScreen.Current!.Object.Find("EndCard/Card/Words/Collect") is { ActiveInHierarchy: true } collect) collect.Get<Button>()!.Click();
            Wait(Frame);
        }
        Wait(1);
        return true;
    }

    /// <summary>Books what something brings.</summary>
    private void Earn(string way, Action action)
    {
        var (coins, shards) = (Purse.Coins, Purse.Cash);
        action();
        ledger.Enter(way, Purse.Coins - coins, Purse.Cash - shards);
    }

    /// <summary>A visit that does not end is a fault, of the game or of this player.</summary>
    private void Wait(float seconds)
    {
        if (host.LocalNow > leaving.AddMinutes(Minutes))
            throw new InvalidOperationException($"The player is stuck in {Zevra.PopUp!.Top?.Name ?? Scenes.Find<RevealShow>()?.Object.Parent!.Name}.");
        host.Run(seconds, Frame);
    }
}
