using Encore.Engine;

namespace Encore.Game;

// What becomes of a request that was cared for.
public partial class RequestManager
{
    /// <summary>Closes a request, or opens it again. One that was dropped meanwhile, or is closed already, counts no more.</summary>
    public void ComplatedRequest(Request requestFinish, bool finish)
    {
        Log.Info("COMPLETE REQUEST");
        if (!currentRequest.Contains(requestFinish) || requestFinish.isCompleted == finish) return;
        requestFinish.isCompleted = finish;
        Save();
        if (!finish) return;
        ZTGameManager.QuestManager.UpdateQuestProgress(Quest.FullfillRequests, 1);
        if (LessRequests() > 0) return;
        PostponeReload();
        StartCountdown();
    }

    public void ComplateRequestByID(int RiroID, RequestTypes type)
    {
        if (currentRequest.Find(r => r.CharacterID == RiroID && r.Type == type && !r.isCompleted) is { } open) ComplatedRequest(open, true);
    }

    /// <summary>Whoever has told everything, if only from the card, does not ask to be heard any more.</summary>
    internal void StoryTold(int RiroID, int loveLevel)
    {
        LoveStories.MarkTold(RiroID, loveLevel);
        if (Roster.GetUserRiroDataByInventoryID(RiroID) is not { } idol || LoveStories.NextOf(idol) is not null || !HasStory(idol)) return;
        ComplateRequestByID(RiroID, RequestTypes.Story);
        BubbleOf(RiroID)?.Init(idol);
    }

    /// <summary>Opens the idol's first request again.</summary>
    public void ResetRequestByCharacter(int RiroID)
    {
        if (FirstOf(RiroID) is { } first) ComplatedRequest(first, false);
    }

    /// <summary>
    /// Whoever was cared for feels like singing, unless somebody does already or there is no stage for it. With a story to tell first,
    /// nobody could go.
    /// </summary>
    public void CareCompleted(RiroInteractionController idol)
    {
        if (idol is { IsOnFurniture: true, IsOnStation: true }) idol.RiroActivityController?.CurrentFurniture?.FinishInteraction();
        if (idol.RiroData is not { } data || HasStory(data) || ZTGameManager.ConcertManager.concertDatas.Count == 0 || currentRequest.Exists(static r => r.Type == RequestTypes.Concert)) return;
        AddRequestToRiro(data.id, RequestTypes.Concert);
        // The end of a stay may have given the idol another object.
        (BubbleOf(data.id) ?? idol.RiroRequest)?.Init(data);
        Log.Info("Concert adding");
    }
}
