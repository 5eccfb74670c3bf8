using Encore.Engine;
using Encore.Game;
using Encore.Game.ZiraReduvazo;

namespace Encore.Benchmarks;

/// <summary>One commercial after the other, for as long as it is measured.</summary>
internal sealed class CommercialBreak : Component
{
    public static void Begin(MainHudController hud) => hud.Object.Components.Add(new CommercialBreak());

    protected internal override void OnUpdate()
    {
        if (!CommercialScreen.IsOnAir) Zevra.Ads!.ShowInterstitial(null, "");
    }
}
