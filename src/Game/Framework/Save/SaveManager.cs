using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Access to everything that outlives a run: typed variables, addressed by id, by "Collection:Name", or by both names.
/// </summary>
public static partial class SaveManager
{
    public const string idToDelete = "ToDelete";

    private const string CataloguePath = "SaveManager/CollectionsNew";

    private static SaveController? catalogue;

    public delegate void SaveDeserialized();

    public delegate void SaveRestoreBackUp();

    /// <summary>Raised at the end of every read of the save. Whoever keeps values in memory drops them here.</summary>
    public static event SaveDeserialized? OnDeserializeSave;

    /// <summary>Raised before the save is written, for what changes all the time and is no reason to write.</summary>
    public static event Action? OnSerializeSave;

    /// <summary>Raised after a backup was restored and read.</summary>
    public static event SaveRestoreBackUp? OnSaveRestoreBackUp;

    public static bool Initialized { get; private set; }

    /// <summary>The catalogue in use.</summary>
    public static SaveController SaveScritableFile
    {
        get
        {
            Initialize();
            return catalogue!;
        }
    }

    public static void Initialize()
    {
        if (!Initialized) StartCollections();
    }

    public static void StartCollections()
    {
        SaveCulture.Install();
        catalogue ??= GetSaveFileDefinition()
            ?? throw new InvalidOperationException($"The save catalogue \"{CataloguePath}\" is missing: nothing could be kept.");
        catalogue.Index();
        // Before anything is read: subscribers and the migration use the save while it is being read.
        Initialized = true;
        Deserialize();
        Preferences.GatherWith(static () =>
        {
            if (SaveController.dirty) Serialize();
        });
    }

    /// <summary>Starts over after the preference store was cleared.</summary>
    public static void RestartCollection()
    {
        catalogue?.StopSaveTimer();
        catalogue = null;
        StartCollections();
    }

    public static SaveController? GetSaveFileDefinition() => Assets.Find<SaveController>(CataloguePath);
}
