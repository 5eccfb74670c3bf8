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
        var near = Others().Where(other => other.held?.Room == room && MathF.Abs(other.currentPos.Y - middle.Y) < HeadHeight).Select(static other => other.currentPos.X).ToList();
        if (near.Count == 0) return middle;
        // Too near a station, an idol would sit down there.
        return Asides.Select(aside => middle with { X = middle.X + aside }).Where(place => place == middle || StationAt(place) is null)
            .MinBy(place => near.Sum(x => MathF.Pow(MathF.Max(0, HeadWidth - MathF.Abs(place.X - x)), 2)));
    }

    private IEnumerable<CharacterDragingController> Others()
    {
        var roster = ZTGameManager.UserIdolsManager;
        if (roster.playerAvatar is { } player && player != this) yield return player;
        foreach (var idol in roster.Idols)
            if (idol != this) yield return idol;
    }
}
