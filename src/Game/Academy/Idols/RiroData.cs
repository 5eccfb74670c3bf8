using System.Numerics;

namespace Encore.Game;

/// <summary>One owned idol. Its fields are the saved record, in this order.</summary>
public partial class RiroData
{
    public int id;
    public int level = 1;
    public int trainingLevel;
    public int loveLevel;
    public int loveCount;
    public int dance;
    public int sing;
    public int charm;
    public Vector3 position;
    public bool isNew;
    public bool isAtHome;
    public bool isAtStation;
    public bool isInConcert;
    public bool isOutside;
    public int duplicates;
    public int evolutionLevel = 1;
    public List<FavoriteConsumable> favoriteConsumables = [];
    public List<FavoriteFurniture> favoriteFurnitures = [];
    public List<Friend> friends = [];
    public List<int> photocardsUnlocked = [];
    public bool hasPlayed;
    public float coins = 3;
    public float coinsleft;
    public float shards = 0.1f;
    public float shardsleft;
    public float fame = 3;
    public float fameleft;
    public float currentTime;
    public string dateBussyStr = "";
    public string lastDateStation = "";
    public string dateStartStation = "";
    public string currentActivity = "";
    public string concertStageId = "";
    public string vizevazID = "";
    public string personalizatioData = "";
    public int countNewOutfit;

    public RiroData() { }

    public int Id => id;
    public int Level => level;
    public int TrainingLevel => trainingLevel;
    public int LoveLevel => loveLevel;
    public int LoveCount => loveCount;
    public int Dance => dance;
    public int Sing => sing;
    public int Charm => charm;
    public Vector3 Position => position;
    public bool IsNew => isNew;
    public bool IsAtHome => isAtHome;
    public bool IsAtStation => isAtStation;
    public bool IsInConcert => isInConcert;
    public bool IsOutside => isOutside;
    public int Duplicates => duplicates;
    public int EvolutionLevel => evolutionLevel;
    public List<FavoriteConsumable> FavoriteConsumbales => favoriteConsumables;
    public List<FavoriteFurniture> FavoriteFurnitures => favoriteFurnitures;
    public List<Friend> Friends => friends;
    public List<int> PhotocardsUnlocked => photocardsUnlocked;
    public bool HasPlayed => hasPlayed;
    public string CurrentActivity => currentActivity;
    public string ConcertStageId => concertStageId;
    public string VizevazID => vizevazID;
    public string PersonalizationData => personalizatioData;

    public int CountNewOutfit
    {
        get => countNewOutfit;
        set => countNewOutfit = value;
    }

    public class FavoriteConsumable
    {
        public int id;
        public bool isDiscovered;

        public void ChangeId(int newId) => id = newId;

        public void SetDiscovered() => isDiscovered = true;
    }

    public class FavoriteFurniture
    {
        public int id;
        public bool isDiscovered;

        public void ChangeId(int newId) => id = newId;

        public void SetDiscovered() => isDiscovered = true;
    }

    public class Friend
    {
        public int id;
        public float time;

        public void SetTime(float more) => time += more;
    }
}
