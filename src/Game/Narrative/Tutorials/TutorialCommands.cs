using Encore.Engine;

namespace Encore.Game;

/// <summary>Starts or ends a lesson after a while; the conversation goes on meanwhile.</summary>
public class SetTutorialBlockState : Command
{
    public float delay;
    public TutorialKeys key;
    public BlockState state;

    public enum BlockState
    {
        Trigger = 0,
        Finish = 1,
    }

    protected override void OnEnter() => ContinueThen(delay, SetState);

    private void SetState()
    {
        if (state == BlockState.Trigger) TutorialManager.Blocks[key].Trigger();
        else TutorialManager.Blocks[key].Finish();
    }
}

/// <summary>Calls an operation of a lesson's component by its name; see <see cref="SceneOperations"/>.</summary>
public class CallTutorialBlockFunction : Command
{
    public float delay;
    public string blockType = "";
    public string blockFunction = "";

    public override string GetSummary() => blockType.Length == 0 ? base.GetSummary() : $"{blockType}: {blockFunction}";

    protected override void OnEnter() => ContinueThen(delay, () => SceneOperations.Call(blockType, blockFunction));
}
