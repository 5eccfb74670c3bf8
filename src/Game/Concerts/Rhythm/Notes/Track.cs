using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The row of a song's notes. It is over when its end has reached the middle of the hit zone.</summary>
public class Track : Component
{
    /// <summary>How far apart beats lie, in world units.</summary>
    internal const float UnitsPerBeat = 4;

    /// <summary>The height at which notes run.</summary>
    internal const float Lane = -2.4f;

    /// <summary>The end must come before the last sample does.</summary>
    private const float LastSeconds = 0.2f;

    public required SceneObject end;

    public SceneObject End => end;

    internal static SceneObject Declare(SongChart chart, float seconds)
    {
        var beatsPerSecond = chart.Bpm / 60f;
        var first = chart.Offset * beatsPerSecond;
        var end = new SceneObject("End") { Position = new(UnitsPerBeat * (seconds - LastSeconds) * beatsPerSecond, 0, 0) };
        var notes = new SceneObject("Notes") { Position = new(0, Lane, 0) };
        // The first notes lie in front of the later ones.
        for (var i = chart.Notes.Length - 1; i >= 0; i--)
        {
            var note = chart.Notes[i];
            var place = new Vector2(UnitsPerBeat * (first + note.Beat), 0);
            notes.Children.Add(Note.Declare(note.Finger, (int)MathF.Round(note.Hold * UnitsPerBeat / 2), place));
        }
        return new SceneObject("Track")
        {
            Components = { new Track { end = end } },
            Children = { new SceneObject("Beats") { Position = new(UnitsPerBeat * first, Lane, 0), Components = { new BeatLines() } }, notes, end },
        };
    }

    /// <summary>A fine line for each beat.</summary>
    private sealed class BeatLines : Renderer
    {
        private const float HalfHeight = 0.9f, Width = 0.04f, Far = 100_000;

        public override Rect Bounds => new(0, -HalfHeight, Far, 2 * HalfHeight);

        protected override void Draw(Painter painter)
        {
            var seen = painter.VisibleArea();
            for (var x = Math.Max(0, MathF.Ceiling(seen.Left / UnitsPerBeat)) * UnitsPerBeat; x < seen.Right; x += UnitsPerBeat)
                painter.FillRect(new Rect(x - Width / 2, -HalfHeight, Width, 2 * HalfHeight), Color.White.WithAlpha(0.28f));
        }
    }
}
