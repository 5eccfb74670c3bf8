using Encore.Engine;

namespace Encore.Game;

/// <summary>The door to sharing a picture: of the window, of an area in it, or of an idol in a studio that only the second camera sees.</summary>
public class ShareManager : Component
{
    public readonly BFDTakeScreenshotAndShare mainScreenshot = new(), rectTransform = new(), secondCameraBFD = new();

    private ShareStudio? studio;

    public Camera secondCamera => Studio.Camera;

    private ShareStudio Studio => studio ??= ShareStudio.Build(Object);

    public static void ShareMediaCustomMessage(string text, Pixels texture, int ID)
    {
        SocialShareState.ShareMedia(text, texture, null, null);
        FirebaseManager.SendEvents("ShareIntent", [new("UIToShare", ID)]);
    }

    public void ShareMediaDefaultMessage(Pixels texture, int ID) => ShareMediaCustomMessage(mainScreenshot.toShare, texture, ID);

    public void TakeFullScreenshoot() => mainScreenshot.TakeScreenshot();

    public void TakeRectTransformScreenshoot() => rectTransform.TakeRectScreenshot();

    public void TakeSecondCameraScreenshoot()
    {
        secondCameraBFD.screenshotCamera = secondCamera;
        secondCameraBFD.TakeSecondCameraScreenShot();
    }

    /// <summary>Shares what lies under a frame, or without one the whole window, with some controls out of the way.</summary>
    public void ShareView(SceneObject? frame, params List<SceneObject?> controls)
    {
        (rectTransform.screeenShotArea, rectTransform.goToHide, mainScreenshot.goToHide) = (frame, controls, controls);
        if (frame is null) TakeFullScreenshoot();
        else TakeRectTransformScreenshoot();
    }

    public void ShareIdol(RiroData idol)
    {
        TakeSecondCameraScreenshoot();
        Studio.Pose(idol);
    }

    protected override void OnCreate() => Object.With(mainScreenshot, rectTransform, secondCameraBFD).With(FlashEffect.Declare());
}
