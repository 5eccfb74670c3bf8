using Encore.Engine;

namespace Encore.Game;

/// <summary>The names of the world's regions, in the order of <see cref="RegionType"/>.</summary>
public class NRegionDatabase : DataAsset
{
    public const string DataPathInResourcesFolder = "RegionDatabase/RegionDatabase";
    public const string DataFullPath = "assets/data/" + DataPathInResourcesFolder + ".json";

    private static NRegionDatabase? instance;

    public List<string> regionNames = [];

    public static bool Exist => Assets.Find<NRegionDatabase>(DataPathInResourcesFolder) is not null;

    public static NRegionDatabase? Instance
    {
        get
        {
            instance ??= Assets.Find<NRegionDatabase>(DataPathInResourcesFolder);
            if (instance is null) Log.Error($"RegionDatabase doesn't exist in {DataFullPath}");
            return instance;
        }
    }

    public static string NameOf(RegionType region) => Instance?.regionNames.ElementAtOrDefault((int)region) ?? "";
}
