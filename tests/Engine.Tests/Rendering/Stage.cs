using System.Numerics;

namespace Encore.Engine.Tests;

/// <summary>A running game with nothing but a main camera, 10 units high and 20 wide on a window of 200 × 100 pixels.</summary>
internal sealed class Stage : IDisposable
{
    public readonly HeadlessHost Host = new(new GameDefinition
    {
        Title = "Test",
        SaveFolder = "test",
        Declare = () => Scenes.Define(new SceneDefinition("Empty", 0, () => [])),
    })
    { ScreenSize = new Vector2(200, 100) };

    public Stage()
    {
        SortingLayers.Define("Floor", "Default", "Furniture", "WorldUI", "UI", "OverUI");
        Host.Start();
        Add(View = new SceneObject("Camera") { Tag = Camera.MainTag, Position = new Vector3(0, 0, -10), Components = { new Camera() } });
    }

    /// <summary>The object with the main camera.</summary>
    public SceneObject View { get; }

    /// <summary>Names of all that is drawn, from back to front.</summary>
    public string Order
    {
        get
        {
            var names = new List<string>();
            foreach (var entry in DrawList.Current.Entries) names.Add(entry.Renderer.Name);
            return string.Join(" ", names);
        }
    }

    /// <summary>The frame, to be read at pixels from the lower left corner.</summary>
    public Shot Capture() => new(Host.Capture());

    /// <summary>A picture of one colour, a world unit wide and high.</summary>
    public static Picture Square(Color color) => Paint(10, 10, (_, _) => color);

    public static Picture Paint(int width, int height, Func<int, int, Color> colorAt)
    {
        var pixels = new Pixels(width, height);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++) pixels[x, y] = colorAt(x, height - 1 - y);
        var picture = Pictures.FromPixels(pixels, "painted");
        picture.PixelsPerUnit = 10;
        return picture;
    }

    public SceneObject Add(SceneObject o) => Scenes.Current.Add(o);

    public void Dispose()
    {
        SortingLayers.Define();
        Host.Dispose();
    }
}

/// <summary>A square of one colour around its object's position; on an object with a layout, all of its rectangle.</summary>
internal sealed class Patch : Renderer
{
    public Vector2 Size = Vector2.One;

    public Patch() => CatchesPointer = true;

    public override Rect Bounds => Object.Layout is null ? new Rect(-Size / 2, Size) : Object.LocalRect;

    protected internal override void Draw(Painter painter) => painter.FillRect(Bounds, Tint);
}

/// <summary>A finished picture whose colours read as names.</summary>
internal sealed class Shot(Pixels pixels)
{
    private static readonly (string Name, Color Color)[] Known =
    [
        ("black", Color.Black), ("white", Color.White), ("red", new(1, 0, 0)), ("green", new(0, 1, 0)), ("blue", new(0, 0, 1)),
        ("grey", new(0.5f, 0.5f, 0.5f)), ("dark red", new(0.5f, 0, 0)),
    ];

    /// <summary>The known colour nearest to that of a pixel.</summary>
    public string At(int x, int y)
    {
        var color = pixels[x, pixels.Height - 1 - y];
        return Known.MinBy(k => MathF.Abs(k.Color.R - color.R) + MathF.Abs(k.Color.G - color.G) + MathF.Abs(k.Color.B - color.B)).Name;
    }
}
