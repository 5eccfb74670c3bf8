using Encore.Engine;

namespace Encore.Game;

/// <summary>Lets the player choose between the save on this device and a cloud copy that differs. Closing it chooses nothing.</summary>
public sealed class CloudDifferenceManager : ModalWithClosePopup
{
    public const string PopupName = "Conflict_Popup";

    public required SceneObject localDifferenceParent, cloudDifferenceParent;
    public required Button keepLocalDataButton, keepCloudSaveButton;

    /// <summary>When this side was last played and the other was sent, and the marks of the later one.</summary>
    public required Label localDate, cloudDate;
    public required SceneObject localIsNewer, cloudIsNewer;

    /// <summary>Raised after either choice.</summary>
    public static event Action? OnUpdateSave;

    private static CloudManager Cloud => CloudManager.Instance;

    public void ShowConflictsResolver()
    {
        var cloudData = Cloud.CloudData;
        LocalData.Instance.ReloadData();
        ClearContents();
        foreach (var item in LocalData.Instance.localDatas)
        {
            var partner = cloudData.PartnerOf(item)?.value;
            localDifferenceParent.Children.Add(ItemDifferenceView.Declare(item, item.value, partner));
            cloudDifferenceParent.Children.Add(ItemDifferenceView.Declare(item, partner, item.value));
        }
        var (played, sent) = (CloudData.LastSent, cloudData.Sent);
        // An academy of five minutes would be the newer one too. It has not been sent yet, and gets no mark.
        var wasSent = played != default;
        if (ZTGameManager.Instance?.sessionManager is { LastPlay: var last } && last > played) played = last;
        localDate.Text = wasSent ? Localization.GetFormat("Conflict_Played", CloudWords.When(played)) : "@Conflict_NeverSent";
        cloudDate.Text = Localization.GetFormat("Conflict_Sent", CloudWords.When(sent));
        (localIsNewer.Active, cloudIsNewer.Active) = (wasSent && played > sent, wasSent && played < sent);
    }

    public void ClearContents()
    {
        localDifferenceParent.Children.RemoveAll();
        cloudDifferenceParent.Children.RemoveAll();
    }

    public void KeepCloudSave() => Choose(Cloud.KeepCloudData);

    public void KeepLocalSave() => Choose(Cloud.ReplaceCloudCopy);

    protected override void OnStart()
    {
        base.OnStart();
        keepCloudSaveButton.Clicked = KeepCloudSave;
        keepLocalDataButton.Clicked = KeepLocalSave;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowConflictsResolver();
    }

    private void Choose(Action keep)
    {
        controller?.PopNavigationItem();
        if (Cloud.State != CloudState.Conflict) return;
        keep();
        OnUpdateSave?.Invoke();
    }
}
