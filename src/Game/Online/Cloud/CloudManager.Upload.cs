using Encore.Engine;

namespace Encore.Game;

// Sending the save.
public sealed partial class CloudManager
{
    /// <summary>Reads and compares first: a window may stay open for days, while another computer saves.</summary>
    public void UploadLocalSave() => Download(CloudState.Saving, UploadDataToCloud);

    /// <summary>The player has chosen against the copy that was read last. One that has changed since is compared again.</summary>
    public void ReplaceCloudCopy()
    {
        if (IsBusy) return;
        (SaveChecked, settled) = (true, currentUser?.raw ?? "");
        UploadLocalSave();
    }

    /// <summary>An upload that bothers nobody: it is left out while a question is open or there is no network.</summary>
    public void WriteData()
    {
        if (CanUpload && CloudUtils.InternetAvailable()) UploadLocalSave();
    }

    public void UploadDataToCloud()
    {
        var account = Account;
        var backEnd = AuthClass;
        var hindrance = backEnd is null ? new CloudFailure(CloudTrouble.NoAccount)
            : currentUser?.raw is { Length: > 0 } copy && !CloudData.IsOwn ? ReplacedSaves.Keep("cloud", copy) : null;
        if (hindrance is not null)
        {
            Failed(hindrance);
            return;
        }
        CanUpload = true;
        var upload = OpenUpload.Begin(() => CloudData.UploadLocalDataToCloud());
        var envelope = new CloudDictionary(dataClouds.Select(static part => part.Serialize())).ToJson();
        Become(CloudState.Saving);
        backEnd!.UploadData(envelope, () =>
        {
            OpenUpload.Forget();
            if (account != Account) return;
            settled = currentUser?.raw = envelope;
            Become(CloudState.Saved);
            OnUploadSuccess?.Invoke();
        }, failure =>
        {
            upload.Doubt();
            if (account == Account) Failed(failure);
        });

        void Failed(CloudFailure failure)
        {
            Log.Warning("Error Saving");
            CloudData.ForgetCopy();
            Become(CloudState.SaveFailed, failure);
            OnUploadFailed?.Invoke();
        }
    }
}
