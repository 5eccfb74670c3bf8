using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

// The saved record of all venues.
public partial class ConcertManager
{
    public string concertDatasBase = SaveVariables.Concerts;
    public string fameGuid = SaveVariables.Fame;
    public string currentConcertVar = SaveVariables.CurrentConcert;

    private UserConcertData? record;

    /// <summary>The venues that were met, in the order in which they were first looked up.</summary>
    public class UserConcertData
    {
        public List<ConcertSaveData> concerts = [];

        public List<ConcertSaveData> Concerts => concerts;

        /// <summary>A venue's record, made when there is none.</summary>
        public ConcertSaveData GetConcert(string ID)
        {
            foreach (var known in concerts)
                if (known.ID == ID) return known;
            return Add(ID);
        }

        public void ResetConcertSave(string ID)
        {
            if (concerts.Find(c => c.ID == ID) is { } old) concerts.Remove(old);
            Add(ID);
        }

        private ConcertSaveData Add(string ID)
        {
            var made = new ConcertSaveData { ID = ID };
            concerts.Add(made);
            return made;
        }
    }

    public UserConcertData ConcertSaveData
    {
        get => record ??= KeptRecord.Read<UserConcertData>(concertDatasBase);
        set
        {
            record = value;
            SaveConcertDatas();
        }
    }

    public string ConcertDatasVar
    {
        get => SaveManager.GetPersistentVariable(concertDatasBase, "")!;
        set => SaveManager.SetPersistentVariable(concertDatasBase, value);
    }

    public int CurrentFame => SaveManager.GetPersistentVariable(fameGuid, 0);

    public int CurrentConcertIndex
    {
        get => SaveManager.GetPersistentVariable(currentConcertVar, 0) is >= 0 and var index && index < concertDatas.Count ? index : 0;
        set => SaveManager.SetPersistentVariable(currentConcertVar, value);
    }

    public void SaveConcertDatas() => ConcertDatasVar = PlainRecord.Write(ConcertSaveData);

    /// <summary>Takes back what was bought for a venue's stage, and saves.</summary>
    public void ResetConcert(ConcertData concert)
    {
        concert.ConcertSave.concertUpgrades.Clear();
        concert.ConcertSave._storesData.Clear();
        SaveConcertDatas();
    }

    /// <summary>The venue of that name, the lessons' own among them; null for one that only a newer version knows.</summary>
    internal ConcertData? Find(string ID) => concertDatas.Append(tutorialConcert).FirstOrDefault(venue => venue?.ID == ID);

    /// <summary>Takes what is saved in place of what is in memory.</summary>
    internal void ReadAgain()
    {
        foreach (var venue in concertDatas) venue.Reset();
        record = null;
        if (tutorialConcert is not null) ConcertSaveData.GetConcert(tutorialConcert.ID);
    }
}
