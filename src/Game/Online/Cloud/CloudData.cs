using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The part of the cloud copy that is the save: as it was last sent, or last fetched.</summary>
public sealed class CloudData : Component, IDataCloud
{
    /// <summary>The whole save.</summary>
    public string? saveManagerData;

    /// <summary>The moment of the upload, in ticks of the game clock of the computer that sent it.</summary>
    public string? date;

    /// <summary>Name the line of saves and its account.</summary>
    public string? saveGUID, cloudID;
    public List<CloudItemsData> cloudDatas = [];

    public enum Comparison
    {
        Nothing = 0,

        /// <summary>The save on this device stands.</summary>
        Local = 1,
        Cloud = 2,

        /// <summary>The player must choose.</summary>
        User = 3,
        CloudId = 4,
    }

    private sealed record Fields(string? saveManagerData, string? date, string? saveGUID, string? cloudID, List<CloudItemsData?>? cloudDatas);

    /// <summary>Null if the date cannot be read; such a copy is never taken for this device's own.</summary>
    public DateTime? Date =>
        long.TryParse(date, NumberStyles.None, CultureInfo.InvariantCulture, out var ticks) && ticks > 0 && ticks <= DateTime.MaxValue.Ticks ? new DateTime(ticks) : null;

    /// <summary>The same moment on the clock of this computer, which may stand in another time zone.</summary>
    public DateTime? Sent =>
        Date is { } date && SaveText.TryRead(saveManagerData ?? "", out var values)
            ? TimeUtils.OnThisClock(date, values?.Find(static value => value.IdVariable == SaveVariables.SaveDateOffset)?.value) : Date;

    /// <summary>When the save on this device was last sent, or was sent to it.</summary>
    public static DateTime LastSent => TimeUtils.OnThisClock(SaveManager.GetPersistentVariable<DateTime>(SaveVariables.SaveDate), LocalData.TextOf(SaveVariables.SaveDateOffset));

    /// <summary>The save on this device was sent as this copy, or has come from it.</summary>
    public bool IsOwn => Date == SaveManager.GetPersistentVariable<DateTime>(SaveVariables.SaveDate);

    public void Initialize() => CloudManager.Instance.Register(this);

    public KeyValuePair<string, string> Serialize() => new(nameof(CloudData), ToJson());

    public string ToJson() => GeneralJson.Write(new Fields(saveManagerData ?? "", date ?? "", saveGUID ?? "", cloudID ?? "", [.. cloudDatas]));

    /// <summary>The items are new ones: those of an upload are <see cref="LocalData"/>'s own, and filling them would hide every conflict.</summary>
    public void Deserialize(string json)
    {
        if (GeneralJson.Read<Fields>(json) is not { } read) return;
        (saveManagerData, date) = (read.saveManagerData ?? saveManagerData, read.date ?? date);
        (saveGUID, cloudID) = (read.saveGUID ?? saveGUID, read.cloudID ?? cloudID);
        if (read.cloudDatas is { } items) cloudDatas = [.. items.OfType<CloudItemsData>()];
    }

    /// <summary>Marks the save as sent, then takes it whole: up to this moment, and with its marks.</summary>
    public string UploadLocalDataToCloud()
    {
        if (string.IsNullOrEmpty(saveGUID)) saveGUID = Guid.NewGuid().ToString();
        if (string.IsNullOrEmpty(cloudID)) cloudID = CloudManager.Instance.currentUser?.uid;
        var now = new DateTime(NTimeManager.CurrentTime.Ticks);
        date = now.Ticks.ToString(CultureInfo.InvariantCulture);
        SaveManager.SetPersistentVariable(SaveVariables.CloudID, cloudID ?? "");
        SaveManager.SetPersistentVariable(SaveVariables.SaveDate, now);
        SaveManager.SetPersistentVariable(SaveVariables.SaveDateOffset, TimeUtils.ClockOffset);
        SaveManager.SetPersistentVariable(SaveVariables.Hash, saveGUID);
        Refresh();
        cloudDatas = [.. LocalData.Instance.localDatas];
        SaveManager.Serialize();
        return saveManagerData = SaveManager.MakeBackup();
    }

    /// <summary>
    /// Any other copy may hold what is nowhere else. Its values do not tell: whoever decorates, dresses idols or cares for them earns
    /// nothing. Nor do the dates, since the clocks of two computers may differ.
    /// </summary>
    public Comparison CompareSaves()
    {
        Refresh();
        if (Date is null) Log.Warning("Error parsing date: (" + OutsideText.Plain(date) + ")");
        return IsOwn ? Comparison.Local : Comparison.User;
    }

    public CloudItemsData? PartnerOf(CloudItemsData local) => cloudDatas.Find(item => item.itemGUID == local.itemGUID);

    public void OnSignOut()
    {
        CloudManager.Instance.areDifferentAccounts = false;
        saveGUID = cloudID = null;
        ForgetCopy();
        Refresh();
    }

    public void OnUploadSucess() => Refresh();

    public void OnDownloadCloudInfo() => Log.Info("The cloud copy is of another account: " + this);

    /// <summary>Forgets everything on this device, as before the first start.</summary>
    public void ResetData()
    {
        Preferences.DeleteAll();
        SaveManager.RestartCollection();
        Refresh();
    }

    public override string ToString() => $"date: {date}, saveGUID: {saveGUID}, cloudID: {cloudID}";

    /// <summary>Nothing of an earlier download may pass for a part of the next.</summary>
    internal void ForgetCopy() => (saveManagerData, date, cloudDatas) = (null, null, []);

    internal static void Refresh()
    {
        LocalData.Instance.ReloadData();
        CloudAvatarData.Instance.GetAvatar();
    }

    protected override void OnEnable()
    {
        Initialize();
        FirebaseManager.AuthOnSignOut += OnSignOut;
        CloudManager.OnUploadSuccess += OnUploadSucess;
        CloudManager.OnDownloadCloudInfo += OnDownloadCloudInfo;
    }

    protected override void OnDisable()
    {
        FirebaseManager.AuthOnSignOut -= OnSignOut;
        CloudManager.OnUploadSuccess -= OnUploadSucess;
        CloudManager.OnDownloadCloudInfo -= OnDownloadCloudInfo;
    }
}
