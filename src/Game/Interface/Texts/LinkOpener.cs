using Encore.Engine;

namespace Encore.Game;

/// <summary>Opens the web page that a link in the label beside it names, when the link is pressed and released.</summary>
public class LinkOpener : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IHasCursor
{
    public Label? textLabel;

    /// <summary>For <see cref="SetLinkColor"/>; by itself a link keeps the colour of its text.</summary>
    public Color hoveredColor = Color.Hex("#0059FF"), pressedColor = Color.Hex("#0000B7"), usedColor = Color.Hex("#FF00FF"),
        usedHoveredColor = Color.Hex("#FD5EFD"), usedPressedColor = Color.Hex("#CF00CF");

    private readonly HashSet<int> usedLinks = [];

    /// <summary>The pointer, while it is over the label.</summary>
    private PointerEvent? pointer;

    public int pressedLinkIndex { get; private set; } = -1;

    public int hoveredLinkIndex => pointer is null ? -1 : LinkUnder(pointer);

    public CursorShape Cursor => hoveredLinkIndex >= 0 ? CursorShape.Hand : CursorShape.Arrow;

    /// <summary>Answers what <see cref="ResetLinkColor"/> takes.</summary>
    public Color? SetLinkColor(int link, Color color) => textLabel?.SetLinkColor(link, color);

    public void ResetLinkColor(int link, Color? saved) => textLabel?.SetLinkColor(link, saved);

    public void OnPointerEnter(PointerEvent e) => pointer = e;

    public void OnPointerExit(PointerEvent e) => pointer = null;

    public void OnPointerDown(PointerEvent e) => pressedLinkIndex = LinkUnder(e);

    public void OnPointerUp(PointerEvent e)
    {
        var link = pressedLinkIndex;
        pressedLinkIndex = -1;
        if (link < 0 || e.IsDragging || link != LinkUnder(e)) return;
        usedLinks.Add(link);
        GoToWebsite.Leave(textLabel!.Links[link]);
    }

    protected override void OnCreate()
    {
        textLabel ??= Get<Label>();
        textLabel?.CatchesPointer = true;
    }

    protected override void OnDisable() => (pointer, pressedLinkIndex) = (null, -1);

    private int LinkUnder(PointerEvent e) => textLabel?.LinkIndexAt(e.PositionIn(textLabel.Object)) ?? -1;
}
