using Encore.Engine;

namespace Encore.Game;

/// <summary>While its object shows, the music steps back and the back key belongs to the reveal.</summary>
internal sealed class RevealShow : Component, IOwnsBackKey
{
    /// <summary>What the back key does; null: nothing.</summary>
    public Action? Back { get; init; }

    /// <summary>The music belongs to what is shown.</summary>
    public bool KeepsMusic { get; init; }

    /// <summary>How many reveals are on the screen.</summary>
    public static int Showing { get; private set; }

    protected override void OnEnable()
    {
        Showing++;
        if (!KeepsMusic) Zevra.AudioManager?.LowerMusic(true);
    }

    protected override void OnDisable()
    {
        Showing--;
        // One reveal may have taken over from another.
        Zevra.AudioManager?.LowerMusic(Scenes.Find<RevealShow>() is { KeepsMusic: false });
    }

    protected override void OnUpdate()
    {
        if (Input.BackPressed) Back?.Invoke();
    }
}
