using Encore.Engine;

namespace Encore.Game;

/// <summary>The dock, with the extra options that fold out of it.</summary>
public class BottomLayoutController : Component
{
    private const string ExitState = "Exit";

    public SceneObject? extraOptionsPanel;
    public ZTButton? extraOptions, shop, concert, edit, furniture, dress, idols, inventory, checklist, options, minigame;
    public bool isClosing;

    public ZTButton ExtraOptions => extraOptions!;
    public ZTButton Shop => shop!;
    public ZTButton Concert => concert!;
    public ZTButton Edit => edit!;
    public ZTButton Furniture => furniture!;
    public ZTButton Dress => dress!;
    public ZTButton Idols => idols!;
    public ZTButton Inventory => inventory!;
    public ZTButton Checklist => checklist!;
    public ZTButton Minigame => minigame!;

    public void OpenSettings() => ZTGameManager.MainHud.CallModalPopupWithName("SettingsPopup");

    /// <summary>Unfolds the extra options, or folds them when they are out.</summary>
    public void ShowExtraOptions()
    {
        Log.Info("Touched");
        if (extraOptionsPanel is null) return;
        if (extraOptionsPanel.Active) HideExtraOptions();
        else extraOptionsPanel.Active = true;
    }

    public void HideExtraOptions()
    {
        if (extraOptionsPanel is not { Active: true } || isClosing) return;
        // Without anything to wait for, as while the HUD is hidden, the panel just goes.
        var animators = extraOptionsPanel.GetAllInChildren<Animator>();
        if (animators.Count == 0 || !Object.ActiveInHierarchy)
        {
            extraOptionsPanel.Active = false;
            return;
        }
        isClosing = true;
        foreach (var animator in animators) animator.SetTrigger(ExitState);
        StartRoutine(HideAfter(animators[0]));
    }

    /// <summary>A press on the world, beside the panel, folds it.</summary>
    protected override void OnUpdate()
    {
        if (Input.PointerPressed && extraOptionsPanel is { Active: true } && ZTGameManager.WorldInputManager.IsOverWorld()) HideExtraOptions();
    }

    private IEnumerator<Wait> HideAfter(Animator first)
    {
        yield return Wait.Until(() => first.Current.Is(ExitState));
        yield return Wait.While(() => first.Current is { Name: ExitState, Time: < 1 });
        extraOptionsPanel!.Active = false;
        isClosing = false;
    }

    /// <summary>The HUD may vanish while the panel folds.</summary>
    protected override void OnDisable()
    {
        if (!isClosing) return;
        isClosing = false;
        extraOptionsPanel!.Active = false;
    }

    /// <summary>Nothing to do: badges are set where their reasons arise.</summary>
    public void CheckAlerts()
    {
    }
}
