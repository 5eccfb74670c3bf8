/*
 * Builds the objects of each test scene. A method here makes the component under test, hands it
 * the labels or buttons it writes to, and wires its methods to buttons in named groups.
 * TestScene.All refers to these methods, and they run when a scene's objects are asked for. The
 * component must also be attached to an object of the page, or its OnStart and OnUpdate would not
 * run.
 */
using Encore.Engine;
using Encore.Game.Lingwell;
using static Encore.Game.TestScenes.TestPage;

namespace Encore.Game.TestScenes;

/// <summary>Which button of which test scene calls what.</summary>
internal static class TestScreens
{
    private const string Placement = "DefaultRewardedVideo";

    /// <summary>
    /// Builds a new reply at every read, so that one press of "Code accepted" cannot change what
    /// the next one gets.
    /// </summary>
    private static RewardResponse SampleReply => new() { success = 1, bundles = [new() { reward_name = "Coins", quantity = 100, reply = "Enjoy!" }] };

    public static IEnumerable<SceneObject> Managers(TestScene scene)
    {
        var video = ToolKit.Button(Looks.Cream, " ", textSize: 26).Part(out Button videoButton);
        var counter = Kit.Icon("coin", 96).At(Place.TopRight(40, 30, 96, 96));
        var test = new ManagersTest { videoAdButton = videoButton, videoAdTitle = videoButton.Label, targetSprite = Kit.IconPicture("coin"), coinsCounter = counter };
        // Wired last, because the two need each other: the test takes the button and its label
        // when it is made, and the click calls the test.
        videoButton.Clicked = () => test.ShowVideoAd(Placement);
        var page = TestPage.Declare(scene,
            Group("Ads", video, Action("Interstitial", test.ShowInterstitial), Action("Offerwall", test.ShowOfferwall), Action("Rate prompt", test.CallRateMePopup)),
            Group("Popups",
                Action("Simple alert", test.OpenSimpleAlert),
                Action("Alert by name", () => test.OpenAlertByName(nameof(ModalPopup))),
                Action("Confirmation", test.OpenConfirmAlert),
                Action("General popup", () => test.OpenGeneralPopup(nameof(ModalWithClosePopup))),
                Action("Country", test.GetCountry)),
            Group("Pictures", Action("Whole screen", test.TakeScreenshoot), Action("This card", test.TakePortionShoot), Action("Second camera", test.TakeSecondCameraShoot)),
            Group("Sound",
                Action("Play music", () => test.PlayBGM("Loop_MainTheme_Test")),
                Action("Stop music", test.StopAll),
                Action("Adaptive one", test.PlayAdaptiveSoundOne),
                Action("Adaptive two", test.PlayAdaptiveTwo)),
            Group("Others",
                Action("Notification", test.CallNotification),
                Action("Particles", test.TestSpawnParticles),
                Action("Pointers on", () => test.TestPointers(true)),
                Action("Pointers off", () => test.TestPointers(false)),
                Action("Login event", test.LogLoginEvent),
                Action("Code accepted", () => test.OnPasswordSuccess(SampleReply)),
                Action("Code refused", test.OnPasswordError)));
        // Puts the test on the page's first child, where the other screens put theirs on the page
        // itself. The child is picked by position, so this stays ahead of adding the counter, and
        // the page must have a child by now.
        page.Children[0].With(test);
        yield return page.With(counter);
    }

    public static IEnumerable<SceneObject> Ads(TestScene scene)
    {
        // Both buttons and the page share this one component. Its methods reach the advertisements
        // through Zevra.Ads and do nothing while that is null.
        var ads = new @test();
        yield return TestPage.Declare(scene,
            Group("Ads", Action("Rewarded video", () => ads.onClickRewarded(Placement)), Action("Interstitial", ads.onClickInstertitial))).With(ads);
    }

