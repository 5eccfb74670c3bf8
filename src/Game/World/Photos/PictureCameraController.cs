using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Photo mode: a frame over the academy, and the pictures taken through it.</summary>
public partial class PictureCameraController : Component
{
    private const float PressSeconds = 0.15f, HideSeconds = 0.1f;

    private static bool cachedCameraStatus;

    private Routine? leaving;

    /// <summary>Frame and buttons. They are gone before the picture is taken.</summary>
    public SceneObject? mainContainer;

    /// <summary>What lies inside it gets into the picture.</summary>
    public SceneObject? pictureArea;
    public SceneObject? backButtonCamera;

    /// <summary>Raised when a picture has been stored.</summary>
    public event Action<SystemPicture>? OnTakePicture;

    /// <summary>Raised when photo mode was left without a picture.</summary>
    public event Action? OnHideCamera;

    /// <summary>Id of the saved variable that holds the list of pictures.</summary>
    public static string SystemPicturesDataListKey => SaveVariables.SystemPictures;

    public SceneObject? BackButtonCamera => backButtonCamera;

    /// <summary>Photo mode is showing.</summary>
    public static bool cameraStatus
    {
        get => cachedCameraStatus;
        set
        {
            if (cachedCameraStatus == value) return;
            cachedCameraStatus = value;
            Log.Info($"Camera Status Changed to {value}");
        }
    }

    private bool IsLeaving => leaving is { IsRunning: true };

    public void ShowCamera()
    {
        if (IsLeaving) return;
        Log.Info("ShowCamera");
        Zevra.PopUp?.CloseAllWithoutTriggeringAllClosedEvent();
        SetCameraStatus(true);
        ClearStage();
        mainContainer?.Active = true;
    }

    public void TakePicture()
    {
        if (cameraStatus && !IsLeaving) leaving = StartRoutine(TakePictureSteps());
    }

    public void HideCamera()
    {
        if (cameraStatus && !IsLeaving) leaving = StartRoutine(HideCameraSteps());
    }

    /// <summary>While photo mode shows, the back key is its own. During the lessons it is nobody's.</summary>
    public void SetCameraStatus(bool value)
    {
        cameraStatus = value;
        PopupNavigationController.AllowBackButton = !value && ZTTutorialController.Finished;
    }

    public static SystemPicturesDataList GetSystemPicturesDataList() => KeptRecord.Read<SystemPicturesDataList>(SystemPicturesDataListKey);

    public static void UpdateSystemPicturesDataList(SystemPicturesDataList list)
    {
        var json = PlainRecord.Write(list);
        Log.Info(json);
        SaveManager.SetPersistentVariable(SystemPicturesDataListKey, json);
    }

    /// <summary>Another save has come in. The pictures that were taken on this computer still lie here, so its album shows them too.</summary>
    internal static void KeepPictures(SystemPicturesDataList album)
    {
        var list = GetSystemPicturesDataList();
        var missing = album.systemPicturesData.ExceptBy(list.systemPicturesData.Select(static picture => picture.playerPrefKey), static picture => picture.playerPrefKey).ToList();
        if (missing.Count == 0) return;
        list.systemPicturesData = [.. list.systemPicturesData.Concat(missing).OrderBy(static picture => DateText.Read(picture.date))];
        UpdateSystemPicturesDataList(list);
    }

    protected override void OnUpdate()
    {
        if (cameraStatus && Input.BackPressed) HideCamera();
    }

    protected override void OnDisable() => Leave();

    private IEnumerator<Wait> HideCameraSteps()
    {
        yield return Wait.Seconds(HideSeconds);
        Leave();
        OnHideCamera?.Invoke();
    }

    private IEnumerator<Wait> TakePictureSteps()
    {
        try
        {
            yield return Wait.Seconds(PressSeconds);
            mainContainer!.Active = false;
            yield return Wait.EndOfFrame;
            var image = Copy();
            ShowFlash();
            // The white is on the screen before the file is written, which may take longer than a frame.
            yield return Wait.EndOfFrame;
            var picture = Store(image);
            SetCameraStatus(false);
            if (picture is not null) OnTakePicture?.Invoke(picture);
            yield return StartRoutine(ShowShot(picture));
        }
        finally
        {
            // Whatever went wrong, the player gets the academy and the back key again.
            Leave();
        }
    }

    private void Leave()
    {
        mainContainer?.Active = false;
        if (cameraStatus) SetCameraStatus(false);
        RestoreStage();
    }

    /// <summary>What the main camera sees inside the frame.</summary>
    private Pixels Copy()
    {
        var area = pictureArea!.LocalRect;
        var (from, to) = (pictureArea.ToScreen(area.Min), pictureArea.ToScreen(area.Max));
        var view = Draw(Device.ScreenSize);
        var (width, height) = (Math.Min((int)(to.X - from.X), view.Width), Math.Min((int)(to.Y - from.Y), view.Height));
        var left = Math.Clamp((int)from.X, 0, view.Width - width);
        var top = Math.Clamp(view.Height - (int)to.Y, 0, view.Height - height);
        return view.Cut(left, top, width, height, SystemPicture.PictureSide, SystemPicture.PictureSide);
    }

    private static Pixels Draw(Vector2 size)
    {
        var camera = Camera.Main ?? throw new InvalidOperationException("There is no camera to take a picture with.");
        try
        {
            camera.Target = new RenderTarget((int)size.X, (int)size.Y);
            return camera.Target.Read();
        }
        finally
        {
            camera.Target = null;
        }
    }

    /// <summary>Puts a picture into its file and into the list; null if the disk refuses it.</summary>
    private static SystemPicture? Store(Pixels image)
    {
        try
        {
            var picture = new SystemPicture(image, Device.LocalNow);
            var list = GetSystemPicturesDataList();
            list.systemPicturesData.Add(picture.GetPictureData());
            Log.Info($"Picture {picture.GetPlayerPrefKey()}, {list.systemPicturesData.Count} in all");
            UpdateSystemPicturesDataList(list);
            return picture;
        }
        catch (IOException error)
        {
            Log.Exception(error, "Photo mode");
            return null;
        }
    }
}
