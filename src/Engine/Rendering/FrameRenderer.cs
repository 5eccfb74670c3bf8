using System.Numerics;

namespace Encore.Engine;

/// <summary>Draws the world's whole picture: each camera's view of the one draw list, then what covers everything.</summary>
internal sealed class FrameRenderer : IWorldSystem
{
    private readonly List<Matrix3x2> windows = [];
    private readonly List<float> opacities = [];
    private readonly List<ScreenPass> passes = [];
    private readonly HashSet<Component> failed = [];
    private readonly MaskedSprites masked = new();
    private readonly ClipStack clips = new();

    private Painter painter = null!;
    private DrawList list = null!;
    private Camera? camera;
    private Matrix3x2 view;
    private Vector2 size;
    private Rect shown;
    private int layers;

    public static FrameRenderer Current => World.Current.Systems.Get<FrameRenderer>();

    public void Register(Component component)
    {
        if (component is ScreenPass pass) passes.Add(pass);
    }

    public void Unregister(Component component)
    {
        if (component is ScreenPass pass) passes.Remove(pass);
        // Whoever switches it off and on again believes that it works now.
        failed.Remove(component);
    }

    /// <summary>Draws the frame as the window shows it.</summary>
    /// <param name="painter">Stands on a surface that is to be filled.</param>
    /// <param name="size">The surface in pixels.</param>
    /// <param name="layers">Object layers that show, for pictures without some of them.</param>
    public void Draw(Painter painter, Vector2 size, int layers = ~0)
    {
        Begin(painter, size, layers);
        Fill(new Rect(Vector2.Zero, size), Color.Black);
        var main = Camera.Main;
        foreach (var each in World.Current.Systems.Get<CameraList>().Sorted)
            if (each.Target is null && !each.IsRemoved) DrawView(each, withInterface: each == main);
        if (main is not { Target: null }) DrawView(null, withInterface: true);

        painter.Opacity = 1;
        if (layers == ~0) FocusRing.Draw(painter, size);
        foreach (var pass in passes)
        {
            painter.Transform = new Matrix3x2(1, 0, 0, -1, 0, size.Y);
            pass.Material?.Draw(painter, size);
        }
        World.Current.Systems.Get<DebugLineList>().Draw(painter, size);
    }

    /// <summary>Draws what a single camera sees of the world.</summary>
    public void Draw(Painter painter, Camera camera, Vector2 size)
    {
        Begin(painter, size, ~0);
        DrawView(camera, withInterface: false);
    }

    private void Begin(Painter painter, Vector2 size, int layers)
    {
        this.painter = painter;
        this.size = size;
        this.layers = layers;
        list = DrawList.Current;
        list.Refresh();

        windows.Clear();
        foreach (var canvas in list.Windows) windows.Add(canvas.ToSurface(size));
        opacities.Clear();
        foreach (var (group, outer) in list.Groups)
            opacities.Add(Math.Clamp(group.Alpha, 0, 1) * (outer < 0 ? 1 : opacities[outer]));
    }

    private void DrawView(Camera? camera, bool withInterface)
    {
        this.camera = camera;
        shown = new Rect(Vector2.Zero, size);
        if (camera is not null)
        {
            view = camera.ToSurface(size);
            shown = camera.SurfaceArea(size);
            if (camera.Background.A > 0) Fill(shown, camera.Background);
        }
        clips.Begin(painter, list.Clips);
        foreach (ref readonly var entry in list.Entries)
            if (entry.Window >= 0 ? withInterface : camera is not null) Draw(entry);
        clips.End();
    }

    private void Draw(in DrawEntry entry)
    {
        var renderer = entry.Renderer;
        if (renderer.IsRemoved || (failed.Count > 0 && failed.Contains(renderer))) return;
        var opacity = entry.Group < 0 ? 1 : opacities[entry.Group];
        if (opacity <= 0) return;
        var o = renderer.Object;
        if ((layers & 1 << o.Layer) == 0) return;
        if (entry.Window < 0 && (!IsShown(o) || (entry.Canvas is not null && !camera!.ShowsCanvases))) return;

        // From the world, or the canvas that covers the window, to the surface.
        var space =
            entry.Window >= 0 ? windows[entry.Window] :
            camera!.IsPerspective ? camera.ToSurface(size, o.WorldPosition.Z) :
            view;
        var transform = o.WorldMatrix * space;
        if (!renderer.Bounds.Transform(transform).Grow(1).Overlaps(entry.Window >= 0 ? new Rect(Vector2.Zero, size) : shown)) return;

        clips.MoveTo(entry.Clip, space);
        painter.Transform = transform;
        painter.Opacity = opacity;
        try
        {
            if (renderer is SpriteRenderer { Mask: not MaskMode.None } sprite) masked.Draw(painter, sprite, entry.Scope, space);
            else renderer.Draw(painter);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"{renderer.GetType().Name} on \"{renderer.Name}\" does not draw any more");
            failed.Add(renderer);
            painter.Recover();
            clips.Forget();
        }
    }

    private bool IsShown(SceneObject o) =>
        (camera!.CullingMask & 1 << o.Layer) != 0 && (!camera.IsPerspective || camera.ShowsDepth(o.WorldPosition.Z));

    private void Fill(Rect pixels, Color color)
    {
        painter.Transform = Matrix3x2.Identity;
        painter.Opacity = 1;
        painter.FillRect(pixels, color);
    }
}
