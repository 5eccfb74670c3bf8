using Encore.Engine;

namespace Encore.Game;

// Clothes that the player has chosen, over those that the character came in.
public partial class CharacterActivityController
{
    /// <summary>In the order of wearing.</summary>
    public List<DressData> dressPersonalization = [];
    public DressVisualPersonalization? dataPersonalization;

    public void LoadVisualConfiguration(DressVisualData outfit) => characterDress?.LoadVisualData(outfit);

    /// <summary>Puts on what a saved record names. What the wardrobe does not know any more stays away.</summary>
    public void LoadPersonalization(string json)
    {
        if (string.IsNullOrEmpty(json)) return;
        dressPersonalization = [];
        dataPersonalization = PlainRecord.Read<DressVisualPersonalization>(json);
        if (characterDress?.CurrentProfileData is not { } wardrobe) return;
        foreach (var id in dataPersonalization.DressDatas_ID)
        {
            if (wardrobe.Resolve(id) is not { } item) continue;
            Log.Info($"LOAD PERSONALIZATION WITH {item.dataName} {wardrobe.dataName}");
            characterDress.LoadRule(item);
            dressPersonalization.Add(item);
        }
    }

    /// <summary>Puts something on in place of what covered the same parts.</summary>
    public void AddDressPersonalization(DressData item)
    {
        if (dressPersonalization.Contains(item)) return;
        characterDress?.LoadRule(item);
        dressPersonalization.RemoveAll(worn => worn.targetMask == item.targetMask);
        dressPersonalization.Add(item);
    }

    /// <summary>Keeps the clothes in the idol's record, if the player has dressed it before.</summary>
    public void SavePersonalization(RiroData idol)
    {
        if (idol.PersonalizationData.Length == 0) return;
        dataPersonalization ??= new DressVisualPersonalization();
        dataPersonalization.DressDatas_ID = dressPersonalization.ConvertAll(static item => item.fullID);
        idol.SavePersonalization(PlainRecord.Write(dataPersonalization));
    }
}
