using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Pools of world effects and of the small reveals that pop up over things.</summary>
public class ParticlesManager : Component
{
    /// <summary>Plays an effect that may overlap with others of its kind.</summary>
    public ParticleEmitter? PlayParticleNotPlaying(string tag, Vector3 position) => null;

    /// <summary>Restarts the one effect of a kind at another place.</summary>
    public void PlayParticleInPos(string tag, Vector3 position) { }

    public void StopParticle(string tag) { }

    /// <summary>Stops all effects; reveals are left alone.</summary>
    public void DesactiveAll() { }

    /// <summary>Shows a reveal, which goes by itself; the caller fills it.</summary>
    public SceneObject? PlaceBDF(string tag, Vector3 position, float scale) => null;
}
