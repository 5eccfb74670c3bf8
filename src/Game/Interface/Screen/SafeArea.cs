using Encore.Engine;

namespace Encore.Game;

/// <summary>Keeps its panel clear of the screen's notches and rounded corners.</summary>
public class SafeArea : Component
{
    public void ApplySafeArea()
    {
        if (Object.Layout is not { } layout) return;
        layout.AnchorMin = Device.SafeArea.Min / Device.ScreenSize;
        layout.AnchorMax = Device.SafeArea.Max / Device.ScreenSize;
    }

    protected override void OnStart() => ApplySafeArea();

    protected override void OnResize() => ApplySafeArea();
}
