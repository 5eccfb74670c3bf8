/*
 * Turns a room plan into a tree of scene objects that the room's own components bring to life
 * later. Declare creates the grid and the room first, then hangs the same instances that the
 * room's fields refer to into the tree, so the logic and the picture share them. The walls come in
 * two halves, what is seen and what is touched, which go to different branches. Everything below
 * the root is placed relative to it; only the root knows the site.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Builds a room: floor, two walls, the grid and what the player can touch.</summary>
internal static class RoomTemplate
{
    /// <summary>Cells along each side; one drawing of floor and walls serves every room.</summary>
    private const int Cells = 10;

    /// <summary>
    /// EditableRoom.OnWall snaps points up to the same height, so the two values have to agree.
    /// </summary>
    private const float WallHeight = 3;

    /// <summary>Wall pieces hang on two rails, each one cell deep, so that one drawn for a wall cannot land on the other.</summary>
    private static readonly int[] Rails = [1, 3];

    /// <param name="plan">The room.</param>
    /// <param name="academy">Where it stands.</param>
    public static SceneObject Declare(RoomPlan plan, AcademyPlan academy)
    {
        // The position of the plan in the list picks the site, so reordering the rooms moves them.
        var site = AcademyPlan.SiteOf(academy.rooms.IndexOf(plan));
        var grid = new DiamondGrid();
        var room = new EditableRoom
        {
            roomBaseSorting = AcademyGrounds.OrderAt(site),
            grid = grid,
            floor = new(),
            backWallsSorting = new(),
            frontWallsSorting = new(),
            mainTilemap = PaintFloor(),
            wallTilemap = PaintWalls(),
            // Over the carpets, under the furniture.
            freeTilemap = new() { SortingLayer = "Carpets", SortingOrder = 9999 },
            selectionTilemap = new() { SortingLayer = "Carpets", SortingOrder = 10000 },
            wallPlaceables = new("WallPlaceables"),
            floorPlaceables = new("FloorPlaceables"),
            minGridLimit = Marker(grid, new Cell(0, 0)),
            maxGridLimit = Marker(grid, new Cell(Cells - 1, Cells - 1)),
        };
        // This is the name of the saved variable, not its content; two plans with the same name
        // would share one record.
        var layout = new RoomLayoutConfig { roomDataJson = plan.LayoutVariable };
        var left = Wall(plan, EditableWall.Wall.BackLeft, "left");
        var right = Wall(plan, EditableWall.Wall.BackRight, "right");
        // RoomLayoutConfig.OnCreate reads the walls that EditableRoom.OnCreate gathers, so the
        // room has to be created first. The room also takes the parent of the first collider it
        // finds as its Colliders object, so no other collider may come before those.
        var o = new SceneObject("Room")
        {
            Components = { grid, room, layout, new RoomTrashController() },
            Children =
            {
                new SceneObject("Floor") { Components = { room.floor }, Children = { Picture("shade_floor") } },
                new SceneObject("BackWalls") { Components = { room.backWallsSorting }, Children = { left.Paper, right.Paper } },
                new SceneObject("FrontWalls") { Components = { room.frontWallsSorting } }.With([.. academy.Art.Skirts.Select(Picture)]),
                room.wallPlaceables,
                room.floorPlaceables.With(
                    new SceneObject("FreeCells") { Components = { room.freeTilemap } },
                    new SceneObject("Selection") { Components = { room.selectionTilemap } }),
                new SceneObject("MainTilemap") { Components = { room.mainTilemap } },
                new SceneObject("WallTilemap") { Components = { room.wallTilemap } },
                room.minGridLimit,
                room.maxGridLimit,
                new SceneObject("Colliders")
                {
                    Children =
                    {
                        new SceneObject("Floor") { Layer = Layers.Find(WorldLayers.Floor), Components = { new PolygonCollider { Points = [new(0, 0), new(5, 2.5f), new(0, 5), new(-5, 2.5f)] } } },
                        left.Area,
                        right.Area,
                    },
                },
            },
        };
        foreach (var piece in plan.pieces)
        {
            // The layout reads the marker's world position, so it must hang in the tree to include
            // the site.
            var marker = Marker(grid, new Cell(piece.x, piece.y));
            o.Children.Add(marker);
            // Used only while the save is empty; later changes to the plan do not reach a room
            // already saved.
            layout.starDatas.Add(new() { Position = marker, ID = piece.item!.id, Orientation = (int)piece.facing });
        }
        // The room finds its activity by searching its parents, hence the controller on the root.
        return new SceneObject($"{plan.id}") { Position = new(site, 0), Components = { new NActivityController() }, Children = { o } };
    }

    private static Tilemap PaintFloor()
    {
        var map = new Tilemap();
        // Covers cells 0 to 9 both ways, the same range that the two limit markers span.
        map.Fill(new CellBox(0, 0, Cells, Cells), new Tile("Floor"));
        return map;
    }

    private static Tilemap PaintWalls()
    {
        var map = new Tilemap();
        var painted = new Tile("Wall");
        // Shifting both coordinates by the rail lifts the strip up the wall. Rail 1 gives the
        // right wall x 11 with y 1 to 10, rail 3 x 13 with y 3 to 12; the left wall swaps x and y.
        // EditableRoom.OnWall computes the same cells.
        foreach (var rail in Rails)
        {
            map.Fill(new CellBox(Cells + rail, rail, 1, Cells), painted);
            map.Fill(new CellBox(rail, Cells + rail, Cells, 1), painted);
        }
        return map;
    }

    private static SceneObject Marker(DiamondGrid grid, Cell cell) => new("Marker") { Position = new(grid.LocalCornerOf(cell), 0) };

    private static SceneObject Picture(string name)
    {
        var piece = SceneryArt.Current.Room.Entry(name, "art/world/scenery.json: room");
        return new SceneObject(name) { Position = new(piece.Place, 0), Components = { new SpriteRenderer { Picture = piece.Picture } } };
    }

    private static (SceneObject Paper, SceneObject Area) Wall(RoomPlan plan, EditableWall.Wall position, string side)
    {
        var shade = Picture($"shade_wall_{side}");
        var highlight = Picture($"wall_{side}_highlight");
        highlight.Active = false;
        // The paper borrows the shade's position, as PictureFor yields a picture without a place.
        // A new save holds no paper for single walls, so this one stays until another is chosen.
        var paper = new SceneObject($"Wall_{side}")
        {
            Position = shade.Position,
            Components = { new SpriteRenderer { Picture = plan.wallpaper?.PictureFor(position) }.As(out var renderer) },
        };
        var group = new SceneObject($"Wall {side}") { Children = { paper, shade, highlight } };
        var sign = position == EditableWall.Wall.BackLeft ? -1 : 1;
        // For the left wall the outline runs (-5, 2.5), (0, 5), (0, 8), (-5, 5.5); its lower edge
        // is the back edge of the floor collider.
        var (near, far, up) = (new Vector2(5 * sign, 2.5f), new Vector2(0, 5), new Vector2(0, WallHeight));
        var area = new SceneObject($"Wall{position}")
        {
            Layer = Layers.Find(WorldLayers.Walls),
            Components =
            {
                new PolygonCollider { Points = [near, far, far + up, near + up] },
                new EditableWall
                {
                    wall = renderer, wallsGradient = shade.Get<SpriteRenderer>(), highlight = highlight, wallPosition = position, currentWallpaper = plan.wallpaper,
                },
            },
        };
        return (group, area);
    }
}
