using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Keeps a popup's card in the middle of any window, clear of the counters at its top.</summary>
public sealed class CardPlace : Component
{
    internal const float HighestTop = 176;

    private const float UsualWidth = 1320, WidestTall = 1000, SideMargin = 80, LowerMargin = 40, Drop = 62;

    /// <summary>A tall window has room for a <see cref="Toast"/> below the card and the buttons on its lower edge.</summary>
    private const float NoteRoom = 180;

    /// <summary>What the title leaves free for the cross in the corner, and as much on its other side.</summary>
    private const float CrossRoom = 160;

    public float Width { get; set; } = UsualWidth;

    /// <summary>A card that grows with its content stops here.</summary>
    public float Widest { get; set; } = UsualWidth;

    /// <summary>0: as high as the column on the card makes it.</summary>
    public float Height { get; set; } = 760;

    /// <summary>The height in a tall window, where there is more room; 0: the same.</summary>
    public float TallHeight { get; set; }

    /// <summary>The width in a tall window; 0: the same.</summary>
    public float TallWidth { get; set; }

    /// <summary>From the top of the window to that of the card.</summary>
    public float Top { get; private set; }

    protected override void OnCreate() => Fit();

    protected override void OnResize() => Fit();

    /// <summary>Call it after a change of the sizes.</summary>
    public void Fit()
    {
        var window = Canvas.WindowSize;
        var place = Object.Layout ??= new RectLayout();
        var wanted = Height == 0 ? place.Size.Y : ByWindow.IsTall && TallHeight > 0 ? TallHeight : Height;
        // What lies on it is arranged for the narrowest tall windows.
        var width = !ByWindow.IsTall ? Width : TallWidth > 0 ? TallWidth : Math.Min(Width, WidestTall);
        var size = new Vector2(
            Math.Min(Math.Min(width, Widest), window.X - SideMargin),
            Height == 0 ? wanted : Math.Min(wanted, window.Y - HighestTop - LowerMargin));
        var top = (window.Y - size.Y) / 2 + Drop;
        Top = Math.Max(HighestTop, ByWindow.IsTall ? Math.Min(top, window.Y - size.Y - NoteRoom) : top);
        place.Size = size;
        place.Position = new Vector2(0, window.Y / 2 - Top - size.Y / 2);
        if (Object.Find("Ribbon")?.Get<Row>() is { } title)
            title.Largest = title.Largest with { X = size.X - (Object.Find("Close") is null ? 40 : CrossRoom) };
    }
}
