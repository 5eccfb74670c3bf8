using Encore.Engine;

namespace Encore.Game.TestScenes;

/// <summary>What every test scene has: a card, the way back, and the latest lines that its tests have logged.</summary>
public sealed class TestPage : Component
{
    private const int MostLines = 3;

    public required Label output;

    /// <summary>While it is active, Escape leads back in place of asking about leaving the game.</summary>
    public required SceneObject backKey;

    private readonly List<string> lines = [];

    /// <summary>Logs a line and shows it on the page.</summary>
    public static void Say(string line)
    {
        Log.Info(line);
        if (Scenes.Find<TestPage>() is not { } page) return;
        page.lines.Add(OutsideText.Plain(line, 120));
        if (page.lines.Count > MostLines) page.lines.RemoveAt(0);
        page.output.Text = string.Join('\n', page.lines);
    }

    /// <param name="scene">Gives the title.</param>
    /// <param name="content">One below the other, in a list that scrolls.</param>
    internal static SceneObject Declare(TestScene scene, params ReadOnlySpan<SceneObject> content) => Around(Kit.Card(scene.Title, 1320, 860,
        Kit.Inset(Kit.Scroll(Kit.Column(12, content).At(Place.TopStrip(0, 0)))).At(Place.Fill(50, 84, 50, 190)),
        Kit.Paragraph("", TextStyles.Quiet with { Size = 24, LineHeight = 30 }).At(Place.BottomStrip(70, 110, 70, 330)).Part(out Label output),
        Back().At(Place.BottomRight(56, 80, 250, ToolKit.Height))).Tall(1500), output);

    /// <summary>For a scene that puts its pieces on the screen itself.</summary>
    internal static SceneObject Around(SceneObject screen, Label output)
    {
        var backKey = new SceneObject("BackKey").With(new BackKey());
        return new SceneObject("TestPage").With(new Canvas { SortingOrder = 10 }, new TestPage { output = output, backKey = backKey }).With(screen, backKey);
    }

    internal static SceneObject Back() => ToolKit.Button(Looks.Mint, "Back", 250, TestScene.Leave, "back");

    /// <summary>Buttons under a heading.</summary>
    internal static SceneObject Group(string heading, params ReadOnlySpan<SceneObject> buttons) => Kit.Column(6,
        Kit.Text(heading, TextStyles.Strong).At(Place.TopStrip(0, 44, 8)),
        Kit.Grid(new(270, ToolKit.Height), 10, buttons).Wide()).At(Place.TopStrip(0, 0));

    internal static SceneObject Action(string text, Action clicked) => ToolKit.Button(Looks.Cream, text, clicked: clicked, textSize: 26);

    /// <summary>A plate on which a test shows its state.</summary>
    internal static SceneObject Display(string text, out Label label, float height = 110) =>
        Kit.Plate(Kit.Text(text, TextStyles.Heading.Centered()).At(Place.Fill(24, 8, 24, 14)).Part(out label)).At(Place.TopStrip(0, height));

    // Late, so that the press that closes a popup does not also leave the scene.
    protected override void OnLateUpdate() => backKey.Active = Zevra.PopUp?.IsAnyPopupOpen() != true;

    private sealed class BackKey : Component, IOwnsBackKey
    {
        protected override void OnUpdate()
        {
            if (Input.BackPressed) TestScene.Leave();
        }
    }
}
