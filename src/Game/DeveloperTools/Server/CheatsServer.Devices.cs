/*
 * Decides which devices may use the local cheats server. Enrol makes a key, stores its hash in the
 * device's record and writes the key itself into a letter in the outbox. Verify compares a sent
 * key with that hash and marks the record as verified, after which ForVerified lets the device's
 * requests through. Both steps need a developer's run, but a device that is verified stays so in
 * later runs, since the mark lies in its file.
 */
using System.Security.Cryptography;
using System.Text.RegularExpressions;
using Encore.Engine;

namespace Encore.Game;

// Who may use it. A key comes as a letter, is kept only as its hash, and is good once.
internal sealed partial class CheatsServer
{
    public const string Letter = LocalAuth.Outbox + "/developer-key.txt";

    private const string OnlyForDevelopers = "Start the game with --developer";
    private const int MostTries = 5;

    /// <summary>
    /// False also for an empty identifier and for a record that is missing or damaged, since Find
    /// gives null for these.
    /// </summary>
    public static bool IsVerified(Storage storage, string deviceId) => Find(storage, deviceId) is { isVerified: true };

    /// <summary>The key of the letter that lies in the outbox, or "".</summary>
    public static string KeyInLetter(Storage storage) => KeyLine().Match(storage.ReadText(Letter) ?? "").Groups[1].Value;

    private LocalReply Enrol(LocalRequest request)
    {
        var (id, address) = (request["deviceUniqueIdentifier"], request["mailAddress"]);
        if (!App.IsDeveloperRun) return Refusal(OnlyForDevelopers);
        if (id.Length == 0 || !PasswordController.IsValidEmail(address)) return Refusal("A device and an address are needed");

        // The upper bound is exclusive, so keys run from 100000 to 999999. They have six digits
        // without padding, as KeyLine expects.
        var key = Numbers.Plain(RandomNumberGenerator.GetInt32(100_000, 1_000_000));
        Numbers.TryWhole(request["framerate"], out var framerate);
        // A new record replaces the old one: the earlier key stops working and wrongTries is 0
        // again. The old isVerified is read before Keep overwrites the file, so enrolling again
        // does not cost a device its verification.
        Keep(id, new Enrolment
        {
            device = new() { email = address, description = request["deviceDescription"], OS = request["OS"], resH = request["resH"], resW = request["resW"], framerate = framerate },
            keyHash = Secrets.Hash(key),
            isVerified = IsVerified(storage, id),
        });
        // The key must stand alone on its line after this exact word, because KeyInLetter finds it
        // there through KeyLine.
        storage.WriteText(Letter, $"To: {address}\nSubject: Your developer's key\n\nType this as a gift code. It is good once.\n\nñVerifyDevice {key}\n");
        return Done("The key is in the player's folder, in " + Letter);
    }

    private LocalReply Verify(LocalRequest request)
    {
        var id = request["deviceUniqueIdentifier"];
        if (!App.IsDeveloperRun) return Refusal(OnlyForDevelopers);
        if (Find(storage, id) is not { keyHash: not null } enrolment) return Refusal("Enrol this device first");

        var isRight = Secrets.Matches(enrolment.keyHash, request["key"]);
        // With |= a wrong key cannot take away a verification that was given earlier.
        enrolment.isVerified |= isRight;
        // Six digits would not stand up to endless guessing.
        if (isRight || ++enrolment.wrongTries == MostTries) enrolment.keyHash = null;
        // Saved after a wrong key too, so the count of tries outlasts a restart. The fifth miss
        // brings wrongTries to 5 and drops the hash, and from then on the device has to enrol
        // again.
        Keep(id, enrolment);
        if (enrolment.keyHash is null) storage.Delete(Letter);
        return isRight ? Done("Verified") : Refusal("Wrong key");
    }

    private LocalReply ForVerified(string deviceId, Func<CheatsManager.Device?, LocalReply> answer) =>
        Find(storage, deviceId) is { isVerified: true } enrolment ? answer(enrolment.device) : Refusal("This device is not verified");

    private static Enrolment? Find(Storage storage, string deviceId) => deviceId.Length == 0 ? null : Load<Enrolment>(storage, FileOf(deviceId));

    private void Keep(string deviceId, Enrolment enrolment) => storage.WriteText(FileOf(deviceId), GeneralJson.Write(enrolment));

    /// <summary>By its hash: what a request says never becomes a path.</summary>
    private static string FileOf(string deviceId) => $"{Folder}/devices/{Secrets.Hash(deviceId)}.json";

    [GeneratedRegex("^ñVerifyDevice ([0-9]{6})$", RegexOptions.Multiline)]
    private static partial Regex KeyLine();

    private sealed class Enrolment
    {
        public CheatsManager.Device? device;
        public string? keyHash;
        public int wrongTries;
        public bool isVerified;
    }
}
