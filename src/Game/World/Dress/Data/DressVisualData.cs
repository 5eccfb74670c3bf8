using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

/// <summary>A named outfit: things worn together, in this order.</summary>
public class DressVisualData : DataAsset
{
    public int fullID;
    public int localID;
    public string uniqueID = "";
    public string dataName = "";
    public DressProfileData? parentProfile;
    public List<DressData> dressDatas = [];

    public int FullID => fullID;
    public int LocalID => localID;
    public string UniqueID => uniqueID;
    public string DataName => dataName;
    public DressProfileData? ParentProfile => parentProfile;
    public List<DressData> DressDatas => dressDatas;
    public string FullDataName => $"({fullID}) {dataName}";

    public DressData? GetDressDataByLocalID(int localID) => dressDatas.ByLocalID(localID);
    public DressData? GetDressDataByFullID(int fullID) => dressDatas.ByFullID(fullID);
    public DressData? GetDressDataByDataName(string dataName) => dressDatas.ByName(dataName);
    public List<DressData> GetDressDatasByTargetMask(int targetMask) => dressDatas.ByMask(targetMask);
}
