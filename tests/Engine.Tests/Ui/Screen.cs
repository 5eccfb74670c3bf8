namespace Encore.Engine.Tests;

/// <summary>A window with one canvas, for tests that work controls as a player does.</summary>
internal sealed class Screen : IDisposable
{
    public readonly HeadlessHost Host = new(new GameDefinition { Title = "Test", SaveFolder = "test", Declare = () => { } });
    public readonly SceneObject Canvas;

    public Screen(params IEnumerable<SceneObject> content)
    {
        Scenes.Current.Add(new SceneObject("Events") { Components = { new PointerEvents() } });
        Canvas = Scenes.Current.Add(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { content } });
        Host.Step();
    }

    /// <summary>Where an object lies on the canvas: left, bottom, width, height.</summary>
    public static Rect PlaceOf(SceneObject o) => o.LocalRect.Transform(o.WorldMatrix);

    public void Dispose()
    {
        Host.Dispose();
        Host.AssertNoErrors();
    }
}
