using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A line that runs through its place, over and over, if it is too long for it even a little smaller; else it stands still.</summary>
public class ScrollingText : Component
{
    /// <summary>Between the end of the text and its next beginning.</summary>
    private const float Gap = 80;

    public required Label textScoll;

    /// <summary>Follows the text; it lies in the text's object.</summary>
    public required Label cloneText;

    /// <summary>Units a second.</summary>
    public float speedScroll = 70;

    /// <summary>Above 0 the place is as wide as its text, up to this.</summary>
    public float Widest;

    private (string Text, float Width, float Room) fitted;
    private float scrolled;

    public bool IsScrolling => cloneText.Object.Active;

    protected override void OnEnable() => fitted = default;

    protected override void OnLateUpdate()
    {
        var width = textScoll.PreferredSize.X;
        if (Widest > 0) Object.Layout!.Size = Object.Layout.Size with { X = Math.Min(width, Widest) };
        var room = Widest > 0 ? Widest : Object.Size.X;
        if (fitted != (textScoll.Text, width, room)) Fit(width, room);
        if (!IsScrolling) return;
        scrolled += speedScroll * Time.RealDelta;
        if (scrolled >= width + Gap) scrolled = 0;
        textScoll.Object.Position = new Vector3(-scrolled, 0, 0);
    }

    private void Fit(float width, float room)
    {
        fitted = (textScoll.Text, width, room);
        scrolled = 0;
        cloneText.Object.Active = width * Label.SmallestShrink > room;
        // Outlines may reach over the edges of a text that stands.
        Get<ClipArea>()?.Enabled = IsScrolling;
        textScoll.Object.Position = default;
        textScoll.Object.Layout = IsScrolling ? Place.LeftStrip(0, width) : Place.Fill();
        (cloneText.Text, cloneText.Style, cloneText.Object.Layout) = (textScoll.Text, textScoll.Style, Place.LeftStrip(width + Gap, width));
    }
}
