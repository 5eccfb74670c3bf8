using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>One headline value of a save: "x1,200 Coins".</summary>
public sealed class ItemDifferenceView : Component
{
    public required Image icon;
    public required Label differenceValue;

    /// <param name="item">Gives picture and name.</param>
    /// <param name="value">Null for a save that lacks it.</param>
    /// <param name="other">That of the other save. A row that differs from it is lit, and says by how much.</param>
    public static SceneObject Declare(CloudItemsData item, string? value, string? other)
    {
        var amount = Number(value) is { } number ? Numbers.Grouped(number) : OutsideText.Plain(value ?? "?", 12);
        var row = new SceneObject("Item")
        {
            Layout = Place.TopStrip(0, 68),
            Components =
            {
                new Panel { Tint = value == other ? Color.Clear : Color.Lerp(Color.White, Palette.Sun, 0.3f), CornerRadius = 22 },
                new Row { Gap = 16, Padding = new(16, 0, 14, 0) },
            },
            Children =
            {
                Kit.Icon(item.icon!, 60).Part(out Image icon),
                Kit.Text($"<b>x{amount}</b> {Localization.Get(item.lingwellID!)}").At(Place.Fill()).Part(out Label label),
            },
        };
        if (Number(value) - Number(other) is { } more and not 0)
        {
            var style = TextStyles.Strong with { Size = 26, Color = more > 0 ? Palette.DeepMint : Palette.DeepPink };
            row.With(Kit.Row(8, Kit.Text((more > 0 ? "+" : "−") + Numbers.Grouped(Math.Abs(more)), style), Kit.Icon(more > 0 ? "higher" : "lower", 40)));
        }
        return row.With(new ItemDifferenceView { icon = icon, differenceValue = label });
    }

    private static long? Number(string? text) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : null;
}
