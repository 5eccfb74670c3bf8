using Encore.Engine;

namespace Encore.Game.Tests.Screens;

/// <summary>Opens every screen of <see cref="ScreenTable"/> in a wide and a tall window, and leaves its picture in artifacts/screens.</summary>
public sealed class ScreenTests : GameRun
{
    private static readonly string Pictures = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "../../../screens")).FullName;

    public static TheoryData<string> Names => [.. ScreenTable.All.Select(static screen => screen.Name)];

    private static IEnumerable<string> Popups => Assets.All<Template>("Popups").Select(static popup => popup.Name);

    [Fact]
    public void Every_popup_is_in_the_table() => Assert.Empty(Popups.Except(ScreenTable.All.Select(static screen => screen.Popup)));

    [Theory, MemberData(nameof(Names))]
    public void A_screen_is_whole_in_a_wide_and_a_tall_window(string name) => Check(name, "en");

    [Theory, MemberData(nameof(Names))]
    public void A_screen_is_whole_in_Spanish(string name) => Check(name, "es");

    /// <summary>Without pictures, which take most of the time. Each screen opens in another language, as some texts are put together then.</summary>
    [Theory, MemberData(nameof(Names))]
    public void A_screen_has_room_for_every_language(string name)
    {
        string[] languages = [.. TranslationTests.FinishedCodes.Except(["en", "es"]).DefaultIfEmpty("es")];
        var front = Open(name, languages[ScreenTable.All.TakeWhile(screen => screen.Name != name).Count() % languages.Length]);
        // The narrowest wide window: nothing has more room in a wider one.
        Host.ScreenSize = new(700, 540);
        Host.Run(0.5f);
        var faults = InBothShapes(shape => languages.SelectMany(language =>
        {
            Localization.Instance.SelectLanguage(language);
            Host.Step();
            Host.Step();
            return ScreenFaults.Of(front).Select(fault => $"{shape} {language}: {fault}");
        }));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private void Check(string name, string language)
    {
        var front = Open(name, language);
        var faults = InBothShapes(shape =>
        {
            Host.Capture(Path.Combine(Pictures, $"{name} {shape} {language}.png"));
            return ScreenFaults.Of(front).Select(fault => $"{shape}: {fault}");
        });
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>The popup or reveal in front; null if the screen is none.</summary>
    private SceneObject? Open(string name, string language)
    {
        var screen = ScreenTable.All.Single(screen => screen.Name == name);
        Localization.Instance.SelectLanguage(language);
        Host.ScreenSize = new(960, 540);
        ScreenTable.EnterAcademy(Host);
        screen.Open(Host);
        Host.Run(1.5f);
        var front = Scenes.FindAll<InputClaim>().LastOrDefault()?.Object ?? Zevra.PopUp?.Top?.Object ?? Scenes.Find<RevealShow>()?.Object;
        if (Popups.Contains(screen.Popup)) Assert.StartsWith(screen.Popup, front?.Name);
        return front;
    }

    private List<string> InBothShapes(Func<string, IEnumerable<string>> look)
    {
        List<string> faults = [.. look("wide")];
        Host.ScreenSize = new(540, 960);
        Host.Run(0.5f);
        return [.. faults, .. look("tall"), .. Host.Errors];
    }

    [Theory]
    [InlineData("over the sliders", "lies under")]
    [InlineData("below the window", "lies outside the window")]
    [InlineData("misspelt", "[Settings_GiftCod] has no text")]
    [InlineData("endless", "cuts a word")]
    [InlineData("at the edge", "is cut off by the window")]
    public void Faults_of_a_screen_are_noticed(string fault, string told)
    {
        ScreenTable.EnterAcademy(Host);
        var settings = ZTGameManager.MainHud.CallModalPopupWithName("SettingsPopup")!.Object;
        Host.Run(1.5f);
        var row = settings.FindDeep("Notifications")!;

        if (fault == "misspelt") row.GetInChildren<Label>()!.Text = "@Settings_GiftCod";
        else if (fault == "endless") row.GetInChildren<Label>()!.Text = new string('m', 200);
        else if (fault == "at the edge") row.WorldPosition = new(ScreenPoints.ToWorld(row, new(0, 270)), 0);
        else row.WorldPosition = fault == "below the window" ? new(0, -3000, 0) : settings.GetInChildren<Slider>()!.Object.WorldPosition;

        Assert.Contains(ScreenFaults.Of(settings), found => found.Contains(told));
    }
}
