using Encore.Engine;

namespace Encore.Game;

/// <summary>The buttons over a selected piece and the ring that fills while it is held.</summary>
public class FurnitureCanvas : Component
{
    public void SetCanvasSorting() => throw new NotImplementedException();
    public void ShowControls(bool on) => throw new NotImplementedException();
    public void ShowHoldIcon(bool on, float progress) => throw new NotImplementedException();
}
