/*
 * Gathers the balance tables in one component, which AcademyScene creates and hands to
 * ZTGameManager. Each table starts as an empty instance and not as null, so it can be enumerated
 * at once, but asking it for a key fails until it has rows.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Holds the academy's balance tables.</summary>
public class BalanceManager : Component
{
    public RiroStats riroStats = new();
    public RiroLevelCap riroLevelCap = new();
    public RarityLevelCap rarityLevelCap = new();
    public ExpFame expFame = new();
    public RoomsTier roomsTier = new();
    public Consumables consumables = new();
    public Furniture furniture = new();
    public Rooms rooms = new();
    public Idols idols = new();
    public Avatar avatarDressing = new();
    public FameStats fameStats = new();
    public RiroLoveLevelCap loveLevelCap = new();
    public PersonalityLoveCap personalityLoveCap = new();
    public RarityLevelBonus rarityLevelBonus = new();

    /// <summary>
    /// The getters read their fields anew on each call, so a table put into a field later is seen
    /// by whoever goes through the property.
    /// </summary>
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
