using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

/// <summary>The parts of one character that belong to one zone.</summary>
public sealed class DressZoneTarget
{
    public string TargetName = "";
    public string ObjName = "";
    public List<SceneObject> gameObjects = [];

    /// <summary>Renderers of those parts, in the same order; parts without one are left out.</summary>
    public List<SpriteRenderer> spriteRenderer = [];

    public DressZoneTarget() { }

    public DressZoneTarget(string targetName, string objName)
    {
        TargetName = targetName;
        ObjName = objName;
    }

    public List<SpriteRenderer> SpritesRenderer => spriteRenderer;

    public void GetComponents()
    {
        spriteRenderer.Clear();
        foreach (var part in gameObjects)
            if (part.Get<SpriteRenderer>() is { } renderer) spriteRenderer.Add(renderer);
    }

    public override string ToString() => $"TargetName: {TargetName}, ObjName: {ObjName}";
}
