using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

// The back key and the ready-made questions.
public sealed partial class PopupNavigationController
{
    /// <summary>While false, the back key does nothing.</summary>
    public static bool AllowBackButton = true;

    /// <summary>The variant number that the tracking question's events carry.</summary>
    public static int iOSpromptText;

    private SceneObject? menuDialog;

    protected override void OnUpdate()
    {
        if (AllowBackButton && Input.BackPressed && !IsDialogueMenuOpen() && Scenes.Find<IOwnsBackKey>() is null) GoBack();
    }

    /// <summary>Only who has nothing else to leave is asked about leaving the game. The way out of a talk leads through it.</summary>
    internal void GoBack()
    {
        // What has stayed in sight beneath the front item must not open a second time.
        if (_navigationStack.ElementAtOrDefault(1) is { itemSaved: false }) PopPresentedNavigationItem();
        else if (IsAnyPopupOpen()) PopNavigationItem();
        else if (SayDialog.ActiveSayDialog is { IsActiveAndEnabled: true } talk) talk.Object.GetInChildren<DialogInput>()?.GoOn();
        else if (Scenes.Find<BottomLayoutController>() is { extraOptionsPanel.ActiveInHierarchy: true } dock) dock.HideExtraOptions();
        // A menu over an idol closes as by a tap beside it.
        else if (Scenes.Find<DockClaim>() is not null) ZTGameManager.WorldInputManager.Unfocus();
        else Ask("AppExitPopup", App.Quit, PopNavigationItem);
    }

    /// <summary>A dialogue's choice waits for its answer; the back key must not get around it.</summary>
    private bool IsDialogueMenuOpen()
    {
        if (!menuDialog.IsAlive()) menuDialog = Scenes.Find("MenuDialog");
        return menuDialog is { ActiveInHierarchy: true } || Scenes.Find<ZevraMenuDialog>() is not null;
    }

    public void GetGDPRPopup() => AskAlone("GDPR_OptOut", PopNavigationItem, PopNavigationItem);

    public void GetCCPAPopup() => AskAlone("CCPA_OptOut", PopNavigationItem, PopNavigationItem);

    public void GetIOS14Popup() => AskAlone("IOS14PopUp", AcceptIOS14Prompt, DenyIOS14Prompt);

    public void AcceptIOS14Prompt()
    {
        PopNavigationItem();
        Preferences.SetInt("HasiOS14PopupSent", 1);
        QXAnalyticsAdapter.SendEvent(string.Create(CultureInfo.InvariantCulture, $"iOS14_PopUp_{iOSpromptText}_AUTHORIZED"));
    }

    public void DenyIOS14Prompt()
    {
        PopNavigationItem();
        QXAnalyticsAdapter.SendEvent(string.Create(CultureInfo.InvariantCulture, $"iOS14_PopUp\u2013{iOSpromptText}_Denied"));
        Preferences.SetText("AppTrackingAskAgain", ValueText.Write(Device.LocalNow));
    }

    /// <summary>Lays a question that acts on its answer by itself over the present popup.</summary>
    public void PresentQuestion(string name)
    {
        if (GetPopup<ConfirmationPopup>(name) is not { } question) return;
        question.SetOnAccept(PopPresentedNavigationItem);
        question.SetOnCancel(PopPresentedNavigationItem);
        PresentNavigationItem(question);
    }

    /// <summary>Asks in place of whatever is open.</summary>
    private void AskAlone(string name, NavigationItem.OpenCloseEvent onAccept, NavigationItem.OpenCloseEvent onCancel)
    {
        CloseAll();
        Ask(name, onAccept, onCancel);
    }

    private void Ask(string name, NavigationItem.OpenCloseEvent onAccept, NavigationItem.OpenCloseEvent onCancel)
    {
        if (GetPopup<ConfirmationPopup>(name) is not { } question) return;
        question.SetOnAccept(onAccept);
        question.SetOnCancel(onCancel);
        PushNavigationItem(question);
    }
}
