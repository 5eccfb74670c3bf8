/*
 * Builds two small games of a single scene each, which FrameCost runs to measure the engine:
 * sprites that all move, and a canvas full of pictures and text that stands still. Screen wraps a
 * function that makes the objects, so each scene is built from new ones.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Benchmarks;

/// <summary>Screens that load the engine more than the game does.</summary>
internal static class Examples
{
    public static GameDefinition MovingSprites => Screen(() =>
    [
        new("Camera") { Tag = Camera.MainTag, Components = { new Camera() } },
        .. Enumerable.Range(0, 1000).Select(i => new SceneObject($"Star {i}")
        {
            Components = { new SpriteRenderer { Picture = Pictures.Load(Icons[i % Icons.Length]) }, new Drift(i) },
        }),
    ]);

    /// <summary>
    /// The three grids overlap and stay within 1920x1080, the size FrameCost draws. Icon 27 is in
    /// column 2 of row 1, at (152, 88); the last icon ends at (1896, 1040).
    /// </summary>
    public static GameDefinition CrowdedScreen => Screen(() =>
    [
        new("Canvas")
        {
            Components = { new Canvas() },
            Children =
            {
                Enumerable.Range(0, 300).Select(i => new SceneObject($"Icon {i}")
                {
                    Layout = Place.BottomLeft(i % 25 * 76, i / 25 * 88, 72, 72),
                    Components = { new Image { Picture = Pictures.Load(Icons[i % Icons.Length]) } },
                }),
                Enumerable.Range(0, 60).Select(i => new SceneObject($"Card {i}")
                {
                    Layout = Place.BottomLeft(i % 10 * 190, i / 10 * 176, 180, 160),
                    Components = { new Image { Picture = Pictures.Load("art/ui/kit/card") } },
                }),
                Enumerable.Range(0, 120).Select(i => new SceneObject($"Label {i}")
                {
                    Layout = Place.BottomLeft(i % 10 * 190, i / 10 * 88, 180, 40),
                    Components = { new Label { Text = $"Fans {i}" } },
                }),
            },
        },
    ]);

    /// <summary>
    /// Folders list their files in no promised order, so sorting by ordinal makes each machine take
    /// the same twenty. At least one icon must be there, or the modulo above divides by zero.
    /// </summary>
    private static readonly string[] Icons =
    [
        .. Directory.EnumerateFiles(Path.Combine(Assets.Folder, "art/ui/icons"), "*.svg")
            .Order(StringComparer.Ordinal).Take(20).Select(f => "art/ui/icons/" + Path.GetFileNameWithoutExtension(f)),
    ];

    private static GameDefinition Screen(Func<IEnumerable<SceneObject>> declare) => new()
    {
        Title = "Benchmark",
        SaveFolder = "EncoreBenchmark",
        Declare = () => Scenes.Define(new SceneDefinition("screen", 0, declare)),
    };

    private sealed class Drift(int seed) : Component
    {
        protected internal override void OnUpdate()
        {
            // The place follows from the time alone, so nothing adds up over a long run. Star 14
            // swings 5 across and 4 up; stars divisible by 45 stay at the centre.
            var (sin, cos) = MathF.SinCos((float)Time.Now + seed);
            Object.Position = new Vector3(sin * (seed % 9), cos * (seed % 5), 0);
        }
    }
}
