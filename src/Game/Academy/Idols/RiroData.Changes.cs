using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// What happens to an idol. These changes are saved by whoever makes them.
public partial class RiroData
{
    public RiroData(RiroInventoryItemData entry)
    {
        id = entry.id;
        isNew = true;
        foreach (var food in entry.FavoriteConsumables) AddFavoriteConsumable(food.id);
        foreach (var piece in entry.FavoriteFurnitures) favoriteFurnitures.Add(new FavoriteFurniture { id = piece.id });
    }

    /// <summary>When the idol is free again.</summary>
    public DateTime DateBussy => DateText.Read(InTime().dateBussyStr);

    public DateTime LastDateStationReward
    {
        get => DateText.Read(InTime().lastDateStation);
        set => lastDateStation = DateText.Write(value);
    }

    public DateTime StartStationDate
    {
        get => DateText.Read(InTime().dateStartStation);
        set => dateStartStation = DateText.Write(value);
    }

    /// <summary>Length of the next station stay in seconds. Worked out when first asked for, and kept in the record from then on.</summary>
    public float CurrentTime => currentTime == 0 ? currentTime = GetTime() : currentTime;

    /// <summary>Brings values that a damaged save can hold back into their range. False if the idol loses her clothes.</summary>
    internal bool PutRight()
    {
        var longest = ZTGameManager.UserIdolsManager.MaxSeconds;
        level = Math.Clamp(level, 1, GetMaxLevel());
        loveLevel = Math.Clamp(loveLevel, 0, GetMaxLoveLevel());
        FixTrainingLevel();
        KeepOnePlace();
        currentTime = Math.Clamp(currentTime, 0, longest);
        if ((DateText.Read(dateBussyStr) - DateText.Read(dateStartStation)).TotalSeconds > longest) dateBussyStr = dateStartStation;
        if (PlainRecord.TryRead(personalizatioData, out DressVisualPersonalization _)) return true;
        personalizatioData = "";
        return false;
    }

    private RiroData InTime()
    {
        var (start, end) = (DateText.Read(dateStartStation), DateText.Read(dateBussyStr));
        if (!SavedDate.CorrectStay(ref start, ref end, NTimeManager.CurrentTime)) return this;
        dateStartStation = lastDateStation = DateText.Write(start);
        dateBussyStr = DateText.Write(end);
        Save();
        return this;
    }

    public void NotNewAnymore() => isNew = false;

    public void SetPosition(Vector3 place) => position = place;

    public void SetActivity(string activity) => currentActivity = activity;

    public void SetDuplicate(int count)
    {
        Log.Info("Set dupes");
        duplicates = count;
    }

    public void SetPlayed() => hasPlayed = true;

    public void Training(int points) => trainingLevel += points;

    public void FixTrainingLevel() => trainingLevel = Math.Max(trainingLevel, 0);

    public void ResetLove() => loveLevel = loveCount = 0;

    /// <summary>Takes the duplicates that it costs.</summary>
    public void Evolve()
    {
        duplicates = Math.Max(0, duplicates - GetDupesRequired());
        evolutionLevel++;
    }

    public void UnlockPhotocard(int index)
    {
        if (!photocardsUnlocked.Contains(index)) photocardsUnlocked.Add(index);
    }

    public void AddFavoriteConsumable(int item) => favoriteConsumables.Add(new FavoriteConsumable { id = item });

    public void AddFavoriteFurniture(int item)
    {
        if (favoriteFurnitures.TrueForAll(f => f.id != item)) favoriteFurnitures.Add(new FavoriteFurniture { id = item });
    }

    /// <summary>Whether the food is a favourite, which is known from now on.</summary>
    public bool GiveConsumable(int item)
    {
        var favorite = favoriteConsumables.Find(f => f.id == item);
        favorite?.SetDiscovered();
        return favorite is not null;
    }

    /// <summary>Whether the piece is a favourite, which is known from now on.</summary>
    public bool GiveFurniture(int item)
    {
        var favorite = favoriteFurnitures.Find(f => f.id == item);
        favorite?.SetDiscovered();
        return favorite is not null;
    }

    /// <summary>Counts the time that the idol spends with another one.</summary>
    public void BffCounter(int idol, float time)
    {
        var friend = friends.Find(f => f.id == idol);
        if (friend is null) friends.Add(friend = new Friend { id = idol });
        friend.SetTime(time);
    }

    public void SortFriends() => friends.Sort(static (a, b) => a.time.CompareTo(b.time));
}
