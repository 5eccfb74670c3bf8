/*
 * Asks for the sync folder and a profile name, and opens them through the SyncFolderService. Ask
 * presents the popup, Send tries what was typed, and a failure leaves the popup open with its
 * reason. Success closes it, and the Closed action then tells the caller the outcome. That outcome
 * is read from the service's LocalUser, not passed along by Send.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The prompt of the <see cref="SyncFolderService"/>: which folder, and who the player is there.</summary>
public sealed class SyncFolderPopup : FormPopup
{
    public const string PopupName = "SyncFolder_Popup";

    public required TextField folderField, profileField;

    private SyncFolderService? service;

    /// <summary>False where no popup can be shown. Else <paramref name="done"/> hears once how it went.</summary>
    public static bool Ask(SyncFolderService service, Action<CloudFailure?> done)
    {
        // Must come first: with nobody signed in at the start, a LocalUser at closing means that
        // this popup has succeeded.
        service.SignOut();
        Zevra.PopUp?.PresentPopup<SyncFolderPopup>(PopupName, popup =>
        {
            popup.service = service;
            popup.FirstField = popup.profileField;
            // FormPopup runs this once, on closing or on destruction, so done is called for a
            // popup that is given up as well. It hears null for success and NoFolder otherwise.
            popup.Closed = () =>
            {
                // An answer that is still on its way comes too late.
                if (service.LocalUser is null) service.SignOut();
                done(service.LocalUser is null ? new CloudFailure(CloudTrouble.NoFolder) : null);
            };
        });
        // On false done is not called, so the caller has to go on by itself; the service has been
        // signed out all the same.
        return Zevra.PopUp is not null;
    }

    internal static SceneObject Declare()
    {
        var card = Kit.ColumnCard("@Kept_FolderTitle", 1100, 10,
            Kit.Close().Part(out Button close),
            Kit.Paragraph("@Folder_Text", TextStyles.Body.Centered()),
            Caption("@Folder_Folder"),
            Kit.Row(14,
                Kit.Field(SyncFolderService.Folder, "", 1024).At(Place.Fill(0, 8, 0, 8)).Part(out TextField folder),
                Kit.Round("folder").Named("Browse").Part(out Button browse)).At(Place.TopStrip(0, 104)),
            Caption("@Folder_Profile"),
            AccountScreen.Field("Folder_ProfileHint", SyncProfile.LongestName).Part(out TextField profile),
            AccountScreen.Error(out var error),
            Kit.Mint("@Folder_Use").At(Place.Center(480, 112)).Part(out Button send));
        var popup = new SyncFolderPopup { _closeButton = close, folderField = folder, profileField = profile, errorMessage = error, sendButton = send };
        folder.Style = TextStyles.Strong;
        profile.Text = SyncFolderService.ProfileName;
        folder.Submitted = _ => KeyboardFocus.Set(profile.Object);
        AccountScreen.SendWithEnter(profile, send);
        // Set only here because Browse belongs to the popup, which itself needs the finished
        // widgets.
        browse.Clicked = popup.Browse;
        return PopupFrame.Declare(PopupName, popup, card);
    }

    /// <summary>
    /// The answer may come after the popup has gone, so its label and button are touched only while
    /// it is alive. Succeed checks for itself that the popup is still on top.
    /// </summary>
    protected override void Send() => service?.Open(folderField.Text.Trim(), profileField.Text.Trim(), isChosenNow: true, failure =>
    {
        if (failure is null) Succeed();
        else if (this.IsAlive()) Fail(failure.Words);
    });

    private static SceneObject Caption(string text) => Kit.Text(text, TextStyles.Strong).At(Place.TopStrip(0, 40, 12));

    /// <summary>
    /// The dialog can outlast the popup, hence the check. A choice with neither path nor failure
    /// keeps the typed folder and clears the error.
    /// </summary>
    private void Browse() => Device.Platform.ChooseFolder(folderField.Text, choice =>
    {
        if (!this.IsAlive()) return;
        if (choice.Path is { } path) folderField.Text = path;
        errorMessage.Text = choice.Failed ? "@Folder_NoDialog" : "";
    });
}
