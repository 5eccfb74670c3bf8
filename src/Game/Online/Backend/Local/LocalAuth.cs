/*
 * Runs account requests one at a time against the book in storage and publishes the outcome as
 * CurrentUser. A public method wraps its work in AsUser if somebody must be signed in, or in Prove
 * if success shows who the user is; both lead to Ask, which queues it. Next runs the head of the
 * queue on a worker, then takes over the user, gives the answer and raises StateChanged. A failure
 * to write is answered as an error and leaves CurrentUser as it was, except after a sign-out.
 */
using Encore.Engine;
using static Encore.Game.BackendTask;

namespace Encore.Game;

/// <summary>Accounts that live in the player's folder. Each request works on the <see cref="AccountBook"/> on a worker, one after the other.</summary>
internal sealed partial class LocalAuth(Storage storage) : IAuthService
{
    /// <summary>For so long after proving who they are, users may delete their account.</summary>
    public static readonly TimeSpan Recent = TimeSpan.FromMinutes(5);

    /// <summary>
    /// Kept in a field because Next recognises a sign-out by comparing with this very delegate.
    /// </summary>
    private static readonly Func<AccountBook, BackendTask> Leave = static book => Enter(book, null);

    /// <summary>
    /// The running request stays at the head until it has ended, so a count above zero also means
    /// that a worker is busy.
    /// </summary>
    private readonly Queue<(Func<AccountBook, BackendTask> Request, Action<BackendTask> Done)> requests = new();
    /// <summary>
    /// Set by Prove and never stored. A user restored from the book has therefore proved nothing
    /// yet in this run.
    /// </summary>
    private DateTime provedAt;

    /// <summary>The book still names somebody who has left. The next request makes up for that first, or it would bring them back.</summary>
    private bool owesSignOut;

    /// <summary>In memory only; the book has its hash.</summary>
    private string token = "";

    public BackendUser? CurrentUser { get; private set; }

    public event Action? StateChanged;

    /// <summary>Finds out who was signed in when the game last ran.</summary>
    public void Open(Action<BackendTask> done) => Ask(static _ => Done, done);

    public void GetToken(Action<BackendTask> done) => AsUser((book, _) =>
    {
        // The same token is given out as long as its hash stands in the book. Signing in as
        // somebody else clears the hash, and a restart forgets the token, which cannot be got back
        // from its hash; either way a new one is made.
        if (!Secrets.Matches(book.tokenHash, token)) book.tokenHash = Secrets.Hash(token = Secrets.NewToken());
        return new BackendTask { Token = token };
    }, done);

    /// <summary>
    /// Makes a new account each time; a guest who was signed in before is dropped by the book. Link
    /// is the way to keep a guest's account.
    /// </summary>
    public void SignInAnonymously(Action<BackendTask> done) => Prove(static book => Enter(book, book.Add()), done);

    public void CreateUser(string email, string password, Action<BackendTask> done) => Prove(book =>
    {
        if (ObjectionToNew(book, email, password) is { } objection) return Refused(objection);
        var account = book.Add();
        (account.email, account.password) = (email, PasswordHash.Of(password));
        return Enter(book, account);
    }, done);

    public void SignIn(Credential credential, Action<BackendTask> done)
    {
        // The player is verified and the time taken before queueing, so the worker only uses the
        // results.
        var (player, now) = (PlayerOf(credential), Device.UtcNow);
        Prove(book =>
        {
            if (credential.ProviderId == ProviderIds.Password) return SignInWithPassword(book, credential, now);
            if (player is null) return Refused(AuthError.InvalidCredential);
            // The lookup goes by the player's id alone, so both of the platform's provider ids
            // lead to one account, and Join adds the missing entry.
            var account = book.WithPlayer(player.Id) ?? book.Add();
            // A refusal can only meet an account that was there before: a new one has no password,
            // so no empty account is left behind.
            return IsProof(account) ? Enter(book, Join(account, credential, player)) : Refused(AuthError.PasswordNeeded);
        }, done);
    }

    public void Link(Credential credential, Action<BackendTask> done)
    {
        var player = PlayerOf(credential);
        AsUser((book, account) =>
        {
            if (account.ToUser().Provider(credential.ProviderId) is not null) return Refused(AuthError.ProviderAlreadyLinked);
            if (credential.ProviderId == ProviderIds.Password)
            {
                // The account has no password at this point, so an address found in the book
                // belongs to somebody else.
                if (ObjectionToNew(book, credential.Email, credential.Secret) is { } objection) return Refused(objection);
                (account.email, account.password) = (credential.Email, PasswordHash.Of(credential.Secret));
            }
            else if (player is null) return Refused(AuthError.InvalidCredential);
            else if (book.WithPlayer(player.Id) is { } owner && owner != account) return Refused(AuthError.ProviderAlreadyLinked);
            else Join(account, credential, player);
            return Done;
        }, done);
    }

    public void Unlink(string providerId, Action<BackendTask> done) => AsUser((_, account) =>
    {
        // Removal goes by the player's id, so both of the platform's entries go together if they
        // name the same player. An account that loses its last way in counts as a guest again and
        // is dropped when it is left.
        if (account.ToUser().Provider(providerId) is not { } provider) return Refused(AuthError.NoSuchProvider);
        if (providerId == ProviderIds.Password) (account.email, account.password) = ("", null);
        else account.providers.RemoveAll(other => other.UserId == provider.UserId);
        return Done;
    }, done);

