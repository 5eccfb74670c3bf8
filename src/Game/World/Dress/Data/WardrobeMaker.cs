using Encore.Engine;

namespace Encore.Game;

/// <summary>Turns drawn pictures into things to wear, and the looks of characters into outfits.</summary>
internal sealed class WardrobeMaker(WardrobePlan plan, InventoryData inventory)
{
    /// <summary>Numbers of what has no pictures of its own. Idols keep what they came in; it is never the player's.</summary>
    private const int NoAccessory = 600, FirstHairColor = 801, FirstOwnColor = 821, FirstOwnTop = 851, FirstOwnBottom = 876;

    /// <summary>Profile, zones, set and outfits are numbered below all clothes.</summary>
    private const int ProfileID = 10, FirstZoneID = 11, SetID = 30, FirstOutfitID = 31;

    /// <summary>More than there are people.</summary>
    private const int MostCopies = 99;

    private readonly DressProfileData profile = new()
    {
        id = ProfileID,
        uniqueID = AcademyWardrobe.ProfileName,
        dataName = AcademyWardrobe.ProfileName,
        inventoryData = inventory,
    };

    private readonly DressingSetData set = new() { id = SetID, localID = SetID, uniqueID = "Wardrobe", dataName = "Wardrobe", inventoryData = inventory };

    public static IEnumerable<WardrobeItem> Drawn => Wardrobe.Current.Items.Prepend(new WardrobeItem(NoAccessory, FigureZone.Accessory, "Nothing"));

    /// <summary>Everybody, by first name.</summary>
    public static IEnumerable<(string Name, FigureLook Look)> Looks =>
    [
        .. CharacterTable.Current.Idols.Select(static idol => (idol.FirstName, idol.Look)),
        .. CharacterTable.Current.Fans.Select(static fan => ($"Fan{fan.Id}", fan.Look)),
        (AcademyWardrobe.AvatarOutfit, CharacterTable.Current.Avatar.Look),
        .. CharacterTable.Current.Vendors.Select(static vendor => ($"Vendor{vendor.Id}", vendor.Look)),
        ("OfferFan", CharacterTable.Current.OfferFan.Look),
    ];

    public static InventoryData MakeInventory(WardrobePlan plan)
    {
        var type = InventoryType.Dressing_PlayerAvatar;
        var made = new InventoryData { id = type.ID, dataName = type.Name, inventoryType = type };
        foreach (var item in Drawn)
        {
            if (item.Costume || item.Zone is FigureZone.Eyes or FigureZone.Mouth && !plan.faces.Contains(item.Id)) continue;
            Add(item.Id, ClothesPictures.Of(item), item.Zone is FigureZone.Top or FigureZone.Bottom ? MostCopies : 1);
        }
        for (var i = 0; i < plan.hairColors.Count; i++) Add(FirstHairColor + i, ClothesPictures.Of(plan.hairColors[i]));
        return made;

        void Add(int id, List<PictureLayer> picture, int topAmount = 1) => made.items.Add(new DressingInventoryData
        {
            id = plan.presents.IndexOf(id) is >= 0 and var present ? WardrobePlan.FirstPresent + present : type.ID * 100_000 + id,
            localID = id,
            dataName = $"Dress_{id}",
            name = $"Dress_{id}",
            topAmount = topAmount,
            icon = ClothesPictures.Icon($"clothes/{id}", picture),
        });
    }

    public DressProfileData Make()
    {
        profile.dressSetsDatas.Add(set);
        set.parentProfileData = profile;
        foreach (var zone in Enum.GetValues<DressZone>()) profile.dressZones.Add(MakeZone(zone));
        foreach (var item in Drawn)
            Add(item.Id, item.Name, new([new DressRuleSpriteNull { sprite = [.. Wardrobe.Current.PicturesOf(item)] }], (int)item.Zone.ToDressZone()));
        for (var i = 0; i < plan.hairColors.Count; i++) Add(FirstHairColor + i, "Hair colour", Dye(plan.hairColors[i]));
        foreach (var (name, look) in Looks) profile.dressVisualDatas.Add(MakeOutfit(name, look, profile.dressVisualDatas.Count));
        return profile;
    }

    private DressZoneData MakeZone(DressZone zone) => new()
    {
        id = FirstZoneID + (int)zone,
        localID = FirstZoneID + (int)zone,
        uniqueID = zone.ToString(),
        dataName = zone.ToString(),
        targetName = (zone == DressZone.HairColor ? DressZone.Hair : zone) + "_",
        parentProfile = profile,
        rules = [zone == DressZone.HairColor ? new DressRuleSpriteColor() : new DressRuleSpriteNull()],
    };

    /// <summary>Each character has all that it wears from the wardrobe, except for what must not count as the player's.</summary>
    private DressVisualData MakeOutfit(string name, FigureLook look, int index)
    {
        var isIdol = index < CharacterTable.Current.Idols.Count;
        if (index >= FirstOwnTop - FirstOwnColor || (isIdol && index >= FirstOwnBottom - FirstOwnTop))
            Log.Error($"{name} would share clothes with others: there are numbers for {FirstOwnTop - FirstOwnColor} people, {FirstOwnBottom - FirstOwnTop} of them idols ({nameof(WardrobeMaker)})");
        var color = plan.hairColors.IndexOf(Color.Hex(look.HairColor));
        return new DressVisualData
        {
            fullID = FirstOutfitID + index,
            localID = FirstOutfitID + index,
            uniqueID = name,
            dataName = name,
            parentProfile = profile,
            dressDatas =
            [
                Item(look.Skin), Item(look.Hair), Item(look.Eyes), Item(look.Mouth), Item(look.Shoes), Item(look.Accessory ?? NoAccessory),
                color < 0 ? Add(FirstOwnColor + index, name, Dye(Color.Hex(look.HairColor))) : Item(FirstHairColor + color),
                isIdol ? Own(FirstOwnTop + index, look.Top) : Item(look.Top),
                isIdol ? Own(FirstOwnBottom + index, look.Bottom) : Item(look.Bottom),
            ],
        };

        DressData Item(int id) => profile.GetDressDataByLocalID(id)
            ?? throw new KeyNotFoundException($"{CharacterFiles.Folder}characters.json: {name} wears {id}, which items.json does not have");

        DressData Own(int id, int like) => Add(id, $"{name}'s {Item(like).dataName}", Item(like).RuleReferences[0]);
    }

    private static DressRuleReference Dye(Color color)
    {
        var parts = CharacterFigure.PartsInTree.Count(static part => part.Zone == FigureZone.Hair);
        return new([new DressRuleSpriteColor { spriteColor = [.. Enumerable.Repeat(color, parts)] }], (int)DressZone.HairColor);
    }

    private DressData Add(int id, string name, DressRuleReference change)
    {
        var item = new DressData
        {
            fullID = DressVisualPersonalization.FirstFullID + id,
            localID = id,
            uniqueID = $"Dress_{id}",
            dataName = name,
            parentProfile = profile,
            parentDressSetData = set,
            inventoryItemData = inventory.items.Find(owned => owned.localID == id),
            targetMask = ((DressZone)change.targetID).Mask(),
            RuleReferences = [change],
        };
        set.dressDatas.Add(item);
        return item;
    }
}
