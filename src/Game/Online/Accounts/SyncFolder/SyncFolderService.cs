using Encore.Engine;

namespace Encore.Game;

/// <summary>The platform's game service as a folder that some other program keeps alike on several computers.</summary>
public sealed class SyncFolderService : IPlatformGameService
{
    private const string FolderKey = "SyncFolder.Path", ProfileKey = "SyncFolder.Profile";

    /// <summary>A folder may lie on a drive that does not answer.</summary>
    private const float Timeout = 15;

    private readonly Dictionary<string, PlatformPlayer> proofs = [];
    private SyncProfile? profile;
    private int signOuts;

    public PlatformPlayer? LocalUser { get; private set; }

    /// <summary>The one folder that the game makes itself, when the player takes the offer.</summary>
    public static string OfferedFolder => Storage.User.PathOf("cloud");

    /// <summary>What was chosen last on this device, by a player whose account took it.</summary>
    public static string Folder => Preferences.GetText(FolderKey, OfferedFolder);
    public static string ProfileName => Preferences.GetText(ProfileKey);

    public void Authenticate(bool silent, Action<CloudFailure?> done)
    {
        if (silent && ProfileName.Length > 0) Open(Folder, ProfileName, isChosenNow: false, done);
        else if (silent || !SyncFolderPopup.Ask(this, done)) LocalBackend.Later(done, new CloudFailure(CloudTrouble.NoFolder));
    }

    /// <param name="folder">Must be there already.</param>
    /// <param name="name">The profile's.</param>
    /// <param name="isChosenNow">Only then is a profile made that is not there.</param>
    /// <param name="done">Hears how it went.</param>
    internal void Open(string folder, string name, bool isChosenNow, Action<CloudFailure?> done)
    {
        var (makesFolder, asked) = (isChosenNow && folder == OfferedFolder, signOuts);
        Run(_ =>
        {
            var opened = new SyncProfile(folder, name);
            if (makesFolder) Directory.CreateDirectory(folder);
            return (Profile: opened, Player: isChosenNow ? opened.ReadOrMakePlayer() : opened.ReadPlayer());
        }, (found, failure) =>
        {
            if (asked != signOuts) failure ??= new CloudFailure(CloudTrouble.NoFolder);
            if (failure is null) (profile, LocalUser) = found;
            done(failure);
        });
    }

    public void Remember()
    {
        if (profile is null) return;
        Preferences.SetText(FolderKey, profile.Folder);
        Preferences.SetText(ProfileKey, profile.Name);
    }

    public void SignOut()
    {
        (profile, LocalUser) = (null, null);
        signOuts++;
        proofs.Clear();
    }

    public string? GetIdToken() => NewProof();

    public string? GetServerAuthCode() => NewProof();

    public PlatformPlayer? Verify(string proof) => proofs.Remove(Secrets.Hash(proof), out var player) ? player : null;

    public void Read(string name, Action<byte[], CloudFailure?> done) => Use((profile, _) => profile.Read(name), (bytes, failure) => done(bytes ?? [], failure));

    public void Commit(string name, byte[] content, string description, Action<CloudFailure?> done) =>
        Use((profile, givenUp) => profile.Write(name, content, description, givenUp), (_, failure) => done(failure));

    public void Delete(string name, Action<CloudFailure?> done) => Use((profile, givenUp) => profile.Delete(name, givenUp), (_, failure) => done(failure));

    private string? NewProof()
    {
        if (LocalUser is null) return null;
        var proof = Secrets.NewToken();
        proofs[Secrets.Hash(proof)] = LocalUser;
        return proof;
    }

    private void Use<T>(Func<SyncProfile, CancellationToken, T> use, Action<T?, CloudFailure?> done)
    {
        var used = profile;
        Run(givenUp => use(used ?? throw new SyncException(CloudTrouble.NoFolder), givenUp), done);
    }

    private static void Run<T>(Func<CancellationToken, T> job, Action<T?, CloudFailure?> done) => Work.Run(null, givenUp => Task.FromResult(job(givenUp)), work => done(work.Error is null ? work.Result : default, work.Error switch
    {
        null => null,
        SyncException refusal => refusal.Failure,
        var error => new CloudFailure(CloudTrouble.Disk, error.Message),
    }), Timeout);
}
