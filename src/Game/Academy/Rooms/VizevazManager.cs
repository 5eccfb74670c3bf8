using Encore.Engine;

namespace Encore.Game;

/// <summary>The academies that the player owns, and which of them is shown.</summary>
public partial class VizevazManager : Component
{
    public string vizevazDatasVar = SaveVariables.Academies;
    public string roomsClearedVar = SaveVariables.RoomsCleared;

    /// <summary>With <see cref="autoTransition"/>, the next academy can be had before all rooms of this one are open.</summary>
    public bool canSwitchAcademies = true, autoTransition = true;

    /// <summary>Furniture belongs to the player, not to an academy: what stands in one cannot stand in another.</summary>
    public bool keepDecoInv = true;

    /// <summary>Empties the other academies at every start.</summary>
    public bool resetRoomsCleared;

    /// <summary>The first one is where everybody begins.</summary>
    public VizevazData[] academiesDatas = [];
    public UserAcademiesSaveData vizevazSave = new();

    private VizevazData? currentVizevaz;
    private RiroOutsitePosition? outsitePosition;

    public class UserAcademiesSaveData
    {
        /// <summary>In the order in which the player got them.</summary>
        public List<string> academies = [];

        /// <summary>0: none chosen yet.</summary>
        public int currentVizevaz;

        public List<string> Academies => academies;

        public void AddVizevaz(string id)
        {
            if (!academies.Contains(id)) academies.Add(id);
        }

        public bool VizevazUnlocked(string id) => academies.Contains(id);
    }

    /// <summary>A new record gets the first academy with the first question.</summary>
    public int CurrentVizevazID => vizevazSave.currentVizevaz == 0 ? vizevazSave.currentVizevaz = academiesDatas[0].VizevazID : vizevazSave.currentVizevaz;

    public VizevazData CurrentVizevazData => currentVizevaz ??= Find(CurrentVizevazID) ?? academiesDatas[0];

    public int CurrentLimitIdols => CurrentVizevazData.CurrentLimitIdols;

    /// <summary>Where idols without a room wait.</summary>
    public RiroOutsitePosition? OutsitePosition => Scenes.Find(ref outsitePosition);
    public VizevazData[] AcademiesDatas => academiesDatas;
    public bool CanSwitchAcademies => canSwitchAcademies;
    public bool AutoTransition => autoTransition;
    public bool KeepDecoInv => keepDecoInv;

    public UserAcademiesSaveData VizevazSave
    {
        get => vizevazSave;
        set
        {
            vizevazSave = value;
            currentVizevaz = null;
            SaveProgress();
        }
    }

    /// <summary>Reads the save, before the academy is shown.</summary>
    public void Initilize()
    {
        var isNew = SaveManager.GetPersistentVariable(vizevazDatasVar, "") is not { Length: > 0 };
        vizevazSave = isNew ? new() : KeptRecord.Read<UserAcademiesSaveData>(vizevazDatasVar);
        currentVizevaz = null;
        // An academy that is no more must not keep the player out of the others.
        if (Find(vizevazSave.currentVizevaz) is null) vizevazSave.currentVizevaz = academiesDatas[0].VizevazID;
        if (isNew) SaveManager.SetPersistentVariable(roomsClearedVar, true);
        else ClearOtherAcademiesOnce();

        vizevazSave.academies.RemoveAll(string.IsNullOrEmpty);
        foreach (var academy in academiesDatas)
            if (academy.unlocked) vizevazSave.AddVizevaz(academy.id);
        SaveProgress();
    }

    /// <summary>Saves from before <see cref="keepDecoInv"/> hold furniture twice.</summary>
    private void ClearOtherAcademiesOnce()
    {
        if (resetRoomsCleared) SaveManager.SetPersistentVariable(roomsClearedVar, false);
        if (!keepDecoInv || SaveManager.GetPersistentVariable(roomsClearedVar, false)) return;
        foreach (var academy in academiesDatas)
            if (academy.VizevazID != CurrentVizevazID) academy.ClearRoomsData();
        SaveManager.SetPersistentVariable(roomsClearedVar, true);
    }

    /// <summary>Gives an academy and its first room to the player.</summary>
    public void UnlockVizevaz(VizevazData academy)
    {
        Log.Info("Add Vizevaz");
        var index = Array.IndexOf(academiesDatas, academy);
        if (!vizevazSave.VizevazUnlocked(academy.id) && index != 0)
        {
            ZTAnalytics.Send("VizevazPurchase", new() { ["Id"] = index });
            Log.Info($"VizevazPurchase {index}");
        }
        vizevazSave.AddVizevaz(academy.id);
        ZTGameManager.QuestManager.UpdateQuestProgress(Quest.PurchaseLocation, 1);
        TutorialManager.Finish(TutorialKeys.NewLocation);
        Log.Info("Vizevaz " + academy.Name);
        foreach (var room in academy.myRooms) Log.Info($"Rooms {room}");
        if (academy.myRooms is [var first, ..]) ZTGameManager.RoomsManager.UnlockManualRoom(first);
        SaveProgress();
    }

    public void SaveProgress() => SaveManager.SetPersistentVariable(vizevazDatasVar, PlainRecord.Write(vizevazSave));

    public VizevazData? GetVizevazByID(string id) => Array.Find(academiesDatas, a => a.id == id);

    /// <summary>How many of an item stand in the academies that are not shown.</summary>
    public int GetItemsInAllAcademies(DecorationItemData item, bool isFurniture)
    {
        var count = 0;
        foreach (var academy in academiesDatas)
            if (academy != CurrentVizevazData) count += academy.GetItemsInVizevaz(item, isFurniture);
        return count;
    }

    private VizevazData? Find(int vizevazID) => Array.Find(academiesDatas, a => a.VizevazID == vizevazID);
}
