using Encore.Engine;

namespace Encore.Game;

/// <summary>The screens about accounts and privacy, the stand-in for the account service, and the start of the backend's client.</summary>
internal static class OnlineResources
{
    public static void Declare()
    {
        Assets.Declare("Popups/" + PrivacyScreen.Name, PrivacyScreen.Declare);
        Assets.Declare("Popups/" + PrivacyPolicy.PopupName, PrivacyPolicy.Declare);
        Assets.Declare("Popups/" + AccountScreen.Name, AccountScreen.Declare);
        Assets.Declare("Popups/" + PasswordPopup.PopupName, PasswordPopup.Declare);
        Assets.Declare("Popups/" + SyncFolderPopup.PopupName, SyncFolderPopup.Declare);
        Assets.Declare("Popups/" + CloudDifferenceManager.PopupName, ConflictScreen.Declare);
        LocalServer.Declare(GraphqlServices.Server, static () => new AccountServer(Storage.User));
        Scenes.OnFirstLoad(static () =>
        {
            SaveManager.GetPersistentVariableBase(SaveVariables.Fame)?.ChangeVariableEvent += FollowFame;
            SaveManager.OnDeserializeSave += FollowFame;
            FollowFame();
            // It waits by itself until the start's questions are answered.
            _ = FirebaseManager.Instance;
        });
    }

    private static void FollowFame()
    {
        var fame = SaveManager.GetPersistentVariable(SaveVariables.Fame, 0);
        if (SaveManager.GetPersistentVariable(SaveVariables.Level, 0) != fame) SaveManager.SetPersistentVariable(SaveVariables.Level, fame);
    }
}
