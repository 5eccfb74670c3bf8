/*
 * Finds dress items, sets, outfits and zones in all profiles at once, with static methods only.
 * The first use loads the database by its resource path and keeps it; every lookup across profiles
 * then starts at Profiles. Four private sequences flatten the profiles, and the public methods
 * either copy one into a new list or search it from the start. Nothing is indexed, so a search by
 * number costs a walk through the profiles until the first match.
 */
using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

/// <summary>Every profile, and lookups across all of them. They answer nothing while the database is missing.</summary>
public class DressDatabase : DataAsset
{
    /// <summary>
    /// Filled by the first load that succeeds and not reset here, so a database declared later
    /// under the same path goes unnoticed.
    /// </summary>
    private static DressDatabase? assetInstance;

    public List<DressProfileData> profiles = [];

    public static DressDatabase? AssetInstance
    {
        get
        {
            if (assetInstance is not null) return assetInstance;
            var path = DressFrameworkPaths.Database;
            assetInstance = Assets.Find<DressDatabase>(path.AssetPathInResources);
            // A failure is not remembered: each further lookup searches again and logs again,
            // until the database is found.
            if (assetInstance is null) Log.Error(path.Missing);
            return assetInstance;
        }
    }

    /// <summary>
    /// The database's own list, not a copy: adding to it changes the database. While the database
    /// is missing, each call gives a new empty list.
    /// </summary>
    public static List<DressProfileData> Profiles => AssetInstance?.profiles ?? [];

    /// <summary>
    /// Reaches items through the sets of each profile, so one that belongs to no set is not found.
    /// It runs anew for each caller and sees later changes.
    /// </summary>
    private static IEnumerable<DressData> Items => Profiles.Present().SelectMany(static profile => profile.Items);
    /// <summary>
    /// Skips missing profiles but not gaps within a profile's list; the searches below drop those
    /// with Present.
    /// </summary>
    private static IEnumerable<DressingSetData> Sets => Profiles.Present().SelectMany(static profile => profile.dressSetsDatas);
    private static IEnumerable<DressVisualData> Outfits => Profiles.Present().SelectMany(static profile => profile.dressVisualDatas);
    private static IEnumerable<DressZoneData> Zones => Profiles.Present().SelectMany(static profile => profile.dressZones);

    public static List<DressProfileData> GetAllProfiles() => Profiles;
    public static DressProfileData? GetProfileByID(int id) => Profiles.Present().FirstOrDefault(profile => profile.id == id);
    public static DressProfileData? GetProfileByUniqueID(string id) => Profiles.Present().FirstOrDefault(profile => profile.uniqueID == id);
    public static DressProfileData? GetProfileByName(string name) => Profiles.Present().FirstOrDefault(profile => profile.dataName == name);

    public static List<DressData> GetAllDressDatas() => [.. Items];
    /// <summary>
    /// Asks the given profile directly, so it works without the database.
    /// </summary>
    public static List<DressData> GetAllDressDatasInProfile(DressProfileData profileData) => profileData.GetAllDressDatas();

    /// <summary>Null, not an empty list, for a profile that does not exist.</summary>
    public static List<DressData>? GetAllDressDatasInProfileByProfileName(string profileName) => GetProfileByName(profileName)?.GetAllDressDatas();

    /// <summary>Leads from what stores and rewards hand out to what can be worn.</summary>
    public static DressData? GetDressByInventoryID(int inventoryID) => Items.Present().FirstOrDefault(item => item.inventoryItemData?.id == inventoryID);

    /// <summary>Local numbers are unique in a profile only; the first profile wins.</summary>
    public static DressData? GetDressDataByLocalID(int localID) => Items.ByLocalID(localID);
    /// <summary>
    /// Short numbers are not redirected to the local ones, as DressProfileData.Resolve does for
    /// saved looks.
    /// </summary>
    public static DressData? GetDressDataByFullID(int fullID) => Items.ByFullID(fullID);
    public static DressData? GetDressDataByDataName(string dataName) => Items.ByName(dataName);
    /// <summary>
    /// The whole mask must be equal: 5, for the zones at places 0 and 2, does not find an item with
    /// mask 1. Places are counted per profile, so the same mask can mean other zones in another
    /// profile.
    /// </summary>
    public static List<DressData> GetDressDatasByTargetMask(int targetMask) => Items.ByMask(targetMask);

    /// <summary>
    /// A copy that keeps gaps, unlike GetAllSetsOfType, whose OfType drops nulls and also accepts
    /// derived kinds.
    /// </summary>
    public static List<DressingSetData> GetAllSets() => [.. Sets];
    public static DressingSetData? GetSetByLocalID(int localID) => Sets.Present().FirstOrDefault(set => set.localID == localID);
    /// <summary>
    /// Sets, like zones, keep their full number in id; outfits have a fullID.
    /// </summary>
    public static DressingSetData? GetSetByFullID(int fullID) => Sets.Present().FirstOrDefault(set => set.id == fullID);
    public static DressingSetData? GetSetByDataName(string dataName) => Sets.Present().FirstOrDefault(set => set.dataName == dataName);
    public static List<T> GetAllSetsOfType<T>() where T : DressingSetData => [.. Sets.OfType<T>()];

    public static List<DressVisualData> GetAllVisualDatas() => [.. Outfits];
    public static DressVisualData? GetVisualDataByLocalID(int localID) => Outfits.Present().FirstOrDefault(outfit => outfit.localID == localID);
    public static DressVisualData? GetVisualDataByFullID(int fullID) => Outfits.Present().FirstOrDefault(outfit => outfit.fullID == fullID);
    public static DressVisualData? GetVisualDataByDataName(string dataName) => Outfits.Present().FirstOrDefault(outfit => outfit.dataName == dataName);

    public static List<DressZoneData> GetAllZones() => [.. Zones];
    public static DressZoneData? GetZoneByLocalID(int localID) => Zones.Present().FirstOrDefault(zone => zone.localID == localID);
    public static DressZoneData? GetZoneByFullID(int fullID) => Zones.Present().FirstOrDefault(zone => zone.id == fullID);
    public static DressZoneData? GetZoneByDataName(string dataName) => Zones.Present().FirstOrDefault(zone => zone.dataName == dataName);
}

/// <summary>Where the database lies among the built-in resources.</summary>
public static class DressFrameworkPaths
{
    /// <summary>
    /// AcademyWardrobe declares the database under this path and AssetInstance looks for it there,
    /// so both follow a change made here.
    /// </summary>
    public static readonly ResourcesAssetPath Database = new("DressFramework", "DressDatabase", ".asset");
}
