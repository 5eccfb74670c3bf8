using Encore.Engine;

namespace Encore.Game;

/// <summary>Photo mode: a frame over the academy, and the pictures taken through it.</summary>
public class PictureCameraController : Component
{
    public static bool cameraStatus { get; set; }

    public void ShowCamera() => throw new NotImplementedException();
    public void TakePicture() => throw new NotImplementedException();
    public void HideCamera() => throw new NotImplementedException();
}
