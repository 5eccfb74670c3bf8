using Encore.Engine;

namespace Encore.Game;

/// <summary>Pieces of the kit in the smaller size that crowded tools need.</summary>
internal static class ToolKit
{
    public const float Height = 88;

    public static SceneObject Button(ButtonLook look, string text, float width = 240, Action? clicked = null, string? icon = null, float textSize = 28) =>
        Kit.Button(look, text, clicked, icon, textSize).At(Place.Center(width, Height));

    /// <summary>A flat one that fits inside a row of a list.</summary>
    public static SceneObject SmallButton(string text, float width)
    {
        var face = Kit.Text(text, TextStyles.Strong.Centered() with { Size = 24 }).At(Place.Fill(8, 0, 8, 0)).Part(out Label label);
        return new SceneObject("Button").At(Place.Center(width, 54)).With(face)
            .With(new Panel { Tint = Palette.Peach, CornerRadius = 27 }, new Button { Label = label, Sound = "SFX_Tap" });
    }

    public static SceneObject Field(string placeholder, float width = 240, TextContent content = TextContent.Any, int limit = 0)
    {
        var field = Kit.Field("", placeholder, limit, content: content).At(Place.Center(width, Height));
        field.Get<TextField>()!.Style = TextStyles.Strong;
        return field;
    }

    /// <summary>A row of a list that can be pressed, and keeps still under the controls that lie on it.</summary>
    public static SceneObject Plate(params ReadOnlySpan<SceneObject> content)
    {
        var plate = Kit.Pressable(Looks.Row, null).With(content);
        plate.Get<Button>()!.Bounces = false;
        return plate;
    }

    /// <summary>A check box with its name.</summary>
    public static SceneObject Check(string text, bool on, out Toggle toggle) => new SceneObject(text).With(new Row { Gap = 10 }).With(
        Kit.CheckBox(on).At(Place.Center(56, 56)).Part(out toggle),
        Kit.Text(text, TextStyles.Small));
}
