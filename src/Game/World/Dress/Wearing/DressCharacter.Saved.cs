using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

// What the player has chosen for the character, over its default outfit.
public partial class DressCharacter
{
    private bool IsSaved => personalization && PersonalizationGUID.Length > 0;

    public string PersonalizationVar
    {
        get => PersonalizationGUID.Length == 0 ? "" : SaveManager.GetPersistentVariable(PersonalizationGUID, "") ?? "";
        set => SaveManager.SetPersistentVariable(PersonalizationGUID, value);
    }

    /// <summary>Wears what is saved, over what the character wears now.</summary>
    public void LoadPersonalization()
    {
        if (!IsSaved) return;
        var saved = PersonalizationVar;
        if (saved.Length == 0)
        {
            dressPersonalization = [];
            SavePersonalization();
            return;
        }
        // Nothing is written over a damaged text before the player chooses clothes again, and then a copy stays.
        if (!PlainRecord.TryRead(saved, out DressVisualPersonalization record)) KeptRecord.PutAside(PersonalizationGUID);
        LoadPersonalization(record);
    }

    /// <summary>Wears what a record names, without saving it. What the profile does not know is left out.</summary>
    public void LoadPersonalization(DressVisualPersonalization personalization)
    {
        dataPersonalization = personalization;
        dressPersonalization = [];
        foreach (var id in personalization.DressDatas_ID)
        {
            if (CurrentProfileData?.Resolve(id) is not { } item) continue;
            Log.Info($"LOAD PERSONALIZATION WITH {item.dataName} {currentProfileData?.dataName}");
            LoadRule(item);
            dressPersonalization.Add(item);
        }
    }

    /// <summary>Wears what an idol came in, and over it what the player has chosen for it.</summary>
    internal void WearIdol(RiroInventoryItemData idol, string chosen)
    {
        if (idol.visualData is { } outfit) LoadVisualData(outfit);
        LoadPersonalization(PlainRecord.Read<DressVisualPersonalization>(chosen));
    }

    public DressVisualPersonalization GetCurrentPersonalization() => new(dressPersonalization);

    public void SavePersonalization()
    {
        if (!IsSaved) return;
        dataPersonalization = GetCurrentPersonalization();
        PersonalizationVar = PlainRecord.Write(dataPersonalization);
    }

    /// <summary>Counts tops and bottoms of the outfit as chosen where nothing else was, so that their copies are known to be in use.</summary>
    internal void ChooseOutfit()
    {
        foreach (var item in outfit?.dressDatas ?? [])
            if (DressZones.IsCounted(item.targetMask) && !dressPersonalization.Exists(worn => worn.targetMask == item.targetMask)) dressPersonalization.Add(item);
    }

    /// <summary>Whether this is what the character has on, by choice or from its outfit.</summary>
    internal bool IsWearing(DressData item) =>
        dressPersonalization.Find(worn => worn.targetMask == item.targetMask) is { } chosen ? chosen == item : outfit?.dressDatas.Contains(item) == true;

    /// <summary>Wears one more thing, in place of what dressed exactly the same zones.</summary>
    public void AddDressPersonalization(DressData dress)
    {
        if (dressPersonalization.Contains(dress)) return;
        LoadRule(dress);
        dressPersonalization.RemoveAll(worn => worn.targetMask == dress.targetMask);
        dressPersonalization.Add(dress);
    }
}
