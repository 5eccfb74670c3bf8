using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>An idol as the catalogue describes her or him.</summary>
public class RiroInventoryItemData : InventoryItemData
{
    /// <summary>Keys of the idol's name and story in the texts.</summary>
    public string name = "", bio = "";
    public Picture? bodyImage;
    public Personality personality;
    public Rarity rarity;
    public Sign sign;

    /// <summary>In centimetres.</summary>
    public int height;
    public string birth = "", bloodType = "";

    /// <summary>Each new love level brings a talk of its own.</summary>
    public bool hasStory = true;
    public List<ConsumableInventoryData> favoriteConsumables = [];
    public List<DecorationInventoryData> favoriteFornitures = [];

    /// <summary>What the idol came in, body and hair included.</summary>
    public DressVisualData? visualData;

    /// <summary>A card is known by its place in this list.</summary>
    public List<Picture> photoCards = [];

    public new string Name => name;
    public string Bio => bio;
    public bool HasStory => hasStory;

    /// <summary>The whole idol, and its face, in what the player has chosen for it.</summary>
    public Picture? BodyImage => IdolPictures.Dressed(this, bodyImage);
    public Picture? Portrait => IdolPictures.Dressed(this, icon);

    public Personality Personality => personality;
    public Rarity Rarity => rarity;
    public Sign Sign => sign;
    public int Height => height;
    public string Birth => birth;
    public string BloodType => bloodType;
    public List<ConsumableInventoryData> FavoriteConsumables => favoriteConsumables;
    public List<DecorationInventoryData> FavoriteFurnitures => favoriteFornitures;

    /// <summary>Copies are of use until there are enough for every step to come. The academy's idols and the hall's cards have their own.</summary>
    public override bool IsComplete => ZTGameManager.Instance?.userIdolsManager?.GetUserRiroDataByInventoryID(id) is { IsComplete: true }
        || DadaZererazo.IdolsManager.Instance?.GetUserRiroByID(id) is { IsComplete: true };

    public void SetRarity(string member) => rarity = Enum.GetNames<Rarity>().Contains(member)
        ? Enum.Parse<Rarity>(member)
        : throw new ArgumentException($"No rarity is named \"{member}\".", nameof(member));
}
