using System.Numerics;

namespace Encore.Engine;

/// <summary>Tells components when they come into a camera's view and when they leave it.</summary>
internal sealed class VisibilityWatch : IWorldSystem
{
    private readonly List<Watched> watched = [];

    public void Register(Component component)
    {
        if (component is IVisibilityWatcher) watched.Add(new Watched(component));
    }

    public void Unregister(Component component)
    {
        for (var i = 0; i < watched.Count; i++)
        {
            if (watched[i].Component != component) continue;
            watched.RemoveAt(i);
            return;
        }
    }

    /// <summary>Once a frame, when all stands where it will be drawn.</summary>
    public void Step()
    {
        for (var i = 0; i < watched.Count; i++)
        {
            var one = watched[i];
            if (one.OrderVersion != World.Current.OrderVersion) one.CollectRenderers();
            var visible = IsSeen(one.Renderers);
            if (visible == one.IsVisible) continue;
            one.IsVisible = visible;
            World.Current.Guard(one.Component, visible
                ? static c => ((IVisibilityWatcher)c).OnVisibleChanged(true)
                : static c => ((IVisibilityWatcher)c).OnVisibleChanged(false));
        }
    }

    private static bool IsSeen(List<Renderer> renderers)
    {
        foreach (var renderer in renderers)
        {
            if (renderer.DrawIndex < 0) continue;
            var o = renderer.Object;
            if (DrawList.Current.Entries[renderer.DrawIndex].Window >= 0)
            {
                if (renderer.Bounds.Transform(o.WorldMatrix).Overlaps(new Rect(Vector2.Zero, Canvas.WindowSize))) return true;
                continue;
            }
            foreach (var camera in World.Current.Systems.Get<CameraList>().Sorted)
                if (camera.Sees(renderer)) return true;
        }
        return false;
    }

    private sealed class Watched(Component component)
    {
        public readonly Component Component = component;
        public readonly List<Renderer> Renderers = [];
        public int OrderVersion = -1;
        public bool IsVisible;

        public void CollectRenderers()
        {
            OrderVersion = World.Current.OrderVersion;
            DrawList.Current.Refresh();
            Renderers.Clear();
            foreach (var own in Component.Object.Components.Inner)
                if (own is Renderer renderer) Renderers.Add(renderer);
            if (Renderers.Count == 0) Component.Object.CollectInChildren(Renderers, includeInactive: false);
        }
    }
}
