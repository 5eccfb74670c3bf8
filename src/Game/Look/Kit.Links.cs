using Encore.Engine;

namespace Encore.Game;

public static partial class Kit
{
    /// <summary>An underlined text that leads somewhere, as wide as its words.</summary>
    public static SceneObject Link(string text, Action? clicked = null) => new("Link")
    {
        Layout = Place.Center(0, 60),
        Components = { new Row { FitsWidth = true }, new Button { Clicked = clicked } },
        Children =
        {
            Text(text, TextStyles.Link),
            new SceneObject("Line") { Layout = Floating(Place.BottomStrip(8, 3)), Components = { new Panel { Tint = Palette.DeepSky } } },
        },
    };

    /// <summary>A text with links to web pages: "Read the &lt;link={0}&gt;rules&lt;/link&gt;" takes the first address.</summary>
    public static SceneObject WebLink(string key, params string[] addresses) =>
        Text("", TextStyles.Link.Centered()).Named("Link").With(new LocalizedText { Key = key, Parameters = addresses }, new LinkOpener());
}
