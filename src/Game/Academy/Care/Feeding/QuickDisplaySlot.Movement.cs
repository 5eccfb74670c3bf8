using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// How a food feels in the hand.
public partial class QuickDisplaySlot
{
    private const float Held = 1.2f, Near = 1.75f, JumpHeight = 2;

    /// <summary>From the middle of a food near the idol to its rim, in interface units.</summary>
    private const float Radius = 110;

    /// <summary>On its card the picture is part of the list; in the hand it is over everything.</summary>
    private void ShowInCard(bool isThere)
    {
        Food.Get<Canvas>()!.SortingLayer = isThere ? null : "OverUI";
        ItemBase.Active = isThere;
        ItemEmpty.Active = !isThere;
    }

    private void PutAt(Vector2 pixel) => Food.WorldPosition = new Vector3(ScreenPoints.ToWorld(Food, pixel), 0);

    private void TouchAnim() => Food.ScaleTo(0.75f, 0.1f, Easing.Linear).Then(() => Food.ScaleTo(Held, 0.05f, Easing.Linear));

    private void InteractAnim() => Food.ScaleTo(2, 0.1f, Easing.Linear).Then(() => Food.ScaleTo(Near, 0.1f, Easing.Linear));

    private void DropAnimation() => Food.ScaleTo(0.75f, 0.12f, Easing.Linear).Then(() => Food.ScaleTo(1, 0.12f, Easing.Linear));

    private void FlyBack()
    {
        if (ItemBase.Active)
        {
            DropAnimation();
            return;
        }
        Food.ScaleTo(1, 0.2f);
        Food.MoveTo(Vector3.Zero, 0.2f).Then(() =>
        {
            ShowInCard(true);
            DropAnimation();
        });
    }

    private IEnumerator<Wait> EatAnimation()
    {
        ShowCount();
        Shine.Active = false;
        Play(popup.JumpSFX);
        StartRoutine(SetAnimatorJump(currentRiro!.Object.WorldPosition + RiroIdleRequest.Mouth, JumpHeight, 0.25f));
        yield return Wait.Seconds(0.1f);
        Food.ScaleTo(0, 0.25f, Easing.Linear);
        yield return Wait.Seconds(0.25f);
        popup.ClosePopUp();
        yield return Wait.Seconds(0.2f);
        Play(popup.PlaceSFX);
        yield return Wait.Seconds(0.05f);
        Play(popup.EatSFX);
        Swallow();
    }

    /// <summary>In a bow to a point of the world, as high as the window allows.</summary>
    private IEnumerator<Wait> SetAnimatorJump(Vector3 endPosition, float Jump, float duration)
    {
        var view = Camera.Main!;
        var start = view.ScreenToWorld(Food.ToScreen());
        Jump = Math.Clamp(view.VisibleArea.Top - Math.Max(start.Y, endPosition.Y) - Radius * ScreenSized.WindowUnit, 0, Jump);
        for (var t = 0f; t <= duration; t += Time.Delta)
        {
            var height = MathF.Sin(t * MathF.PI / duration) * Jump;
            PutAt(view.WorldToScreen(Vector3.Lerp(start, endPosition, t / duration) + new Vector3(0, height, 0)));
            yield return Wait.NextFrame;
        }
    }
}
