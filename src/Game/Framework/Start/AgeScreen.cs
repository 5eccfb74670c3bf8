using Encore.Engine;

namespace Encore.Game;

/// <summary>Asks for the player's age on a keypad, and leaves when it is known.</summary>
internal static class AgeScreen
{
    public const string Path = "Start/Age";

    private const float KeyWidth = 150, KeyHeight = 112, Gap = 16;

    public static SceneObject Declare()
    {
        var gate = new AgeGateNumpad();
        var keys = new SceneObject("Keys") { Components = { new Grid { CellSize = new(KeyWidth, KeyHeight), Gap = new(Gap, 12), Columns = 3 } } };
        for (var digit = 1; digit <= 9; digit++) keys.Children.Add(Digit(gate, digit));
        keys.Children.Add(Kit.Button(Looks.Cream, "", icon: "back").Part(out Button back));
        keys.Children.Add(Digit(gate, 0));
        keys.Children.Add(Kit.Mint("@Button_OK").Part(out Button ok));
        var number = Kit.Text("", TextStyles.Reveal with { Color = Palette.Ink, Outline = Color.Clear }).At(Place.Fill()).Part(out Label age);
        (gate.backButton, gate.okButton, gate.ageText) = (back, ok, age);

        return new SceneObject("Age")
        {
            Active = false,
            Layout = Place.Fill(),
            Components = { gate },
            Children =
            {
                Kit.Overlay(),
                Kit.Card("@Age_Title", 1080, 784,
                    Guide.Declare("Honey Abara", "Riro_Wave").At(Place.BottomLeft(248, 68, 0, 0), null),
                    Guide.Band("Honey Abara").At(null, Place.TopStrip(96, 262, 60, 60)),
                    Kit.Bubble("@Age_Why", 372).At(Place.TopLeft(108, 190, 280, 130), null),
                    Kit.Frame("field-focus", number).At(Place.TopRight(70, 104, 482, 110), Place.Top(386, 482, 110)),
                    keys.At(Place.TopRight(70, 240, 482, 500), Place.Top(518, 482, 500))).Tall(1108, 758),
            },
        };
    }

    private static SceneObject Digit(AgeGateNumpad gate, int digit)
    {
        var key = Kit.Button(Looks.Cream, Numbers.Plain(digit), textSize: 44).Part(out Button button);
        gate.numPadButtons.Add(button);
        return key;
    }
}
