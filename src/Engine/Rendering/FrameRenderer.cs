using System.Numerics;

namespace Encore.Engine;

/// <summary>Draws the world's whole picture: each camera's view of the one draw list, and on top what covers everything.</summary>
internal sealed class FrameRenderer : IWorldSystem
{
    private readonly List<Matrix3x2> windows = [];
    private readonly List<float> opacities = [];
    private readonly List<int> clipPath = [];
    private readonly Stack<int> openClips = new();

    private Painter painter = null!;
    private DrawList list = null!;
    private Camera? camera;
    private Matrix3x2 view;
    private Rect surface;
    private int layers;

    public static FrameRenderer Current => World.Current.Systems.Get<FrameRenderer>();

    public void Register(Component component) { }

    public void Unregister(Component component) { }

    /// <summary>Draws the frame as the window shows it.</summary>
    /// <param name="painter">Stands on a surface that is to be filled.</param>
    /// <param name="size">The surface in pixels.</param>
    /// <param name="layers">Object layers that show, for pictures without some of them.</param>
    public void Draw(Painter painter, Vector2 size, int layers = ~0)
    {
        Begin(painter, size, layers);
        Clear(new Rect(Vector2.Zero, size), Color.Black);
        var main = Camera.Main;
        var interfaceDrawn = false;
        foreach (var each in World.Current.Systems.Get<CameraList>().Sorted)
        {
            if (each.Target is not null) continue;
            DrawView(each, withInterface: each == main);
            interfaceDrawn |= each == main;
        }
        if (!interfaceDrawn) DrawView(null, withInterface: true);
        painter.Flush();
    }

    /// <summary>Draws what a single camera sees of the world.</summary>
    public void DrawCamera(Painter painter, Camera camera, Vector2 size)
    {
        Begin(painter, size, ~0);
        DrawView(camera, withInterface: false);
        painter.Flush();
    }

    private void Begin(Painter painter, Vector2 size, int layers)
    {
        this.painter = painter;
        this.layers = layers;
        surface = new Rect(Vector2.Zero, size);
        list = DrawList.Current;
        _ = list.Entries;

        windows.Clear();
        foreach (var canvas in list.Windows) windows.Add(canvas.ToSurface(size));
        opacities.Clear();
        foreach (var (group, outer) in list.Groups)
            opacities.Add(Math.Clamp(group.Alpha, 0, 1) * (outer < 0 ? 1 : opacities[outer]));
    }

    private void DrawView(Camera? camera, bool withInterface)
    {
        this.camera = camera;
        if (camera is not null)
        {
            view = camera.ToSurface(surface.Size);
            if (camera.Background.A > 0) Clear(new Rect(camera.Viewport.Min * surface.Size, camera.Viewport.Size * surface.Size), camera.Background);
        }
        foreach (ref readonly var entry in list.Entries)
            if (entry.Window >= 0 ? withInterface : camera is not null) Draw(entry);
        SetClip(-1);
    }

    private void Draw(in DrawEntry entry)
    {
        var renderer = entry.Renderer;
        if (renderer.IsRemoved) return;
        var opacity = entry.Group < 0 ? 1 : opacities[entry.Group];
        if (opacity <= 0) return;
        var o = renderer.Object;
        if ((layers & 1 << o.Layer) == 0) return;
        if (entry.Window < 0 && !IsShown(o)) return;

        var transform = o.WorldMatrix * SurfaceMatrix(entry, o);
        if (!renderer.Bounds.Transform(transform).Grow(1).Overlaps(surface)) return;
        SetClip(entry.Clip);
        painter.Transform = transform;
        painter.Opacity = opacity;
        renderer.Draw(painter);
    }

    private bool IsShown(SceneObject o) =>
        (camera!.CullingMask & 1 << o.Layer) != 0 && (!camera.IsPerspective || camera.ShowsDepth(o.WorldPosition.Z));

    /// <summary>From world points, or those of a canvas that covers the window, to the surface.</summary>
    private Matrix3x2 SurfaceMatrix(in DrawEntry entry, SceneObject o) =>
        entry.Window >= 0 ? windows[entry.Window] :
        camera!.IsPerspective ? camera.ToSurface(surface.Size, o.WorldPosition.Z) :
        view;

    /// <summary>Opens and closes clip areas until exactly those around the next renderer are open.</summary>
    private void SetClip(int clip)
    {
        if (clip == (openClips.Count == 0 ? -1 : openClips.Peek())) return;
        clipPath.Clear();
        for (var at = clip; at >= 0; at = list.Clips[at].Outer) clipPath.Add(at);
        while (openClips.Count > 0 && !clipPath.Contains(openClips.Peek()))
        {
            painter.PopClip();
            openClips.Pop();
        }
        var known = openClips.Count;
        for (var i = clipPath.Count - 1 - known; i >= 0; i--)
        {
            var (area, _) = list.Clips[clipPath[i]];
            painter.Transform = area.Object.WorldMatrix * ClipMatrix(area.Object);
            painter.PushClip(area.Area, area.CornerRadius);
            openClips.Push(clipPath[i]);
        }
    }

    private Matrix3x2 ClipMatrix(SceneObject o) =>
        Canvas.RootOf(o) is { Space: CanvasSpace.Screen } canvas && list.Windows.IndexOf(canvas) is >= 0 and var window ? windows[window] : view;

    private void Clear(Rect pixels, Color color)
    {
        painter.Transform = Matrix3x2.Identity;
        painter.Opacity = 1;
        painter.FillRect(new Rect(pixels.Left, surface.Height - pixels.Top, pixels.Width, pixels.Height), color);
    }
}
