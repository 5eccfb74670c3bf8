using Encore.Engine;

namespace Encore.Game;

/// <summary>Words that put a screen's pieces together: <c>Kit.Pink("Buy", Buy).At(Place.Bottom(80, 360, 112))</c>.</summary>
public static class Building
{
    public static SceneObject At(this SceneObject o, RectLayout place)
    {
        o.Layout = place;
        return o;
    }

    /// <summary>One place in a wide window, another one in a tall window; null hides the piece there.</summary>
    public static SceneObject At(this SceneObject o, RectLayout? wide, RectLayout? tall)
    {
        o.Components.Add(new ByWindow { Wide = wide, Tall = tall });
        return o;
    }

    /// <summary>Gives a <see cref="Kit.Card"/> another size in a tall window.</summary>
    public static SceneObject Tall(this SceneObject card, float height, float width = 0)
    {
        card.Get<CardPlace>()!.TallHeight = height;
        card.Get<CardPlace>()!.TallWidth = width;
        return card;
    }

    /// <summary>Lets a <see cref="Kit.Grid"/> take the whole width, its cells growing with it.</summary>
    public static SceneObject Wide(this SceneObject grid)
    {
        grid.Layout = Place.TopStrip(0, 0);
        grid.Get<Grid>()!.Stretches = true;
        return grid;
    }

    /// <summary>Hidden until something shows it.</summary>
    public static SceneObject Off(this SceneObject o)
    {
        o.Active = false;
        return o;
    }

    /// <summary>Shows one of several pieces, and none for a place outside the list.</summary>
    public static void ShowOnly(this SceneObject[] pieces, int index)
    {
        for (var i = 0; i < pieces.Length; i++) pieces[i].Active = i == index;
    }

    public static SceneObject Named(this SceneObject o, string name)
    {
        o.Name = name;
        return o;
    }

    public static SceneObject With(this SceneObject o, params ReadOnlySpan<SceneObject> children)
    {
        foreach (var child in children) o.Children.Add(child);
        return o;
    }

    public static SceneObject With(this SceneObject o, params ReadOnlySpan<Component> components)
    {
        foreach (var component in components) o.Components.Add(component);
        return o;
    }

    /// <summary>Names a component of the piece for the code around it: <c>Kit.Pink("Buy").Part(out Button buy)</c>.</summary>
    public static SceneObject Part<T>(this SceneObject o, out T part) where T : Component
    {
        part = o.GetInChildren<T>(includeInactive: true) ?? throw new InvalidOperationException($"\"{o.Name}\" has no {typeof(T).Name}.");
        return o;
    }
}
