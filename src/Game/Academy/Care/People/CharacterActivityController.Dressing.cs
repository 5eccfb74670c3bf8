using Encore.Engine;

namespace Encore.Game;

// Clothes that the player has chosen, over those that the character came in. The body knows what it wears.
public partial class CharacterActivityController
{
    /// <summary>In the order of wearing.</summary>
    public List<DressData> dressPersonalization => characterDress?.dressPersonalization ?? [];
    public DressVisualPersonalization? dataPersonalization => characterDress?.GetCurrentPersonalization();

    public void LoadVisualConfiguration(DressVisualData outfit) => characterDress?.LoadVisualData(outfit);

    /// <summary>Puts on what a saved record names. What the wardrobe does not know any more stays away.</summary>
    public void LoadPersonalization(string json)
    {
        if (!string.IsNullOrEmpty(json)) characterDress?.LoadPersonalization(PlainRecord.Read<DressVisualPersonalization>(json));
    }

    /// <summary>Puts something on in place of what covered the same parts.</summary>
    public void AddDressPersonalization(DressData item) => characterDress?.AddDressPersonalization(item);

    /// <summary>Keeps the clothes in the idol's record, if the player has dressed it before.</summary>
    public void SavePersonalization(RiroData idol)
    {
        if (idol.PersonalizationData.Length > 0 && dataPersonalization is { } worn) idol.SavePersonalization(PlainRecord.Write(worn));
    }
}
