/*
 * Uploads snapshots and macros to the cheats server and downloads them by number. Each transfer
 * sends its request through Post or Get and ends in a handler that reads the reply with ReadReply.
 * Snapshots report through static events, because whoever listens need not be the one that asked,
 * while macros hand their result to the callback of the request and report failures through
 * Complain. A downloaded snapshot must hold a valid backup and a readable time before it is kept
 * or offered for use.
 */
using System.Text.Json;
using Encore.Engine;
using ThisDevice = Encore.Engine.Device;

namespace Encore.Game;

// Snapshots and macros on their way to the cheats server and back. Every request for a snapshot ends in one of the events.
public partial class CheatsManager
{
    /// <summary>Hears the number that the server gave.</summary>
    public delegate void MyIntEvent(int id);

    /// <summary>
    /// Static events hold on to their listeners, so a page that subscribes must also unsubscribe
    /// when it goes away, or it is kept alive and called again.
    /// </summary>
    public static event MyIntEvent? OnUploadSetSuccess;
    public static event Action? OnUploadSetFail, OnUpdateSetSuccess, OnUpdateSetFail, OnDownloadSetSuccess, OnDownloadSetFail;

    /// <summary>For the server's game definitions, which this game does not upload.</summary>
    public static MyIntEvent? OnUploadDefSuccess { get; set; }

    /// <summary>Does nothing for a snapshot that the server has already.</summary>
    public static void UploadSnapshot(SnapShot? snapShot, string? json = null)
    {
        // Null and a snapshot that already has a server number both leave here without raising an
        // event.
        if (snapShot is not { IDServer: SnapShot.NotOnServer }) return;
        // A save passed in by the caller goes before the snapshot's own file, which is then not
        // read.
        if ((json ?? snapShot.GetJSON()) is not { } save)
        {
            Log.Warning($"The snapshot {snapShot.Name} has no file to upload.");
            OnUploadSetFail?.Invoke();
            return;
        }
        // OnDownloadSuccess turns down a snapshot whose creationTime does not read as a DateTime,
        // so the form written here must stay one that CheatValues.Read understands.
        Post("/game/snapshots", new WebForm
        {
            { "json", save },
            { "name", snapShot.Name },
            { "description", snapShot.Description },
            { "deviceUniqueIdentifier", ThisDevice.Id },
            { "version", AppInfo.Version },
            { "bundleName", AppInfo.Identifier },
            { "creationTime", ValueText.Write(snapShot.Timestamp) },
        }, OnUploadSuccess);
    }

    /// <summary>
    /// The word "Update" anywhere in the answer, in that exact case, makes it the answer to an
    /// update. {"success":1,"message":"Stored","insertId":100001} raises OnUploadSetSuccess with
    /// 100001, while a message of "Updated" raises OnUpdateSetSuccess, which carries no number. An
    /// unreadable answer raises OnUploadSetFail, even if the word is in it.
    /// </summary>
    public static void OnUploadSuccess(FinishedRequest request)
    {
        var reply = ReadReply<Response>(request);
        var succeeded = reply is { success: not 0 };
        // The server has no field for it.
        if (reply is not null && request.Text.Contains("Update", StringComparison.Ordinal)) (succeeded ? OnUpdateSetSuccess : OnUpdateSetFail)?.Invoke();
        else if (succeeded) OnUploadSetSuccess?.Invoke(reply!.insertId);
        else OnUploadSetFail?.Invoke();
    }

    /// <summary>Does nothing for a text that is no number.</summary>
    public static void DownloadSnapshot(string? idSnapshotServer)
    {
        Log.Info("Download snapshot " + OutsideText.Line(idSnapshotServer));
        // The path is built from the parsed number and not from the text, so nothing else that was
        // typed can end up in the address.
        if (!Numbers.TryWhole(idSnapshotServer, out var id)) return;
        Get("/game/snapshots/" + Numbers.Plain(id),
            new() { ["bundleName"] = AppInfo.Identifier, ["version"] = AppInfo.Version, ["dui"] = ThisDevice.Id }, OnDownloadSuccess);
    }

