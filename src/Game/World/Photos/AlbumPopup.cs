using Encore.Engine;

namespace Encore.Game;

/// <summary>The player's pictures, the newest first, and the idols' photo cards.</summary>
public class AlbumPopup : ModalWithClosePopup
{
    public const string PopupName = "Album_Popup";

    private readonly List<StoredPicture> pictures = [];

    public VirtualList<StoredPicture>? list;
    public Label? countText;

    /// <summary>Shown in place of the list while there is no picture.</summary>
    public SceneObject? invitation;

    /// <summary>A picture of the album with the line under it.</summary>
    public sealed record StoredPicture(Picture Picture, string Date);

    /// <summary>Closes the album and opens photo mode.</summary>
    public static void TakePicture() => Scenes.Find<PictureCameraController>()?.ShowCamera();

    /// <summary>The day as the player's language writes it.</summary>
    internal static string PrintedDate(DateTime date) => Localization.GetFormat("Photos_Date", date);

    protected override void OnCreate()
    {
        base.OnCreate();
        var saved = PictureCameraController.GetSystemPicturesDataList().systemPicturesData;
        for (var i = saved.Count - 1; i >= 0; i--)
        {
            if (SystemPicture.Find(saved[i]) is not { } picture) continue;
            pictures.Add(new StoredPicture(picture, PrintedDate(DateText.Read(saved[i].date))));
        }
        list?.Items = pictures;
        invitation?.Active = pictures.Count == 0;
        countText?.Text = string.Create(SaveCulture.Instance, $"{Localization.Get("Photos_Count")} {pictures.Count}");
    }

    protected override void OnDestroy()
    {
        foreach (var stored in pictures) Pictures.Release(stored.Picture);
    }
}
