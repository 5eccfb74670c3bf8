using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// From the moment somebody sits down until the stay is over.
public partial class InteractionFurniture
{
    /// <summary>So long an idol enjoys what it earned before it leaves the station.</summary>
    private const float SecondsUntilLeaving = 2;

    public ParticleEmitter? currentParticle;
    public Action? onFinishFurniture;

    public delegate void FinishCare(RiroInteractionController idol);

    /// <summary>Raised when a stay on plain furniture is over, for one idol alone.</summary>
    public FinishCare? OnFinishCare;

    /// <summary>Length in seconds of the stay that a lesson asked for, or 0.</summary>
    public int TutorialDuration;

    /// <summary>Replaces the idol's object by one that uses this piece, and answers it.</summary>
    public SceneObject GenerateActivity(RiroData idol, bool fromRequest, bool IsTutorial, int tutorialDuration)
    {
        TutorialDuration = tutorialDuration;
        var idols = ZTGameManager.UserIdolsManager;
        var comesFrom = idols.UserIdolsGameObjects.GetValueOrDefault(idol.id).OrNone()?.WorldPosition;
        var seated = idols.ChangeActivity(idol.id, placeableDeco!.Pivots[0].pivotData.spawnableTags, out var name);
        if (comesFrom is { } place) seated.WorldPosition = place;
        var person = seated.Get<RiroInteractionController>()!;
        person.Init(idol);
        seated.Get<RiroFurnitureActivityController>()!.Init(idol, name, this, IsTutorial, fromRequest);
        return seated;
    }

    /// <summary>Seats somebody. Who was sent here stays for a time; who was only put down on plain furniture sits as long as he likes.</summary>
    /// <param name="Initial">A stay begins; else one goes on that began in an earlier run.</param>
    /// <param name="riroActivity">The idol's object at this station.</param>
    /// <param name="IsTutorial">The stay belongs to a lesson, which knows how long it is.</param>
    /// <param name="IsRequest">The idol was sent.</param>
    public void InitStation(bool Initial, RiroFurnitureActivityController riroActivity, bool IsTutorial, bool IsRequest)
    {
        StopInteractionAnim();
        if (!currentIdolsActivities.Contains(riroActivity)) currentIdolsActivities.Add(riroActivity);
        if (riroActivity.DressCharacter is { } character)
        {
            InitFurniture(character);
            SetCharacterOrientation(character, ChangeRotation: true);
        }
        if (GetFreePivot(riroActivity.Object) is { } seat) riroActivity.SetCurrentPivot(seat, IsFront);

        var idol = riroActivity.RiroData!;
        if (!IsRequest && (type == StationType.None || !idol.isAtStation))
        {
            Log.Info("Non station False");
            riroActivity.FinishStation(multiplyStation: false);
            return;
        }
        PlayParticle();
        if (Initial || IsTutorial) BeginStay(idol, IsTutorial);
        // Whoever listened when the stay began was gone with that run.
        else if (type == StationType.None) OnFinishCare ??= ZTGameManager.RequestManager.CareCompleted;
        if (riroActivity.Timer is not { } timer) return;
        if (!Initial && timer.CollectionType == InteractionTimer.CollectType.PerSecond) UpdateRewards(giveAll: false);
        var pays = type != StationType.None || IsTutorial;
        StopListening(timer);
        timer.OnFinishTimer += pays ? FinishInteraction : FinishInteractionNoneType;
        timer.OnFocusTimer += FocuInterac;
        Log.Info("StartTimer");
        if (!pays) Log.Info("Normal furniture no reward");
        timer.StartTimer(idol.DateBussy, idol.StartStationDate, type, pays ? GetReward : null);
    }

    /// <summary>The player is back at the window: what has come due is paid, and the running timers start anew from their records.</summary>
    public void FocuInterac(bool rewards)
    {
        Log.Info("UPDATE REWARDS");
        if (rewards && type != StationType.None) UpdateRewards(giveAll: false);
        foreach (var activity in currentIdolsActivities.FindAll(static a => a is { IsStaying: true, Timer.IsOnTimer: true }))
            activity.Timer!.StartTimer(activity.RiroData!.DateBussy, activity.RiroData.StartStationDate, type, type == StationType.None ? null : GetReward);
    }

    /// <summary>Gives the stays of all who sit here another end; each keeps its start.</summary>
    public void UpdateBussyTime(DateTime end)
    {
        foreach (var activity in currentIdolsActivities) activity.RiroData?.SetDateBussy(end);
    }

