using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A sign in the world that is neither seen nor tapped under the counters, nor while a menu is open over somebody: it might stand among its buttons.</summary>
internal sealed class YieldsToHud : Component
{
    private const float SecondsToFade = 0.12f;

    /// <summary>From a sign's foot to its middle.</summary>
    private const float ToMiddle = 80;

    private readonly CanvasGroup group = new();

    private bool IsUnderCounters => CounterRow.Now.Covers(Object.WorldPosition.AsVector2() + new Vector2(0, ToMiddle * ScreenSized.UnitsPerPixel), 0) > 0;

    protected override void OnCreate() => Object.Components.Add(group);

    protected override void OnUpdate()
    {
        group.BlocksPointer = ZTGameManager.Instance?.mainHudController is not { IsDockClaimed: true } && !IsUnderCounters;
        group.Alpha = Math.Clamp(group.Alpha + (group.BlocksPointer ? 1 : -1) * Time.Delta / SecondsToFade, 0, 1);
    }
}
