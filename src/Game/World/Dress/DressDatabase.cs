using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

/// <summary>Every profile, and lookups across all of them.</summary>
public class DressDatabase : DataAsset
{
    public List<DressProfileData> profiles = [];

    public static DressDatabase? AssetInstance => throw new NotImplementedException();
    public static List<DressProfileData> Profiles => throw new NotImplementedException();

    public static List<DressProfileData> GetAllProfiles() => Profiles;
    public static DressProfileData? GetProfileByID(int id) => throw new NotImplementedException();
    public static DressProfileData? GetProfileByUniqueID(string id) => throw new NotImplementedException();
    public static DressProfileData? GetProfileByName(string name) => throw new NotImplementedException();
    public static List<DressData> GetAllDressDatas() => throw new NotImplementedException();
    public static List<DressData> GetAllDressDatasInProfile(DressProfileData profileData) => throw new NotImplementedException();
    public static List<DressData>? GetAllDressDatasInProfileByProfileName(string profileName) => throw new NotImplementedException();
    public static DressData? GetDressByInventoryID(int inventoryID) => throw new NotImplementedException();
    public static DressData? GetDressDataByLocalID(int localID) => throw new NotImplementedException();
    public static DressData? GetDressDataByFullID(int fullID) => throw new NotImplementedException();
    public static DressData? GetDressDataByDataName(string dataName) => throw new NotImplementedException();
    public static List<DressData> GetDressDatasByTargetMask(int targetMask) => throw new NotImplementedException();
    public static List<DressingSetData> GetAllSets() => throw new NotImplementedException();
    public static DressingSetData? GetSetByLocalID(int localID) => throw new NotImplementedException();
    public static DressingSetData? GetSetByFullID(int fullID) => throw new NotImplementedException();
    public static DressingSetData? GetSetByDataName(string dataName) => throw new NotImplementedException();
    public static List<T> GetAllSetsOfType<T>() where T : DressingSetData => throw new NotImplementedException();
    public static List<DressVisualData> GetAllVisualDatas() => throw new NotImplementedException();
    public static DressVisualData? GetVisualDataByLocalID(int localID) => throw new NotImplementedException();
    public static DressVisualData? GetVisualDataByFullID(int fullID) => throw new NotImplementedException();
    public static DressVisualData? GetVisualDataByDataName(string dataName) => throw new NotImplementedException();
    public static List<DressZoneData> GetAllZones() => throw new NotImplementedException();
    public static DressZoneData? GetZoneByLocalID(int localID) => throw new NotImplementedException();
    public static DressZoneData? GetZoneByFullID(int fullID) => throw new NotImplementedException();
    public static DressZoneData? GetZoneByDataName(string dataName) => throw new NotImplementedException();
}
