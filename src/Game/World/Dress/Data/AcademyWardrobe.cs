using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Makes the dress database out of what was drawn: one profile with everything to wear, the inventory that counts it, and the
/// looks of all characters as outfits. Tables find "DressFramework/Clothes/302" by the number of its pictures, and
/// "DressFramework/Outfits/Pia".
/// </summary>
internal static class AcademyWardrobe
{
    public const string ProfileName = "PlayerAvatar", AvatarOutfit = "Avatar";

    private const string Folder = "DressFramework/", ProfilePath = Folder + ProfileName, InventoryPath = "Inventory/Dressing_PlayerAvatar";

    private static DressProfileData Profile => Assets.Load<DressProfileData>(ProfilePath);

    private static WardrobePlan Plan => Assets.Load<WardrobePlan>(Folder + nameof(WardrobePlan));

    /// <summary>What every player owns from the first day.</summary>
    public static List<DressData> FirstItems => Profile.GetAllDressDatas().FindAll(static item => item.inventoryItemData is not null && IsFirst(item));

    private static bool IsFirst(DressData item) => Plan.firstClothes.Contains(item.localID) || (DressZone)item.RuleReferences[0].targetID
        is DressZone.Skin or DressZone.Eyes or DressZone.Mouth or DressZone.HairColor;

    public static DressVisualData Outfit(string name) => Assets.Load<DressVisualData>($"{Folder}Outfits/{name}");

    public static void Declare()
    {
        Assets.Declare(DressFrameworkPaths.Database.AssetPathInResources, static () => new DressDatabase { profiles = [Profile] });
        Assets.Declare(ProfilePath, static () => new WardrobeMaker(Plan, Assets.Load<InventoryData>(InventoryPath)).Make());
        Assets.Declare(InventoryPath, static () => WardrobeMaker.MakeInventory(Plan));
        foreach (var (name, _) in WardrobeMaker.Looks) Assets.Declare($"{Folder}Outfits/{name}", () => Profile.GetVisualDataByDataName(name)!);
        foreach (var item in WardrobeMaker.Drawn) Assets.Declare($"{Folder}Clothes/{item.Id}", () => Profile.GetDressDataByLocalID(item.Id)!);
    }
}
