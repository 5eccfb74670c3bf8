using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// How the piece is drawn.
public sealed partial class PlaceableDecorationItemController
{
    private static readonly Color Grey = new(0.5f, 0.5f, 0.5f);

    private readonly List<CharacterFigure> greyedIdols = [];
    private bool isGrey;

    private Vector2 RestingScale => IsMirrored ? defaultScale * new Vector2(-1, 1) : defaultScale;

    private Cell SizeOf(Orientation orientation)
    {
        var size = InitialItemArea.Size;
        return orientation is Orientation.Left or Orientation.Right ? new Cell(size.Y, size.X, size.Z) : size;
    }

    /// <summary>Turns the piece without asking for room: its picture and the size of its footprint.</summary>
    internal void Face(Orientation orientation)
    {
        currentOrientation = orientation;
        itemArea = itemArea with { Size = SizeOf(orientation) };
        var showsFront = orientation is Orientation.Front or Orientation.Left || OnlyFront;
        frontContainer!.Active = showsFront;
        backContainer?.Active = !showsFront;
        shimmer?.Picture = PictureInSight;
        Mirror();
    }

    /// <summary>Hangs a wall piece on the right wall or, mirrored, on the left one.</summary>
    public void FlipWallDeco(bool mirror)
    {
        var size = InitialItemArea.Size;
        currentOrientation = mirror ? Orientation.Back : Orientation.Front;
        itemArea = itemArea with { Size = mirror ? new Cell(size.Y, size.X, size.Z) : size };
        Mirror();
    }

    private void Mirror()
    {
        Object.StopTween(TweenKind.Scale);
        Object.Scale = RestingScale;
        // The buttons must read the right way round.
        SelectionCanvas?.Object.Scale = new Vector2(IsMirrored ? -1 : 1, 1);
    }

    /// <summary>Lifts the piece over everything, menus included, while it is in the player's hand.</summary>
    public void SortOverUI(bool hovering)
    {
        if (hovering) Object.SetParent(ActivitiesLoader.Root, keepWorldPlace: true);
        var layer = hovering ? "OverUI" : PlaceableType == PlaceableType.Carpet ? "Carpets" : "Furniture";
        foreach (var slice in frontSlices) slice.SortingLayer = layer;
        foreach (var slice in backSlices) slice.SortingLayer = layer;
        frontPivotsContainer?.SortingLayer = layer;
        backPivotsContainer?.SortingLayer = layer;
    }

    /// <summary>Each strip lies as far behind as the cell that it stands on; people on the piece are in front of it.</summary>
    public void SetSorting()
    {
        var highest = 0;
        for (var i = 0; i < frontSlices.Count; i++)
        {
            var order = currentRoom!.SortingOrderOf(CellOfSlice(i));
            highest = Math.Max(highest, order);
            frontSlices[i].SortingOrder = order;
            if (i < backSlices.Count) backSlices[i].SortingOrder = order;
        }
        frontPivotsContainer?.SortingOrder = highest + 1;
        backPivotsContainer?.SortingOrder = highest + 1;
    }

    /// <summary>From the left to the right corner along the near edges; mirrored, from the right to the left along the far ones.</summary>
    private Cell CellOfSlice(int slice)
    {
        var (width, depth) = (itemArea.Size.X, itemArea.Size.Y);
        return itemArea.Position + (IsMirrored
            ? new Cell(Math.Clamp(width - 1 - (slice - (depth - 1)), 0, width - 1), Math.Min(slice, depth - 1))
            : new Cell(Math.Clamp(slice - (depth - 1), 0, width - 1), Math.Max(depth - 1 - slice, 0)));
    }

    /// <summary>Lets the piece land with a squash and a puff.</summary>
    public void PlaceFeedback()
    {
        if (!IsDecorating || isLifted) return;
        Log.Info("PlaceFeedback");
        PlaySound("SFX_Item_Place2");
        Object.StopTween(TweenKind.Scale);
        Object.Scale = RestingScale;
        Object.ScaleTo(RestingScale * new Vector2(1, 1.05f), 0.3f, Easing.OutBack).Then(() =>
        {
            ZTGameManager.Instance?.particlesManager.OrNone()?.PlayParticleInPos("VFX_Land", Object.WorldPosition);
            Object.ScaleTo(RestingScale, 0.1f, Easing.OutExpo);
        });
    }

    public void ChangeBaseColor(Color color)
    {
        foreach (var picture in sliceRenderers) picture.Tint = color;
    }

    /// <summary>Greys a station and its idols while the player decorates: it cannot be moved.</summary>
    public void SwitchEditMode(bool on)
    {
        if (isGrey) ChangeBaseColor(Color.White);
        foreach (var idol in greyedIdols) idol.Tint = Color.White;
        greyedIdols.Clear();
        isGrey = on && IsStationInUse;
        if (!isGrey) return;

        ChangeBaseColor(Grey);
        foreach (var activity in interaction!.CurrentIdolsActivity)
            if (activity.IsAlive() && activity.Object.GetInChildren<CharacterFigure>(includeInactive: true) is { } figure) greyedIdols.Add(figure);
        foreach (var idol in greyedIdols) idol.Tint = DecorationManager.Instance!.BlockColor;
    }
}
