using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The store: pages side by side, and a tab for each.</summary>
public partial class StorePopup : ModalWithClosePopup
{
    private const float NoteSeconds = 4;

    /// <summary>What lies behind the pages' tabs, and what takes its place until the lesson about drawing idols is over.</summary>
    public SceneObject contentPanel = null!, contentTutorial = null!;

    /// <summary>Dims everything but what a lesson points at.</summary>
    public SceneObject fadeBackground = null!;

    /// <summary>The page of clothes. Only an avatar can wear them.</summary>
    public SceneObject dressingStore = null!;

    /// <summary>What flies up when something is paid: in coins, and in anything else.</summary>
    public List<ParticleEmitter> spendEffects = [];

    /// <summary>Runs when the store closes, once.</summary>
    public Action? onClose;

    public SceneObject FadeBackground => fadeBackground;

    protected override void OnEnable()
    {
        base.OnEnable();
        var isOpen = ZTTutorialController.GachaFinished;
        contentPanel.Active = isOpen;
        contentTutorial.Active = !isOpen;
        scrollRect.Scrolls = true;
        foreach (var tab in tabs) tab.button?.Object.Active = isOpen;
        if (!isOpen) return;
        scrollRect.Scrolls = ZTTutorialController.Finished;
        fadeBackground.Active = false;
        dressingStore.Active = ZTGameManager.UserIdolsManager.usePlayerAvatar;
        ArrangePages();
    }

    public void ClosePopUp() => OnCloseButton();

    /// <summary>By whichever way: the back key presses no button.</summary>
    public override void Close()
    {
        base.Close();
        var closed = onClose;
        onClose = null;
        closed?.Invoke();
    }

    /// <summary>Lets what was paid fly up from a place on the screen.</summary>
    public void CurrencySpending(CurrencyController.CurrencyType currencyType, Vector2 initialPos)
    {
        var effect = spendEffects[currencyType == CurrencyController.CurrencyType.Coins ? 0 : 1];
        effect.Object.WorldPosition = new Vector3(initialPos, 0);
        effect.Play();
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Coin_3");
    }

    public void EnableLoading(bool state) => ZTGameManager.MainHud.EnableLoadingUI(state);
}
