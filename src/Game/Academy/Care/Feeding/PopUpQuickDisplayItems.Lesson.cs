using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// The hand that shows a new player how to feed somebody.
public partial class PopUpQuickDisplayItems
{
    private Routine? coroutineTutorial;
    private Animator? animHand;

    /// <summary>The first drag was reported.</summary>
    public bool AnalyticSend { get; private set; }

    public void SendDragFoodAnalytic()
    {
        if (ZTTutorialController.RequestFinished || AnalyticSend) return;
        AnalyticSend = true;
        ZTAnalytics.Send("T_StartDragFood");
    }

    public void StopTutorial()
    {
        if (ZTTutorialController.RequestFinished) return;
        if (ZTGameManager.ZTTutorialController.background is { } background) background.Active = true;
        SendDragFoodAnalytic();
        HideHand();
        if (animHand is not null) animHand.Enabled = true;
    }

    public SceneObject? PutHand(Vector3 position, ZTTutorialController.HandsType type)
    {
        var lessons = ZTGameManager.ZTTutorialController;
        if (lessons.tutorialCanvas is { } canvas) canvas.Active = true;
        var hand = lessons.SetHand(type, position, background: true);
        lessons.ResizeBackground(100, 200);
        return hand;
    }

    public void HideHand()
    {
        if (ZTGameManager.ZTTutorialController.tutorialCanvas is { } canvas) canvas.Active = false;
    }

    private IEnumerator<Wait> ShowDrag()
    {
        yield return Wait.Seconds(0.5f);
        while (Enabled && SlotsItemss.Count > 0)
        {
            if (Input.PointerHeld)
            {
                yield return Wait.While(static () => Input.PointerHeld);
                yield return Wait.Seconds(1);
            }
            var hand = PutHand(SlotsItemss[0].Object.WorldPosition + new Vector3(-0.5f, 1, 0), ZTTutorialController.HandsType.Select);
            if (ZTGameManager.ZTTutorialController.background is { } background) background.Active = false;
            yield return Wait.Seconds(0.5f);
            animHand ??= hand?.Get<Animator>();
            if (animHand is not null) animHand.Enabled = false;
            yield return Wait.Seconds(0.15f);
            hand?.MoveInWorldTo(riroPos, 0.5f, Easing.InOutSine);
            yield return Wait.Seconds(1);
            if (animHand is not null) animHand.Enabled = true;
            yield return Wait.Seconds(0.25f);
        }
    }
}
