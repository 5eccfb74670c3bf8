/*
 * Takes a picture of the screen, of an area or through a second camera, and shares it with a
 * message. The first two ways call StepAside, and ScreenTaker then hands the pixels to ImageTaken,
 * whose routine flashes, puts everything back and shares. The camera's way has its own routine and
 * leaves the listed objects alone. `isTaking` keeps a second picture from starting during the
 * first.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>One way of taking a picture to share: what steps aside for it, and what is in it.</summary>
public class BFDTakeScreenshotAndShare : Component
{
    private const int Messages = 5;

    public List<SceneObject?> goToHide = [], goToShow = [];
    public List<CanvasGroup?> canvasToHide = [];
    public SceneObject? screeenShotArea;

    /// <summary>Ends every message.</summary>
    public string toShare = ZevraFramework.KeysFile.DefaultShareText;

    /// <summary>Hidden when the share card has closed.</summary>
    public CanvasGroup? toDisableAtEnd;
    public Camera? screenshotCamera;

    private bool isTaking;

    /// <summary>
    /// Chosen anew with each read. The keys count from Share_Screen_1, so a further message needs
    /// its own key and a higher Messages.
    /// </summary>
    private string Message => $"{Localization.Get($"Share_Screen_{Chance.Range(0, Messages) + 1}")} {toShare}";

    public void TakeScreenshot()
    {
        if (StepAside()) ScreenTaker.Instance.CaptureScreen(ImageTaken);
    }

    public void TakeRectScreenshot()
    {
        // The area is checked before StepAside, because what has stepped aside returns only after
        // a picture has been taken.
        if (screeenShotArea is { } area && StepAside()) ScreenTaker.Instance.CaptureRect(area, ImageTaken);
    }

    public void TakeSecondCameraScreenShot()
    {
        if (screenshotCamera is { } camera && !isTaking) StartRoutine(ShootWith(camera));
    }

    public void ImageTaken(Pixels texture) => StartRoutine(FlashAndShare(texture));

    private bool StepAside()
    {
        if (isTaking) return false;
        SetTaking(true);
        return true;
    }

    /// <summary>
    /// Earlier states are not remembered: afterwards everything in goToHide is active, everything
    /// in goToShow is off, and the groups have an alpha of 1.
    /// </summary>
    private void SetTaking(bool takes)
    {
        isTaking = takes;
        Toast.StepAside(takes);
        foreach (var hidden in goToHide) hidden.OrNone()?.Active = !takes;
        foreach (var shown in goToShow) shown.OrNone()?.Active = takes;
        foreach (var group in canvasToHide)
        {
            group?.Alpha = takes ? 0 : 1;
            group?.Interactable = !takes;
        }
    }

    private IEnumerator<Wait> FlashAndShare(Pixels picture)
    {
        if (FlashEffect.instance is { } flash) yield return StartRoutine(flash.MakeFlashCo());
        SetTaking(false);
        SocialShareState.ShareMedia(Message, picture, toDisableAtEnd, null);
    }

    /// <summary>The camera draws into a picture of its own, so the window keeps its view meanwhile.</summary>
    private IEnumerator<Wait> ShootWith(Camera camera)
    {
        camera.Target = new RenderTarget((int)camera.PixelWidth, (int)camera.PixelHeight);
        isTaking = camera.Object.Active = true;
        try
        {
            if (FlashEffect.instance is { } flash) yield return StartRoutine(flash.MakeFlashCo());
            // The camera was only just switched on and must draw a frame into its target before
            // Read.
            yield return Wait.EndOfFrame;
            SocialShareState.ShareMedia(Message, camera.Target.Read(), null, null);
        }
        finally
        {
            // In a finally block, so that an exception while sharing does not leave the camera on
            // and further pictures blocked.
            isTaking = camera.Object.Active = false;
            camera.Target = null;
        }
    }
}
