/*
 * Builds one canvas in the constructor and replays macro text against it. Play hands the text to
 * the shared replay reader, runs the host until reading stops and then fails on logged errors.
 * What the macro did can be read from Pad, from the two text fields and, for messages, from
 * Toasts, which filters the host's log.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>A stage for macros: a pad that hears the pointer in its left half, a field and a password in its right.</summary>
public abstract class MacroRun : GameRun
{
    protected const string Ended = "Replay has ended / stopped";

    protected MacroRun()
    {
        Scenes.Current.Add(new SceneObject("Stage").With(new Canvas(), new PointerEvents()).With(
            new SceneObject("Pad").At(Place.LeftStrip(0, 900)).With(new Panel { CatchesPointer = true }, Pad),
            Kit.Field("").At(Place.BottomLeft(1000, 100, 400, 100)).Part(out TextField field),
            Kit.Password("").At(Place.BottomLeft(1000, 300, 400, 100)).Part(out TextField password)));
        (Field, Password) = (field, password);
        Host.Step();
    }

    protected static ReadReplayInputs Player => ReadReplayInputs.Instance;

    protected Ears Pad { get; } = new();
    protected TextField Field { get; }
    protected TextField Password { get; }

    /// <summary>
    /// Evaluated lazily, so each enumeration reads the log as it is then; "Toast: Macro is Empty"
    /// comes out as "Macro is Empty".
    /// </summary>
    protected IEnumerable<string> Toasts => Host.Entries.Where(static e => e.Text.StartsWith("Toast: ")).Select(static e => e.Text["Toast: ".Length..]);

    protected void Play(string macro)
    {
        Player.StartReadingFile(macro);
        Assert.True(Host.RunUntil(() => !Player.IsReading));
        Host.AssertNoErrors();
    }

    protected sealed class Ears : Component, IPointerClick, IDrag
    {
        public List<Vector2> Clicks { get; } = [];
        public List<Vector2> Drags { get; } = [];

        /// <summary>
        /// Rounded to whole pixels so that clicks can be compared exactly; drag positions are kept
        /// unrounded.
        /// </summary>
        public void OnPointerClick(PointerEvent e) => Clicks.Add(new(MathF.Round(e.Position.X), MathF.Round(e.Position.Y)));

        public void OnDrag(PointerEvent e) => Drags.Add(e.Position);
    }
}
