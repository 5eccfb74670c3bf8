using Encore.Engine;

namespace Encore.Game;

/// <summary>Lets an effect begin anew, for clips and controls.</summary>
public class TriggerParticle : Component
{
    public required ParticleEmitter particle;

    public void PlayParticle()
    {
        particle.Clear();
        particle.Play();
    }
}
