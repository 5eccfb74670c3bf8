using Encore.Engine;

namespace Encore.Game;

/// <summary>Owns the player's idols: their records, their homes and their objects in the academy.</summary>
public partial class UserIdolsManager : Component
{
    public string userIdolsVar = SaveVariables.Idols;
    public string playerAvatarVar = SaveVariables.PlayerAvatar;

    /// <summary>Whether the player walks in the academy as well.</summary>
    public bool usePlayerAvatar = true;
    public UserIdolsData userIdolsData = new();
    public PlayerAvatarData? playerAvatarData;

    /// <summary>Where the avatar stands at first.</summary>
    public SceneObject? playerAvatarPos;

    /// <summary>Each station stay makes the idol's next one this many times as long, up to the most seconds.</summary>
    public float multiPerStation = 1.25f, maxSeconds = 600;

    /// <summary>An idol's object by the idol's id: the idol itself, or the station activity that it is in.</summary>
    public Dictionary<int, SceneObject> userIdolsGameObjects = [];

    /// <summary>Keys of the notes that say why an idol cannot move.</summary>
    public string RiroInStationWarning = "Idols_AtStation", RiroHasRequestWarning = "Idols_HasRequest", RiroLimitInHomeWarning = "Idols_NoRoom",
        InfoRiroInConcert = "Info_RiroInConcert", InfoRiroMaxLevel = "Idols_MaxLevel";

    public PlayerAvatarDragController? playerAvatar;
    public NActivityController? dialogueActivity;

    /// <summary>Raised whenever the set of idols at home may have changed.</summary>
    public event Action? onChangeIdolsHome;

    /// <summary>The saved record, in the order in which the idols came.</summary>
    public class UserIdolsData : ICheckedRecord
    {
        public List<RiroData> idols = [];

        /// <summary>Whom only a newer version knows. They stay in the saved list, behind the others, until it is back.</summary>
        private List<RiroData> strangers = [];

        internal string Text => PlainRecord.Write(new UserIdolsData { idols = [.. idols, .. strangers] });

        public RiroData AddRiro(RiroInventoryItemData entry)
        {
            var idol = new RiroData(entry);
            idols.Add(idol);
            return idol;
        }

        public bool PutRight()
        {
            strangers = idols.FindAll(static idol => idol.Entry is null);
            idols.RemoveAll(strangers.Contains);
            var isWhole = true;
            foreach (var idol in idols) isWhole &= idol.PutRight();
            return isWhole;
        }
    }

    public List<RiroData> MyIdols => userIdolsData.idols;

    public string UserData
    {
        get => SaveManager.GetPersistentVariable(userIdolsVar, "")!;
        set => SaveManager.SetPersistentVariable(userIdolsVar, value);
    }

    public string PlayerAvatarDataVar
    {
        get => SaveManager.GetPersistentVariable(playerAvatarVar, "")!;
        set => SaveManager.SetPersistentVariable(playerAvatarVar, value);
    }

    /// <summary>How many idols the current academy holds.</summary>
    public int LimitIdols => ZTGameManager.VizevazManager.CurrentLimitIdols;
    public Dictionary<int, SceneObject> UserIdolsGameObjects => userIdolsGameObjects;
    public PlayerAvatarData? PlayerAvatarData => playerAvatarData;
    public PlayerAvatarDragController? PlayerAvatar => playerAvatar;
    public NActivityController? DialogueActivity => dialogueActivity;
    public bool UsePlayerAvatar => usePlayerAvatar;
    public float MultiPerStation => multiPerStation;
    public float MaxSeconds => maxSeconds;
    public string riroInStationWarning => RiroInStationWarning;
    public string riroHasRequestWarning => RiroHasRequestWarning;

    /// <summary>Where all rooms are open, only another academy can have more. Where nothing can be opened yet, it says what helps.</summary>
    public string riroLimitInHomeWarning => Scenes.FindAll<UnlockRoomController>() switch
    {
        [] => "Idols_NoRoomHere",
        var rooms when rooms.TrueForAll(static room => room.locked.Active) && !ZTGameManager.RoomsManager.IsRoomElsewhere => "Idols_NoRoomYet",
        _ => RiroLimitInHomeWarning,
    };