    public static IEnumerable<SceneObject> Languages(TestScene scene)
    {
        var sample = Display("", out var label);
        // The localizing component goes onto the label's own object, and the test keeps hold of it
        // as Text. The label starts empty, as its words are to come from the key.
        var test = new LocalizationTest { Text = label.Object.Add(new LocalizeZevraRichTextUI { Key = "Exit_Text" }) };
        // One button for each font material: a count of 3 gives "Style 0" to "Style 2". The count
        // is read while the scene is built, so Localization.Instance must exist by then, and a
        // material added later gets no button.
        var styles = Enumerable.Range(0, Localization.Instance.CurrentFontMaterial.Count);
        yield return TestPage.Declare(scene, sample,
            Group("Text style", [.. styles.Select(index => Action("Style " + Numbers.Plain(index), () => test.ChangeMaterialIndex(index)))]),
            Group("Language",
                Action("English", test.ChangeToEnglish), Action("Spanish", test.ChangeToSpanish), Action("French", test.ChangeToFrench),
                Action("German", test.ChangeToGerman), Action("Portuguese", test.ChangeToPortuguese), Action("Russian", test.ChangeToRussian),
                Action("Japanese", test.ChangeToJapanese), Action("Korean", test.ChangeToKorean), Action("Malay", test.ChangeToMalay),
                Action("Chinese (Simplified)", test.ChangeToChineseSim), Action("Chinese (Traditional)", test.ChangeToChineseTrad), Action("Which is it?", test.GetCurrentLanguage))).With(test);
    }

    public static IEnumerable<SceneObject> Save(TestScene scene)
    {
        var values = Display("", out var label, 190);
        // The label is handed over before the component is attached, because OnStart already
        // writes to it through ShowValues.
        var test = new TestSaveManager { values = label };
        // "No days (key 0)" runs the same ResetTest that the key runs in OnUpdate, and "Set name
        // and date" repeats what OnStart has done once.
        yield return TestPage.Declare(scene, values,
            Group("Variables", Action("One more day", test.AddDay), Action("No days (key 0)", test.ResetTest), Action("Set name and date", test.SetNameAndDate))).With(test);
    }

    public static IEnumerable<SceneObject> Clock(TestScene scene)
    {
        var feedback = Display("Answers show here.", out var label);
        var test = new TimeTest { feedback = label };
        // The answers go two ways. The timer, the number of blocks and the periods by index
        // replace the text of the feedback label, while "Arranged day" and "Current block" report
        // through Say, as they have more than one line to give.
        yield return TestPage.Declare(scene, TimeDebug.Declare(), feedback,
            Group("Timer and periods",
                Action("Timer of 5 s", test.SetTimer), Action("Blocks in a day", test.GetTotalDays),
                Action("Arranged day", test.GetArrangedInfo), Action("Current block", test.GetCurrentBlock),
                Action("Period of block 0", () => test.GetPeriodNameByBlock(0)), Action("Period of block 12", () => test.GetPeriodNameByBlock(12)),
                Action("Period of block 23", () => test.GetPeriodNameByBlock(23)))).With(test);
    }

    public static IEnumerable<SceneObject> Catalogue(TestScene scene) => [TestPage.Declare(scene, CheatCatalogueTest.Declare())];

    /// <summary>Has no card, so that the world shows which is zoomed.</summary>
    public static IEnumerable<SceneObject> Touch(TestScene scene)
    {
        // Made on its own first, so that the zoom buttons below can call the same component that
        // the furniture's parent carries.
        var zoom = new PanZoom();
        // The pieces are children of the object with the zoom, and their positions are relative to
        // it.
        yield return new SceneObject("Furniture").With(zoom).With(
            Piece("arcade_front", -1.2f, -0.8f), Piece("aquarium_front", 1.2f, -0.8f), Piece("bed_front", -0.6f, -3), Piece("bean_bag_front", 1.6f, -3));

        var field = Kit.Field("", "Type here", 60).At(Place.Fill()).Part(out TextField text);
        // Two rows of 88, a line of 40 and two gaps of 12 come to 240, which fits the height of
        // 250 given below. Another row needs a larger height there.
        var controls = Kit.Column(12,
            Kit.Row(12, field, ToolKit.Button(Looks.Cream, "Keyboard", 250, () => VirtualKeyBoard.Instance.ShowKeyBoard(text))).At(Place.TopStrip(0, ToolKit.Height)),
            Kit.Row(12, Action("Zoom in", () => zoom.Zoom(1)), Action("Zoom out", () => zoom.Zoom(-1)), Back()).At(Place.TopStrip(0, ToolKit.Height)),
            Kit.Text("Two fingers zoom too.", TextStyles.OnPink with { Size = 26 }).At(Place.TopStrip(0, 40)).Part(out Label output));
        // Takes the place of TestPage.Declare, which is why the controls bring their own Back
        // button and their own label for the output.
        yield return Around(controls.Named(scene.Title).At(Place.Top(120, 780, 250)), output);
    }

    /// <summary>
    /// The picture's file name under art/world serves as the object's name too.
    /// </summary>
    private static SceneObject Piece(string picture, float x, float y) =>
        new SceneObject(picture) { Position = new(x, y, 0) }.With(new SpriteRenderer { Picture = Pictures.Load("art/world/" + picture) });
}
