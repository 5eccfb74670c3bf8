using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// A head is wider than the step from one cell to the next, so neighbours stand at the far sides of their cells.
public partial class CharacterDragingController
{
    /// <summary>Heads that are this far apart, sideways or in depth, leave each other's faces free.</summary>
    private const float HeadWidth = 0.82f;
    internal const float HeadHeight = 1.1f;

    /// <summary>A head that is nearer than this sideways covers part of a face.</summary>
    internal const float FaceWidth = 0.7f;

    /// <summary>So far from its middle the feet are still on the cell.</summary>
    private const float MostAside = 0.36f;

    /// <summary>The nearest to the middle first.</summary>
    private static readonly float[] Asides = [0, -0.12f, 0.12f, -0.24f, 0.24f, -MostAside, MostAside];

    /// <summary>Where the character would be had it not stepped aside. (Its room rounds the place a little.)</summary>
    protected Vector3 OwnPlace =>
        held is var (room, area) && room.IsAlive() && Vector3.Distance(Object.WorldPosition, currentPos) < 0.001f ? Standing(room.Grid.CornerOf(area.Position)) : Object.WorldPosition;

    /// <summary>Where somebody stands or sits; nothing while in the air.</summary>
    private Vector3? Feet => held is not null ? currentPos : isOnFurniture ? Object.WorldPosition : null;

    /// <summary>Moves within the own cell, away from those who stand beside it now.</summary>
    internal void MakeRoom()
    {
        if (held is not var (room, area) || !room.IsAlive()) return;
        Object.WorldPosition = currentPos = FeetOn(area.Position, room);
        UpdatePosition();
    }

    /// <summary>Whoever stands on the cell already stays as he is.</summary>
    private Vector3 SettledOn(Cell cell, EditableRoom room)
    {
        var (middle, now) = (Standing(room.Grid.CornerOf(cell)), Object.WorldPosition);
        return MathF.Abs(now.Y - middle.Y) < 0.001f && MathF.Abs(now.X - middle.X) < MostAside + 0.001f ? middle with { X = now.X } : FeetOn(cell, room);
    }

    /// <summary>The place on a cell where the character covers least of the others.</summary>
    private Vector3 FeetOn(Cell cell, EditableRoom room)
    {
        var middle = Standing(room.Grid.CornerOf(cell));
        var near = Neighbours(cell, room);
        return Asides.Select(aside => middle with { X = middle.X + aside })
            .MinBy(place => near.Sum(other => MathF.Pow(MathF.Max(0, HeadWidth - GapTo(other, place, cell)), 2)));
    }

    /// <summary>Whether somebody on the cell would hide a face, or have the own one hidden, even when stepping aside.</summary>
    private bool IsCrowded(Cell cell, EditableRoom room)
    {
        var place = FeetOn(cell, room);
        return Neighbours(cell, room).Exists(other => GapTo(other, place, cell) < FaceWidth);
    }

    /// <summary>Whether an idol on the cell can talk to another.</summary>
    private bool HasCompany(Cell cell, EditableRoom room) => FeetOn(cell, room) is var place
        && Others().Any(other => other is RiroInteractionController { Feet: { } feet } && Vector3.Distance(feet, place) < RiroActivityController.TalkingDistance);

    /// <summary>Those who are not so far before or behind the cell that their heads don't matter.</summary>
    private List<CharacterDragingController> Neighbours(Cell cell, EditableRoom room)
    {
        var height = Standing(room.Grid.CornerOf(cell)).Y;
        return [.. Others().Where(other => other.currentRoom == room && other.Feet is { } feet && MathF.Abs(feet.Y - height) < HeadHeight)];
    }

    /// <summary>Nobody gains room by stepping past a neighbour.</summary>
    private static float GapTo(CharacterDragingController other, Vector3 place, Cell cell)
    {
        var gap = place.X - other.Feet!.Value.X;
        return other.held is var (_, area) && cell - area.Position is var apart && apart.X != apart.Y ? Math.Sign(apart.X - apart.Y) * gap : MathF.Abs(gap);
    }

    private IEnumerable<CharacterDragingController> Others()
    {
        var roster = ZTGameManager.UserIdolsManager;
        if (roster.playerAvatar is { } player && player != this) yield return player;
        foreach (var idol in roster.Idols)
            if (idol != this) yield return idol;
    }
}
