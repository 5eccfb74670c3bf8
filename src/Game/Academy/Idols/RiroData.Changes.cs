using System.Numerics;

namespace Encore.Game;

public partial class RiroData
{
    public RiroData(RiroInventoryItemData entry) => id = entry.id;

    public DateTime DateBussy => throw new NotImplementedException();

    public DateTime LastDateStationReward { get; set; }

    public DateTime StartStationDate { get; set; }

    /// <summary>Length of the next station stay in seconds.</summary>
    public float CurrentTime => throw new NotImplementedException();

    public void NotNewAnymore() => throw new NotImplementedException();

    public void MoveAtHome(bool atHome) => throw new NotImplementedException();

    public void SetVizevaz(string academy) => throw new NotImplementedException();

    public void MoveAtVizevaz(bool atHome, string academy) => throw new NotImplementedException();

    public void MoveAtStation(bool atStation) => throw new NotImplementedException();

    public void MoveInConcert(bool inConcert) => throw new NotImplementedException();

    public void MoveInConcert(string stage, bool inConcert) => throw new NotImplementedException();

    public void MoveOutside(bool outside) => throw new NotImplementedException();

    public void SetPosition(Vector3 place) => throw new NotImplementedException();

    public void SetActivity(string activity) => throw new NotImplementedException();

    public void SetDuplicate(int count) => throw new NotImplementedException();

    public void SetPlayed() => throw new NotImplementedException();

    public void Training(int points) => throw new NotImplementedException();

    public void FixTrainingLevel() => throw new NotImplementedException();

    public void ResetLove() => throw new NotImplementedException();

    public void Evolve() { }

    public void UnlockPhotocard(int index) => throw new NotImplementedException();

    public void AddFavoriteConsumable(int item) => throw new NotImplementedException();

    public void AddFavoriteFurniture(int item) => throw new NotImplementedException();

    public bool GiveConsumable(int item) => throw new NotImplementedException();

    public bool GiveFurniture(int item) => throw new NotImplementedException();

    public void BffCounter(int idol, float time) => throw new NotImplementedException();

    public void SortFriends() => throw new NotImplementedException();

    // These save the roster.

    public void SetCurrentTime(float seconds) => throw new NotImplementedException();

    public void SetDateBussy(DateTime end, DateTime start) => throw new NotImplementedException();

    public void SetDateBussy(DateTime end) => throw new NotImplementedException();

    public void ResetStation() => throw new NotImplementedException();

    public void SavePersonalization(string json) => throw new NotImplementedException();

    public bool GiveLove(int value) => throw new NotImplementedException();

    public void GiveLoveUp(int levels) => throw new NotImplementedException();

    public bool TryLevelUp() => throw new NotImplementedException();

    public void GiveTraningLv(Vector3 place, bool showReveal) => throw new NotImplementedException();

    public void GiveCoinsStation(int seconds, Vector3 place, bool showReveal) => throw new NotImplementedException();

    public void GiveShardsStation(int seconds, Vector3 place, bool showReveal) => throw new NotImplementedException();
}
