using System.Text.RegularExpressions;
using Encore.Engine;

namespace Encore.Game.Tests.Screens;

/// <summary>Texts that take turns in one place: no screen of <see cref="ScreenTable"/> shows them all.</summary>
public sealed partial class TakingTurnsTests : GameRun
{
    /// <summary>What reaches a note in a variable. The others stand in the calls that show them.</summary>
    private static readonly string[] HeldKeys =
    [
        "Care_NoBath", "Care_NoBed", "Care_NoSeat", "Care_NoStation", "Care_PutAway", "Idols_AtStation", "Idols_HasRequest", "Idols_MaxLevel", "Idols_NoRoom",
        "Idols_NoRoomHere", "Idols_NoRoomYet", "InfoAvatarStation", "InfoStationInUse", "Info_ConcertRequirements", "Info_HasRequest", "Info_RiroInConcert", "Info_WaitsOutside",
    ];

    [Theory]
    [InlineData("academy"), InlineData("academy, in the narrowest place"), InlineData("hall")]
    public void A_note_has_room_for_all_that_notes_say(string where)
    {
        var note = new PopUpInfoController();
        var screen = where == "hall" ? DadaZererazo.HallNoteScreen.Declare(note) : NoteScreen.Declare(note);
        Scenes.Current.Add(new SceneObject("Screen") { Components = { new Canvas() }, Children = { screen } });
        note.ShowPopup("", note.sprites[0]);
        Host.Run(0.5f);
        var sources = NameClashTests.SourceFiles.Select(File.ReadAllText);
        if (where.Contains("narrowest") && Scenes.Find<NotePlace>() is { } place)
        {
            place.Enabled = false;
            place.Object.Get<Row>()!.Largest = new(NotePlace.Narrowest, NotePlace.Height);
            sources = sources.Where(static source => !source.Contains("namespace Encore.Game.DadaZererazo;"));
        }

        var keys = KeysIn(sources).Concat(HeldKeys).Distinct().ToList();

        Assert.Contains("Care_NoWish", keys);
        AssertRoom(keys, note.SetText);
    }

    /// <summary>The lessons' notes keep the wider place.</summary>
    [Fact]
    public void A_note_beside_the_stage_has_room_for_all_that_the_hall_tells()
    {
        var note = new PopUpInfoController();
        var screen = DadaZererazo.HallNoteScreen.Declare(note);
        Scenes.Current.Add(new SceneObject("Screen") { Components = { new Canvas() }, Children = { screen } });
        screen.Layout = DadaZererazo.HallNoteScreen.PlaceIn(DadaZererazo.HallNoteScreen.RoomyWindow);
        note.ShowPopup("", note.sprites[0]);
        Host.Run(0.5f);

        var keys = KeysIn(NameClashTests.SourceFiles.Select(File.ReadAllText).Where(static source => source.Contains("namespace Encore.Game.DadaZererazo;")), withLessons: false).ToList();
        Assert.Contains("Hall_OpeningGift", keys);
        AssertRoom([.. keys, "HallShop_FewCoins", "HallShop_FewGems", .. HeldKeys], note.SetText);
    }

    [Fact]
    public void Help_has_room_for_all_its_pages()
    {
        AddToScene(new Canvas(), new PointerEvents(), new PopupNavigationController().As(out var popups));
        var help = popups.GetPopup<Information_Popup>("Info_Popup")!;
        popups.PushNavigationItem(help);
        // A tall window has less room.
        Host.ScreenSize = new(540, 960);
        help.ShowInformation(help.informationDatas[0].Name);
        Host.Run(0.5f);

        AssertRoom(help.informationDatas.SelectMany(static data => data.informationSteps), page => help.textDescription!.Text = "@" + page.stepDescription);
    }

    [Fact]
    public void Whatever_the_player_comes_to_own_has_room_for_its_name()
    {
        ScreenTable.EnterAcademy(Host);
        foreach (var item in InventoryDatabase.Inventories.SelectMany(static inventory => inventory.items)) item.SetAmount(1);
        ZTGameManager.MainHud.OpenItems();
        Host.Run(1);
        AssertRoom([PopupInventory.FoodTab, PopupInventory.FoodTab + 1], tab => Scenes.Find<PopupInventory>()!.SwitchToTab(tab));
    }

    private static IEnumerable<string> KeysIn(IEnumerable<string> sources, bool withLessons = true) =>
        sources.SelectMany(static source => NoteCall().Matches(source)).Where(call => withLessons || !call.Value.Contains("Note("))
            .SelectMany(static match => Quoted().Matches(match.Value)).Select(static quoted => quoted.Groups[1].Value)
            .Where(Localization.KeyExist).Distinct();

    /// <summary>Shows one after the other in every language.</summary>
    private void AssertRoom<T>(IEnumerable<T> texts, Action<T> show)
    {
        var faults = new List<string>();
        foreach (var language in TranslationTests.FinishedCodes)
        {
            Localization.Instance.SelectLanguage(language);
            foreach (var text in texts)
            {
                show(text);
                Host.Step();
                faults.AddRange(ScreenFaults.Of(null).Select(fault => $"{language}: {fault}"));
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [GeneratedRegex(@"(?<!SaveMessages\.)\b(Tell|TellInstead|ShowNote|Note|Announce)\([^;]*;")]
    private static partial Regex NoteCall();

    [GeneratedRegex("\"(\\w+)\"")]
    private static partial Regex Quoted();
}
