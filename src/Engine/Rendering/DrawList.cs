using System.Runtime.InteropServices;

namespace Encore.Engine;

/// <summary>
/// Everything that draws, world and interface together, from back to front. Put together anew only after the tree, an
/// activity or a sorting value changed.
/// </summary>
internal sealed class DrawList : IWorldSystem
{
    private readonly List<DrawEntry> entries = [];
    private readonly List<DrawEntry> found = [];
    private readonly List<(ClipArea Area, int Outer)> clips = [];
    private readonly List<(CanvasGroup Group, int Outer)> groups = [];
    private readonly List<Canvas> windows = [];
    private readonly List<DrawScope> scopes = [];
    private readonly DrawScope world = new();
    private int usedScopes;
    private int builtVersion = -1;
    private int number;

    public static DrawList Current => World.Current.Systems.Get<DrawList>();

    public ReadOnlySpan<DrawEntry> Entries
    {
        get
        {
            Refresh();
            return CollectionsMarshal.AsSpan(entries);
        }
    }

    public List<(ClipArea Area, int Outer)> Clips => clips;

    /// <summary>Outer groups come before those inside them.</summary>
    public List<(CanvasGroup Group, int Outer)> Groups => groups;

    /// <summary>The canvases that cover the window.</summary>
    public List<Canvas> Windows => windows;

    /// <summary>Changes a value that the order depends on.</summary>
    public static void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        World.Current.OrderChanged();
    }

    public void Register(Component component) => Touch(component);

    public void Unregister(Component component) => Touch(component);

    private static void Touch(Component component)
    {
        if (component is Renderer or Canvas or SortingGroup or CanvasGroup or ClipArea or SpriteMask) World.Current.OrderChanged();
    }

    /// <summary>Brings the list, and every <see cref="Renderer.DrawIndex"/>, up to date.</summary>
    public void Refresh()
    {
        if (builtVersion == World.Current.OrderVersion) return;
        builtVersion = World.Current.OrderVersion;

        foreach (var entry in entries) entry.Renderer.DrawIndex = -1;
        entries.Clear();
        found.Clear();
        clips.Clear();
        groups.Clear();
        windows.Clear();
        world.Clear();
        usedScopes = 0;
        number = 0;

        var place = new Surroundings(world, SortingLayers.FindIndex(SortingLayers.Default), null, -1, -1, -1, world);
        foreach (var scene in World.Current.Scenes.Loaded)
            foreach (var root in scene.RootList)
                Collect(root, place);
        Flatten(world, -1);
    }

    private void Collect(SceneObject o, Surroundings place)
    {
        if (!o.ActiveInHierarchy || o.IsRemoved) return;
        foreach (var component in o.Components.Inner)
        {
            if (!component.IsEnabledNow) continue;
            switch (component)
            {
                case CanvasGroup group:
                    groups.Add((group, place.Group));
                    place = place with { Group = groups.Count - 1 };
                    break;
                case SortingGroup group:
                    place = Enter(group.SortingLayer, group.SortingOrder, place, keepsTreeOrder: false);
                    break;
                case Canvas canvas:
                    place = Enter(canvas, place);
                    break;
            }
        }
        var outside = place;
        foreach (var component in o.Components.Inner)
        {
            if (!component.IsEnabledNow) continue;
            switch (component)
            {
                case Renderer renderer:
                    Add(renderer, outside);
                    break;
                case SpriteMask mask:
                    place.MaskScope!.Masks.Add(mask);
                    break;
                case ClipArea area:
                    clips.Add((area, outside.Clip));
                    place = place with { Clip = clips.Count - 1 };
                    break;
            }
        }
        foreach (var child in o.Children.Inner) Collect(child, place);
    }

    private void Add(Renderer renderer, in Surroundings place)
    {
        var leaves = place.Sorted.KeepsTreeOrder && renderer.SortingLayer is not null;
        var layer = renderer.SortingLayer is { } name ? SortingLayers.FindIndex(name) : place.Layer;
        var entry = new DrawEntry(renderer, place.Canvas, place.Window, layer, leaves ? -1 : place.Clip, place.Group, place.MaskScope);
        (leaves ? world : place.Sorted).Items.Add(new DrawScope.Item(layer, renderer.SortingOrder, number++, found.Count, null));
        found.Add(entry);
    }

    private Surroundings Enter(Canvas canvas, in Surroundings place)
    {
        if (place.Canvas is not null)
            return Enter(canvas.SortingLayer, canvas.SortingOrder, place, keepsTreeOrder: true) with { Canvas = canvas };

        // Bubbles and menus on idols and furniture are not caught by the sorting groups they stand on.
        var coversWindow = canvas.Space == CanvasSpace.Screen;
        if (coversWindow) windows.Add(canvas);
        var layer = canvas.SortingLayer ?? (coversWindow ? SortingLayers.UI : SortingLayers.WorldUI);
        var inside = Enter(layer, canvas.SortingOrder, place with { Sorted = world, MaskScope = null }, keepsTreeOrder: true);
        return inside with { Canvas = canvas, Window = coversWindow ? windows.Count - 1 : -1 };
    }

    /// <summary>Opens a scope that sorts as one thing where it stands, or in the world if it leaves a canvas by naming a layer.</summary>
    private Surroundings Enter(string? layerName, int order, in Surroundings place, bool keepsTreeOrder)
    {
        var leaves = place.Canvas is not null && layerName is not null && (keepsTreeOrder || place.Sorted.KeepsTreeOrder);
        var layer = layerName is null ? place.Layer : SortingLayers.FindIndex(layerName);
        var scope = RentScope();
        scope.KeepsTreeOrder = keepsTreeOrder;
        scope.Outer = place.MaskScope;
        (leaves ? world : place.Sorted).Items.Add(new DrawScope.Item(layer, order, number++, -1, scope));
        return place with { Sorted = scope, Layer = layer, MaskScope = scope, Clip = leaves ? -1 : place.Clip };
    }

    private DrawScope RentScope()
    {
        if (usedScopes == scopes.Count) scopes.Add(new DrawScope());
        var scope = scopes[usedScopes++];
        scope.Clear();
        return scope;
    }

    /// <param name="scope">Whose members are written down.</param>
    /// <param name="layer">The layer of the outermost scope; the world's members bring their own.</param>
    private void Flatten(DrawScope scope, int layer)
    {
        scope.Sort();
        foreach (var item in scope.Items)
        {
            var itemLayer = layer < 0 ? item.Layer : layer;
            if (item.Inner is { } inner)
            {
                Flatten(inner, itemLayer);
                continue;
            }
            var entry = found[item.Entry];
            entry.Renderer.DrawIndex = entries.Count;
            entries.Add(entry with { Layer = itemLayer });
        }
    }

    /// <summary>What an object finds around it on the way down the tree.</summary>
    private readonly record struct Surroundings(
        DrawScope Sorted, int Layer, Canvas? Canvas, int Window, int Clip, int Group, DrawScope? MaskScope);
}