    public string RiroMaxLevelWarning => InfoRiroMaxLevel;
    public int HighestRiroLevel => MyIdols.Count == 0 ? 0 : MyIdols.Max(static i => i.level);

    private static RiroDatabaseManager Catalogue => ZTGameManager.RiroDatabaseManager;

    protected override void OnEnable()
    {
        if (ZTGameManager.Instance is { roomsManager: { } rooms }) rooms.OnRoomUnlock += CheckIdolsOutside;
    }

    protected override void OnDisable()
    {
        if (ZTGameManager.Instance is { roomsManager: { } rooms }) rooms.OnRoomUnlock -= CheckIdolsOutside;
    }

    /// <summary>Runs at each load of an academy, after its rooms.</summary>
    public void Initialize()
    {
        userIdolsGameObjects = [];
        ActivitiesLoader.GenerateDialogeBase(out var dialogue);
        dialogueActivity = dialogue.Get<NActivityController>();
        if (UserData.Length == 0)
        {
            CleanUserData();
            if (usePlayerAvatar) LoadPlayerAvatar();
            return;
        }
        LoadProgress();
        StartRoutine(WaitToLoadAllRooms());
    }

    public void SaveProgress() => UserData = userIdolsData.Text;

    public void SavePlayerAvatar()
    {
        if (playerAvatarData is not null) PlayerAvatarDataVar = PlainRecord.Write(playerAvatarData);
    }

    public void LoadProgress() => userIdolsData = KeptRecord.Read<UserIdolsData>(userIdolsVar);

    /// <summary>Starts without idols. None of them counts as owned any more, so that each can come again.</summary>
    public void CleanUserData()
    {
        foreach (var entry in Catalogue.IdolsInventory.Items)
            if (entry.IsUnlocked()) entry.SetAmount(0);
        userIdolsData = new UserIdolsData();
        userIdolsGameObjects.Clear();
        SaveProgress();
    }

    public RiroData? GetUserRiroDataByInventoryID(int id) => MyIdols.Find(i => i.id == id);

    public void RemoveRiroByIndex(int index)
    {
        if (index >= MyIdols.Count) return;
        var idol = MyIdols[index];
        DestroyRiro(idol.id);
        idol.SetDuplicate(0);
        idol.Entry?.SetAmount(0);
        MyIdols.RemoveAt(index);
        SaveProgress();
    }

    /// <summary>The next stay of every idol is as short as its level allows.</summary>
    public void ResetStationTimes()
    {
        foreach (var idol in MyIdols) idol.SetCurrentTime(0);
    }

    public bool IdolsInStation() => MyIdols.Exists(static i => i.isAtHome && i.isAtStation);

    /// <summary>How many others wear a piece of clothing. The player counts among the others of an idol.</summary>
    public int GetDressingUsed(int ID, int IgnoreRiroID)
    {
        var wearers = MyIdols.Count(i => i.id != IgnoreRiroID && Wears(i.personalizatioData, ID));
        var isWornByPlayer = IgnoreRiroID != 0 && playerAvatar.OrNone()?.DressCharacter is { } player && Wears(player.PersonalizationVar, ID);
        return isWornByPlayer ? wearers + 1 : wearers;
    }

    private static bool Wears(string personalization, int dress) =>
        personalization.Length > 0 && PlainRecord.Read<DressVisualPersonalization>(personalization).DressDatas_ID.Contains(dress);

    /// <summary>Tells listeners that the set of idols at home may have changed.</summary>
    public void RaiseIdolsHomeChanged() => onChangeIdolsHome?.Invoke();

    public void AddListenerLimitsIdols(VariableBase? variable, Action action) => onChangeIdolsHome += action;

    public void RemoveListenerLimitsIdols(VariableBase? variable, Action action) => onChangeIdolsHome -= action;
}
