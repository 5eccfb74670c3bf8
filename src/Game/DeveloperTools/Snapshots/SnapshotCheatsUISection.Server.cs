/*
 * Sends a snapshot to the server or fetches one by its number, while Warning tells how it goes.
 * Download and Upload each hang local handlers on static events of CheatsManager and then start
 * the request. The handler that is called runs its End, which unhooks that request's handlers and
 * passes the notice to Conclude.
 */
using Encore.Engine;

namespace Encore.Game;

// Snapshots on their way to and from the cheats server. Every request ends in one of the events, and that takes the handlers off:
// an upload gets its number even if the panel has gone meanwhile.
public sealed partial class SnapshotCheatsUISection
{
    private void Download()
    {
        // An open notice, "Downloading..." included, holds back a second request.
        if (Warning.Object.Active) return;
        // A negative number must not get through: -1 is NotOnServer, and the lookup below would
        // find a snapshot that was never uploaded.
        if (!Numbers.TryWhole(idToDownload.Text, out var id) || id < 0) idToDownload.Refuse();
        else if (CheatsManager.SHDB?.ExistServerSnapshot(id) is { } known)
            Warning.Show($"The snapshot {idToDownload.Text} already exist with the name {OutsideText.Plain(known.Name)}", "Ok");
        else
        {
            Warning.Show("Downloading...");
            // Hooked up before the request starts, so an answer that comes during the call is not
            // missed.
            CheatsManager.OnDownloadSetSuccess += Succeeded;
            CheatsManager.OnDownloadSetFail += Failed;
            CheatsManager.DownloadSnapshot(idToDownload.Text);
        }

        void Succeeded() => End("The snapshot was downloaded successfully", true);
        void Failed() => End("Failed to download snapshot", false);

        void End(string notice, bool listsAnew)
        {
            CheatsManager.OnDownloadSetSuccess -= Succeeded;
            CheatsManager.OnDownloadSetFail -= Failed;
            Conclude(notice, listsAnew);
        }
    }

    private void Upload()
    {
        // Kept in a local, because LastPressed follows the selection and may be null or another
        // row when the answer comes.
        var snapshot = LastPressed!.snapShot;
        Warning.Show("Uploading...");
        CheatsManager.OnUploadSetSuccess += Uploaded;
        CheatsManager.OnUploadSetFail += UploadFailed;
        CheatsManager.OnUpdateSetSuccess += Updated;
        CheatsManager.OnUpdateSetFail += UpdateFailed;
        CheatsManager.UploadSnapshot(snapshot);

        void Uploaded(int id)
        {
            (snapshot.IDServer, snapshot.Important) = (id, true);
            CheatsManager.SaveDB();
            End("The snapshot was uploaded successfully\nSnapshot server ID: " + Numbers.Plain(id), true);
        }

        void UploadFailed() => End("Failed to upload snapshot", true);
        void Updated() => End("The snapshot was updated successfully", true);
        void UpdateFailed() => End("Failed to update snapshot", false);

        void End(string notice, bool listsAnew)
        {
            CheatsManager.OnUploadSetSuccess -= Uploaded;
            CheatsManager.OnUploadSetFail -= UploadFailed;
            CheatsManager.OnUpdateSetSuccess -= Updated;
            CheatsManager.OnUpdateSetFail -= UpdateFailed;
            Conclude(notice, listsAnew);
        }
    }

    private void Conclude(string notice, bool listsAnew)
    {
        // Only the notice and the rows are skipped for a destroyed panel; Uploaded has stored the
        // number before this.
        if (!this.IsAlive()) return;
        Warning.Show(notice, "OK");
        if (listsAnew) BuildList();
    }
}
