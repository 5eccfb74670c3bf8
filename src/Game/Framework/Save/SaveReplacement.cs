using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The one road to another save. Managers keep their records in memory and would write them over it, so everything that stands is
/// ended first, except what is an <see cref="IOutlivesSave"/>; then the save is replaced and the academy is loaded anew.
/// </summary>
public sealed class SaveReplacement : LastingSingleton<SaveReplacement>
{
    public const string EmptyScene = "between saves";

    private const float Fade = 0.25f;

    private bool isUnderWay;

    public static bool IsUnderWay => Instance.isUnderWay;

    /// <summary>What belongs to this device and its player, whichever save is played on it.</summary>
    private static string[] DeviceVariables =>
        [SaveVariables.PlayerAge, SaveVariables.UserType, SaveVariables.HasShownGDPR, SaveVariables.LastDeviceTime, SaveVariables.SetBackMark];

    /// <summary>False, and nothing has changed, for a text that is no save or while another replacement is under way.</summary>
    /// <param name="backup">What <see cref="SaveManager.MakeBackup"/> gave.</param>
    /// <param name="restored">Runs when the new save is on the disk, before anything of the new academy is made.</param>
    public static bool Replace(string backup, Action? restored = null) => SaveManager.IsBackup(backup) && Instance.Begin(AcademyScene.Name, () =>
    {
        var own = Array.ConvertAll(DeviceVariables, static id => (Id: id, SaveManager.GetPersistentVariableBase(id)!.Value));
        var album = PictureCameraController.GetSystemPicturesDataList();
        SaveManager.RestoreBackup(backup);
        foreach (var (id, value) in own) SaveManager.GetPersistentVariableBase(id)!.Value = value;
        PictureCameraController.KeepPictures(album);
    }, restored);

    /// <summary>The same road with the same save, so that everybody reads it anew.</summary>
    /// <param name="scene">What to load afterwards.</param>
    /// <param name="change">Changes the save while nobody holds anything of it.</param>
    public static bool Reload(string scene = AcademyScene.Name, Action? change = null) => Instance.Begin(scene, () =>
    {
        SaveManager.Serialize();
        SaveManager.Deserialize();
        change?.Invoke();
    }, null);

    private bool Begin(string scene, Action change, Action? changed)
    {
        if (isUnderWay) return false;
        isUnderWay = true;
        StartRoutine(Walk(scene, change, changed));
        return true;
    }

    private IEnumerator<Wait> Walk(string scene, Action change, Action? changed)
    {
        var cover = Cover();
        Object.Children.Add(cover);
        cover.FadeTo(1, Fade).InRealTime();
        yield return Wait.RealSeconds(Fade);

        // Put to rest first and removed last: the last hooks of a scene still ask for the academy's managers.
        var lasting = Object.Scene!.Roots.Where(static root => root.Get<IOutlivesSave>() is null).ToList();
        foreach (var root in lasting) root.Active = false;
        yield return Wait.Of(Scenes.Load(EmptyScene));
        foreach (var root in lasting) root.Remove();
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;

        Guard(change);
        TutorialResources.BeginAnew();
        SaveManager.Serialize();
        Preferences.Save();
        Guard(changed);
        yield return Wait.Of(Scenes.Load(scene));
        isUnderWay = false;
        cover.FadeTo(0, Fade).InRealTime().Then(cover.Remove);
    }

    /// <summary>Whatever goes wrong, the player must not be left before an empty scene.</summary>
    private static void Guard(Action? step)
    {
        try
        {
            step?.Invoke();
        }
        catch (Exception error)
        {
            Log.Exception(error, nameof(SaveReplacement));
        }
    }

    private static SceneObject Cover() => new("Cover")
    {
        Components = { new Canvas { SortingLayer = "OverUI", SortingOrder = 20000 }, new CanvasGroup { Alpha = 0 }, new KeyGuard() },
        Children = { new SceneObject("Night") { Layout = Place.Fill(), Components = { new Panel { Tint = Palette.Night, CatchesPointer = true } } } },
    };

    private sealed class KeyGuard : Component, IOwnsBackKey;
}
