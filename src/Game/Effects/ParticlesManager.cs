using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Pools of world effects and of the small reveals that pop up over things. Both are made when none is free, and never thrown
/// away.
/// </summary>
public class ParticlesManager : Component
{
    /// <summary>An effect: its object carries a <see cref="ParticleEmitter"/>. What lies below it begins anew with it.</summary>
    public sealed record ParticlePool(string Tag, Template Prefab);

    /// <summary>A reveal, and the seconds after which it goes.</summary>
    public sealed record ParticleGameObject(string Tag, Template Prefab, float lifeTime);

    public List<ParticlePool> particlesPool = WorldEffects.MakeEffects();
    public List<ParticleGameObject> particleBFDPool = WorldEffects.MakeReveals();

    /// <summary>Off where reveals come several times a second.</summary>
    public bool logsPlacing = true;

    private readonly Dictionary<string, List<ParticleEmitter>> particlesDiccionary = [];
    private readonly Dictionary<string, List<SceneObject>> BFD_Diccionary = [];

    protected override void OnCreate()
    {
        foreach (var pool in particlesPool) particlesDiccionary.Add(pool.Tag, []);
        foreach (var pool in particleBFDPool) BFD_Diccionary.Add(pool.Tag, []);
    }

    /// <summary>Plays an effect that may overlap with others of its kind.</summary>
    public ParticleEmitter? PlayParticleNotPlaying(string tag, Vector3 position, float scale = 1)
    {
        if (!particlesDiccionary.TryGetValue(tag, out var made)) return null;
        var effect = made.Find(static e => !e.IsPlaying) ?? GenerateNewParticle(tag)!;
        effect.Object.Scale = new Vector2(scale);
        Play(effect, position);
        return effect;
    }

    /// <summary>Restarts the one effect of a kind at another place.</summary>
    public void PlayParticleInPos(string tag, Vector3 position)
    {
        if (!particlesDiccionary.TryGetValue(tag, out var made)) return;
        var effect = made.Count > 0 ? made[0] : GenerateNewParticle(tag)!;
        effect.Stop();
        effect.Object.Scale = Vector2.One;
        Play(effect, position);
    }

    public void StopParticle(string tag)
    {
        Log.Info("TRY TO STOP PARTICLE");
        foreach (var effect in particlesDiccionary.GetValueOrDefault(tag) ?? [])
        {
            effect.Clear();
            effect.Stop();
        }
    }

    /// <summary>Stops all effects; reveals are left alone.</summary>
    public void DesactiveAll()
    {
        foreach (var made in particlesDiccionary.Values)
            foreach (var effect in made) effect.Stop();
    }

    /// <summary>Shows a reveal, which goes by itself; the caller fills it.</summary>
    /// <param name="tag">Its kind.</param>
    /// <param name="position">Where, in the units of the world or of the parent's canvas.</param>
    /// <param name="scale">Its size.</param>
    /// <param name="parent">Where one that has to be made lives, if not below the manager.</param>
    public SceneObject? PlaceBDF(string tag, Vector3 position, float scale, SceneObject? parent = null)
    {
        if (logsPlacing) Log.Info("PLACING: " + tag);
        if (!BFD_Diccionary.TryGetValue(tag, out var made))
        {
            Log.Error("Dont contains particle with tag " + tag);
            return null;
        }
        var reveal = made.Find(static o => !o.ActiveInHierarchy) ?? GenerateNewBFD(tag, parent)!;
        reveal.WorldPosition = position;
        reveal.Scale = new Vector2(scale);
        reveal.Active = true;
        reveal.GetOrAdd<ShortLife>().Begin(RevealPool(tag)!.lifeTime);
        return reveal;
    }

    /// <summary>Hides all reveals of a kind at once.</summary>
    public void StopBFDByTag(string tag)
    {
        foreach (var reveal in BFD_Diccionary.GetValueOrDefault(tag) ?? []) reveal.Active = false;
    }

    /// <summary>One more effect for its pool; null for an unknown kind.</summary>
    public ParticleEmitter? GenerateNewParticle(string tag)
    {
        var effect = particlesPool.Find(pool => pool.Tag == tag)?.Prefab.Instantiate<ParticleEmitter>(Object);
        if (effect is null) Log.Error("PARTICLE DONT EXIST");
        else particlesDiccionary[tag].Add(effect);
        return effect;
    }

    /// <summary>One more reveal for its pool; null for an unknown kind.</summary>
    public SceneObject? GenerateNewBFD(string tag, SceneObject? parent = null)
    {
        var reveal = RevealPool(tag)?.Prefab.Instantiate(parent ?? Object);
        if (reveal is not null) BFD_Diccionary[tag].Add(reveal);
        return reveal;
    }

    private ParticleGameObject? RevealPool(string tag) => particleBFDPool.Find(pool => pool.Tag == tag);

    private static void Play(ParticleEmitter effect, Vector3 position)
    {
        effect.Object.WorldPosition = position;
        effect.Play();
        foreach (var part in effect.Object.Children)
        {
            part.Active = false;
            part.Active = true;
        }
    }

    /// <summary>Counts on the reveal itself, so that one which went early is not sent away by its old time when it is used again.</summary>
    private sealed class ShortLife : Component
    {
        private double endsAt;

        public void Begin(float seconds) => endsAt = Time.Now + seconds;

        protected override void OnUpdate() => Object.Active = Time.Now < endsAt;
    }
}
