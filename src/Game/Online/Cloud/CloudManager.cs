using Encore.Engine;

namespace Encore.Game;

/// <summary>What is known of the cloud copy.</summary>
public enum CloudState
{
    SignedOut,
    Guest,
    Checking,
    Saving,
    Deleting,
    NoCopy,
    Deleted,

    /// <summary>There is a copy, and the save on this device may replace it.</summary>
    Saved,
    Conflict,
    Damaged,
    CheckFailed,
    SaveFailed,
    DeleteFailed,
    KeepFailed,
}

/// <summary>
/// Keeps the cloud copy of the save. Its rule: nothing is sent unless the copy has just been read and is this device's own, or not
/// there, or the player has chosen against it. What is replaced is kept in <see cref="ReplacedSaves"/>.
/// </summary>
public sealed partial class CloudManager : LastingSingleton<CloudManager>
{
    /// <summary>The provider that the account signs in with, which decides where its copy lies.</summary>
    public const string ProviderKey = "AuthProvider";

    /// <summary>Who the back end says the player is, with the copy that was read last.</summary>
    public User? currentUser = new();
    public bool areDifferentAccounts;

    private readonly List<IDataCloud> dataClouds = [];
    private ICloudSave? authClass;

    public static event Action? OnUploadSuccess, OnUploadFailed, OnUploadDenied, OnDownloadSuccess, OnDownloadFailed;

    /// <summary>Raised when a download is of another account than the last upload of this save.</summary>
    public static event Action? OnDownloadCloudInfo;

    /// <summary>Raised when a download has been compared.</summary>
    public static event Action? OnCloudManagerSignIn;
    public static event Action<CloudData>? OnConflictResolver;
    public static event Action? OnStateChanged;

    public static VariableBase? SaveDate => SaveManager.GetPersistentVariableBase(SaveVariables.SaveDate);

    public CloudData CloudData { get; } = new();
    public CloudAvatarData CloudAvatarData => CloudAvatarData.Instance;

    public bool CanUpload { get; set; }

    /// <summary>The copy has been compared since the game last came to the front.</summary>
    public bool SaveChecked { get; set; }

    public CloudState State { get; private set; }

    /// <summary>Why the state is one of the failed ones.</summary>
    public CloudFailure? Failure { get; private set; }

    public bool IsBusy => State is CloudState.Checking or CloudState.Saving or CloudState.Deleting;

    public ICloudSave? AuthClass
    {
        get
        {
            SetAuthClass();
            return authClass;
        }
        set => authClass = value;
    }

    /// <summary>Counts the changes of account. An answer that was asked for under another count is dropped.</summary>
    internal int Account { get; private set; }

    public void OnLoginSuccess()
    {
        if (FirebaseManager.firebaseAuth?.CurrentUser is not { } user)
        {
            Log.Info("Not Logged Yet");
            return;
        }
        foreach (var id in user.ProviderData.Select(static provider => provider.ProviderId))
        {
            if (id is ProviderIds.Google or ProviderIds.Password)
            {
                Preferences.SetText(ProviderKey, id);
                return;
            }
            if (id != ProviderIds.Backend) Log.Error("Unknown provider " + id);
        }
    }

    /// <summary>A guest has no back end, whoever was signed in before.</summary>
    public void SetAuthClass()
    {
        var provider = Preferences.GetText(ProviderKey);
        if (!FirebaseManager.IsEnabled() || FirebaseManager.firebaseUser is not { IsAnonymous: false }) authClass = null;
        else if (provider == ProviderIds.Google) authClass = ZevraAuthenticationManager.Instance.GoogleAuthenticationManager;
        else if (provider == ProviderIds.Password) authClass = ZevraAuthenticationManager.Instance.EmailAuthenticationManager;
        else if (provider != ProviderIds.Apple) Log.Error(provider + " is not a valid AuthProvider");
    }

    /// <summary>Deletes the copy; the account and the save on this device stay.</summary>
    public void DeleteUser()
    {
        if (Begin(CloudState.Deleting) is not { } backEnd) return;
        var account = Account;
        backEnd.DeleteData(() =>
        {
            if (account != Account) return;
            ForgetCopy();
            CanUpload = true;
            Become(CloudState.Deleted);
        }, failure =>
        {
            if (account == Account) Become(CloudState.DeleteFailed, failure);
        });
    }

    public void AfterUserRemoved()
    {
        Preferences.Delete(GraphqlServices.DeviceIdKey);
        CanUpload = false;
    }

    /// <summary>The account has a new way to sign in, and its copy may lie elsewhere now.</summary>
    public void AfterLink()
    {
        FirebaseManager.Instance.AuthStateChanged();
        ForgetAccount();
        OnLoginSuccess();
        DownloadDataFromCloud();
    }

    /// <summary>Nothing of one account may reach the next.</summary>
    internal void ForgetAccount()
    {
        Account++;
        (currentUser, authClass) = (null, null);
        Preferences.Delete(ProviderKey);
        ForgetCopy();
        CloudData.OnSignOut();
        Become(CloudState.SignedOut);
    }

    internal void Register(IDataCloud part)
    {
        if (!dataClouds.Contains(part)) dataClouds.Add(part);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Object.IsRemoved) return;
        Object.Add(CloudData);
        Object.Add(new CloudNews());
        CloudData.Initialize();
        CloudAvatarData.Initialize();
        FirebaseManager.Instance.OnLoginSuccess += OnLoginSuccess;
        FirebaseManager.AuthOnSignIn += DownloadDataFromCloud;
        SaveManager.OnSaveRestoreBackUp += () =>
        {
            SaveChecked = false;
            OpenUpload.Forget();
        };
    }

    protected override void OnEnable()
    {
        if (!FirebaseManager.IsEnabled()) Object.Active = false;
        else if (FirebaseManager.waitingCloud) FirebaseManager.Instance.CallSignInCloud();
    }

    protected override void OnPause(bool paused)
    {
        if (!paused) SaveChecked = false;
    }

    /// <summary>The back end for an operation; null while another one is under way, and without an account.</summary>
    private ICloudSave? Begin(CloudState state)
    {
        if (IsBusy) return null;
        var backEnd = AuthClass;
        Become(backEnd is not null ? state : FirebaseManager.firebaseUser is null ? CloudState.SignedOut : CloudState.Guest);
        return backEnd;
    }

    private void ForgetCopy()
    {
        (CanUpload, SaveChecked, settled) = (false, false, null);
        CloudData.ForgetCopy();
    }

    private void Become(CloudState state, CloudFailure? failure = null)
    {
        (State, Failure) = (state, failure);
        OnStateChanged?.Invoke();
    }
}
