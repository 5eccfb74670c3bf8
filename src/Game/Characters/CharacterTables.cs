using Encore.Engine;

namespace Encore.Game;

/// <summary>What a character wears and looks like, as item ids.</summary>
public sealed record FigureLook(int Skin, int Hair, string HairColor, int Eyes, int Mouth, int Top, int Bottom, int Shoes, int? Accessory)
{
    public int ItemFor(FigureZone zone) => zone switch
    {
        FigureZone.Hair => Hair,
        FigureZone.Eyes => Eyes,
        FigureZone.Mouth => Mouth,
        FigureZone.Top => Top,
        FigureZone.Bottom => Bottom,
        FigureZone.Shoes => Shoes,
        FigureZone.Accessory => Accessory ?? 0,
        _ => Skin,
    };
}

/// <summary>An idol as it is drawn and sounds. All else about it stands in the inventory of idols and in the texts.</summary>
public sealed record IdolSketch(int Id, string Name, Personality Personality, FigureLook Look)
{
    /// <summary>How tables, scripts and everybody in the academy call the idol.</summary>
    public string FirstName => Name[..Name.IndexOf(' ')];
}

public sealed record FanSketch(int Id, FigureLook Look);

public sealed record AvatarSketch(FigureLook Look);

public sealed record MoodFace(int Eyes, int Mouth);

/// <summary>The people of the game, and the faces of their moods.</summary>
public sealed record CharacterTable(
    List<IdolSketch> Idols, List<FanSketch> Fans, List<FanSketch> Vendors, FanSketch OfferFan, AvatarSketch Avatar,
    Dictionary<string, MoodFace> Moods, Dictionary<int, Dictionary<string, int>> EyeMoods)
{
    private static readonly Lazy<CharacterTable> Loaded = new(static () => CharacterFiles.Read<CharacterTable>("characters.json"));

    public static CharacterTable Current => Loaded.Value;

    /// <summary>The eyes of a mood, in the colour of a character's own eyes if they were drawn.</summary>
    public int EyesFor(int own, string mood) =>
        EyeMoods.TryGetValue(own, out var moods) && moods.TryGetValue(mood, out var eyes) ? eyes : Moods[mood].Eyes;
}

/// <summary>Short is what ends above the knees. A costume belongs to a part, such as a vendor's, and cannot be owned.</summary>
public sealed record WardrobeItem(int Id, FigureZone Zone, string Name, bool Short = false, bool Costume = false);

/// <summary>Clothes that belong together.</summary>
public sealed record Outfit(string Name, int Top, int Bottom, int Shoes);

/// <summary>All that a figure can wear.</summary>
public sealed record Wardrobe(List<WardrobeItem> Items, List<Outfit> Outfits, Dictionary<int, Dictionary<int, int>> UnderHat)
{
    private static readonly Lazy<Wardrobe> Loaded = new(static () => CharacterFiles.Read<Wardrobe>("items.json"));

    public static Wardrobe Current => Loaded.Value;

    public WardrobeItem? Find(int item) => Items.Find(i => i.Id == item);

    /// <summary>The hair as it is drawn with an accessory: tall hair lies flat under a cap.</summary>
    public int HairUnder(int accessory, int hair) =>
        UnderHat.TryGetValue(accessory, out var flat) && flat.TryGetValue(hair, out var other) ? other : hair;

    /// <summary>An item's pictures for all parts of its zone, in the order in which a figure's tree holds them; null where it has none.</summary>
    public IReadOnlyList<Picture?> PicturesOf(WardrobeItem item) =>
        [.. CharacterFigure.PartsInTree.Where(p => p.Zone == item.Zone).Select(p => CharacterFiles.PictureOf(item.Id, p))];
}
