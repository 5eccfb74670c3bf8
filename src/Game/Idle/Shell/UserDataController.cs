using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Keeps the record of the stands' levels. Whether a stand is open is saved with its venue instead.</summary>
public class UserDataController : Component
{
    public string userStoresVar = SaveVariables.HallStores;

    private StoresData userStoresData = new();

    /// <summary>Its fields are the record, in this order.</summary>
    public class StoresData
    {
        public List<StoreData> storesData = [];

        /// <summary>Keys of the table <see cref="Upgrade"/>.</summary>
        public List<int> upgrades = [];

        public List<int> Upgrades => upgrades;

        public void BuyUpgrade(int id)
        {
            if (!upgrades.Contains(id)) upgrades.Add(id);
        }
    }

    public class StoreData
    {
        public int id;
        public string storeId = "";
        public double level;
        public int totalStars, currentStars;

        /// <summary>Levels for a star, and how many of them are bought.</summary>
        public int totalSteps, currentSteps;
        public bool isUnlock;

        public StoreData() { }

        public StoreData(string storeId, int id) => (this.storeId, this.id) = (storeId, id);

        public int ID => id;
        public string StoreID => storeId;
        public double Level => level;
        public int TotalStars => totalStars;
        public int CurrentStars => currentStars;
        public int TotalSteps => totalSteps;
        public int CurrentSteps => currentSteps;
        public bool IsUnlock => isUnlock;

        public void Unlock() => isUnlock = true;

        public void UpgradeStore(double levels)
        {
            level += levels;
            currentSteps += (int)levels;
            var stars = totalSteps > 0 ? currentSteps / totalSteps : 0;
            currentStars += stars;
            currentSteps -= totalSteps * stars;
            Log.Info(Numbers.Plain(currentSteps));
        }
    }

    public string UserStores
    {
        get => SaveManager.GetPersistentVariable(userStoresVar, "") ?? "";
        set => SaveManager.SetPersistentVariable(userStoresVar, value);
    }

    public StoresData UserStoresData => userStoresData;

    public void Initialize()
    {
        var isNew = UserStores.Length == 0;
        userStoresData = isNew ? new() : LoadProgress();
        if (isNew) SaveProgress();
    }

    public void SaveProgress() => UserStores = PlainRecord.Write(userStoresData);

    public StoresData LoadProgress() => KeptRecord.Read<StoresData>(userStoresVar);
}
