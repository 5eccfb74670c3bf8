using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Passes a tap on its object, or on the collider of one in the world, on to whoever asked.</summary>
public class TapperSprite : Component, IPointerClick
{
    public Action? OnClick;

    public void SetAction(Action? action) => OnClick = action;

    public void OnPointerClick(PointerEvent e) => OnClick?.Invoke();
}
