/*
 * Holds the kinds of rule that an item can apply to a zone. LoadRule writes a rule's list to the
 * target's parts, and SetRule replaces that list with the parts' present values, so a captured
 * rule can be loaded again later. Values and parts are matched by index alone, so the order of the
 * parts must be the same at capture and at load. Renew creates a kind by reflection, so each one
 * needs a public constructor without parameters.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

/// <summary>Gives the parts pictures.</summary>
public class DressRuleSprite : DressRule
{
    /// <summary>Null until something was captured.</summary>
    public List<Picture?>? sprite;

    public List<Picture?>? Sprites => sprite;
    public override string UniqueGUID => "3bcdd363-612d-4191-91fb-a2b60255a8f3";

    public override void LoadRule(DressZoneTarget target)
    {
        // With three pictures and five parts, parts 0 to 2 change and the rest keep theirs. A null
        // list counts as 0, so the loop never reads it. A part that is gone is skipped but keeps
        // its index, and a null entry takes the part's picture away.
        for (var i = 0; i < Math.Min(sprite?.Count ?? 0, target.spriteRenderer.Count); i++)
            if (target.spriteRenderer[i].IsAlive()) target.spriteRenderer[i].Picture = sprite![i];
    }

    /// <summary>
    /// Keeps a null for a part without a picture, so that later entries stay at their part's index.
    /// </summary>
    public override void SetRule(DressZoneTarget target) => sprite = target.spriteRenderer.ConvertAll(static part => part.Picture);
}

/// <summary>As <see cref="DressRuleSprite"/>, where some parts go without a picture.</summary>
public class DressRuleSpriteNull : DressRuleSprite
{
    /// <summary>
    /// Loads and captures like its base, but GetRuleByType compares exact types: asking for
    /// DressRuleSprite does not return this kind.
    /// </summary>
    public override string UniqueGUID => "77a4c3ef-66dd-e4d9-7a34-27778b31cb31";
}

/// <summary>Gives the parts colours.</summary>
public class DressRuleSpriteColor : DressRule
{
    /// <summary>Null until something was captured.</summary>
    public List<Color>? spriteColor;

    public List<Color>? SpriteColors => spriteColor;
    public override string UniqueGUID => "a84bf1c6-8a71-40cc-b6da-0bb25f557380";

    public override void LoadRule(DressZoneTarget target)
    {
        // The stored colour replaces the part's tint; it is not multiplied with it.
        for (var i = 0; i < Math.Min(spriteColor?.Count ?? 0, target.spriteRenderer.Count); i++)
            if (target.spriteRenderer[i].IsAlive()) target.spriteRenderer[i].Tint = spriteColor![i];
    }

    public override void SetRule(DressZoneTarget target) => spriteColor = target.spriteRenderer.ConvertAll(static part => part.Tint);
}

/// <summary>Moves the parts.</summary>
public class DressRulePosition : DressRule
{
    public List<Vector3> positions = [];

    public List<Vector3> Positions => positions;
    public override string UniqueGUID => "0036872d-d86c-48ed-ae42-d82fc117f24e";

    public override void LoadRule(DressZoneTarget target)
    {
        // Counts gameObjects, not spriteRenderer, so an index here need not mean the same part as
        // in a picture or colour rule.
        for (var i = 0; i < Math.Min(positions.Count, target.gameObjects.Count); i++) target.gameObjects[i].Position = positions[i];
    }

    public override void SetRule(DressZoneTarget target) => positions = target.gameObjects.ConvertAll(static part => part.Position);
}

/// <summary>Makes the parts larger or smaller.</summary>
public class DressRuleScale : DressRule
{
    public List<Vector3> Scales = [];

    public override string UniqueGUID => "b8d9e099-ea7a-d46b-bb20-d18b48ac0308";

    public override void LoadRule(DressZoneTarget target)
    {
        // Only X and Y are used, as a part's scale is flat. SetRule fills Z with 1: a scale of (2,
        // 0.5) is stored as (2, 0.5, 1).
        for (var i = 0; i < Math.Min(Scales.Count, target.gameObjects.Count); i++) target.gameObjects[i].Scale = new Vector2(Scales[i].X, Scales[i].Y);
    }

    public override void SetRule(DressZoneTarget target) => Scales = target.gameObjects.ConvertAll(static part => new Vector3(part.Scale, 1));
}

/// <summary>A kind that tables may name and that changes nothing on a flat figure.</summary>
public abstract class DressRuleWithoutEffect : DressRule
{
    /// <summary>
    /// Does nothing instead of throwing, so a caller can run all rules of a zone without asking for
    /// their kind.
    /// </summary>
    public override void LoadRule(DressZoneTarget target) { }

    public override void SetRule(DressZoneTarget target) { }
}

public class DressMesh : DressRuleWithoutEffect
{
    /// <summary>
    /// Neither loading nor capturing touches this list.
    /// </summary>
    public List<string> meshes = [];

    public override string UniqueGUID => "1b85c2d6-0698-3409-2ae0-76adc6e04969";
}

public class Material : DressRuleWithoutEffect
{
    public override string UniqueGUID => "98ca78ec-bea4-2419-88ae-37f4ddb62769";
}

public class Ojos : DressRuleWithoutEffect
{
    public override string UniqueGUID => "d1db37d5-ef66-54d6-3b59-083cc4b5e35c";
}
