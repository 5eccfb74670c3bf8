using Encore.Engine;

namespace Encore.Game;

/// <summary>The lessons below an object: the end of each starts the first one that is not finished.</summary>
public abstract class LessonChain : Component
{
    /// <summary>The lessons in their order.</summary>
    public List<ZTTutorialBlock> tutorialBlocksList = [];

    /// <summary>The place of the lesson whose turn it is.</summary>
    public int Index { get; private set; }

    protected override void OnCreate()
    {
        foreach (var lesson in Object.GetAllInChildren<ZTTutorialBlock>())
        {
            tutorialBlocksList.Add(lesson);
            lesson.onFinish += TriggerNext;
        }
    }

    public void TriggerNext()
    {
        Index = tutorialBlocksList.TakeWhile(static lesson => TutorialManager.Finished(lesson.key)).Count();
        Log.Info($"Lesson {Index} of {tutorialBlocksList.Count}");
        if (Index < tutorialBlocksList.Count)
        {
            TutorialManager.Trigger(tutorialBlocksList[Index].key);
            return;
        }
        Log.Info("FINISH ALL TUTORIALS");
        OnAllFinished();
    }

    protected virtual void OnAllFinished()
    {
    }
}
