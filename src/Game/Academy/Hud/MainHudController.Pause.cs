using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

// A block that keeps nobody waiting, for the little shows that happen all the time.
public partial class MainHudController
{
    private Routine? pause;

    /// <summary>As <see cref="DisableInteraction"/>, but the buttons stay where and as they are, and a press on one has them back.</summary>
    public void PauseInteraction()
    {
        if (canvasGroup is not { Interactable: true } || !Object.ActiveInHierarchy || Input.PointerHeld) return;
        canvasGroup.ShowsDisabled = false;
        canvasGroup.Interactable = false;
        pause = StartRoutine(AwaitPress());
    }

    private IEnumerator<Wait> AwaitPress()
    {
        Button? pressed = null;
        // The click that began the pause may have been pressed in the same frame.
        var start = Time.Frame;
        yield return Wait.Until(() =>
            Time.Frame > start && Input.PointerPressed && Input.PointerClicks == 1 && (pressed = ButtonUnderPointer()) is not null);
        EnableInteraction();
        // The press itself has met a blocked button.
        pressed!.OnSubmit();
    }

    private Button? ButtonUnderPointer()
    {
        List<PointerHit> hits = [];
        PointerEvents.Current?.FindUnder(Input.PointerPosition, hits);
        return hits is [var front, ..] && front.Object.GetInParents<Button>() is { } button && canvasGroup!.Object.GetAllInChildren<Button>().Contains(button) ? button : null;
    }

    private void EndPause()
    {
        if (pause is null) return;
        pause.Stop();
        pause = null;
        canvasGroup!.Interactable = true;
        canvasGroup.ShowsDisabled = true;
    }
}
