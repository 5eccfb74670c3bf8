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
