/*
 * Creates, signs in, links and proves accounts that have an address and a password, and moves
 * their cloud copies as an ICloudSave. The account side goes to the backend through
 * FirebaseManager.Ask or the shared helpers of AuthProvidersManager. The save side goes to the
 * account service, through GraphQLAuthenticationManager or, for deletion, GraphqlServices
 * directly. An upload takes name, address and avatar from the CloudManager, whose current user a
 * download has set.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Accounts with an address and a password. The account service keeps their cloud copies.</summary>
public sealed class EmailAuthenticationManager : ICloudSave
{
    /// <summary>Raised in place of a failure when the password was the code of a reset mail.</summary>
    public event Action? NewPasswordNeeded;

    private static FirebaseManager Client => FirebaseManager.Instance;
    private static GraphQLAuthenticationManager GraphQL => ZevraAuthenticationManager.Instance.GraphQLManager;

    public void CreateUserWithEmailAndPasswordAsync(string email, string password, string displayName, string msg) =>
        FirebaseManager.Ask((auth, done) => auth.CreateUser(email, password, done), task =>
        {
            Client.FirebaseErrorHandler.MapErrors(task, msg, static _ => Client.RaiseEventOnLoginError());
            // One branch runs for each outcome, and only a created account goes on to be named and
            // to have its provider noted.
            if (task.IsCanceled) Client.RaiseEventAuthOnCreateCancel(this, EventArgs.Empty);
            else if (task.IsFaulted) Client.RaiseEventAuthOnCreateFailure(this, EventArgs.Empty);
            else
            {
                Log.Info("Firebase user created successfully: " + AuthProvidersManager.Who);
                // A second request, since CreateUser takes only the address and the password.
                FirebaseManager.firebaseAuth?.SetDisplayName(displayName, static _ => Log.Info("Done adding display name to user"));
                Preferences.SetText(CloudManager.ProviderKey, ProviderIds.Password);
            }
        });

    public void SignInWithEmailAndPasswordAsync(string email, string password, string msg) =>
        FirebaseManager.Ask((auth, done) => auth.SignIn(Credential.OfPassword(email, password), done), task =>
        {
            Preferences.SetText(CloudManager.ProviderKey, ProviderIds.Password);
            // This code is kept from the error handler, so that a listener can ask for a new
            // password and go on to ChooseNewPassword.
            if (task.Codes.Contains(AuthError.NewPasswordNeeded)) NewPasswordNeeded?.Invoke();
            else Client.FirebaseErrorHandler.HandleServerCommunicationErrors(task, nameof(SignInWithEmailAndPasswordAsync), msg);
        });

    public void ChooseNewPassword(string email, string code, string password, Action? chosen) =>
        FirebaseManager.Ask((auth, done) => auth.ConfirmPasswordReset(email, code, password, done), task =>
        {
            Client.FirebaseErrorHandler.HandleServerCommunicationErrors(task, nameof(ChooseNewPassword), "");
            if (task.Succeeded) chosen?.Invoke();
        });

    public void LinkWithEmailAndPassword(string email, string password, string msg, Action? OnLinkCompleted) =>
        AuthProvidersManager.Link(Credential.OfPassword(email, password), nameof(LinkWithEmailAndPassword), msg, isLinked => (isLinked ? OnLinkCompleted : null)?.Invoke());

    public void ReAuthenticateAsync(string email, string password, string msg, Action? proved = null) =>
        AuthProvidersManager.Reauthenticate(Credential.OfPassword(email, password), "ReAuthWithEmailAndPasswordAsync", msg, isProved => (isProved ? proved : null)?.Invoke());

    public void UploadData(string rawData, Action? OnUploadSuccess, Action<CloudFailure>? OnUploadFailed)
    {
        // Name and address go along with the save because the service replaces the whole record.
        // Without a current user both are empty, and ChangeUser then puts a guest name in place of
        // the empty name.
        var (user, avatar) = (CloudManager.Instance.currentUser, CloudManager.Instance.CloudAvatarData.ToJson());
        GraphQL.UploadWithGraphQL(user?.name ?? "", user?.email ?? "", avatar, rawData, OnUploadSuccess, OnUploadFailed);
    }

    /// <summary>
    /// The true lets a missing record be created. A record so made holds no save yet, so that first
    /// download still ends in NoCopy.
    /// </summary>
    public void DownloadData(Action? OnDownloadSuccess, Action<CloudFailure>? OnDownloadFailed) => GraphQL.GetCurrentUser(true, OnDownloadSuccess, OnDownloadFailed);

    /// <summary>
    /// A plain no from the service becomes Refused, while a request that failed hands on its own
    /// failure.
    /// </summary>
    public void DeleteData(Action? OnDeleteSuccess, Action<CloudFailure>? OnDeleteFailed) => GraphqlServices.Instance.ScheduleUserDelete(isScheduled =>
    {
        if (isScheduled) OnDeleteSuccess?.Invoke();
        else OnDeleteFailed?.Invoke(new CloudFailure(CloudTrouble.Refused));
    }, OnDeleteFailed);
}
