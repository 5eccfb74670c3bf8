using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Keeps the player's collection of idol cards. It has no say in who stands on stage: those are the academy's idols.</summary>
public partial class IdolsManager : Component
{
    public string userIdolsVar = SaveVariables.HallCards;
    public UserIdolsData userIdolsData = new();

    public sealed class UserIdolsData
    {
        /// <summary>In the order in which they came.</summary>
        public List<RiroIdleData> idols = [];

        public List<RiroIdleData> Idols => idols;
    }

    public static IdolsManager? Instance { get; private set; }

    public List<RiroIdleData> MyIdols => userIdolsData.idols;

    public string UserData
    {
        get => SaveManager.GetPersistentVariable(userIdolsVar, "")!;
        set => SaveManager.SetPersistentVariable(userIdolsVar, value);
    }

    /// <summary>Evolutions of the card that has come furthest.</summary>
    public int HighestRiroLevel => MyIdols.Count > 0 ? MyIdols.Max(static card => card.level) - 1 : 0;

    protected override void OnCreate()
    {
        Instance = this;
        if (UserData.Length == 0) CleanUserData();
        else userIdolsData = LoadProgress();
    }

    protected override void OnStart() => StartRoutine(ClampLevels());

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }

    public RiroIdleData? GetUserRiroByID(int id) => MyIdols.Find(card => card.id == id);

    public RiroIdleData? GetUserRiroDataByInventoryID(int inventoryId) => GetUserRiroByID(inventoryId);

    /// <summary>How many of the hall's cards are not complete. One that the catalogue has no more does not count.</summary>
    internal int CardsLeft
    {
        get
        {
            var left = ZTGameManager.IdolsDatabase.IdolsStore.GetAllProducts().Count;
            foreach (var card in MyIdols)
                if (card is { IsComplete: true, Entry: not null }) left--;
            return left;
        }
    }

    /// <summary>How many copies of a card the player can still use. The first one is of use in any case.</summary>
    internal int CopiesLeft(InventoryItemData card) => GetUserRiroByID(card.id)?.CopiesLeft ?? Math.Max(1, new RiroIdleData(card).CopiesLeft);

    /// <summary>How many cards one use of an audition still brings: none when all that it could draw are complete.</summary>
    internal int DrawsLeft(IdleGachaData audition) => Math.Min(audition.Contracts, audition.idolsUnlockeables.Distinct().Sum(CopiesLeft));

    public void ClearInConcert()
    {
        foreach (var card in MyIdols) card.isInConcert = false;
        SaveProgress();
    }

    public void RemoveRiroByIndex(int index)
    {
        if (index < 0 || index >= MyIdols.Count) return;
        MyIdols[index].Entry?.SetAmount(0);
        MyIdols.RemoveAt(index);
        SaveProgress();
    }

    public void SaveProgress() => UserData = PlainRecord.Write(userIdolsData);

    public UserIdolsData LoadProgress() => KeptRecord.Read<UserIdolsData>(userIdolsVar);

    public void CleanUserData()
    {
        userIdolsData = new();
        SaveProgress();
    }

    /// <summary>The highest levels may have been lowered since the record was written.</summary>
    private IEnumerator<Wait> ClampLevels()
    {
        yield return Wait.NextFrame;
        foreach (var card in MyIdols) card.ClampLevel();
        SaveProgress();
    }
}
