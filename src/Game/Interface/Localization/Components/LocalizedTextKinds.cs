using Encore.Engine;

namespace Encore.Game.Lingwell;

// Interface and world have the same label, so the kinds differ only in their material.

/// <summary>Keeps the lettering that its label was declared with.</summary>
public class LocalizedText : LocalizedTextComponent
{
    public LocalizedText() => fontApply = false;
}

public class LocalizedRichTextUI : LocalizedTextComponent;

/// <summary>Takes the first material of the pack unless it names another.</summary>
public class LocalizedRichText : LocalizedTextComponent
{
    public LocalizedRichText() => MaterialId = 0;
}

public class LocalizeZevraRichTextUI : LocalizedRichText;

public class LocalizeZevraRichText : LocalizedRichText;

public class LocalizeZevraMeshText : LocalizedRichText;

/// <summary>Gives a label the language's material each time it appears, and leaves its words alone.</summary>
public class LocalizeZevraTextFont : Component
{
    public Label? text;
    public int MaterialId;

    protected override void OnEnable()
    {
        if ((text ?? Get<Label>()) is { } label) Localization.Instance.CurrentFontMaterial.Apply(label, MaterialId);
    }
}
