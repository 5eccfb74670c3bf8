using Encore.Engine;

namespace Encore.Game.Lingwell;

/// <summary>The inks that localized texts choose from by number. Size and alignment stay the label's own.</summary>
public sealed class FontMaterialPack(params (string Name, TextStyle Style)[] materials)
{
    public const string StandardPath = "Lingwell/MaterialPack";

    public int Count => materials.Length;

    /// <summary>Texts name these by their place: add new ones at the end.</summary>
    internal static FontMaterialPack Standard() => new(
        ("Body", TextStyles.Body), ("Heading", TextStyles.Heading), ("Quiet", TextStyles.Quiet), ("Link", TextStyles.Link),
        ("OnPink", TextStyles.OnPink), ("OnMint", TextStyles.OnMint), ("Number", TextStyles.Number));

    internal static FontMaterialPack Of(LanguageDefinition language) =>
        Assets.Find<FontMaterialPack>(language.materialPack) ?? Assets.Load<FontMaterialPack>(StandardPath);

    /// <summary>The first one for a number that the pack lacks.</summary>
    public TextStyle GetMaterial(int Index) => materials[Index >= 0 && Index < Count ? Index : 0].Style;

    public int GetMaterialIndex(string matFinalName) => Math.Max(0, Array.FindIndex(materials, m => m.Name.Contains(matFinalName, StringComparison.Ordinal)));

    /// <summary>The material whose ink a style has, or -1.</summary>
    public int IndexOf(TextStyle style) => Array.FindIndex(materials, m => style.WithInkOf(m.Style) == style);

    public void Apply(Label label, int index) => label.Style = label.Style.WithInkOf(GetMaterial(index));
}
