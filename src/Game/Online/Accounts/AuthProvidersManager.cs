/*
 * Answers which ways of signing in the backend's current user has, and links, unlinks or proves
 * them again. The three changes go through FirebaseManager.Ask, which takes the call to make and
 * what to do with its finished task. The managers for email and Google build the credential and
 * come in through Link or Reauthenticate, whose callback hears a plain yes or no after the error
 * handler has had the task.
 */
using Encore.Engine;

namespace Encore.Game;

public enum ProvidersID
{
    Email = 0,
    Google = 1,
    Apple = 2,
}

/// <summary>The ways in which the user can sign in.</summary>
public sealed class AuthProvidersManager
{
    /// <summary>
    /// Needs an entry for each ProvidersID, because the lookups below use the indexer, which throws
    /// on a missing key.
    /// </summary>
    private readonly Dictionary<ProvidersID, string> providers = new()
    {
        [ProvidersID.Email] = ProviderIds.Password,
        [ProvidersID.Google] = ProviderIds.Google,
        [ProvidersID.Apple] = ProviderIds.Apple,
    };

    /// <summary>
    /// Read anew at each use, so that without a user the questions below answer false or 0.
    /// </summary>
    private static BackendUser? User => FirebaseManager.firebaseAuth?.CurrentUser;

    /// <summary>"Pia (4f2…)", for the log.</summary>
    internal static string Who => $"{User?.DisplayName} ({User?.UserId})";

    public bool CheckIfProviderIsLogged(ProvidersID provider) => User?.Provider(providers[provider]) is not null;

    /// <summary>
    /// Leaves out the entry under the backend's own id. A user with that entry, a password and
    /// Google counts as 2.
    /// </summary>
    public int GetAllProviders() => User?.ProviderData.Count(static provider => provider.ProviderId != ProviderIds.Backend) ?? 0;

    public void UnlinkAccountWithProviderId(ProvidersID provider, Action? onSuccessfulUnlink) =>
        FirebaseManager.Ask((auth, done) => auth.Unlink(providers[provider], done), task =>
        {
            // A failure ends in the log; the callback runs only after a success.
            if (!task.Succeeded)
            {
                Log.Error((task.IsCanceled ? "UnlinkAsync was canceled: " : "UnlinkAsync encountered an error: ") + task.Error);
                return;
            }
            Log.Info("Credentials successfully unlinked from user: " + Who);
            onSuccessfulUnlink?.Invoke();
        });

    /// <summary>A failure is told through the events of the backend's client.</summary>
    internal static void Link(Credential credential, string operation, string message, Action<bool> ended) =>
        FirebaseManager.Ask((auth, done) => auth.Link(credential, done), task =>
        {
            FirebaseManager.Instance.FirebaseErrorHandler.HandleServerCommunicationErrors(task, operation, message);
            if (task.Succeeded) Log.Info("Credentials successfully linked to Firebase user: " + Who);
            ended(task.Succeeded);
        });

    internal static void Reauthenticate(Credential credential, string operation, string message, Action<bool> ended) =>
        FirebaseManager.Ask((auth, done) => auth.Reauthenticate(credential, done), task =>
        {
            Log.Info(task.Succeeded ? "User reauthenticated successfully."
                : task.IsCanceled ? "ReauthenticateAsync was canceled." : "ReauthenticateAsync encountered an error: " + task.Error);
            FirebaseManager.Instance.FirebaseErrorHandler.HandleServerCommunicationErrors(task, operation, message);
            ended(task.Succeeded);
        });
}
