using Encore.Engine;

namespace Encore.Game;

/// <summary>After the meal the idol jumps to work by itself, and the player collects.</summary>
public sealed class TutorialRequestBlock : RequestLesson
{
    private InteractionFurniture? furnitureStation;

    protected override string Form => Classic;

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

    protected override IEnumerator<Wait> Teach() => Feed();

    protected override void Restore()
    {
        base.Restore();
        furnitureStation?.onFinishFurniture -= FinishTutorial;
    }

    private IEnumerator<Wait> Work()
    {
        furnitureStation = FreeStation;
        if (furnitureStation is null || FirstIdol is not { } idol) yield break;
        furnitureStation.onFinishFurniture += FinishTutorial;
        idol.MoveToFurniture(furnitureStation);
        yield return Wait.While(() => idol.isJumping);
        yield return StartRoutine(Lead(static () => FirstIdol is not { IsOnFurniture: true } and not { isJumping: true }, Next));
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
