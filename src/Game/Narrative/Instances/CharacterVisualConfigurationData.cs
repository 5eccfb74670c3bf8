using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>What a visual configuration changes.</summary>
[Flags]
public enum BodyConfigMask
{
    Hair = 1,
    Skin = 2,
    Cloth = 4,
    SkinMovable = 8,
    HairColor = 16,
    Sprite = 32,
    SkinSprite = 64,
    HairWithoutColor = 128,
    LayeredCloth = 256,
    ClothLayeredPositionOnly = 512,
    ClothLayeredSpriteOnly = 1024,
    ClothLayeredSortingOnly = 2048,
    ClothHat = 4096,
    Naked = 8192,
    Item = 16384,
    FaceDeco = 32768,
    FaceDecoColor = 65536,
}

/// <summary>Pictures, colours and places for some parts of an actor: an outfit, a haircut, an expression.</summary>
public class CharacterVisualConfigurationData : DataAsset
{
    public int id;
    public BodyConfigMask influence;
    public string configurationName = "", uniqueId = "", tag = "";
    public List<VisualConfigurationChunkData> configurationChunks = [];

    public CharacterVisualConfigurationData() { }

    public CharacterVisualConfigurationData(int id, string configurationName, List<VisualConfigurationChunkData> configurationChunks) =>
        (this.id, this.configurationName, this.configurationChunks) = (id, configurationName, configurationChunks);
}

/// <summary>How one part is to look.</summary>
public class VisualConfigurationChunkData
{
    /// <summary>The name of the part's object.</summary>
    public string targetObjectName = "";
    public Picture? sprite;
    public Color color = Color.White;
    public bool enabled = true;
    public int sortingOrder;
    public Vector3 positionOffSet;

    /// <summary>Degrees; only the third one turns a flat picture.</summary>
    public Vector3 rotationOffset;
    public Vector3 localScale = Vector3.One;
    public List<VisualConfigurationExtraObject> extraObjects = [];
}

/// <summary>A picture that is hung on a part.</summary>
public class VisualConfigurationExtraObject
{
    public Picture? sprite;
    public int sortingOrder;
    public Vector3 positionOffSet, rotationOffset;
    public Vector3 localScale = Vector3.One;
    public Color color = Color.White;
}

/// <summary>A product of a store that is a visual configuration.</summary>
public class ProductVisualConfiguration
{
    public int configId = -1;
    public ProductObject? product;
}
