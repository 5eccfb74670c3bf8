/*
 * Reads, creates and updates the signed-in user's record through GraphqlServices, and turns its
 * separate "no user" answers into a CloudFailure. A download may pass through a lookup, a creation
 * and a second lookup before its caller hears anything.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The signed-in user's record at the account service.</summary>
public sealed class GraphQLAuthenticationManager
{
    private static GraphqlServices Service => GraphqlServices.Instance;

    /// <summary>Makes the record the cloud manager's current user. One without a cloud copy is a failure, of its own kind.</summary>
    public void GetCurrentUser(bool createIfNotFound, Action? onSuccess, Action<CloudFailure>? onFailed) => Service.CurrentUserQuery(user =>
    {
        Log.Info(" -- Cloud Data DOWNLOADED --: " + user.uid);
        // Set before the save is looked at, so that a record without a copy still gives later
        // uploads its name and address.
        CloudManager.Instance.currentUser = user;
        if (!string.IsNullOrEmpty(user.raw))
        {
            onSuccess?.Invoke();
            return;
        }
        Log.Info("GetCurrentUser, RAW IS EMPTY ");
        onFailed?.Invoke(new CloudFailure(CloudTrouble.NoCopy));
    }, () =>
    {
        Log.Info(createIfNotFound ? "user not found, need to create" : "user not found, but skipping multiple create attempts");
        // The second lookup passes false, so a record that is still missing ends in Refused
        // instead of another creation.
        if (createIfNotFound) CreateGraphqlUser(() => GetCurrentUser(false, onSuccess, onFailed), onFailed);
        else onFailed?.Invoke(new CloudFailure(CloudTrouble.Refused));
    }, onFailed);

    public void CreateGraphqlUser(Action? onCreated, Action<CloudFailure>? onFailed) =>
        Service.CreateUserMutation(FirebaseManager.firebaseUser?.DisplayName, FirebaseManager.firebaseUser?.Email, onCreated, onFailed);

    /// <summary>
    /// Creates nothing: a missing record ends in Refused.
    /// </summary>
    public void UploadWithGraphQL(string Name, string email, string avatar, string raw, Action? OnUploadSuccess, Action<CloudFailure>? OnUploadFailed) =>
        Service.ChangeUser(Name, email, avatar, raw, OnUploadSuccess, () => OnUploadFailed?.Invoke(new CloudFailure(CloudTrouble.Refused)), OnUploadFailed);
}
