namespace Encore.Engine;

/// <summary>Names for the numbers in <see cref="SceneObject.Layer"/>. The game registers its own at the start.</summary>
public static class Layers
{
    private static readonly string[] Names = new string[32];

    public static void Name(int layer, string name) => Names[layer] = name;

    public static int Find(string name)
    {
        var layer = Array.IndexOf(Names, name);
        return layer >= 0 ? layer : throw new ArgumentException($"No layer is named \"{name}\".");
    }

    /// <summary>A mask with one bit for each named layer.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names) mask |= 1 << Find(name);
        return mask;
    }
}
