using Encore.Engine;

namespace Encore.Game.Lingwell;

/// <summary>
/// Shows a text with values or effects on the label beside it, in the language of the moment. A plain text needs no
/// component: the label takes "@" and the key.
/// </summary>
public class LocalizedTextComponent : LocalizedComponent
{
    /// <summary>As <see cref="MaterialId"/>: the material that the label was declared with.</summary>
    public const int OwnMaterial = -1;

    /// <summary>Null: the label on the same object.</summary>
    public Label? text;

    /// <summary>Otherwise a text at the left or right stands where the language begins its lines.</summary>
    public bool maintainTextAlignment;
    public bool textApply = true, fontApply = true;

    /// <summary>Place in the language's <see cref="FontMaterialPack"/>.</summary>
    public int MaterialId = OwnMaterial;

    public bool pendulumBool, dangleBool, fadeBool, rainbowBool, rotationBool, bounceBool, slideBool, swingBool, waveBool, increaseBool, shakeBool, wiggleBool;

    /// <summary>Names of more tags to put around the text.</summary>
    public List<string> customTextEffects = [];

    private readonly List<object> parameters = [];
    private string key = "";

    /// <summary>What the label said before effects were put around it, and after.</summary>
    private (string Plain, string Wrapped) last = ("", "");

    public string Key
    {
        get => key;
        set
        {
            key = value;
            OnLocalize();
        }
    }

    public IReadOnlyList<object> Parameters
    {
        get => parameters;
        init => parameters.AddRange(value);
    }

    public bool MaintainTextAlignment
    {
        get => maintainTextAlignment;
        set => maintainTextAlignment = value;
    }

    public void ClearParameters() => parameters.Clear();

    public void AddParameter(object parameter)
    {
        parameters.Add(parameter);
        OnLocalize();
    }

    /// <summary>Another key with other values, in one step.</summary>
    public void Show(string newKey, params ReadOnlySpan<object> values)
    {
        parameters.Clear();
        parameters.AddRange(values);
        Key = newKey;
    }

    public override void OnLocalize()
    {
        if (!HasObject || (textApply && key.Length == 0)) return;
        if ((text ??= Get<Label>()) is not { } label)
        {
            Log.Warning("Missing Text Component on " + Name);
            return;
        }
        var fallback = false;
        SetText(label, textApply ? Localization.GetFormat(key, out fallback, [.. parameters]) : "", fallback);
        if (!maintainTextAlignment) UpdateAlignment(label, Localization.Instance.SelectedLanguageDirection);
    }

    public static bool IsOppositeDirection(TextAlign alignment, LanguageDirection direction) =>
        direction == LanguageDirection.RightToLeft ? IsAlignmentLeft(alignment) : IsAlignmentRight(alignment);

    public static bool IsAlignmentLeft(TextAlign alignment) => alignment == TextAlign.Left;

    public static bool IsAlignmentRight(TextAlign alignment) => alignment == TextAlign.Right;

    protected virtual void SetText(Label component, string value, bool fallbackLanguage)
    {
        if (fontApply) SetMaterial(component, fallbackLanguage);
        var plain = textApply ? value : component.Text == last.Wrapped ? last.Plain : component.Text;
        last = (plain, Effects().Aggregate(plain, static (inner, tag) => $"<{tag}>{inner}</{tag}>"));
        component.Text = last.Wrapped;
    }

    protected virtual void UpdateAlignment(Label component, LanguageDirection direction)
    {
        if (IsOppositeDirection(component.Style.Align, direction))
            component.Style = component.Style with { Align = direction == LanguageDirection.RightToLeft ? TextAlign.Right : TextAlign.Left };
    }

    private void SetMaterial(Label label, bool fallback)
    {
        var languages = Localization.Instance;
        if (MaterialId == OwnMaterial) MaterialId = languages.FallbackFontMaterial.IndexOf(label.Style);
        if (MaterialId != OwnMaterial) (fallback ? languages.FallbackFontMaterial : languages.CurrentFontMaterial).Apply(label, MaterialId);
    }

    /// <summary>The innermost first.</summary>
    private IEnumerable<string> Effects()
    {
        (bool IsOn, string Tag)[] flags =
        [
            (pendulumBool, "pend"), (dangleBool, "dangle"), (fadeBool, "fade"), (rainbowBool, "rainb"), (rotationBool, "rot"), (bounceBool, "bounce"),
            (slideBool, "slide"), (swingBool, "swing"), (waveBool, "wave"), (increaseBool, "incr"), (shakeBool, "shake"), (wiggleBool, "wiggle"),
        ];
        return flags.Where(static flag => flag.IsOn).Select(static flag => flag.Tag).Concat(customTextEffects);
    }
}
