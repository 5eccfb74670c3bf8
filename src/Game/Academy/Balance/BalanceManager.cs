using Encore.Engine;

namespace Encore.Game;

/// <summary>Holds the academy's balance tables.</summary>
public class BalanceManager : Component
{
    public RiroStats riroStats = Assets.Load<RiroStats>("Balance/RiroStats");
    public RiroLevelCap riroLevelCap = Assets.Load<RiroLevelCap>("Balance/RiroLevelCap");
    public ExpFame expFame = Assets.Load<ExpFame>("Balance/ExpFame");
    public RoomsTier roomsTier = Assets.Load<RoomsTier>("Balance/RoomsTier");
    public FameStats fameStats = Assets.Load<FameStats>("Balance/FameStats");
    public RiroLoveLevelCap loveLevelCap = Assets.Load<RiroLoveLevelCap>("Balance/RiroLoveLevelCap");
    public PersonalityLoveCap personalityLoveCap = Assets.Load<PersonalityLoveCap>("Balance/PersonalityLoveCap");
    public RarityLevelBonus rarityLevelBonus = Assets.Load<RarityLevelBonus>("Balance/RarityLevelBonus");

    // No rule of the game asks for these, so they are made only when somebody looks: see BalanceSheets.
    private RarityLevelCap? rarityLevelCap;
    private Consumables? consumables;
    private Furniture? furniture;
    private Rooms? rooms;
    private Idols? idols;
    private Avatar? avatarDressing;

    public RiroStats RiroStats => riroStats;
    public RiroLevelCap RiroLevelCap => riroLevelCap;
    public RarityLevelCap RarityLevelCap => rarityLevelCap ??= Assets.Load<RarityLevelCap>("Balance/RarityLevelCap");
    public ExpFame ExpFame => expFame;
    public RoomsTier RoomsTier => roomsTier;
    public Consumables Consumables => consumables ??= Assets.Load<Consumables>("Balance/Consumables");
    public Furniture Furniture => furniture ??= Assets.Load<Furniture>("Balance/Furniture");
    public Rooms Rooms => rooms ??= Assets.Load<Rooms>("Balance/Rooms");
    public Idols Idols => idols ??= Assets.Load<Idols>("Balance/Idols");
    public Avatar AvatarDressings => avatarDressing ??= Assets.Load<Avatar>("Balance/Avatar");
    public FameStats FameStats => fameStats;
    public RiroLoveLevelCap LoveLevelCap => loveLevelCap;
    public PersonalityLoveCap PersonalityLoveCap => personalityLoveCap;
    public RarityLevelBonus RarityLevelBonus => rarityLevelBonus;

    // The tables are read once and never change while the game runs, so there is nothing to bring up to date.
    public void LoadScriptableObjects() { }
    public void UpdateConsumables() { }
    public void UpdateFurniture() { }
    public void UpdateRooms() { }
    public void UpdateIdols() { }
    public void UpdateDressings() { }
}
