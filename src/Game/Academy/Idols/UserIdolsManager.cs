using Encore.Engine;

namespace Encore.Game;

/// <summary>Owns the player's idols: their records, their homes and their objects in the academy.</summary>
public partial class UserIdolsManager : Component
{
    public bool usePlayerAvatar = true;
    public float multiPerStation = 1.25f;
    public float maxSeconds = 600;
    public UserIdolsData userIdolsData = new();
    public Dictionary<int, SceneObject> userIdolsGameObjects = [];

    public event Action? onChangeIdolsHome;

    public class UserIdolsData
    {
        public List<RiroData> idols = [];
    }

    public List<RiroData> MyIdols => userIdolsData.idols;
    public string UserData { get; set; } = "";
    public string PlayerAvatarDataVar { get; set; } = "";
    public int LimitIdols => 0;
    public Dictionary<int, SceneObject> UserIdolsGameObjects => userIdolsGameObjects;
    public PlayerAvatarData? PlayerAvatarData => null;
    public PlayerAvatarDragController? PlayerAvatar => null;
    public NActivityController? DialogueActivity => null;
    public bool UsePlayerAvatar => usePlayerAvatar;
    public float MultiPerStation => multiPerStation;
    public float MaxSeconds => maxSeconds;
    public string riroInStationWarning => "";
    public string riroHasRequestWarning => "";
    public string riroLimitInHomeWarning => "";
    public string RiroMaxLevelWarning => "";
    public int HighestRiroLevel => 0;

    public void Initialize() { }

    public void SaveProgress() { }

    public void SavePlayerAvatar() { }

    public void LoadProgress() { }

    public void CleanUserData() { }

    public RiroData? GetUserRiroDataByInventoryID(int id) => null;

    /// <summary>Tells listeners that the set of idols at home may have changed.</summary>
    public void RaiseIdolsHomeChanged() => onChangeIdolsHome?.Invoke();

    public void AddListenerLimitsIdols(VariableBase? variable, Action action) => onChangeIdolsHome += action;

    public void RemoveListenerLimitsIdols(VariableBase? variable, Action action) => onChangeIdolsHome -= action;

    public void TryMoveAtHomeData(RiroData idol) { }

    public void RemoveRiroByIndex(int index) { }

    public void ResetStationTimes() { }

    public bool IdolsInStation() => false;

    public int GetDressingUsed(int ID, int IgnoreRiroID) => 0;
}
