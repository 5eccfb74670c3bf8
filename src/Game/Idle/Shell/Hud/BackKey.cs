using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>While no popup is open, the back key is the back button.</summary>
internal sealed class BackKey : Component, IOwnsBackKey
{
    private double since;

    protected override void OnEnable() => since = Time.RealNow;

    protected override void OnUpdate()
    {
        // Neither the press that has just closed a popup counts, nor one that a cover or a video takes.
        if (!Input.BackPressed || Time.RealNow == since || Scenes.FindAll<IOwnsBackKey>().Count > 1) return;
        var back = ZTGameManager.MainHudController.BackBtn;
        if (back.ActiveInHierarchy) back.Get<Button>()!.Click();
    }
}
