/*
 * Stores uploaded snapshots and macros as JSON files and sends them back by number. Both kinds
 * share Add, which picks the next free number and writes the record, and Fetch, which reads one
 * back. The callers have already checked through ForVerified that the device is verified, and the
 * device noted in a record comes from its enrolment and not from the upload.
 */
using Encore.Engine;

namespace Encore.Game;

// Snapshots and macros, each in a file that is named by its number.
internal sealed partial class CheatsServer
{
    private const string Snapshots = Folder + "/snapshots", Macros = Folder + "/macros";

    /// <summary>The cheat that downloads a snapshot takes six digits.</summary>
    private const int FirstSnapshot = 100_001;

    private LocalReply KeepSnapshot(LocalRequest request, CheatsManager.Device? device) => request["json"].Length == 0
        ? Refusal("The snapshot is empty")
        : Add(Snapshots, FirstSnapshot, id => new CheatsManager.Snapshot
        {
            idSnapshot = id,
            name = request["name"],
            description = request["description"],
            device = device,
            version = request["version"],
            creationTime = request["creationTime"],
            json = request["json"],
        });

    private LocalReply KeepMacro(LocalRequest request, CheatsManager.Device? device) => request["macro"].Length == 0
        ? Refusal("The macro is empty")
        : Add(Macros, 1, id => new CheatsManager.Macro
        {
            idMacro = id,
            name = request["name"],
            description = request["description"],
            device = device,
            version = request["version"],
            creationTime = request["creationTime"],
            macro = request["macro"],
        });

    private LocalReply SendSnapshot(string id) => Fetch<CheatsManager.Snapshot>(Snapshots, id) is { } snapshot
        ? LocalReply.Json(new CheatsManager.SnapshotData { success = 1, bundle = snapshot })
        : Refusal("No snapshot has that number");

    private LocalReply SendMacro(string id) => Fetch<CheatsManager.Macro>(Macros, id) is { } macro
        ? LocalReply.Json(new CheatsManager.MacroData { success = 1, message = macro })
        : Refusal("No macro has that number");

    private LocalReply Add<T>(string folder, int first, Func<int, T> make)
    {
        // One more than the highest number in the folder: 100001.json and 100004.json give 100002
        // and 100005, so the next is 100005 and the gap stays. A file whose name is no number
        // counts as 0. Appending first sets the lowest number, and keeps Max from throwing on an
        // empty folder.
        var id = storage.List(folder).Select(static file => Numbers.TryWhole(Path.GetFileNameWithoutExtension(file), out var taken) ? taken + 1 : 0).Append(first).Max();
        // The record is made only now, so that the number inside it is the one in its file name.
        storage.WriteText(FileOf(folder, id), GeneralJson.Write(make(id)));
        return Done("Stored", id);
    }

    /// <summary>
    /// Null for a text that is no number as well as for a missing or damaged file, so the sender
    /// gives the same refusal for each. The file name is built from the parsed number and not from
    /// the request's text.
    /// </summary>
    private T? Fetch<T>(string folder, string id) where T : class => Numbers.TryWhole(id, out var number) ? Load<T>(storage, FileOf(folder, number)) : null;

    private static string FileOf(string folder, int id) => $"{folder}/{Numbers.Plain(id)}.json";
}
