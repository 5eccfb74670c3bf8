using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>
/// The lesson of the hall: the blocks below its object, one after the other. Until it is over, fans, drops and bonus time go easy on
/// the player. Nothing of it is saved, and the hands are the academy's.
/// </summary>
public class ZTTutorialController : Component
{
    private const float EndSeconds = 3;

    public List<ZTTutorialBlock> tutorialBlocksList = [];

    public static bool Finished => TutorialManager.Finished(TutorialKeys.Concert);

    /// <summary>The place of the block whose turn it is.</summary>
    public int Index { get; private set; }

    protected override void OnCreate()
    {
        foreach (var block in Object.GetAllInChildren<ZTTutorialBlock>())
        {
            tutorialBlocksList.Add(block);
            block.onFinish += TriggerNext;
        }
    }

    protected override void OnStart()
    {
        if (!Finished && TheAcademy.Exists) tutorialBlocksList.FirstOrDefault()?.OnTrigger();
    }

    public void TriggerNext()
    {
        Index++;
        Log.Info($"Hall lesson {Index} of {tutorialBlocksList.Count}");
        if (Index < tutorialBlocksList.Count) tutorialBlocksList[Index].OnTrigger();
        else StartRoutine(End());
    }

    private static IEnumerator<Wait> End()
    {
        Log.Info("FINISH ALL TUTORIALS");
        yield return Wait.Seconds(EndSeconds);
        ZTAnalytics.Send("T_EndConcert");
        ZTGameManager.StoresManager.CompleteStage();
    }
}