    public static void OnDownloadSuccess(FinishedRequest request)
    {
        var reply = ReadReply<SnapshotData>(request);
        // Each part must hold: success is exactly 1, a save is there, SaveManager takes it for a
        // backup, and the time can be read. The time is needed because it also gives the snapshot
        // its file name.
        if (reply is not { success: 1, bundle: { json: { } save } bundle } || !SaveManager.IsBackup(save)
            || CheatValues.Read(typeof(DateTime).FullName, bundle.creationTime) is not DateTime time)
        {
            // The toast is for the case that nobody listens; a listener has to tell the user
            // itself. Why gets null for a reply with success 1, since the message of a success
            // would not explain why its content was turned down.
            if (OnDownloadSetFail is { } listeners) listeners();
            else Toast.Show("warning", "Failed to download snapshot: " + Why(request, reply is { success: 1 } ? null : reply));
            return;
        }
        var isKept = ReciveSnapshot(save, new SnapShot(time, SnapShot.FileNameOf(time), SnapShotDB.TypeSH.online, bundle.device?.description ?? "", "", "",
            bundle.name ?? "", bundle.description ?? "", true, bundle.version ?? "", bundle.device?.OS ?? "", bundle.idSnapshot));
        // Applies the text that was just downloaded and not the kept file, so the offer works even
        // if ReciveSnapshot did not keep it.
        Question.Ask("Snapshot download", $"Snapshot {bundle.idSnapshot} downloaded successfully", "Apply snapshot", () => ApplySnap(save), "Ok");
        // With snapshots off there is nowhere to keep it, and applying it is all that was wanted.
        (isKept || SHDB is null ? OnDownloadSetSuccess : OnDownloadSetFail)?.Invoke();
    }

    public static void UploadMacro(string name, string descripcion, string? macro, DateTime creationTime, Action<int> OnSuccess)
    {
        // Without a macro nothing is sent and OnSuccess is not called.
        if (macro is null) return;
        Post("/game/macros", new WebForm
        {
            { "macro", macro },
            { "name", name },
            { "description", descripcion },
            { "deviceUniqueIdentifier", ThisDevice.Id },
            { "bundleName", AppInfo.Identifier },
            { "version", AppInfo.Version },
            { "creationTime", ValueText.Write(creationTime) },
        }, request => OnUploadMacroSuccess(request, OnSuccess));
    }

    public static void OnUploadMacroSuccess(FinishedRequest request, Action<int> OnSuccess)
    {
        var reply = ReadReply<Response>(request);
        if (reply is not { success: 1 })
        {
            Complain("Error uploading macro: " + Why(request, reply));
            return;
        }
        OnSuccess(reply.insertId);
        Log.Info("Macro uploaded: " + Numbers.Plain(reply.insertId));
    }

    public static void DownloadMacro(int idMacro, Action<Macro> OnSuccess) => Get("/game/macros/" + Numbers.Plain(idMacro),
        new() { ["bundleName"] = AppInfo.Identifier, ["version"] = AppInfo.Version, ["deviceUniqueIdentifier"] = ThisDevice.Id },
        request => OnDownloadMacroSuccess(request, OnSuccess));

    public static void OnDownloadMacroSuccess(FinishedRequest request, Action<Macro> OnSuccess)
    {
        // A refusal has a text in "message", as in {"success":0,"message":"No macro has that
        // number"}, and that cannot be read as a Macro. So the kind of the value is looked at
        // first, and MacroData is tried only for an object. A missing message has the kind
        // Undefined and counts as a refusal.
        var isRefusal = ReadReply<AnyMessage>(request) is not { message.ValueKind: JsonValueKind.Object };
        if (isRefusal || ReadReply<MacroData>(request) is not { success: 1, message: { macro: not null } macro })
        {
            // Response is read only for a refusal, because its message is a string and an object
            // there would not fit.
            Complain("Error downloading macro: " + Why(request, isRefusal ? ReadReply<Response>(request) : null));
            return;
        }
        OnSuccess(macro);
        Log.Info($"Definitions: {macro} for {AppInfo.Version} version");
    }

    private sealed record AnyMessage
    {
        public JsonElement message { get; init; }
    }
}
