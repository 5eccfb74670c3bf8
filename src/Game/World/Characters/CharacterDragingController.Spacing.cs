using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// A head is wider than the step from one cell to the next, so neighbours stand at the far sides of their cells.
public partial class CharacterDragingController
{
    /// <summary>Heads that are this far apart, sideways or in depth, leave each other's faces free.</summary>
    private const float HeadWidth = 0.82f, HeadHeight = 1.1f;

    /// <summary>So far from its middle the feet are still on the cell.</summary>
    private const float MostAside = 0.36f;

    /// <summary>The nearest to the middle first.</summary>
    private static readonly float[] Asides = [0, -0.12f, 0.12f, -0.24f, 0.24f, -MostAside, MostAside];

    /// <summary>Where the character would be had it not stepped aside.</summary>
    protected Vector3 OwnPlace =>
        held is var (room, area) && room.IsAlive() && Object.WorldPosition == currentPos ? Standing(room.Grid.CornerOf(area.Position)) : Object.WorldPosition;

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
        var near = Others().Where(other => other.held?.Room == room && MathF.Abs(other.currentPos.Y - middle.Y) < HeadHeight).ToList();
        return Asides.Select(aside => middle with { X = middle.X + aside })
            .MinBy(place => near.Sum(other => MathF.Pow(MathF.Max(0, HeadWidth - Gap(place, other)), 2)));

        // Nobody gains room by stepping past a neighbour.
        float Gap(Vector3 place, CharacterDragingController other)
        {
            var (apart, gap) = (cell - other.held!.Value.Area.Position, place.X - other.currentPos.X);
            return apart.X == apart.Y ? MathF.Abs(gap) : Math.Sign(apart.X - apart.Y) * gap;
        }
    }

    private IEnumerable<CharacterDragingController> Others()
    {
        var roster = ZTGameManager.UserIdolsManager;
        if (roster.playerAvatar is { } player && player != this) yield return player;
        foreach (var idol in roster.Idols)
            if (idol != this) yield return idol;
    }
}
