using Encore.Engine;

namespace Encore.Game;

// From the tap to the talk.
public partial class RiroIdleRequest
{
    private const string FirstTalk = "Init", Thanks = "ComplateRequest";

    /// <summary>Whoever only wants to go somewhere, or to shine, keeps nobody waiting.</summary>
    private bool NeedsTalk =>
        currentRequest?.request.Type is not (RequestTypes.Rest or RequestTypes.Sleep or RequestTypes.Clean or RequestTypes.Work or RequestTypes.Envolve);

    /// <summary>The idol tells its wish, or says thanks.</summary>
    internal bool IsTalking => endCaller?.request == this && (Manager.ResquestOpen || RequestManager.IsCaring);

    public virtual void OnPointerClick(PointerEvent e) => OpenRequest();

    /// <summary>Opens the wish that shows. One idol talks at a time, and nobody asks for food with a full mouth, nor for anything in the air.</summary>
    public void OpenRequest()
    {
        Log.Info("Open request");
        if (!canOpen || ConcertManager.isOnConcert || (Manager.ResquestOpen && NeedsTalk) || OnClickRequest is null || IsEating || riroInteraction is { isJumping: true })
        {
            Log.Info($"CanOpen {canOpen} IsOnConcert {ConcertManager.isOnConcert} ResquestOpen {Manager.ResquestOpen} OnClickRequest {OnClickRequest is not null}");
            return;
        }
        lastTimeOpen = (float)Time.Now;
        // Whoever was put down just now could be lifted again without a hold, and may be about to jump.
        if (riroInteraction is { state: CharacterDragingController.State.DragIdle }) riroInteraction.ExitDragMode();
        Zevra.AudioManager?.PlaySoundOneShotByName(TapSFX);
        if (!NeedsTalk)
        {
            GrantAtOnce();
            return;
        }
        ZTGameManager.CameraController.Visit(Object);
        endCaller?.InitRiro(this);
        Manager.ToggleRequestOpen(true, StartRoutine(Open()));
        HideSoon();
    }

    /// <summary>The view stays as it is, and so does somebody else's talk: the player may have tapped both, and aim at the next.</summary>
    private void GrantAtOnce()
    {
        var talker = endCaller?.request;
        if (currentRequest?.request.Type == RequestTypes.Envolve) LaunchStar();
        Begin();
        endCaller?.request = talker;
    }

    private IEnumerator<Wait> Open()
    {
        Exit();
        yield return Wait.EndOfFrame;
        yield return Wait.Seconds(0.25f);
        // The player may have opened a screen since, or somebody's new level is celebrated.
        if (!IsLesson) yield return Wait.Until(static () => ZTGameManager.MainHud.IsInView);
        Begin();
    }

    private void LaunchStar()
    {
        if (starLevelUpAnimator is { } star)
        {
            star.Object.Active = true;
            star.SetTrigger("Launch");
        }
        Exit("Off");
    }

    private void Begin()
    {
        // All idols share the end actions.
        endCaller?.InitRiro(this);
        OnClickRequest?.Invoke();
    }

    /// <summary>What the tap does. Some wishes count as fulfilled once they were heard, others when the idol has what it wants.</summary>
    private void SetOnClickMethod(RequestTypes type) => OnClickRequest = type switch
    {
        RequestTypes.Chat => Chat,
        RequestTypes.Training => () => Talk(1),
        RequestTypes.Food => () => TalkAndWait(2),
        RequestTypes.Furniture => () => TalkAndWait(3),
        RequestTypes.LevelUp => TellOfLevel,
        RequestTypes.Envolve => () => Manager.StartRoutine(LevelUpEnumerator()),
        RequestTypes.Concert => () => TalkAndWait(6),
        RequestTypes.Story => TellStory,
        RequestTypes.Work => () => endCaller?.MoveRiroToStation(StationType.Work),
        _ => () => endCaller?.RequestMoveRiroToFurniture(type),
    };

    private void Chat()
    {
        ResetBubble();
        Talk(0);
    }

    private void TellOfLevel()
    {
        Talk(4);
        ResetBubble();
    }

    /// <summary>The first that the player has not heard. With none left, the idol chats as its love has it.</summary>
    private void TellStory()
    {
        ResetBubble();
        riroInteraction?.Flowchart?.SetIntegerVariable("LoveLevel", LoveStories.NextOf(data!) ?? data!.loveLevel);
        Talk(7);
        Log.Info("Should trigger story");
    }

    private void TalkAndWait(int kind)
    {
        Talk(kind);
        ReOpenRequestBubble();
    }

    private void Talk(int kind)
    {
        riroInteraction?.Flowchart?.SetIntegerVariable("TypeChat", kind);
        CallFlowChart(FirstTalk);
    }

    public void CallComplateDialog() => CallFlowChart(Thanks);

    private void CallFlowChart(string BlockName)
    {
        Log.Info("OPEN CALL FLOWCHART " + BlockName);
        if (riroInteraction?.Flowchart.OrNone() is not { } talk || riroInventoryData is not { } idol) return;
        // Thanks can come while the player turns to another idol: that talk matters more.
        if (BlockName == Thanks && (talk.HasExecutingBlocks() || IsNextMealServed || Manager.ResquestOpen)) return;
        riroInteraction.CleanFlowchartBlocksAndSayDialogues();
        if (character is not null) NarrativeAssets.GetSayDialogue(character)?.Object.Active = false;
        talk.SetIntegerVariable("Personality", (int)idol.Personality);
        talk.SetIntegerVariable("Riro_ID", idol.id);
        endCaller?.InitRiro(this);
        talk.ExecuteBlock(BlockName);
    }
}
