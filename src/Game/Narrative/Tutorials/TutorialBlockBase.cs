using Encore.Engine;

namespace Encore.Game;

/// <summary>What a scene does for one lesson. It removes itself when the lesson is done already.</summary>
public abstract class TutorialBlockBase : Component
{
    public TutorialKeys key;

    /// <summary>What the scene wants to do when the lesson starts and ends.</summary>
    public Action? onTrigger, onFinish;

    private bool listens;

    public TutorialBlock Block => TutorialManager.Blocks[key];

    protected override void OnCreate()
    {
        if (Block.Finished)
        {
            Object.Remove();
            return;
        }
        Block.onTrigger.Add(OnTrigger);
        Block.onFinish.Add(OnFinish);
        listens = true;
    }

    protected override void OnDestroy()
    {
        if (!listens) return;
        Block.onTrigger.Remove(OnTrigger);
        Block.onFinish.Remove(OnFinish);
    }

    public virtual void OnTrigger() => onTrigger?.Invoke();

    public virtual void OnFinish() => onFinish?.Invoke();
}

/// <summary>Shows some objects while its lesson runs; a button may end it.</summary>
public class BasicTutorialBlock : TutorialBlockBase
{
    public Button? okButton;
    public List<SceneObject> objectsToShow = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        okButton?.Clicked += () => Block.Finish();
    }

    public override void OnTrigger()
    {
        base.OnTrigger();
        foreach (var o in objectsToShow) o.Active = true;
    }

    public override void OnFinish()
    {
        base.OnFinish();
        foreach (var o in objectsToShow) o.Active = false;
    }
}
