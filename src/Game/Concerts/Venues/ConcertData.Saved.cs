using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

// The venue's saved side. Whoever changes the record saves it, unless a method says that it does.
public partial class ConcertData
{
    private static ConcertManager Manager => ZTGameManager.ConcertManager;

    public ConcertSaveData ConcertSave => Manager.ConcertSaveData.GetConcert(ID);

    public bool IsUnlocked
    {
        get
        {
            if (isUnlocked && !ConcertSave.unlocked)
            {
                SetUnlocked();
                SaveConcertProgression();
            }
            return concertInventoryItem is null ? ConcertSave.unlocked : concertInventoryItem.GetAmount() > 0;
        }
    }

    public List<bool> ConcertUpgrades => ConcertSave.ConcertUpgrades;

    /// <summary>Everything on it is bought. It has no entries before the player's first visit.</summary>
    public bool HasFullCheckList => ConcertUpgrades.Count > 0 && !ConcertUpgrades.Contains(false);

    /// <summary>The personality that earns the bonus; ask only while one is drawn.</summary>
    public Personality BonusPersonality => personalitiesBonus[ConcertSave.currentPersonality];

    /// <summary>A bonus is drawn. One from a list that has become shorter since counts no more.</summary>
    public bool IsBonusDrawn => ConcertSave.currentPersonality >= 0 && ConcertSave.currentPersonality < personalitiesBonus.Count;

    public void SetUnlocked() => ConcertSave.unlocked = true;

    /// <summary>The rest after the last start is over.</summary>
    public bool ConcertAvaliable() => NTimeManager.CurrentTime > ConcertSave.CooldownDate;

    /// <summary>Somebody is booked; places that are kept free count too.</summary>
    public bool AutoConcertInProgress() => ConcertSave.IdolsInConcert.Count > 0;

    public bool HasReward() => AutoConcertInProgress();

    /// <summary>Books an idol for a place of the stage, which must have its entry already.</summary>
    public void AddIdolsInConcert(int ID, int index) => ConcertSave.IdolsInConcert[index] = ID;

    public void RemoveRiroInConcert(int ID)
    {
        var lineUp = ConcertSave.IdolsInConcert;
        if (lineUp.IndexOf(ID) is >= 0 and var place) lineUp[place] = 0;
    }

    /// <summary>Marks an upgrade of the stage as bought, and saves.</summary>
    public void BuyConcertUpgrade(int id)
    {
        if (id >= 0 && id < ConcertUpgrades.Count) ConcertUpgrades[id] = true;
        SaveConcertProgression();
    }

    public void SaveConcertProgression() => Manager.SaveConcertDatas();

    /// <summary>Makes the venue's record new, and saves.</summary>
    public void ClearSaveData()
    {
        Manager.ConcertSaveData.ResetConcertSave(ID);
        SaveConcertProgression();
    }

    /// <summary>The rest that the last start brought; any, if the ladder has begun anew since.</summary>
    private TimeSpan LongestRest => TimeSpan.FromSeconds(
        ConcertSave.currentCooldownPos is > 0 and var next && next < Couldowns.Count - 1 ? Couldowns[next - 1] : Couldowns.LastOrDefault());

    /// <summary>Whether the end of a concert or of a rest had to move, because the clock was ahead when it began.</summary>
    internal bool CorrectDates()
    {
        var save = ConcertSave;
        var (end, rested) = (save.ConcertDate, save.CooldownDate);
        if (!(SavedDate.Correct(ref end, TimeSpan.FromMinutes(concertDuration)) | SavedDate.Correct(ref rested, LongestRest))) return false;
        (save.ConcertDate, save.CooldownDate) = (end, rested);
        return true;
    }

    /// <summary>Draws the personality that earns the bonus, unless one is drawn.</summary>
    public void SetCurrentPersonality()
    {
        if (!IsBonusDrawn) ConcertSave.currentPersonality = personalitiesBonus.Count == 0 ? -1 : Chance.Range(0, personalitiesBonus.Count);
    }

    /// <summary>Asked for each idol of a line-up: one that fits is enough.</summary>
    public void CheckHasBonus(Personality checkPersonality) => ConcertSave.hasBonus |= EarnsBonus(checkPersonality);

    public bool EarnsBonus(Personality personality) => IsBonusDrawn && personality == BonusPersonality;
}
