using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

/// <summary>A part of the body that is dressed on its own, such as the hair.</summary>
public class DressZoneData : DataAsset
{
    public int id;
    public int localID;
    public string uniqueID = "";
    public string dataName = "";

    /// <summary>Objects of a character belong to the zone when their names begin with this.</summary>
    public string targetName = "";
    public Picture? preview;
    public DressProfileData? parentProfile;
    public List<DressRule> rules = [];
}
