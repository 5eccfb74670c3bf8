using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The concert hall in world units, its floor's near tip at the object's position. What plays there goes between stage and crowd.</summary>
internal static class StageScenery
{
    private const string Crowd = "stage_crowd";
    private const float CrowdWidth = 19.2f;

    /// <summary>Beyond the drawn hall, in tall or very wide windows.</summary>
    private const float Beyond = 30;

    private static readonly Color Air = Color.Hex("#2F1B66"), Floor = Color.Hex("#3B2350");

    public static SceneObject Declare(params ReadOnlySpan<SceneObject> show)
    {
        var stage = Hall().With(show);
        // Windows that are higher than the hall see more of the crowd.
        for (var row = 0; row < 5; row++) stage.Children.Add(Row(row));
        return stage;
    }

    /// <summary>The stage without anybody on it or before it.</summary>
    public static SceneObject Hall()
    {
        var stage = new SceneObject("Stage")
        {
            Children =
            {
                new SceneObject("Air") { Components = { new ColorField(Air, new Rect(-Beyond, 0, 2 * Beyond, Beyond)) } },
                new SceneObject("Floor") { Components = { new ColorField(Floor, new Rect(-Beyond, -Beyond, 2 * Beyond, Beyond + 1)) } },
            },
        };
        foreach (var (name, piece) in SceneryArt.Current.Stage)
            if (name != Crowd)
                foreach (var place in piece.Places) stage.Children.Add(Put(name, new(place.At[0], place.At[1]), place.Mirror));
        return stage;
    }

    /// <summary>A row of fans through the whole window, their feet at that place.</summary>
    public static SceneObject Fans(Vector2 place, bool isMirrored) => new("Fans")
    {
        Position = new(place, 0),
        Children = { Put(Crowd, new(-CrowdWidth, 0), isMirrored), Put(Crowd, Vector2.Zero, isMirrored), Put(Crowd, new(CrowdWidth, 0), isMirrored) },
    };

    private static SceneObject Row(int row)
    {
        var fans = Fans(new(row % 2 == 0 ? 0 : 0.4f, -1.77f - 1.15f * row), isMirrored: row % 2 == 1);
        fans.Components.Add(new Swaying { Offset = row * 0.37f });
        return fans;
    }

    private static SceneObject Put(string name, Vector2 place, bool isMirrored) => new(name)
    {
        Position = new(place, 0),
        Components = { new SpriteRenderer { Picture = SceneryArt.PictureOf(name), FlipX = isMirrored } },
    };

    /// <summary>Hops to the beat.</summary>
    private sealed class Swaying : Component
    {
        private const float Height = 0.14f, BeatsPerSecond = 128 / 60f;

        private Vector3 place;

        public float Offset { get; init; }

        protected override void OnCreate() => place = Object.Position;

        protected override void OnUpdate()
        {
            var beat = (float)(Time.Now * BeatsPerSecond / 2 + Offset);
            Object.Position = place + new Vector3(0, Height * Math.Abs(MathF.Sin(beat * MathF.PI)), 0);
        }
    }
}
