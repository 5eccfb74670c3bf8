using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Up to five things stand in one line, more of them in up to three rows.
public partial class BFD_Items
{
    private const float HighestCard = 520, Air = 22;

    public required SceneObject simpleSlotContainer, row1, row2, row3;
    public BFDItemSlot[] slots = [], slots1 = [], slots2 = [], slots3 = [];

    /// <summary>A star that fills a row up, so that its things stand between those of the row above.</summary>
    public required SceneObject WildCardSlotRow2, WildCardSlotRow3;

    private readonly List<BFDItemSlot> slotList = [];

    protected override void OnResize() => FillStage();

    /// <summary>The fewer things there are, the larger they show. In a tall window a row breaks into lines.</summary>
    private void FillStage()
    {
        if (slotList.Count == 0) return;
        var (stage, card) = (row1.Parent!, slotList[0].Size);
        var most = !ByWindow.IsTall ? slots1.Length : slotList.Count > 6 ? 4 : 3;
        var (across, high) = (0, 0);
        foreach (var row in (ReadOnlySpan<SceneObject>)[simpleSlotContainer, row1, row2, row3])
        {
            if (!row.Active) continue;
            var count = row.Children.Count(place => place.Get<BFDItemSlot>() is { } slot ? slotList.Contains(slot) : place.Active);
            var lines = (count + most - 1) / most;
            var grid = row.Get<Grid>()!;
            grid.Columns = (count + lines - 1) / lines;
            grid.CellSize = card;
            (across, high) = (Math.Max(across, grid.Columns), high + lines);
        }
        var needed = (card + new Vector2(Air)) * new Vector2(across, high);
        var room = new Vector2(Canvas.WindowSize.X * (ByWindow.IsTall ? 0.96f : 0.76f), stage.Size.Y);
        stage.Scale = new Vector2(Math.Min(HighestCard / card.Y, Math.Min(room.X / needed.X, room.Y / needed.Y)));
    }

    private void LayOut(int count)
    {
        foreach (var slot in (ReadOnlySpan<BFDItemSlot>)[.. slots, .. slots1, .. slots2, .. slots3]) slot.Clear();
        slotList.Clear();
        simpleSlotContainer.Active = count <= slots.Length;
        if (count <= slots.Length)
        {
            row1.Active = row2.Active = row3.Active = false;
            slotList.AddRange(slots.Take(count));
            return;
        }
        var (second, third) = (Math.Clamp(count - slots1.Length, 0, slots2.Length), Math.Max(0, count - slots1.Length - slots2.Length));
        row1.Active = true;
        row2.Active = second > 0;
        row3.Active = third > 0;
        WildCardSlotRow2.Active = second % 2 == 1;
        WildCardSlotRow3.Active = third > 0 && third % 2 == 0;
        slotList.AddRange(slots1.Take(count));
        slotList.AddRange(slots2.Take(second));
        slotList.AddRange(slots3.Take(third));
    }
}