    /// <summary>The wages are paid and the idols go back into the room. While the player decorates this waits: the timer offers it again.</summary>
    public void FinishInteraction()
    {
        onFinishFurniture?.Invoke();
        Log.Info($"Finish interaction {DecorationManager.IsDecorating}");
        if (DecorationManager.IsDecorating) return;
        var over = currentIdolsActivities.FindAll(static a => a.IsStaying);
        if (over.Count == 0) return;
        Log.Info("Try to check rewards");
        if (ZTTutorialController.RequestFinished && type != StationType.None) UpdateRewards(giveAll: true);
        foreach (var activity in over)
        {
            EndStay(activity);
            if (activity.Timer is not { CollectionType: InteractionTimer.CollectType.PerActivity }) continue;
            activity.Request?.ShowBubble(false);
            ZTGameManager.MainHud.PauseInteraction();
            StartRoutine(ReturnToRoom(activity));
        }
        StopParticle();
        Zevra.AudioManager?.PlaySFXByName("SFX_HeartParticle2");
    }

    /// <summary>A rest is over.</summary>
    public void FinishInteractionNoneType()
    {
        Log.Info("Finish interaction nontype");
        var finished = onFinishFurniture;
        onFinishFurniture = null;
        finished?.Invoke();
        if (DecorationManager.IsDecorating) placeableDeco?.SwitchEditMode(false);
        foreach (var activity in currentIdolsActivities.FindAll(static a => a.IsStaying))
        {
            var cared = OnFinishCare;
            OnFinishCare = null;
            if (!DecorationManager.IsDecorating && activity.RiroInteractionController is { } idol) cared?.Invoke(idol);
            // Whoever listened may have ended the stay already.
            if (activity.IsStaying) EndStay(activity);
        }
        StopParticle();
    }

    private static float LessonSeconds => RequestLesson.Current?.RequestDuration ?? LessonPlan.UsualStay;

    private void BeginStay(RiroData idol, bool isLesson)
    {
        Log.Info(isLesson ? "TUTORIAL STATION" : "Furniture enter on initial");
        var seconds = isLesson ? LessonSeconds : idol.CurrentTime;
        var place = PlacePosition;
        ZTGameManager.ParticlesManager.PlayParticleInPos("VFX_Land", place);
        var now = NTimeManager.CurrentTime;
        idol.SetPosition(place);
        idol.MoveAtStation(true);
        idol.LastDateStationReward = now;
        idol.SetDateBussy(now.AddSeconds(seconds), now);
        idol.ResetStation();
    }

    private void EndStay(RiroFurnitureActivityController activity)
    {
        if (activity.Timer is { } timer) StopListening(timer);
        activity.FinishStation(multiplyStation: true);
    }

    private void StopListening(InteractionTimer timer)
    {
        timer.OnFinishTimer -= FinishInteraction;
        timer.OnFinishTimer -= FinishInteractionNoneType;
        timer.OnFocusTimer -= FocuInterac;
    }

    private IEnumerator<Wait> ReturnToRoom(RiroFurnitureActivityController activity)
    {
        yield return Wait.Seconds(SecondsUntilLeaving);
        // What the player has begun with the idol would end with this object. A talk with another may be about this very place.
        yield return Wait.Until(() => Zevra.IsSceneInView && !DecorationManager.IsDecorating && activity.RiroInteractionController is not { IsAttended: true });
        // Lifted away or sent elsewhere meanwhile, or back to work.
        if (!activity.IsAlive() || activity.IsStaying)
        {
            if (!CharacterDragingController.isDragging) ZTGameManager.MainHud.EnableInteraction();
            yield break;
        }
        var returned = ZTGameManager.UserIdolsManager.ReturnMainRiroActivity(activity.RiroData!, destroy: true, place: false, disableAfterSpawn: false);
        if (PutBeside(returned) is not { } idol)
        {
            ZTGameManager.MainHud.EnableInteraction();
            yield break;
        }
        idol.JumpToFreeSpace();
        if (idol.RiroData is { } data && data.CanLevelUp()) ZTGameManager.RequestManager.AddRequestToRiro(data.id, RequestTypes.Envolve);
    }

    private void PlayParticle()
    {
        StopParticle();
        if (type == StationType.None) return;
        currentParticle = ZTGameManager.ParticlesManager.PlayParticleNotPlaying(
            type == StationType.Work ? "Work" : "Training", PlacePosition + new Vector3(0, 1, 0));
    }

    private void StopParticle()
    {
        currentParticle.OrNone()?.Stop();
        currentParticle = null;
    }
}
