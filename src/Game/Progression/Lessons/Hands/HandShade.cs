using Encore.Engine;

namespace Encore.Game;

/// <summary>One shade for both hands, with a hole for each that asks for it.</summary>
public sealed class HandShade(Spotlight mask)
{
    private static readonly Color Dark = Palette.Ink.WithAlpha(0.55f);

    public Spotlight Mask => mask;

    public List<HandMaskUI> Hands { get; } = [];

    /// <summary>Nothing but what a hand points at can be touched.</summary>
    public bool KeepsOff => mask is { CatchesPointer: true, Object.ActiveInHierarchy: true };

    private CanvasGroup? held;

    public void Refresh()
    {
        var (first, second) = (Hands[0], Hands[1]);
        HoldBack(first.HeldPopup?.CanvasGroup, first.Target);
        var hole = first.Hole ?? second.Hole;
        mask.Object.Active = hole is not null;
        if (hole is null) return;
        mask.Hole = Local(hole.Value);
        mask.SecondHole = first.Hole is not null && (second.Hole ?? SettingsButton()) is { } other ? Local(other) : null;
        mask.Tint = Dark.WithAlpha(Dark.A * Math.Max(first.Darkness, second.Darkness));
        mask.CatchesPointer = first.KeepsOff || second.KeepsOff;
    }

    /// <summary>A popup stays bright, so what cannot be touched there shows it by itself.</summary>
    private void HoldBack(CanvasGroup? group, SceneObject? target)
    {
        if (held != group) held?.Only = null;
        held = group;
        held?.Only = target;
    }

    /// <summary>Nobody must finish the lessons to turn the music down, or to fetch the academy from another computer.</summary>
    private static Rect? SettingsButton() =>
        ZTGameManager.Instance?.mainHudController.OrNone() is { IsFree: true, topLayoutController.options: { } button } ? HandMaskUI.AreaOf(button.Object).Grow(-3) : null;

    private Rect Local(Rect area) => new(area.Min - mask.Object.ToWorld(default), area.Size);
}
