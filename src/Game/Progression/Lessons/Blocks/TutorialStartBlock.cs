using System.Numerics;
using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>The first idol is there already, and greets the player.</summary>
public sealed class TutorialStartBlock : ZTTutorialBlock
{
    protected override string Form => Classic;

    public void FirstTapOnDialog() => ZTAnalytics.Send("FirstTapDialog");

    public void DialoguesEnd()
    {
        ZTAnalytics.Send("TapEndDialog");
        Finish();
    }

    protected override IEnumerator<Wait> Teach()
    {
        if (Roster.MyIdols.Count == 0 && ZTGameManager.RiroDatabaseManager.GetRiroInventoryItemDataByID(Plan.firstRiroId) is { } firstRiroItem)
        {
            Roster.UnlockRiroList([firstRiroItem]);
            if (FirstIdol is { } idol)
            {
                idol.Place(tutorialController.RiroSpawnPos[0]);
                ZTGameManager.CameraController.Center(idol.Object.WorldPosition + new Vector3(0, 2, 0));
            }
        }
        yield return Wait.Seconds(1);
        yield return StartRoutine(Talk("Start"));
    }
}
