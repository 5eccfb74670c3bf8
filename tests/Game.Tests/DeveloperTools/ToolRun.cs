using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>Works the developer tools with mouse and keys, finding controls by what they say.</summary>
public abstract class ToolRun : GameRun
{
    /// <summary>The popup in front, or else the page of a test scene.</summary>
    protected static SceneObject Front => Zevra.PopUp!.Top?.Object ?? Scenes.Find<TestScenes.TestPage>()!.Object;

    protected static string Words => string.Join('\n', Front.GetAllInChildren<Label>().Select(static label => label.Shown));

    protected static Button? ButtonOf(string text) => Front.GetAllInChildren<Button>().Find(button => button.Object.GetInChildren<Label>()?.Shown == text);

    protected void Press(string text) => Press(ButtonOf(text) ?? throw new InvalidOperationException($"No button says \"{text}\":\n{Words}"));

    protected void Press(Control control)
    {
        control.Object.GetInParents<ScrollView>()?.Reveal(control.Object, atOnce: true);
        Host.Run(0.1f);
        Host.Click(control.Object);
        Host.Run(0.7f);
    }

    protected void Type(TextField field, string text)
    {
        Press(field);
        field.Text = "";
        Host.Type(text);
        Host.Run(0.1f);
    }

    protected void AwaitNewScene()
    {
        Assert.True(Host.RunUntil(static () => !SaveReplacement.IsUnderWay));
        Host.Run(1);
    }
}
