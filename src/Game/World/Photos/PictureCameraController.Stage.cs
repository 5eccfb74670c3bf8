using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// The academy around the frame is cleared of everything that is no part of a picture. A shot flashes and flies into the album.
public partial class PictureCameraController
{
    private const float FlashSeconds = 0.08f, LookSeconds = 1.1f, FlightSeconds = 0.4f, AlbumSeconds = 0.7f;

    public MainHudController? hud;

    /// <summary>Everything of photo mode, with what a shot leaves for a moment.</summary>
    public SceneObject? stage;
    public SceneObject? flash, album;

    /// <summary>The shot on its way into the album.</summary>
    public SceneObject? print;
    public Image? printed;
    public Label? printedDate, albumCount;

    /// <summary>Leaves photo mode for the album.</summary>
    public void OpenAlbum()
    {
        if (IsLeaving && cameraStatus) return;
        StopAllRoutines();
        if (cameraStatus)
        {
            Leave();
            OnHideCamera?.Invoke();
        }
        hud?.CallModalPopupWithName<AlbumPopup>(AlbumPopup.PopupName);
    }

    private void ClearStage()
    {
        stage?.Active = true;
        flash?.Active = false;
        print?.Active = false;
        ShowCount();
        hud?.HideAllButtons();
        ShowWorldAlone(true);
    }

    private void RestoreStage()
    {
        if (stage is not { Active: true }) return;
        stage.Active = false;
        ShowWorldAlone(false);
        hud?.ShowAllButtons();
        // The popups went without their event, which is what gives the buttons back otherwise.
        hud?.EnableInteraction();
    }

    /// <summary>Without bubbles, signs and clocks. Two fingers size the frame now, not the view.</summary>
    private static void ShowWorldAlone(bool isAlone)
    {
        if (Camera.Main is not { } camera) return;
        camera.ShowsCanvases = !isAlone;
        if (isAlone)
            foreach (var clock in Scenes.FindAll<AdConcertTapper>()) clock.Object.Active = false;
        camera.Get<CameraController>()?.SetInteractable(!isAlone);
    }

    private void ShowCount()
    {
        if (albumCount is null) return;
        var count = GetSystemPicturesDataList().systemPicturesData.Count(SystemPicture.IsHere);
        albumCount.Text = Numbers.Plain(count);
        albumCount.Object.Parent!.Active = count > 0;
    }

    private void ShowFlash()
    {
        Zevra.AudioManager?.PlaySFXByName("SFX_Camera");
        flash?.Active = true;
    }

    private IEnumerator<Wait> ShowShot(SystemPicture? picture)
    {
        yield return Wait.RealSeconds(FlashSeconds);
        flash?.Active = false;
        if (picture is null)
        {
            hud?.PopUpInfo.Tell("Photos_NotStored", seconds: 4);
            yield break;
        }
        if (print is null || album is null) yield break;
        printedDate?.Text = AlbumPopup.PrintedDate(picture.GetPictureDate());
        var shown = picture.ConvertFromByteArrayToSprite();
        try
        {
            LayPrint(print, shown);
            yield return Zevra.SecondsInView(LookSeconds);
            print.MoveInWorldTo(new Vector3(album.ToWorld(album.LocalRect.Center), 0), FlightSeconds, Easing.InOutCubic);
            print.ScaleTo(album.Size.X / print.Size.X * 0.5f, FlightSeconds, Easing.InOutCubic);
            yield return Wait.Seconds(FlightSeconds);
        }
        finally
        {
            print.Active = false;
            printed!.Picture = null;
            Pictures.Release(shown);
        }
        ShowCount();
        Zevra.AudioManager?.PlaySFXByName("SFX_Pop1");
        album.PunchScale(0.25f, 0.35f);
        yield return Wait.Seconds(AlbumSeconds);
    }

    /// <summary>The print lies where the frame was, or as near to it as the window shows all of it.</summary>
    private void LayPrint(SceneObject paper, Picture picture)
    {
        printed!.Picture = picture;
        var size = pictureArea!.Size + PhotoPaper.Margins * PhotoPaper.Large;
        var window = stage!.Size;
        var scale = Math.Min(1, Math.Min(window.X / size.X, window.Y / size.Y));
        var room = (window - size * scale) / 2;
        paper.Layout!.Size = size;
        paper.Scale = new Vector2(scale);
        paper.Position = new Vector3(Vector2.Clamp(stage.ToLocal(pictureArea.WorldPosition.AsVector2()), -room, room), 0);
        paper.Active = true;
        paper.PunchScale(0.05f, 0.3f);
    }
}
