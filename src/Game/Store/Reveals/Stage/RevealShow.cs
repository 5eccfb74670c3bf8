using Encore.Engine;

namespace Encore.Game;

/// <summary>While its object shows, the music steps back and the back key belongs to the reveal.</summary>
internal sealed class RevealShow : Component, IOwnsBackKey
{
    /// <summary>What the back key does; null: nothing.</summary>
    public Action? Back { get; init; }

    /// <summary>The music belongs to what is shown.</summary>
    public bool KeepsMusic { get; init; }

    protected override void OnEnable()
    {
        if (!KeepsMusic) Zevra.AudioManager?.LowerMusic(true);
    }

    // One reveal may have taken over from another.
    protected override void OnDisable() => Zevra.AudioManager?.LowerMusic(Scenes.Find<RevealShow>() is { KeepsMusic: false });

    protected override void OnUpdate()
    {
        if (Input.BackPressed) Back?.Invoke();
    }
}
