using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

/// <summary>One kind of body: its zones, its outfits and all that can be worn on it.</summary>
public class DressProfileData : DataAsset
{
    public int id;
    public string uniqueID = "";
    public string dataName = "";
    public InventoryData? inventoryData;

    /// <summary>A zone's place in this list is its bit in every mask.</summary>
    public List<DressZoneData> dressZones = [];
    public List<DressVisualData> dressVisualDatas = [];
    public List<DressingSetData> dressSetsDatas = [];

    public List<DressData> GetAllDressDatas() => throw new NotImplementedException();
    public DressingSetData? GetSetByLocalID(int localID) => throw new NotImplementedException();
    public DressingSetData? GetSetByFullID(int fullID) => throw new NotImplementedException();
    public DressingSetData? GetSetByDataName(string dataName) => throw new NotImplementedException();
    public DressData? GetDressDataByLocalID(int localID) => throw new NotImplementedException();
    public DressData? GetDressDataByFullID(int fullID) => throw new NotImplementedException();
    public DressData? GetDressDataByDataName(string dataName) => throw new NotImplementedException();
    public List<DressData> GetDressDatasByTargetMask(int targetMask) => throw new NotImplementedException();
    public List<DressData> GetDressDatasByDressSetName(string setName) => throw new NotImplementedException();
    public DressVisualData? GetVisualDataByLocalID(int localID) => throw new NotImplementedException();
    public DressVisualData? GetVisualDataByFullID(int fullID) => throw new NotImplementedException();
    public DressVisualData? GetVisualDataByDataName(string dataName) => throw new NotImplementedException();
    public DressZoneData? GetZoneByLocalID(int localID) => throw new NotImplementedException();
    public DressZoneData? GetZoneByFullID(int fullID) => throw new NotImplementedException();
    public DressZoneData? GetZoneByDataName(string dataName) => throw new NotImplementedException();
}
