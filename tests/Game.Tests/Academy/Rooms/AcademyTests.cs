using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class AcademyTests : AcademyRun
{
    private readonly VizevazManager academies;
    private readonly VizevazData campus, harbour;

    public AcademyTests()
    {
        academies = Game.vizevazManager!;
        academies.academiesDatas = [.. Assets.All<VizevazData>("Vizevaz").OrderBy(static a => a.VizevazID)];
        (campus, harbour) = (academies.academiesDatas[0], academies.academiesDatas[1]);
    }

    private static void Save(string record) => SaveManager.SetPersistentVariable(SaveVariables.Academies, record);

    [Fact]
    public void A_new_player_owns_the_first_academy()
    {
        academies.Initilize();
        Assert.Equal((campus, 3), (academies.CurrentVizevazData, academies.CurrentVizevazID));
        Assert.Equal((true, false), (campus.IsPurchased, harbour.IsPurchased));
        Assert.Equal("""{"academies":["campus"],"currentVizevaz":3}""", SaveManager.GetPersistentVariable(SaveVariables.Academies, ""));
    }

    [Theory]
    [InlineData("""{"academies":["","harbour"],"currentVizevaz":4}""", 4)]
    [InlineData("""{"academies":["harbour"],"currentVizevaz":77}""", 3)]
    [InlineData("""{"academies":["harb""", 3)]
    public void Whatever_was_saved_leads_into_an_academy(string saved, int shown)
    {
        Save(saved);
        academies.Initilize();
        Assert.Equal((shown, shown), (academies.CurrentVizevazID, academies.CurrentVizevazData.VizevazID));
        Assert.DoesNotContain("", academies.VizevazSave.Academies);
        Assert.True(campus.IsPurchased);
    }

    [Fact]
    public void A_gift_opens_an_academy_with_its_first_room()
    {
        academies.Initilize();
        Game.roomsManager!.Initialize();
        Assert.Equal((2 + 1, 3), (campus.CurrentLimitIdols, harbour.CurrentLimitIdols));
        academies.UnlockVizevaz(harbour);
        academies.UnlockVizevaz(harbour);
        academies.UnlockVizevaz(campus);
        Assert.Equal(["campus", "harbour"], academies.VizevazSave.Academies);
        Assert.Equal(3 + 1, harbour.CurrentLimitIdols);
        Assert.Single(Host.Entries, static entry => entry.Text.StartsWith("VizevazPurchase", StringComparison.Ordinal));
    }

    [Fact]
    public void The_next_academy_waits_for_all_rooms_unless_it_comes_by_itself()
    {
        Assert.True(harbour.PreRoomFinished);
        academies.autoTransition = false;
        foreach (var room in campus.myRooms)
        {
            Assert.False(harbour.PreRoomFinished);
            Game.roomsManager!.UnlockManualRoom(room);
        }
        Assert.True(harbour.PreRoomFinished && campus.PreRoomFinished);
        Assert.Equal((false, null, campus), (harbour.IsUnlocked, campus.PrevRoom, harbour.PrevRoom));
        harbour.vizevazInventory!.SetAmount(1);
        Assert.True(harbour.IsUnlocked);
    }

    [Fact]
    public void Furniture_in_other_academies_counts_and_is_cleared_once_in_old_saves()
    {
        var (chair, paper, floor) = (Item("ChairSky"), Item("WallTiles"), Item("FloorTiles"));
        var layout = AcademyPlan.FindRoom(4002)!.LayoutVariable;
        SaveManager.SetPersistentVariable(layout, PlainRecord.Write(new RoomData
        {
            floorID = floor.id,
            wallID = paper.id,
            backLeftWallID = paper.id,
            placeables = [new() { id = chair.id }, new() { id = chair.id }],
        }));
        Assert.Equal((2, 2, 0), (Count(chair), Count(paper), Count(floor)));

        Save("""{"academies":["campus","harbour"],"currentVizevaz":4}""");
        academies.Initilize();
        Assert.Equal(0, Count(chair));
        Assert.Equal(2, harbour.GetItemsInVizevaz(chair, true));

        SaveManager.SetPersistentVariable(SaveVariables.RoomsCleared, false);
        Save("""{"academies":["campus","harbour"],"currentVizevaz":3}""");
        academies.Initilize();
        Assert.Equal(2010, PlainRecord.Read<RoomData>(SaveManager.GetPersistentVariable(layout, "")).floorID);
        Assert.Equal(0, Count(chair));
        Assert.True(SaveManager.GetPersistentVariable(SaveVariables.RoomsCleared, false));

        int Count(DecorationItemData item) => academies.GetItemsInAllAcademies(item, item is PlaceableDecorationItemData);
    }

    private static DecorationItemData Item(string name) => DecorationItemsDatabase.GetItemByName(name)!;

    /// <summary>Whoever adds an academy or a room must do it in all these places.</summary>
    [Fact]
    public void Every_room_can_be_bought_shown_and_saved()
    {
        Assert.NotEmpty(academies.academiesDatas);
        foreach (var academy in academies.academiesDatas)
        {
            Assert.NotNull(NActivityDatabase.Instance!.GetSceneById(academy.VizevazID));
            Assert.Equal(academy.plan!.rooms.Select(static room => room.id), academy.myRooms.Select(static room => room.localID));
            foreach (var room in academy.myRooms)
            {
                Assert.NotNull(NActivityDatabase.Instance.GetActivityById(room.localID)!.ActivityController);
                Assert.NotNull(Assets.Load<NStoreObject>("Stores/Rooms").GetProductByInventoryID(room.parentInventory!.id, room.id, out _));
                Assert.True(room.furnitureSetToUnlock.Count == 0 || room.representativeDecoItem is not null);
                Assert.Contains(room.keyName, Localization.GetKeys());
                Assert.All(room.unloackeablesInv, static gift => Assert.Equal(1, gift.topAmount));
            }
        }
    }
}
