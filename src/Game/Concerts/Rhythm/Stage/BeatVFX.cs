/*
 * Flies a pooled spark in an arc to a target in half a second, then tells MinigameManager of its
 * arrival and switches itself off. OnSpawn only readies it; Play starts the flight and takes the
 * current position as its start, so the spark must be placed first.
 */
using System.Numerics;
using Encore.Engine;
using Encore.Game.TapBeat;

namespace Encore.Game;

/// <summary>A spark that flies from a hit note to the progress bar.</summary>
public class BeatVFX : Component, IMinigamePooledObject
{
    private const float Height = 3, FlightsPerSecond = 2;

    private float lerp;
    private bool isPlaying;
    private SceneObject? target;
    private Vector3 startPosition;

    public void OnSpawn()
    {
        Object.Active = true;
        lerp = 0;
        isPlaying = false;
    }

    public void Play(SceneObject target)
    {
        this.target = target;
        lerp = 0;
        isPlaying = true;
        startPosition = Object.WorldPosition;
    }

    protected override void OnUpdate()
    {
        if (!isPlaying) return;
        var t = Math.Clamp(lerp, 0, 1);
        // The target is read anew each frame, so a moving one is still met. The sine lifts by 0 at
        // both ends and by 3 at t = 0.5.
        Object.WorldPosition = Vector3.Lerp(startPosition, target!.WorldPosition, t) + new Vector3(0, Height * MathF.Sin(MathF.PI * t), 0);
        if (lerp >= 1)
        {
            isPlaying = false;
            MinigameManager.Instance?.PlayBeatVFXTargetInterpolationDone();
            Object.Active = false;
        }
        lerp += Time.Delta * FlightsPerSecond;
    }
}
