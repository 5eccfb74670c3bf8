using Encore.Engine;

namespace Encore.Game;

/// <summary>A tap begins the activity's conversation.</summary>
public class NInteractionController : NInteractionControllerBase
{
    private const string FirstBlock = "Init";

    /// <summary>Seconds after a conversation in which taps still belong to it.</summary>
    private const double LockOut = 0.4;

    public override void OnPointerClick(PointerEvent eventData)
    {
        var id = ActivityController?.Id ?? 0;
        FirebaseManager.SendEvents("ActivityInteraction", new("Name", Name), new("ActivityID", id), new("Scene", NActivityDatabase.SceneIdOf(id)));
        if (Flowchart is null) return;
        // Less than none has passed when the clock was set back.
        if ((Device.LocalNow - Block.lastBlockExcecution).TotalSeconds is >= 0 and <= LockOut) return;
        CheckForPriorityRemove();
        CallFlowChartWithInitBlock();
    }

    public void CallFlowChartWithInitBlock() => Run(FirstBlock);

    public void CallFlowChartWithStartingBlockName(string blockToCall) => Run(blockToCall.Replace("(Clone)", "", StringComparison.Ordinal));

    /// <summary>Ends what the player talked about before.</summary>
    public void CleanFlowchartBlocksAndSayDialogues()
    {
        NarrativeAssets.StopAllBlocksInLastFlowcharts();
        NarrativeAssets.ResetAllActiveSayDialogs();
        NarrativeAssets.AssignLastFlowchart(Flowchart);
    }

    private void Run(string block)
    {
        if (!Flowchart.IsAlive())
        {
            Log.Error(Name + " Activity -> Character Flowchart NULL");
            return;
        }
        CleanFlowchartBlocksAndSayDialogues();
        Flowchart.ExecuteBlock(block);
    }
}
