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

    /// <summary>What the profile's clothes are in the inventory.</summary>
    public Type InventoryTypeData => typeof(DressingInventoryData);

    internal IEnumerable<DressData> Items => dressSetsDatas.Present().SelectMany(static set => set.dressDatas);

    public List<DressData> GetAllDressDatas() => [.. Items];

    public DressingSetData? GetSetByLocalID(int localID) => dressSetsDatas.Present().FirstOrDefault(set => set.localID == localID);
    public DressingSetData? GetSetByFullID(int fullID) => dressSetsDatas.Present().FirstOrDefault(set => set.id == fullID);
    public DressingSetData? GetSetByDataName(string dataName) => dressSetsDatas.Present().FirstOrDefault(set => set.dataName == dataName);

    public DressData? GetDressDataByLocalID(int localID) => Items.ByLocalID(localID);
    public DressData? GetDressDataByFullID(int fullID) => Items.ByFullID(fullID);
    public DressData? GetDressDataByDataName(string dataName) => Items.ByName(dataName);
    public List<DressData> GetDressDatasByTargetMask(int targetMask) => Items.ByMask(targetMask);

    public List<DressData> GetDressDatasByDressSetName(string setName) =>
        [.. dressSetsDatas.Present().Where(set => set.dataName == setName).SelectMany(static set => set.dressDatas)];

    public DressVisualData? GetVisualDataByLocalID(int localID) => dressVisualDatas.Present().FirstOrDefault(outfit => outfit.localID == localID);
    public DressVisualData? GetVisualDataByFullID(int fullID) => dressVisualDatas.Present().FirstOrDefault(outfit => outfit.fullID == fullID);
    public DressVisualData? GetVisualDataByDataName(string dataName) => dressVisualDatas.Present().FirstOrDefault(outfit => outfit.dataName == dataName);

    public DressZoneData? GetZoneByLocalID(int localID) => dressZones.Present().FirstOrDefault(zone => zone.localID == localID);
    public DressZoneData? GetZoneByFullID(int fullID) => dressZones.Present().FirstOrDefault(zone => zone.id == fullID);
    public DressZoneData? GetZoneByDataName(string dataName) => dressZones.Present().FirstOrDefault(zone => zone.dataName == dataName);

    /// <summary>The item that a saved look names: by its number in this profile if it is a short one.</summary>
    internal DressData? Resolve(int savedID) => savedID < DressVisualPersonalization.FirstFullID ? GetDressDataByLocalID(savedID) : GetDressDataByFullID(savedID);
}
