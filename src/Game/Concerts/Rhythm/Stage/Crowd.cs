using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The rows of fans in front of the stage. They hop to the song, and how high tells what they think of it.</summary>
public class Crowd : Component
{
    private const int Rows = 3;
    private const float RowHeight = 1.05f, GettingUsed = 3;

    public required BeatController beat;

    private float height = HeightOf("Bored"), wanted = HeightOf("Bored");

    /// <summary>How they feel: Bored, Neutral or Excited.</summary>
    public void Play(string state) => wanted = HeightOf(state);

    internal static SceneObject Declare(Crowd crowd)
    {
        var o = new SceneObject("Crowd") { Components = { crowd } };
        for (var row = 0; row < Rows; row++)
        {
            var isMirrored = row % 2 == 1;
            o.Children.Add(new SceneObject("Row") { Children = { StageScenery.Fans(new(isMirrored ? 0.4f : 0, 0.1f - RowHeight * row), isMirrored) } });
        }
        return o;
    }

    protected override void OnUpdate()
    {
        height += (wanted - height) * Math.Min(1, Time.Delta * GettingUsed);
        // Up between the beats, down on them; neighbouring rows take turns.
        var phase = beat.isPlaying ? beat.Beat : (float)Time.Now;
        for (var row = 0; row < Object.Children.Count; row++)
            Object.Children[row].Position = new Vector3(0, height * Math.Abs(MathF.Sin((phase / (row % 2 + 1) + row * 0.5f) * MathF.PI)), 0);
    }

    private static float HeightOf(string state) => state switch { "Excited" => 0.5f, "Neutral" => 0.26f, _ => 0.09f };
}
