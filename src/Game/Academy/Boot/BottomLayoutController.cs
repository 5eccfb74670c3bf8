using Encore.Engine;

namespace Encore.Game;

/// <summary>The bar of buttons at the bottom, with its folding extra options.</summary>
public class BottomLayoutController : Component
{
    public SceneObject? extraOptionsPanel;
    public ZTButton? extraOptions, shop, concert, edit, furniture, dress, idols, inventory, checklist, options, minigame;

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

    public void OpenSettings() { }

    public void ShowExtraOptions() { }

    public void HideExtraOptions() { }

    public void CheckAlerts() { }
}
