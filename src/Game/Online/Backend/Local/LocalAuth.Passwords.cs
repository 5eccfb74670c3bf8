/*
 * Handles the password side of the accounts: the checks on addresses and passwords, the sign-in,
 * and the reset by a code. SendPasswordReset puts the code into a letter in the outbox and only
 * its hash into the account. ConfirmPasswordReset trades the code for a new password, while
 * SignInWithPassword recognises a code typed as a password. Their requests run on a worker through
 * Ask and Prove, and Spend ends a code's life.
 */
using Encore.Engine;
using static Encore.Game.BackendTask;

namespace Encore.Game;

// Passwords, and the letter for those who have forgotten theirs.
internal sealed partial class LocalAuth
{
    public const string Outbox = "outbox";

    private static readonly TimeSpan CodeLife = TimeSpan.FromMinutes(30);

    public void SendPasswordReset(string email, Action<BackendTask> done)
    {
        // The code's time runs from the asking, not from when the queue reaches the request. A
        // code asked for at 12:00 still works at exactly 12:30.
        var (code, until) = (Secrets.NewCode(), Device.UtcNow + CodeLife);
        var letter = Localization.GetFormat("Account_Letter", email, code);
        Ask(book =>
        {
            if (ObjectionToAddress(email) is { } objection) return Refused(objection);
            if (book.WithEmail(email) is not { } account) return Refused(AuthError.UserNotFound);
            // Asking again replaces both letter and hash, so only the latest code counts. If the
            // letter cannot be written, the exception leaves the book in its file unchanged.
            storage.WriteText(LetterOf(account), letter);
            (account.resetHash, account.resetUntil) = (Secrets.Hash(code), until);
            return Done;
        }, done);
    }

    public void ConfirmPasswordReset(string email, string code, string password, Action<BackendTask> done)
    {
        var now = Device.UtcNow;
        Prove(book =>
        {
            // An unknown address, a wrong code and a late one get the same answer.
            if (book.WithEmail(email) is not { } account || !IsCode(account, code) || now > account.resetUntil) return Refused(AuthError.ExpiredCode);
            // This comes before Spend, so a password that is too short does not cost the player
            // the code.
            if (ObjectionToPassword(password) is { } objection) return Refused(objection);
            account.password = PasswordHash.Of(password);
            Spend(account);
            return Enter(book, account);
        }, done);
    }

    private BackendTask SignInWithPassword(AccountBook book, Credential credential, DateTime now)
    {
        if (ObjectionToAddress(credential.Email) is { } objection) return Refused(objection);
        if (credential.Secret.Length == 0) return Refused(AuthError.MissingPassword);
        if (book.WithEmail(credential.Email) is not { } account) return Refused(AuthError.UserNotFound);
        // Checked before the password, so that a valid code leads to the choice of a new one. It
        // is not spent here, because ConfirmPasswordReset still needs it.
        if (IsCode(account, credential.Secret))
        {
            if (now <= account.resetUntil) return Refused(AuthError.NewPasswordNeeded);
            // This lasts despite the refusal: the book is written whenever it has changed,
            // whatever the answer.
            Spend(account);
            return Refused(AuthError.ExpiredCode);
        }
        // WithEmail finds only accounts that have a password, so it cannot be null.
        if (!account.password!.Matches(credential.Secret)) return Refused(AuthError.WrongPassword);
        // Whoever has remembered the password needs no letter lying about.
        Spend(account);
        return Enter(book, account);
    }

    private void Spend(Account account)
    {
        storage.Delete(LetterOf(account));
        (account.resetHash, account.resetUntil) = (null, default);
    }

    /// <summary>Named after the account: an address never becomes a path.</summary>
    private static string LetterOf(Account account) => $"{Outbox}/new-password-{account.id[..8]}.txt";

    /// <summary>
    /// Blanks around the code and small letters are forgiven.
    /// </summary>
    private static bool IsCode(Account account, string typed) => Secrets.Matches(account.resetHash, typed.Trim().ToUpperInvariant());

    /// <summary>
    /// The first objection wins, and null means there is none. Only a well-formed address is looked
    /// up in the book.
    /// </summary>
    private static AuthError? ObjectionToNew(AccountBook book, string email, string password) =>
        ObjectionToAddress(email) ?? ObjectionToPassword(password) ?? (book.WithEmail(email) is null ? null : AuthError.EmailAlreadyInUse);

    private static AuthError? ObjectionToAddress(string email) =>
        email.Length == 0 ? AuthError.MissingEmail : CloudUtils.IsValidEmail(email) ? null : AuthError.InvalidEmail;

    private static AuthError? ObjectionToPassword(string password) =>
        password.Length == 0 ? AuthError.MissingPassword : password.Length < PasswordHash.Shortest ? AuthError.WeakPassword : null;
}
