using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The page of today's quests, with the time until there are new ones in place of those that were collected.</summary>
public class DailyQuests : Component
{
    private const float SecondsBetweenChecks = 0.5f;

    public required Label nextQuestTimer;

    /// <summary>Holds the timer, and what stands in its place while nothing new is to come.</summary>
    public required SceneObject announcement, invitation;
    public QuestDisplay[] questDisplays = [];
    public required ProgressPassPopup popup;

    /// <summary>Pays in season points.</summary>
    public QuestDisplay? cuerrentSeasonQuest;
    public List<ActiveQuest> activeQuests = [];

    /// <summary>Tells whether the quests on the page are still those of the hour.</summary>
    private DateTime shownUntil;
    private SecondHand clock;

    private static ProgressPassManager Pass => ZTGameManager.ProgressPassManager;

    public DateTime NextDailyQuests
    {
        get => Pass.NextDailyQuests;
        set => Pass.NextDailyQuests = value;
    }

    protected override void OnEnable()
    {
        ShowNew();
        UpdateTimer();
        TimersManager.SetLoopableTimer(this, SecondsBetweenChecks, UpdateTimer);
    }

    protected override void OnDisable() => TimersManager.ClearTimer(UpdateTimer);

    /// <summary>Once the hour is up, the pass replaces what was collected, as it does while the page is closed.</summary>
    public void LoadActiveQuests()
    {
        if (TimeUtils.TimeHasPassed(NextDailyQuests))
        {
            Log.Info("RELOAD DAILY QUEST");
            Pass.UpdateTimer();
        }
        activeQuests = ZTGameManager.QuestManager.GetAllRepeatableActiveQuests();
    }

    public void DisplayQuests()
    {
        shownUntil = NextDailyQuests;
        for (var i = 0; i < questDisplays.Length; i++)
        {
            questDisplays[i].Object.Active = i < activeQuests.Count;
            if (i < activeQuests.Count) questDisplays[i].Setup(activeQuests[i], popup, isMilestone: false, currentLevel: 0);
        }
    }

    public void SetSeasonQuest()
    {
        if (ProgressPassManager.SeasonQuestOf(activeQuests) is not { } season) return;
        Log.Info("ToChange " + season.questId.Name);
        cuerrentSeasonQuest = questDisplays[0];
        cuerrentSeasonQuest.ForceSeasonQuest();
    }

    public void UpdateTimer()
    {
        // The pass may have brought new quests itself.
        if (TimeUtils.TimeHasPassed(NextDailyQuests) || shownUntil != NextDailyQuests) ShowNew();
        // Only what was collected makes room for others.
        announcement.Active = activeQuests.Exists(static quest => quest.isRedeemed);
        invitation.Active = !announcement.Active;
        var left = TimeUtils.TimeUntil(NextDailyQuests) + TimeSpan.FromSeconds(0.1);
        if (left >= TimeSpan.Zero && clock.Moves(left)) nextQuestTimer.Text = Localization.GetFormat("Quests_Timer", TimeText(left));
    }

    /// <summary>Collects what is done and replaces all quests at once.</summary>
    public void ForceRefresh()
    {
        foreach (var row in questDisplays)
            if (row.Object.Active) row.Claim();
        Pass.RenewDailyQuests(questDisplays.Length, [], isBought: true);
        ShowNew();
    }

    public static string TimeText(TimeSpan left) => left.TotalSeconds > 3600
        ? Localization.GetFormat("Quests_HoursMinutes", left.Hours, left.Minutes)
        : string.Create(CultureInfo.InvariantCulture, $"{left.Minutes}:{left.Seconds:00}");

    private void ShowNew()
    {
        LoadActiveQuests();
        DisplayQuests();
        SetSeasonQuest();
    }
}
