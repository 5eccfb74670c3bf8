using System.Text.Json;
using Encore.Engine;

namespace Encore.Game;

// Reading the copy, comparing it, and keeping it.
public sealed partial class CloudManager
{
    /// <summary>The copy that may be replaced without another question; "" for one that could not even be read.</summary>
    private string? settled;

    /// <summary>Reads and compares. Until that has ended well, nothing is sent.</summary>
    public void DownloadDataFromCloud() => Download(CloudState.Checking, null);

    public void CheckSave()
    {
        var copy = currentUser?.raw ?? "";
        if (SaveChecked && copy == settled)
        {
            Log.Info("Save: Equal");
            SetDownloadedDataToLocal(copy);
            CanUpload = true;
            return;
        }
        CanUpload = false;
        if (!SetDownloadedDataToLocal(copy)) return;
        OpenUpload.Left()?.Settle(CloudData);
        if (!string.IsNullOrEmpty(currentUser?.uid) && currentUser.uid != SaveManager.GetPersistentVariable(SaveVariables.CloudID, ""))
        {
            areDifferentAccounts = true;
            OnDownloadCloudInfo?.Invoke();
        }
        CanUpload = CloudData.CompareSaves() != CloudData.Comparison.User;
        (SaveChecked, settled) = (true, CanUpload ? copy : null);
        if (!CanUpload) OnConflictResolver?.Invoke(CloudData);
        OnCloudManagerSignIn?.Invoke();
    }

    /// <summary>Hands each part what a copy holds for it. False for a damaged copy, of which no save is left to be restored.</summary>
    public bool SetDownloadedDataToLocal(string json)
    {
        CloudData.ForgetCopy();
        try
        {
            var parts = CloudDictionary.FromJson(json).ToDictionary();
            var trial = new CloudData();
            trial.Deserialize(parts.GetValueOrDefault(nameof(CloudData), ""));
            if (!SaveManager.IsBackup(trial.saveManagerData ?? "")) return false;
            foreach (var part in dataClouds)
                if (parts.TryGetValue(part.GetType().Name, out var text)) part.Deserialize(text);
            return true;
        }
        catch (JsonException)
        {
            CloudData.ForgetCopy();
            return false;
        }
    }

    /// <summary>The copy that was read last becomes the save, and the academy is loaded anew.</summary>
    public void KeepCloudData()
    {
        if (IsBusy || CloudData.saveManagerData is not { } save) return;
        // The save that goes is taken as for an upload. If it stays after all, it gets its earlier marks back.
        var here = new CloudData();
        var marked = OpenUpload.Begin(() => here.UploadLocalDataToCloud());
        if (ReplacedSaves.Keep("computer", new CloudDictionary([here.Serialize()]).ToJson()) is { } failure)
        {
            marked.Settle(CloudData);
            Become(CloudState.KeepFailed, failure);
            return;
        }
        var date = CloudData.Date;
        SaveReplacement.Replace(save, () =>
        {
            // A save that was put back by hand carries an older mark than the copy around it.
            if (date is { } sent) SaveManager.SetPersistentVariable(SaveVariables.SaveDate, sent);
            CanUpload = true;
            CloudData.Refresh();
            Become(CloudState.Saved);
            Toast.Show("cloud-done", "@Cloud_Restored");
        });
    }

    /// <param name="state">What the player is told meanwhile.</param>
    /// <param name="send">Goes on if an upload is safe.</param>
    private void Download(CloudState state, Action? send)
    {
        if (IsBusy)
        {
            if (send is not null) OnUploadDenied?.Invoke();
            return;
        }
        CanUpload = false;
        if (Begin(state) is not { } backEnd)
        {
            (send is null ? OnDownloadFailed : OnUploadDenied)?.Invoke();
            return;
        }
        var account = Account;
        backEnd.DownloadData(() => Downloaded(null), Downloaded);

        void Downloaded(CloudFailure? failure)
        {
            if (account != Account) return;
            var found = Judge(failure);
            var hasFailed = found == CloudState.CheckFailed;
            if (CanUpload && send is not null) send();
            else Become(hasFailed && send is not null ? CloudState.SaveFailed : found, hasFailed ? failure : null);
            (found is CloudState.Saved or CloudState.Conflict ? OnDownloadSuccess : OnDownloadFailed)?.Invoke();
            if (!CanUpload && send is not null) (hasFailed ? OnUploadFailed : OnUploadDenied)?.Invoke();
        }
    }

    private CloudState Judge(CloudFailure? failure)
    {
        switch (failure?.Trouble)
        {
            case null:
                CheckSave();
                return CloudData.saveManagerData is null ? CloudState.Damaged : CanUpload ? CloudState.Saved : CloudState.Conflict;
            case CloudTrouble.NoCopy:
                OpenUpload.Left()?.Settle(null);
                ForgetCopy();
                CanUpload = true;
                return CloudState.NoCopy;
            case CloudTrouble.Damaged:
                CloudData.ForgetCopy();
                currentUser?.raw = "";
                CanUpload = SaveChecked && settled == "";
                return CloudState.Damaged;
            default:
                return CloudState.CheckFailed;
        }
    }
}
