using Encore.Engine;

namespace Encore.Game;

/// <summary>All about one of the player's idols: who it is, how far it has come, and what only its friends know.</summary>
public partial class RiroPopup : ModalWithClosePopup
{
    public RiroData? userRiroData;
    public RiroInventoryItemData? inventoryRiro;

    /// <summary>Lead from idol to idol.</summary>
    public Button previous = null!, next = null!;

    /// <summary>Moves all that changes from idol to idol.</summary>
    public readonly Animator page = new() { RealTime = true, Controller = PopupMotion.Pages(60) };

    private Action? OnLevelUp, OnEnvolve;

    /// <summary>Runs once, when the popup closes.</summary>
    public Action? onClose;

    public void SetOnLevelUp(Action? action) => OnLevelUp = action;

    public void SetOnEnvolve(Action? action) => OnEnvolve = action;

    public void SetData(RiroData userRiroData, RiroInventoryItemData? inventoryRiro)
    {
        (this.userRiroData, this.inventoryRiro) = (userRiroData, inventoryRiro);
        if (inventoryRiro is null) return;
        if (userRiroData.isNew)
        {
            userRiroData.NotNewAnymore();
            ZTGameManager.UserIdolsManager.SaveProgress();
        }
        previous.Object.Active = next.Object.Active = ZTGameManager.UserIdolsManager.MyIdols.Count > 1;
        ShowProfile(userRiroData, inventoryRiro);
        ShowTraining(userRiroData);
        ShowStats(userRiroData);
        ShowFavorites(userRiroData, inventoryRiro);
        ShowBestFriend(userRiroData);
        ShowCards(userRiroData, inventoryRiro);
    }

    /// <summary>Goes on to the next idol of the player, or back to the one before.</summary>
    public void ShowNeighbour(int step)
    {
        var idols = ZTGameManager.UserIdolsManager.MyIdols;
        if (userRiroData is null || idols.Count == 0) return;
        Open(idols[(idols.IndexOf(userRiroData) + step + idols.Count) % idols.Count], this);
        page.Play(step > 0 ? "FromRight" : "FromLeft");
    }

    public void OpenDressing()
    {
        if (userRiroData is not { } idol) return;
        ClosePopup();
        Zevra.PopUp?.CloseAll();
        ZTGameManager.MainHud.OpenRiroDressingPopup(idol);
    }

    /// <summary>Explains how love grows, or how levels do.</summary>
    public void OpenInfoPopup(bool love) =>
        ZTGameManager.MainHud.CallModalPopupWithName<Information_Popup>("Info_Popup")?.ShowInformation(love ? "LoveUpInfo" : "LevelUpInfo");

    public void ClosePopup() => OnCloseButton();

    /// <summary>What was to happen next belongs to this visit only.</summary>
    public override void Close()
    {
        base.Close();
        OnLevelUp = OnEnvolve = null;
        var closed = onClose;
        onClose = null;
        closed?.Invoke();
    }

    private static void Open(RiroData idol, RiroPopup? popup) =>
        popup?.SetData(idol, idol.Entry);
}
