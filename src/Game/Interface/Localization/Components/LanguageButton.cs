using Encore.Engine;

namespace Encore.Game.Lingwell;

/// <summary>Makes the button beside it pick a language, and shows whether that is the one being read.</summary>
public class LanguageButton : LocalizedComponent
{
    public required string language;

    /// <summary>Null: the image on the same object.</summary>
    public Image? flag;
    public Color notActive = Color.White, isActive = Color.White;

    /// <summary>For a button that shows its state by its look, not by a colour.</summary>
    public ButtonLook? ActiveLook, NotActiveLook;

    public void OnTap() => Localization.Instance.SelectLanguage(language);

    public override void OnLocalize() => DrawLanguage();

    public void DrawLanguage()
    {
        var isSelected = Localization.Instance.IsSelected(language);
        (flag ?? Get<Image>())?.Tint = isSelected ? isActive : notActive;
        if ((isSelected ? ActiveLook : NotActiveLook) is { } look) Get<Button>()?.Look = look;
    }

    protected override void OnCreate() => Get<Button>()?.Clicked += OnTap;
}