    public void Reauthenticate(Credential credential, Action<BackendTask> done)
    {
        var player = PlayerOf(credential);
        Prove(book =>
        {
            if (book.Current() is not { } account) return Refused(AuthError.UserNotFound);
            var isPassword = credential.ProviderId == ProviderIds.Password;
            // The credential must lead to the account that is signed in. This method never changes
            // the user; its success only renews provedAt through Prove.
            if ((isPassword ? book.WithEmail(credential.Email) : book.WithPlayer(player?.Id ?? "")) != account) return Refused(AuthError.AccountExistsWithDifferentCredentials);
            if (!isPassword) return IsProof(account) ? Done : Refused(AuthError.PasswordNeeded);
            return account.password!.Matches(credential.Secret) ? Done : Refused(AuthError.WrongPassword);
        }, done);
    }

    public void SetDisplayName(string name, Action<BackendTask> done) => AsUser((_, account) =>
    {
        account.name = name;
        return Done;
    }, done);

    public void SignOut() => Ask(Leave, task =>
    {
        if (task.Succeeded) return;
        // The player has left all the same, if only for this run.
        Log.Error("The sign-out could not be written: " + task.Error);
        // Next raises StateChanged after this answer, so the listeners already find nobody signed
        // in. Next has also noted by then that the book still owes the sign-out.
        CurrentUser = null;
    });

    public void DeleteUser(Action<BackendTask> done)
    {
        // Measured when asked, so waiting in the queue costs nothing: after proof at 12:00, asking
        // at 12:04 is in time, at 12:05 no longer. A Reauthenticate must have been answered before
        // this is called.
        var isRecent = Device.UtcNow - provedAt < Recent;
        AsUser((book, account) =>
        {
            if (!isRecent && !account.ToUser().IsAnonymous) return Refused(AuthError.RequiresRecentLogin);
            // The files go before the book is written. If a deletion throws, the account stays in
            // the book and can be deleted again.
            storage.Delete(AccountServer.FileOf(account.id));
            storage.Delete(LetterOf(account));
            // Must come before the removal: SignIn looks up the current account, and if that were
            // gone it would return early and leave its id and token hash in the book. For a guest
            // it already removes the account, and the next line finds nothing.
            book.SignIn(null);
            book.accounts.Remove(account);
            return Done;
        }, done);
    }

    private static PlatformPlayer? PlayerOf(Credential credential) =>
        credential.ProviderId is ProviderIds.Google or ProviderIds.PlayGames ? PlayGamesManager.Service.Verify(credential.Secret) : null;

    /// <summary>Whether the platform's player is enough to prove who somebody is. Anybody can give a profile the name of another one.</summary>
    private static bool IsProof(Account account) => account.password is null;

    private static Account Join(Account account, Credential credential, PlatformPlayer player)
    {
        // The player's name only fills a gap; a name that was chosen stays.
        if (account.name.Length == 0) account.name = player.Name;
        if (account.ToUser().Provider(credential.ProviderId) is null) account.providers.Add(new ProviderInfo(credential.ProviderId, player.Id, player.Name));
        return account;
    }

    private static BackendTask Enter(AccountBook book, Account? account)
    {
        book.SignIn(account);
        return Done;
    }

    /// <summary>
    /// The account is looked up when the request runs, so a sign-in queued earlier already counts.
    /// </summary>
    private void AsUser(Func<AccountBook, Account, BackendTask> request, Action<BackendTask> done) =>
        Ask(book => book.Current() is { } account ? request(book, account) : Refused(AuthError.UserNotFound), done);

    private void Prove(Func<AccountBook, BackendTask> request, Action<BackendTask> done) => Ask(request, task =>
    {
        // Set before the answer, so that a DeleteUser called from it counts as recent.
        if (task.Succeeded) provedAt = Device.UtcNow;
        done(task);
    });

    private void Ask(Func<AccountBook, BackendTask> request, Action<BackendTask> done)
    {
        requests.Enqueue((request, done));
        // With others waiting, the end of the running request starts the next one.
        if (requests.Count == 1) Next();
    }

    private void Next()
    {
        var (request, done) = requests.Peek();
        var leavesFirst = owesSignOut;
        Work.Run(null, () => AccountBook.Use(storage, book =>
        {
            // Shares one write with the request, and holds even if the request is refused.
            if (leavesFirst) Leave(book);
            return (Task: request(book), User: book.Current()?.ToUser());
        }), work =>
        {
            // An error means that the sign-out may not be in the file, so the debt stays or
            // begins; success settles it. Next reads this field, so it must be set before the next
            // request starts.
            owesSignOut = work.Error is not null && (leavesFirst || request == Leave);
            requests.Dequeue();
            // Started before the answer is given, so an exception in the caller's code cannot halt
            // the queue.
            if (requests.Count > 0) Next();
            var before = CurrentUser;
            if (work.Error is null) CurrentUser = work.Result.User;
            done(work.Error is { } error ? new BackendTask { Error = error.Message } : work.Result.Task);
            // Raised after each answer unless nobody was signed in before or after, so listeners
            // also hear it when the same user remains.
            if (before is not null || CurrentUser is not null) StateChanged?.Invoke();
        });
    }
}
