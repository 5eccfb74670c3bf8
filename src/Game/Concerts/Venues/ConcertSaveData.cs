using Encore.Engine;

namespace Encore.Game;

/// <summary>What is saved of one venue. Its fields are the record, in this order.</summary>
public class ConcertSaveData
{
    public string ID = "";

    /// <summary>End of the running concert.</summary>
    public string concertDate = "";

    /// <summary>End of the rest that follows a start.</summary>
    public string cooldownDate = "";

    /// <summary>The next step of the venue's ladder of rests.</summary>
    public int currentCooldownPos;
    public bool hasBonus;

    /// <summary>Ids of the idols on stage. A stage with fixed places has one entry for each, 0 for an empty one.</summary>
    public List<int> IdolsInConcert = [];
    public List<bool> concertUpgrades = [];
    public List<StoreData> _storesData = [];

    /// <summary>Which of the venue's personalities earns the bonus, or -1.</summary>
    public int currentPersonality = -1;

    /// <summary>A concert was started and its reward not taken yet.</summary>
    public bool availableClaim;
    public bool unlocked;

    /// <summary>When the player last looked away from the stage.</summary>
    public string lastConcertDate = "";

    /// <summary>A shop beside the stage.</summary>
    public class StoreData
    {
        public string nameID = "";
        public bool isUnlock;

        public StoreData() { }

        public StoreData(string name) => nameID = name;

        public string NameID => nameID;
        public bool IsUnlock => isUnlock;

        public void Unlock()
        {
            Log.Info("UNLOCK");
            isUnlock = true;
        }
    }

    public DateTime ConcertDate
    {
        get => DateText.Read(concertDate);
        set => concertDate = DateText.Write(value);
    }

    public DateTime CooldownDate
    {
        get => DateText.Read(cooldownDate);
        set => cooldownDate = DateText.Write(value);
    }

    public DateTime LastConcertDate
    {
        get => DateText.Read(lastConcertDate);
        set => lastConcertDate = DateText.Write(value);
    }

    public List<bool> ConcertUpgrades => concertUpgrades;
    public List<StoreData> StoresData => _storesData;

    /// <summary>The concert is over and its reward waits.</summary>
    public bool IsReady => availableClaim && ConcertDate <= NTimeManager.CurrentTime;

    public void SetClaim(bool value) => availableClaim = value;
}
