using Encore.Engine;

namespace Encore.Game;

/// <summary>One track of the mixer.</summary>
public class TrackInfo
{
    public string Name { get; set; } = "";
    public AudioGroup? Group { get; set; }

    /// <summary>The change of volume that is under way.</summary>
    public Routine? TrackFader { get; set; }
}
