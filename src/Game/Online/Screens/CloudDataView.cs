/*
 * Fills the signed-in panel from the current user and the CloudManager, and turns the player's
 * clicks into requests to them. UpdateInfo redraws the whole panel, and cloud state changes,
 * sign-ins and most ends of a request lead to it. Ask raises isAsking, which locks buttons;
 * Linked, Answered and OnSignOut lower it. Since the component sits on the card, it hears its
 * events while a form is on show too.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows who is signed in and how the cloud copy stands, and offers what can be done about both.</summary>
public sealed class CloudDataView : Component
{
    public required AuthViewController authViewController;
    public required Image portrait;

    /// <summary>Who is signed in, and where that account's copy lies.</summary>
    public required Label userID, place;

    /// <summary>Holds the rows of the headline values.</summary>
    public required SceneObject content;
    public required StatusLine status;

    /// <summary><see cref="deleteAccount"/> deletes the cloud copy, <see cref="deleteUserButton"/> the account.</summary>
    public required Button uploadSave, logoutButton, deleteAccount, deleteUserButton, folderButton, emailButton;

    /// <summary>A request about the account is under way.</summary>
    private bool isAsking;

    private static CloudManager Cloud => CloudManager.Instance;
    private static FirebaseManager Client => FirebaseManager.Instance;
    private static ZevraAuthenticationManager Accounts => ZevraAuthenticationManager.Instance;

    /// <summary>The cloud manager starts the download by itself: it must hear the sign-in at the start too, when no screen is open.</summary>
    public void OnSignIn()
    {
        // A form may be on show when the sign-in succeeds, so the panel is switched as well as
        // redrawn.
        authViewController.SwitchToCloudDataView();
        UpdateInfo();
    }

    public void OnSignOut()
    {
        // The flag goes with the account; left raised, it would lock the buttons for the next one
        // to sign in.
        isAsking = false;
        userID.Text = "Unauthorized";
        authViewController.SwitchToSignUpScreen();
    }

    public void UpdateInfo()
    {
        // Also reached with nobody signed in, since enabling the card and cloud state changes both
        // call it. The controls then keep what they showed.
        if (!this.IsAlive() || FirebaseManager.firebaseUser is not { } user) return;
        // An account can have both. The address then names the player, while the place shown is
        // the folder.
        var (hasEmail, hasFolder) = (user.Provider(ProviderIds.Password) is not null, user.Provider(ProviderIds.Google) is not null);
        portrait.Picture = Kit.IconPicture(user.IsAnonymous ? "guest" : "account");
        userID.Text = user.IsAnonymous ? "@Account_GuestName" : OutsideText.Plain(hasEmail ? user.Email : user.DisplayName, 48);
        place.Text = user.IsAnonymous ? "@Cloud_Brief_NoCopy" : hasFolder ? "@Account_InFolder"
            : ServiceSettings.Current.accountServer.Length == 0 ? "@Account_OnComputer" : "@Account_OnServer";
        status.Show(CloudWords.Icon(Cloud.State), CloudWords.Whole(Cloud));

        uploadSave.Object.Active = !user.IsAnonymous;
        // Hidden when there is nothing to delete: for a guest, and in the states NoCopy and
        // Deleted.
        deleteAccount.Object.Active = !user.IsAnonymous && Cloud.State is not (CloudState.NoCopy or CloudState.Deleted);
        // Only the caption changes in a conflict; the click still goes to UploadLocalSave.
        uploadSave.Label!.Text = Cloud.State == CloudState.Conflict ? "@Cloud_Compare" : "@Cloud_SaveNow";
        emailButton.Object.Active = !hasEmail;
        // A linked folder normally hides this button. It returns for these three troubles, where
        // UseFolder lets the player point to the folder again. No failure gives null, which
        // matches none of them.
        folderButton.Object.Active = !hasFolder || Cloud.Failure?.Trouble is CloudTrouble.NoFolder or CloudTrouble.FolderMissing or CloudTrouble.ProfileDamaged;
        // The logout button is left out of this list, so signing out stays possible during a
        // request.
        foreach (var button in (ReadOnlySpan<Button>)[uploadSave, deleteAccount, deleteUserButton, folderButton, emailButton]) button.Interactable = !Cloud.IsBusy && !isAsking;
        ShowCurrentItems();
    }

    public void ShowCurrentItems()
    {
        // Values are read afresh and old rows removed first, or each update would add another set.
        // The same value goes in on both sides, as there is no second save to compare here.
        LocalData.Instance.ReloadData();
        content.Children.RemoveAll();
        foreach (var item in LocalData.Instance.localDatas) content.Children.Add(ItemDifferenceView.Declare(item, item.value, item.value));
    }

    public void OnLogoutButton()
    {
        Client.SignOut();
        Cloud.SaveChecked = false;
    }

    public void UploadSave() => Cloud.UploadLocalSave();

    public void RemoveAccount() => Question.Ask("@Cloud_DeleteCopy", "@Cloud_DeleteCopyText", "@Account_DeleteIt", Cloud.DeleteUser);

    protected override void OnCreate()
    {
        uploadSave.Clicked = UploadSave;
        logoutButton.Clicked = OnLogoutButton;
        deleteAccount.Clicked = RemoveAccount;
        deleteUserButton.Clicked = () => Question.Ask("@Account_Delete", "@Account_DeleteText", "@Account_DeleteIt", DeleteUser);
        folderButton.Clicked = UseFolder;
        emailButton.Clicked = AddEmail;
    }

    protected override void OnEnable()
    {
        // Each subscription needs its counterpart in OnDisable. Several of these events are static
        // and would otherwise keep calling a closed view, or call it twice after reopening.
        FirebaseManager.AuthOnSignIn += OnSignIn;
        FirebaseManager.AuthOnSignOut += OnSignOut;
        CloudManager.OnStateChanged += UpdateInfo;
        CloudManager.OnUploadDenied += OfferToReplaceDamaged;
        FirebaseErrorHandler.OnDeleteError += OnRefusal;
        Client.AuthOnSignInFailure += OnFailure;
        Client.AuthOnSignInCancel += OnCancel;
        UpdateInfo();
    }

    protected override void OnDisable()
    {
        FirebaseManager.AuthOnSignIn -= OnSignIn;
        FirebaseManager.AuthOnSignOut -= OnSignOut;
        CloudManager.OnStateChanged -= UpdateInfo;
        CloudManager.OnUploadDenied -= OfferToReplaceDamaged;
        FirebaseErrorHandler.OnDeleteError -= OnRefusal;
        Client.AuthOnSignInFailure -= OnFailure;
        Client.AuthOnSignInCancel -= OnCancel;
    }

    /// <summary>It may be a copy that has not arrived whole yet, so the player is asked.</summary>
    private static void OfferToReplaceDamaged()
    {
        // An upload denied in any other state asks nothing here.
        if (Cloud.State == CloudState.Damaged) Question.Ask("@Cloud_DamagedTitle", "@Cloud_DamagedText", "@Cloud_Replace", Cloud.ReplaceCloudCopy);
    }

    private void UseFolder()
    {
        // Raised before the request starts, so that an answer arriving at once lowers the flag
        // after it was set and not before.
        Ask();
        if (FirebaseManager.firebaseUser?.Provider(ProviderIds.Google) is null)
        {
            Accounts.GoogleAuthenticationManager.LinkGoogleAccount("", Linked);
            return;
        }
        // The account's folder has moved: the player shows where to.
        PlayGamesManager.Service.Authenticate(silent: false, failure =>
        {
            // A failure of any kind counts as a cancel: the buttons are freed and the status shows
            // the cloud state again, without a separate message.
            if (failure is null) Linked();
            else OnCancel(this, EventArgs.Empty);
        });
    }

    private void AddEmail() => PasswordPopup.Ask("Link", null, (email, password, done) => Accounts.EmailAuthenticationManager.LinkWithEmailAndPassword(email, password, "", () =>
    {
        done();
        Linked();
    }));

    private void Linked()
    {
        // Lowered before AfterLink, so that a state change raised from there redraws the buttons
        // unlocked.
        isAsking = false;
        Cloud.AfterLink();
    }

    private void DeleteUser()
    {
        Ask();
        Client.DeleteAccount();
    }

    /// <summary>Deleting an account needs a fresh proof of who the player is.</summary>
    private void OnRefusal(string error)
    {
        // Other errors are not handled here. After RequiresRecentLogin the player proves who they
        // are, by password if the account has one and by folder if not, and DeleteUser then runs a
        // second time.
        if (error != nameof(AuthError.RequiresRecentLogin) || FirebaseManager.firebaseUser is not { } user) return;
        if (user.Provider(ProviderIds.Password) is null)
            Accounts.GoogleAuthenticationManager.ReAuthenticateAsync("", () => Answered("@Cloud_NoFolder"), DeleteUser);
        else PasswordPopup.Ask("Again", user.Email, (email, password, done) => Accounts.EmailAuthenticationManager.ReAuthenticateAsync(email, password, "", () =>
        {
            done();
            DeleteUser();
        }));
    }

    private void Ask()
    {
        isAsking = true;
        UpdateInfo();
    }

    /// <summary>
    /// With the password popup in front, no message goes to the status line beneath it, but the
    /// flag is still lowered.
    /// </summary>
    private void OnFailure(object? sender, EventArgs e) => Answered(Zevra.PopUp?.Top is PasswordPopup ? null : AccountForm.Reason("Account_Failed"));

    private void OnCancel(object? sender, EventArgs e) => Answered(null);

    private void Answered(string? trouble)
    {
        isAsking = false;
        // The flag is lowered even for a view that is gone; only the drawing is skipped.
        if (!this.IsAlive()) return;
        UpdateInfo();
        // Must follow UpdateInfo, which writes the cloud state into the same status line. The
        // trouble stays until the next update.
        if (trouble is not null) status.Show("warning", trouble);
    }
}
