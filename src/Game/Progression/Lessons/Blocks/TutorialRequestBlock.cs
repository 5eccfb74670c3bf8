using Encore.Engine;

namespace Encore.Game;

/// <summary>After the meal the idol jumps to work by itself, and the player collects.</summary>
public sealed class TutorialRequestBlock : RequestLesson
{
    private InteractionFurniture? furnitureStation;

    protected override string Form => Classic;

    /// <summary>A quick player may have sent the idol there before it went by itself.</summary>
    private static bool IsAtWork => FirstIdol is { IsOnFurniture: true } or { isJumping: true };

    public void StartWorkStation() => AfterTalk(Talk("Station"));

    public void MoveToPhotoshoot()
    {
        ZTAnalytics.Send("AfterfoodDialog");
        AfterTalk(Work());
    }

    /// <summary>The stay is over.</summary>
    public void FinishTutorial()
    {
        ZTAnalytics.Send("EndTraninig");
        Restore();
    }

    protected override void Prepare(Flowchart talk) => talk.SetBooleanVariable("HasStation", IsAtWork || FreeStation is not null);

    protected override IEnumerator<Wait> Teach() => Feed();

    protected override void Restore()
    {
        base.Restore();
        furnitureStation?.onFinishFurniture -= FinishTutorial;
    }

    private IEnumerator<Wait> Work()
    {
        if (!IsAtWork)
        {
            if (FreeStation is not { } free || FirstIdol is not { } idol) yield break;
            idol.MoveToFurniture(free);
        }
        yield return Wait.While(static () => FirstIdol is { isJumping: true });
        furnitureStation = FirstIdol?.RiroActivityController?.CurrentFurniture;
        furnitureStation?.onFinishFurniture += FinishTutorial;
        yield return StartRoutine(Lead(static () => !IsAtWork, Next));
    }

    private static Hint? Next()
    {
        if (IsAnyPopupOpen) return WayOut();
        if (FirstIdol is not { RiroActivityController: { IsStaying: true, Timer: { } timer } } busy) return null;
        LookAt(busy);
        return timer.ClaimBtn is { ActiveInHierarchy: true } claim
            ? new Hint(claim.GetInChildren<Button>()!.Object)
            : new Hint(busy.Object, Hand: ZTTutorialController.HandsType.Select, Shade: false);
    }
}
