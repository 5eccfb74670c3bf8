using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>The menus over people and furniture in an academy whose rooms are all open, in the language with the longest names.</summary>
public sealed class MenuPlaceTests : GameRun
{
    private readonly List<PointerHit> hits = [];
    private readonly List<Rect> names = [];
    private readonly List<string> faults = [];

    private static CameraController View => ZTGameManager.CameraController;

    private static List<EditableRoom> Rooms => ZTGameManager.DecorationManager.RoomsInHouse;

    private void Enter(float width, float height)
    {
        Host.ScreenSize = new(width, height);
        SaveManager.SetPersistentVariable(SaveVariables.StarterPackClaimed, true);
        Scenes.Load(AcademyScene.Name);
        Host.Run(4, 0.05f);
        foreach (var room in ZTGameManager.VizevazManager.CurrentVizevazData.myRooms) ZTGameManager.RoomsManager.UnlockManualRoom(room);
        SaveReplacement.Reload();
        Assert.True(Host.RunUntil(static () => !SaveReplacement.IsUnderWay));
        Host.Run(3, 0.05f);
        Zevra.PopUp!.CloseAll();
        Host.Run(1, 0.05f);
        Localization.Instance.SelectLanguage("de");
        ZTGameManager.MainHud.PopUpInfo.Tell("Care_NoStation", seconds: 600);
    }

    /// <summary>Each button must show whole, with its name apart from the others', and take a press.</summary>
    private void Look(SceneObject menu, string where)
    {
        names.Clear();
        var window = new Rect(Vector2.Zero, Device.ScreenSize);
        foreach (var button in menu.Children.Where(static button => button.Active))
        {
            var label = button.Children[1].Get<Label>()!;
            var name = ScreenPoints.AreaOf(label.Object, new Rect(label.Object.LocalRect.Center - label.TextSize / 2, label.TextSize));
            hits.Clear();
            PointerEvents.Current!.FindUnder(ScreenPoints.MiddleOf(button.Children[0]), hits);
            if (!window.Contains(name.Min) || !window.Contains(name.Max)) faults.Add($"{where}: {button.Name} leaves the window, {name}");
            else if (names.Exists(name.Overlaps)) faults.Add($"{where}: {button.Name} runs into its neighbour");
            else if (hits is not [var front, ..] || !IsIn(front.Object, button)) faults.Add($"{where}: {button.Name} lies under {hits.FirstOrDefault().Object?.Name}");
            names.Add(name);
        }

        static bool IsIn(SceneObject? o, SceneObject button) => o is not null && (o == button || IsIn(o.Parent, button));
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1080, 1920)]
    [InlineData(1440, 1080)]
    public void Whoever_stands_in_a_corner_has_a_menu_that_can_be_read_and_pressed(float width, float height)
    {
        Enter(width, height);
        foreach (var room in Rooms)
        {
            var (min, max) = (room.MinGridLimit, room.MaxGridLimit);
            foreach (var cell in (Cell[])[min, max, new(min.X, max.Y), new(max.X, min.Y)])
            {
                foreach (var person in (CharacterDragingController[])[ZTGameManager.UserIdolsManager.Idols.First(), ZTGameManager.UserIdolsManager.playerAvatar!])
                {
                    // Whatever stands there: nobody may be sent to another place.
                    room.ClearArea(new CellBox(cell, new Cell(1, 1, 1)), PlaceableType.Floor);
                    person.ForcePointPlace(cell, room);
                    Assert.Equal(cell, person.ItemArea.Position);
                    var (place, menus) = (person.Object.WorldPosition, person.optionsController!);
                    person.ExecuteTap();
                    Host.Run(1.3f, 0.1f);
                    Look(menus.optionsMenu!, $"{person.Name} at {place}, tapped");
                    // Around the one whose menu it is, and not beside.
                    Assert.Equal(place.X, menus.optionsMenu!.WorldPosition.X, 0.15f);
                    menus.CloseOptionsHard();
                    // Put down at the upper left of the window and at the lower right.
                    foreach (var side in (float[])[-0.45f, 0.45f])
                    {
                        View.Center(place + new Vector3(-side, side, 0) * new Vector3(View.FreeView.Size, 0));
                        Host.Run(0.7f, 0.1f);
                        person.OnStartDrag(place);
                        person.OnEndDrag();
                        Host.Run(1.3f, 0.1f);
                        Look(menus.movementMenu!, $"{person.Name} at {place}, put down");
                        person.ExitDragMode();
                    }
                }
            }
        }
        Assert.Empty(faults);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1080, 1920)]
    public void The_buttons_around_somebody_leave_the_face_free_however_near_the_view_is(float width, float height)
    {
        Enter(width, height);
        View.Zoom(View.maxZoom);
        var idol = ZTGameManager.UserIdolsManager.Idols.First();
        var figure = idol.Object.GetInChildren<CharacterFigure>()!;
        foreach (var room in Rooms)
        {
            var cell = room.MaxGridLimit;
            room.ClearArea(new CellBox(cell, new Cell(1, 1, 1)), PlaceableType.Floor);
            idol.ForcePointPlace(cell, room);
            idol.ExecuteTap();
            Host.Run(1.3f, 0.1f);
            var face = figure.Object.ToScreen(figure.Head);
            foreach (var button in idol.optionsController!.optionsMenu!.Children)
                if (ScreenPoints.AreaOf(button, Kit.WorldButtonArea).Contains(face)) faults.Add($"{button.Name} in {room.Name}, {idol.Object.WorldPosition}");
            idol.optionsController.CloseOptionsHard();
        }
        Assert.Empty(faults);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1080, 1920)]
    [InlineData(1440, 1080)]
    public void The_buttons_over_every_piece_can_be_read_and_pressed(float width, float height)
    {
        Enter(width, height);
        ZTGameManager.MainHud.OpenDecorationPopup();
        foreach (var room in Rooms)
        {
            View.Center(room.Object.WorldPosition + CameraController.OverRoom);
            Host.Run(1, 0.1f);
            foreach (var piece in room.Object.GetAllInChildren<PlaceableDecorationItemController>())
            {
                piece.OnTap();
                Host.Run(0.2f, 0.1f);
                Look(piece.Object.FindDeep("Row")!, $"{piece.itemData!.Name} in {room.Name}");
            }
        }
        Assert.Empty(faults);
    }
}
