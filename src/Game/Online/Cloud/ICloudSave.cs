namespace Encore.Game;

/// <summary>Where an account's cloud copy lies. Each operation ends in exactly one of its callbacks.</summary>
public interface ICloudSave
{
    void UploadData(string rawData, Action? OnUploadSuccess, Action<CloudFailure>? OnUploadFailed);

    /// <summary>On success the copy is the <see cref="User.raw"/> of the cloud manager's current user.</summary>
    void DownloadData(Action? OnDownloadSuccess, Action<CloudFailure>? OnDownloadFailed);

    void DeleteData(Action? OnDeleteSuccess, Action<CloudFailure>? OnDeleteFailed);
}

public enum CloudTrouble
{
    /// <summary>For certain, there is none yet. The one failure after which an upload is safe.</summary>
    NoCopy,
    Damaged,
    NoAccount,
    Unreachable,
    Refused,
    NotUnderstood,
    NoFolder,
    FolderMissing,
    BadProfileName,
    ProfileDamaged,
    Disk,
}

/// <param name="Trouble">What went wrong.</param>
/// <param name="Detail">A path, or what the system or a server said.</param>
public sealed record CloudFailure(CloudTrouble Trouble, string Detail = "")
{
    /// <summary>In the player's language, and fit to be shown.</summary>
    public string Words => Localization.Get("Cloud_" + Trouble) + (Detail.Length > 0 ? $" ({OutsideText.Plain(Detail, 90)})" : "");
}
