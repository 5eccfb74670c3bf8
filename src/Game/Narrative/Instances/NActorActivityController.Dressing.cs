using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// What a configuration does to a part, by the kinds of change that it is meant for.
public partial class NActorActivityController
{
    private const string HatMark = "_hat_";

    private void Dress(VisualConfigurationChunkData chunk, BodyConfigMask influence)
    {
        var name = chunk.targetObjectName;
        if (influence == BodyConfigMask.Sprite && spriteRenderers.ContainsKey(name))
        {
            SetRenderer(chunk, spriteRenderers);
            return;
        }
        if (hairRenderers.ContainsKey(name))
        {
            if (influence.HasFlag(BodyConfigMask.Hair)) SetRenderer(chunk, hairRenderers);
            if (influence.HasFlag(BodyConfigMask.HairWithoutColor)) SetHairRenderer(chunk, hairRenderers);
            if (influence.HasFlag(BodyConfigMask.HairColor)) SetHairColorRenderer(chunk, hairRenderers);
        }
        if (skinRenderers.ContainsKey(name))
        {
            if (influence.HasFlag(BodyConfigMask.Skin)) SetSkinRenderer(chunk, skinRenderers);
            if (influence.HasFlag(BodyConfigMask.SkinMovable)) SetRendererSkinOffset(chunk, skinRenderers);
            if (influence.HasFlag(BodyConfigMask.SkinSprite)) SetSkinSprite(chunk, skinRenderers);
        }
        if (itemRenderers.ContainsKey(name) && influence.HasFlag(BodyConfigMask.Item)) SetItem(chunk, itemRenderers);
        if (faceDecoRenderers.ContainsKey(name))
        {
            if (influence.HasFlag(BodyConfigMask.FaceDeco)) SetFaceDecoration(chunk, faceDecoRenderers);
            if (influence.HasFlag(BodyConfigMask.FaceDecoColor)) SetFaceDecoColor(chunk, faceDecoRenderers);
        }
        else if (clothRenderers.ContainsKey(name)) DressCloth(chunk, influence);
    }

    private void DressCloth(VisualConfigurationChunkData chunk, BodyConfigMask influence)
    {
        if (influence.HasFlag(BodyConfigMask.Cloth))
        {
            if (influence.HasFlag(BodyConfigMask.ClothHat)) SetHat(chunk, clothRenderers);
            else if (influence.HasFlag(BodyConfigMask.Naked)) ClothNaked(chunk, clothRenderers);
            else SetRenderer(chunk, clothRenderers);
            if ((influence & (BodyConfigMask.ClothHat | BodyConfigMask.Naked)) != 0) return;
        }
        if (influence.HasFlag(BodyConfigMask.LayeredCloth))
        {
            SetLayeredCloth(chunk, clothRenderers);
            return;
        }
        if (influence.HasFlag(BodyConfigMask.ClothLayeredPositionOnly)) SetLayeredClothPosition(chunk, clothRenderers);
        if (influence.HasFlag(BodyConfigMask.ClothLayeredSpriteOnly)) SetLayeredClothSprite(chunk, clothRenderers);
        if (influence.HasFlag(BodyConfigMask.ClothLayeredSortingOnly)) SetLayeredClothSorting(chunk, clothRenderers);
    }

    public void SetRenderer(VisualConfigurationChunkData chunk, Dictionary<string, SpriteRenderer> group)
    {
        var part = group[chunk.targetObjectName];
        part.Object.Active = chunk.enabled;
        part.Picture = chunk.sprite;
        part.SortingOrder = chunk.sortingOrder;
        if (chunk.sprite is not null) part.Tint = chunk.color;
        Move(part, chunk);
    }

    public void SetHairRenderer(VisualConfigurationChunkData chunk, Dictionary<string, SpriteRenderer> group)
    {
        var part = group[chunk.targetObjectName];
        part.Object.Active = chunk.enabled;
        part.Picture = chunk.sprite;
        Move(part, chunk);
    }

    public void SetHairColorRenderer(VisualConfigurationChunkData chunk, Dictionary<string, SpriteRenderer> group) => group[chunk.targetObjectName].Tint = chunk.color;

    public void SetSkinRenderer(VisualConfigurationChunkData chunk, Dictionary<string, SpriteRenderer> group)
    {
        var part = group[chunk.targetObjectName];
        part.Object.Active = chunk.enabled;
        part.Tint = chunk.color;
    }

    public void SetRendererSkinOffset(VisualConfigurationChunkData chunk, Dictionary<string, SpriteRenderer> group) => Move(group[chunk.targetObjectName], chunk);

    public void SetSkinSprite(VisualConfigurationChunkData chunk, Dictionary<string, SpriteRenderer> group) => group[chunk.targetObjectName].Picture = chunk.sprite;

    public virtual void SetItem(VisualConfigurationChunkData chunk, Dictionary<string, SpriteRenderer> group)
    {
        var part = group[chunk.targetObjectName];
        part.Picture = chunk.sprite;
        part.SortingOrder = chunk.sortingOrder;
        Move(part, chunk);
        Resize(part, chunk);
    }

    public virtual void SetFaceDecoration(VisualConfigurationChunkData chunk, Dictionary<string, SpriteRenderer> group)
    {
        var part = group[chunk.targetObjectName];
        part.Picture = chunk.sprite;
        part.SortingOrder = chunk.sortingOrder;
        Move(part, chunk);
    }

    public virtual void SetFaceDecoColor(VisualConfigurationChunkData chunk, Dictionary<string, SpriteRenderer> group) => group[chunk.targetObjectName].Tint = chunk.color;

    public virtual void SetLayeredCloth(VisualConfigurationChunkData chunk, Dictionary<string, SpriteRenderer> group)
    {
        if (chunk.sprite is not null) SetRenderer(chunk, group);
    }

    public virtual void SetHat(VisualConfigurationChunkData chunk, Dictionary<string, SpriteRenderer> group)
    {
        if (!chunk.targetObjectName.Contains(HatMark, StringComparison.Ordinal)) return;
        var part = group[chunk.targetObjectName];
        part.Object.Active = chunk.enabled;
        SetItem(chunk, group);
    }

    public virtual void ClothNaked(VisualConfigurationChunkData chunk, Dictionary<string, SpriteRenderer> group) => group[chunk.targetObjectName].Picture = null;

    public virtual void SetLayeredClothPosition(VisualConfigurationChunkData chunk, Dictionary<string, SpriteRenderer> group)
    {
        if (chunk.sprite is not null) Move(group[chunk.targetObjectName], chunk);
    }

    public virtual void SetLayeredClothSprite(VisualConfigurationChunkData chunk, Dictionary<string, SpriteRenderer> group)
    {
        if (chunk.sprite is not null) group[chunk.targetObjectName].Picture = chunk.sprite;
    }

    public virtual void SetLayeredClothSorting(VisualConfigurationChunkData chunk, Dictionary<string, SpriteRenderer> group)
    {
        if (chunk.sprite is not null) group[chunk.targetObjectName].SortingOrder = chunk.sortingOrder;
    }

    private static void Move(SpriteRenderer part, VisualConfigurationChunkData chunk)
    {
        part.Object.Position = chunk.positionOffSet;
        part.Object.Angle = chunk.rotationOffset.Z;
    }

    private static void Resize(SpriteRenderer part, VisualConfigurationChunkData chunk) =>
        part.Object.Scale = chunk.localScale.AsVector2();
}
