using Encore.Engine;

namespace Encore.Game;

/// <summary>The academies that the player owns, and the way from one to another.</summary>
public class VizevazManager : Component
{
    public VizevazData[] academiesDatas = [];
    public UserAcademiesSaveData vizevazSave = new();
    public Action? OnLoadVizevaz;

    public class UserAcademiesSaveData
    {
        public List<string> academies = [];
        public int currentVizevaz;

        public List<string> Academies => academies;

        public void AddVizevaz(string id)
        {
            if (!academies.Contains(id)) academies.Add(id);
        }

        public bool VizevazUnlocked(string id) => academies.Contains(id);
    }

    public int CurrentVizevazID => vizevazSave.currentVizevaz == 0 ? vizevazSave.currentVizevaz = academiesDatas[0].VizevazID : vizevazSave.currentVizevaz;
    public VizevazData CurrentVizevazData => Array.Find(academiesDatas, a => a.VizevazID == CurrentVizevazID) ?? academiesDatas[0];
    public int CurrentLimitIdols => CurrentVizevazData.CurrentLimitIdols;
    public RiroOutsitePosition? OutsitePosition => null;
    public VizevazData[] AcademiesDatas => academiesDatas;
    public UserAcademiesSaveData VizevazSave => vizevazSave;
    public bool CanSwitchAcademies => true;
    public bool AutoTransition => true;
    public bool KeepDecoInv => true;

    public void Initilize() { }

    public void UnlockVizevaz(VizevazData academy) { }

    public void ChangeVizevaz(VizevazData academy, bool showUnlockBFD, Action? OnComplatedTransition) { }

    public void ForceChangeVizevaz(VizevazData academy, bool showUnlockBFD, Action? OnComplatedTransition) { }

    public void SaveProgress() { }

    public VizevazData? GetVizevazByID(string id) => Array.Find(academiesDatas, a => a.id == id);

    public int GetItemsInAllAcademies(DecorationItemData item, bool isFurniture) => 0;
}
