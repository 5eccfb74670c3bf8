/*
 * Fills the part of the popup that tells who the idol is: names, traits, love, favourite foods,
 * stories, best friend and photo cards. SetData calls the Show methods in turn, and ShowProfile
 * also brings in ShowLove. A refused Evolve calls ShowProfile again on its own. The same popup is
 * refilled when the player steps to a neighbour, so pictures of unknown things are kept aside
 * before the first idol overwrites them.
 */
using Encore.Engine;

namespace Encore.Game;

// Who the idol is, and whom and what it likes.
public partial class RiroPopup
{
    /// <summary>Less time together makes no friends.</summary>
    private const float FriendsTime = 5;

    public Label name = null!, realName = null!, descr = null!, rarity = null!, personality = null!, birth = null!, blood = null!, height = null!, sign = null!;
    public Image personalityIcon = null!, signIcon = null!;
    public readonly PortraitFrame portrait = new();

    /// <summary>Show the idol whole, and its face.</summary>
    public Image[] bodyImages = [], dupesIcons = [];
    public Image iconRepeated = null!;

    /// <summary>Copies of the idol beyond the first.</summary>
    public Label repeatedIdols = null!;

    public EvolutionStars stars = null!;
    public Label textLove = null!, loveLevel = null!;
    public ProgressBar loveSlider = null!;

    /// <summary>What is not known yet keeps the picture of the place.</summary>
    public Image[] favoriteFoods = [];
    public List<LoveSlot> loveSlots = [];
    public Image bffIcon = null!;
    public Label bffName = null!;

    public SceneObject cardsContainer = null!;
    public readonly Template cardTemplate = new("Card", AlbumScreen.Slot);

    /// <summary>
    /// Taken from the images before their first change and then kept, as later the images hold what
    /// the previous idol left there.
    /// </summary>
    private Picture? unknownFood, unknownFriend;

    private void ShowProfile(RiroData idol, RiroInventoryItemData entry)
    {
        // Text after "@" is a localization key; longer texts are put together from
        // Localization.Get instead.
        name.Text = "@" + entry.Name;
        realName.Text = $"@{entry.Name}_Real_Name";
        descr.Text = "@" + entry.Bio;
        rarity.Text = entry.Rarity.Letter();
        portrait.Show(entry.Rarity);
        personality.Text = $"@Type_{entry.Personality}";
        personalityIcon.Picture = IdolIcons.Of(entry.Personality);
        sign.Text = $"@Sign_{entry.Sign}";
        signIcon.Picture = IdolIcons.Of(entry.Sign);
        birth.Text = entry.Birth;
        blood.Text = entry.BloodType;
        height.Text = Localization.GetFormat("RiroPopup_Centimetres", entry.Height);
        repeatedIdols.Text = string.Create(SaveCulture.Instance, $"x{idol.duplicates}");
        iconRepeated.Picture = entry.Portrait;
        foreach (var icon in dupesIcons) icon.Picture = entry.Portrait;
        foreach (var body in bodyImages) body.Picture = entry.BodyImage;
        stars.Show(idol);
        ShowLove(idol);
    }

    private void ShowLove(RiroData idol)
    {
        var (required, isFull) = (idol.GetLoveRequired(), idol.IsFullyLoved);
        loveLevel.Text = Numbers.Plain(idol.loveLevel);
        textLove.Text = isFull
            ? "@MaxLoveLevel"
            : string.Format(SaveCulture.Instance, "{0} {1}/{2}", Localization.Get("RiroPopup_Love"), idol.loveCount, required);
        // Being full is checked first, so the division is only done while love can still grow. The
        // cast keeps the fraction: 30 of 120 gives 0.25, where whole numbers would give 0.
        loveSlider.Value = isFull ? 1 : (float)idol.loveCount / required;
    }

    private void ShowFavorites(RiroData idol, RiroInventoryItemData entry)
    {
        // Zip ends with the shorter side, so surplus images or foods are passed over.
        foreach (var (image, food) in favoriteFoods.Zip(idol.favoriteConsumables))
        {
            unknownFood ??= image.Picture;
            image.Picture = food.isDiscovered ? InventoryDatabase.GetItemByID(food.id)?.icon : unknownFood;
        }
        // Each slot locks itself if its level is above the idol's: at love level 3 a slot for 4 is
        // locked and one for 3 is open.
        foreach (var slot in loveSlots) slot.SetLoveProgress(idol, entry, this);
    }

    private void ShowBestFriend(RiroData idol)
    {
        unknownFriend ??= bffIcon.Picture;
        idol.SortFriends();
        // The last friend is read as the dearest, so the sorting has to come first. A time of
        // exactly 5 is not enough, and a friend missing from the database also counts as none.
        var friend = idol.friends is [.., { time: > FriendsTime } dearest] ? ZTGameManager.RiroDatabaseManager.GetRiroInventoryItemDataByID(dearest.id) : null;
        bffIcon.Picture = friend?.Portrait ?? unknownFriend;
        bffName.Text = friend is null ? "@RiroPopup_NoFriend" : "@" + friend.Name;
    }

    private void ShowCards(RiroData idol, RiroInventoryItemData entry)
    {
        // Without this the cards of the idol shown before would stay beside the new ones.
        cardsContainer.Children.RemoveAll();
        for (var i = 0; i < entry.photoCards.Count; i++) cardTemplate.Instantiate<InventoryRiroCardUI>(cardsContainer).SetData(entry, idol, i);
    }
}
