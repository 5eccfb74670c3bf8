using Encore.Engine;

namespace Encore.Game;

/// <summary>Holds the academy's balance tables.</summary>
public class BalanceManager : Component
{
    public RiroStats riroStats = Assets.Load<RiroStats>("Balance/RiroStats");
    public RiroLevelCap riroLevelCap = Assets.Load<RiroLevelCap>("Balance/RiroLevelCap");
    public RarityLevelCap rarityLevelCap = new();
    public ExpFame expFame = Assets.Load<ExpFame>("Balance/ExpFame");
    public RoomsTier roomsTier = Assets.Load<RoomsTier>("Balance/RoomsTier");
    public Consumables consumables = new();
    public Furniture furniture = new();
    public Rooms rooms = new();
    public Idols idols = new();
    public Avatar avatarDressing = new();
    public FameStats fameStats = Assets.Load<FameStats>("Balance/FameStats");
    public RiroLoveLevelCap loveLevelCap = Assets.Load<RiroLoveLevelCap>("Balance/RiroLoveLevelCap");
    public PersonalityLoveCap personalityLoveCap = Assets.Load<PersonalityLoveCap>("Balance/PersonalityLoveCap");
    public RarityLevelBonus rarityLevelBonus = Assets.Load<RarityLevelBonus>("Balance/RarityLevelBonus");

    public RiroStats RiroStats => riroStats;
    public RiroLevelCap RiroLevelCap => riroLevelCap;
    public RarityLevelCap RarityLevelCap => rarityLevelCap;
    public ExpFame ExpFame => expFame;
    public RoomsTier RoomsTier => roomsTier;
    public Consumables Consumables => consumables;
    public Furniture Furniture => furniture;
    public Rooms Rooms => rooms;
    public Idols Idols => idols;
    public Avatar AvatarDressings => avatarDressing;
    public FameStats FameStats => fameStats;
    public RiroLoveLevelCap LoveLevelCap => loveLevelCap;
    public PersonalityLoveCap PersonalityLoveCap => personalityLoveCap;
    public RarityLevelBonus RarityLevelBonus => rarityLevelBonus;
}
