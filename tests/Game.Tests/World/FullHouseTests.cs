using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests.World;

/// <summary>The player furnishes until there is no room left, and all still live there.</summary>
public sealed class FullHouseTests : IDisposable
{
    private readonly Computer computer = new();

    private static UserIdolsManager Roster => ZTGameManager.UserIdolsManager;

    private static DecorationManager House => ZTGameManager.DecorationManager;

    private static string? Note => ZTGameManager.MainHud.PopUpInfo.tmpro!.Text;

    private static List<RoomTrash> Litter => Scenes.FindAll<RoomTrash>();

    /// <summary>Enters an academy that was filled with one kind of furniture and left.</summary>
    private void Fill(string piece, Action? before = null)
    {
        computer.Start(inAcademy: true).Run(3);
        ZTGameManager.MainHud.OpenDecorationPopup();
        while (Add(piece)) House.DeselectCurrentPlaceable();
        Assert.Equal("@InfoLimitFurniture", Note);
        computer.Host.Run(6);
        StopDecorating();
        before?.Invoke();
        computer.Start(inAcademy: true).Run(3);
    }

    private static bool Add(string piece) =>
        House.QuickPlaceFurnitureInHouse(((PlaceableDecorationItemData)DecorationItemsDatabase.GetItemByName(piece)!).ItemController!) is not null;

    private void StopDecorating()
    {
        Zevra.PopUp!.CloseAll();
        computer.Host.Run(1);
        Assert.False(DecorationManager.IsDecorating);
    }

    private static void AssertAllAreThere()
    {
        Assert.All(Roster.MyIdols, static idol => Assert.True(idol.isAtHome));
        var people = Scenes.FindAll<CharacterDragingController>();
        Assert.Equal(3, people.Count);
        Assert.Equal(3, people.Select(static person => (person.currentRoom, person.ItemArea.Position)).Distinct().Count());
        Assert.NotEqual("@InfoAvatarStation", Note);
    }

    [Theory]
    [InlineData("Chair"), InlineData("Microphone")]
    public void Between_stations_with_their_litter(string piece)
    {
        Fill(piece);
        AssertAllAreThere();
        Assert.NotEmpty(Litter);
    }

    [Fact]
    public void Where_the_last_floor_was_full_of_litter()
    {
        Fill("Plant", static () => House.RoomsInHouse[0].LayoutConfig.UpdateTrash(9));
        AssertAllAreThere();
        // The third lies where another idol could live.
        Assert.Equal((3, 3), (Litter.Count, PlainRecord.Read<RoomData>(House.RoomsInHouse[0].LayoutConfig.RoomDataJson).trashOnFloor));
    }

    [Fact]
    public void Again_after_an_earlier_version_has_sent_them_away()
    {
        Fill("Chair", static () =>
        {
            foreach (var idol in Roster.MyIdols) idol.MoveAtHome(false);
            Roster.SaveProgress();
        });
        AssertAllAreThere();
    }

    [Fact]
    public void After_their_work()
    {
        Fill("Microphone");
        var station = Scenes.FindAll<InteractionFurniture>().First(static station => station.Type != StationType.None);
        Roster.Idols.First().InstantMoveToFurniture(station);
        computer.Host.Run(1);
        station.FinishInteraction();
        computer.Host.Run(5);
        AssertAllAreThere();
    }

    /// <summary>Rooms of earlier versions hold more than is allowed now.</summary>
    [Fact]
    public void Who_finds_no_place_says_why_and_comes_back_when_furniture_goes()
    {
        Fill("Plant");
        var room = House.RoomsInHouse[0];
        ZTGameManager.MainHud.OpenDecorationPopup();
        foreach (var litter in Litter) room.Get<RoomTrashController>()!.GiveWay();
        foreach (var cell in room.mainTilemap.Cells.Where(cell => room.CanTakeArea(new CellBox(cell, new Cell(1, 1, 1)), PlaceableType.Floor)).Skip(1)) Put(cell);
        StopDecorating();

        computer.Start(inAcademy: true).Run(3);
        Assert.Equal("@InfoLimitFurniture", Note);
        var away = Roster.MyIdols.First(static idol => !idol.isAtHome);
        computer.Host.Run(5);
        // Once by itself, and whenever the player asks.
        foreach (var isAsked in (bool[])[false, true])
        {
            Roster.SwitchRiroInHome(away.id, inHome: true, force: false, menu: isAsked);
            computer.Host.Run(0.5f);
            Assert.Equal((isAsked, false), (ZTGameManager.MainHud.PopUpInfo.isEnabled, away.isAtHome));
        }
        computer.Host.Run(5);
        // New wishes are no news about the floor.
        away.GiveLoveUp(1);
        var here = Roster.MyIdols.Find(static idol => idol.isAtHome)!;
        here.loveLevel = 1;
        ZTGameManager.RequestManager.ReloadRequest();
        computer.Host.Run(0.5f);
        Assert.False(ZTGameManager.MainHud.PopUpInfo.isEnabled);
        // Nor does a story that nobody can hear now keep the others' waiting.
        Assert.Equal([here.id], ZTGameManager.RequestManager.currentRequest.Where(static wish => wish.Type == RequestTypes.Story).Select(static wish => wish.CharacterID));
        TrashHint.Show();
        Assert.Equal("@Trash_NoFloor", Note);

        ZTGameManager.MainHud.OpenDecorationPopup();
        foreach (var plant in Scenes.FindAll<PlaceableDecorationItemController>().Where(static piece => piece.itemData!.Name == "Plant").Take(9)) plant.StorePlaceable();
        StopDecorating();
        AssertAllAreThere();
        computer.Host.Run(15);
        Assert.NotEmpty(Litter);

        void Put(Cell cell) => House.RoomsInHouse[0].LoadPlaceables(
            [new PlaceableData { id = DecorationItemsDatabase.GetItemByName("Plant")!.id, position = House.RoomsInHouse[0].Grid.CornerOf(cell).AsVector2() }]);
    }

    public void Dispose() => computer.Dispose();
}
