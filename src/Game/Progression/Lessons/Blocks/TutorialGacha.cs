using Encore.Engine;

namespace Encore.Game;

/// <summary>The first idol wants company, and the player draws a second one.</summary>
public sealed class TutorialGacha : GachaLesson
{
    protected override string Form => Classic;

    public void OpenGacha() => AfterTalk(Audition());

    public override void OpenDialogue(RiroInventoryItemData idol) => EndTutorial();

    protected override IEnumerator<Wait> Teach()
    {
        Log.Info("START BLOCK");
        // What a pull of an earlier run brought comes again.
        foreach (var item in gachaTutorial.consumablesUnlockeables.Concat<InventoryItemData>(gachaTutorial.furnitureUnlockeables)) item.SetAmount(0);
        Roster.RemoveRiroByIndex(1);
        if (FirstIdol is { } idol) ZTGameManager.CameraController.Center(idol.Object.WorldPosition);
        yield return StartRoutine(Talk("Gacha"));
    }

    private IEnumerator<Wait> Audition()
    {
        yield return StartRoutine(ClearTheWay());
        Hud.OpenStorePopup();
        yield return StartRoutine(Draw());
    }
}
