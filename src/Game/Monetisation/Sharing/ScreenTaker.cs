using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Takes pictures of the window, or of a part of it, at the end of the frame.</summary>
public class ScreenTaker : Singleton<ScreenTaker>
{
    public void CaptureScreen(Action<Pixels> callback) => CaptureRect(Vector2.Zero, Device.ScreenSize, callback);

    /// <summary>The area under a rectangle of the interface, whether its canvas covers the window or stands in the world.</summary>
    public void CaptureRect(SceneObject screenArea, Action<Pixels> callback) =>
        CaptureRect(screenArea.ToScreen(screenArea.LocalRect.Min), screenArea.ToScreen(screenArea.LocalRect.Max), callback);

    /// <summary>The area under a rectangle in the world, as another camera sees it.</summary>
    public void CaptureRectPerspective(SceneObject screenArea, Action<Pixels> callback, Camera camera)
    {
        CaptureRect(Seen(screenArea.LocalRect.Min), Seen(screenArea.LocalRect.Max), callback);

        Vector2 Seen(Vector2 corner) => camera.WorldToScreen(new Vector3(screenArea.ToWorld(corner), screenArea.WorldPosition.Z));
    }

    public void CaptureRect(Vector2 screenMin, Vector2 screenMax, Action<Pixels> callback) => StartRoutine(Capture(Rect.FromCorners(screenMin, screenMax), callback));

    private static IEnumerator<Wait> Capture(Rect area, Action<Pixels> callback)
    {
        yield return Wait.EndOfFrame;
        callback(ScreenCopy.Take(area));
    }
}

/// <summary>Shows how pictures are taken: Space takes <see cref="rect"/>, P the whole window.</summary>
public class ScreenTakerExample : Component
{
    public required Image exampleMaterial;
    public required SceneObject rect;

    private Picture? taken;

    protected override void OnUpdate()
    {
        if (Input.IsPressed(Key.Space)) ScreenTaker.Instance.CaptureRect(rect, PaintRect);
        if (Input.IsPressed(Key.P)) ScreenTaker.Instance.CaptureScreen(PaintScreen);
    }

    protected override void OnDestroy()
    {
        if (taken is not null) Pictures.Release(taken);
    }

    private void PaintRect(Pixels pixels) => PaintPicture(pixels, "Rect taken");

    private void PaintScreen(Pixels pixels) => PaintPicture(pixels, "screen taken");

    private void PaintPicture(Pixels pixels, string report)
    {
        Log.Info(report);
        OnDestroy();
        exampleMaterial.Picture = taken = Pictures.FromPixels(pixels, "example");
    }
}
