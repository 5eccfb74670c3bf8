using Encore.Engine;

namespace Encore.Game;

/// <summary>A rate button that asks minors first.</summary>
public class CCPARateMe : Component
{
    /// <summary>The one that the player taps, and the one whose actions do the rating.</summary>
    public required Button localButton, realButton;

    public void OnRateTap() => GoToWebsite.Leave(() => realButton.Clicked?.Invoke());

    protected override void OnEnable() => localButton.Clicked += OnRateTap;

    protected override void OnDisable() => localButton.Clicked -= OnRateTap;
}
