using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// A text, shaped and broken into lines once and then only drawn. Understands the rich-text tags listed in
/// <c>docs/architecture.md</c>: colour, size, bold, inline pictures, links, and animated effects.
/// </summary>
public sealed class TextBlock : IDisposable
{
    /// <param name="text">The text with its tags.</param>
    /// <param name="style">How letters without tags look.</param>
    /// <param name="width">Lines break here; 0 or less: only at line breaks.</param>
    /// <param name="richText">False shows tags as they are written, for text that players typed.</param>
    public TextBlock(string text, TextStyle style, float width = 0, bool richText = true) => throw new NotImplementedException();

    /// <summary>Size of the laid-out lines.</summary>
    public Vector2 Size => throw new NotImplementedException();

    /// <summary>How many letters and inline pictures there are to reveal.</summary>
    public int Length => throw new NotImplementedException();

    /// <summary>Only so many letters show; for texts that type themselves.</summary>
    public int Revealed { get; set; } = int.MaxValue;

    /// <summary>True if some letters move, so that the text must be drawn anew each frame.</summary>
    public bool IsAnimated => throw new NotImplementedException();

    /// <summary>Id of the link under a point (from the upper left corner, y downwards), or null.</summary>
    public string? LinkAt(Vector2 point) => throw new NotImplementedException();

    /// <summary>Where the caret stands before the letter with that index (from the upper left corner, y downwards).</summary>
    public Rect CaretAt(int index) => throw new NotImplementedException();

    /// <summary>Index of the letter boundary nearest to a point.</summary>
    public int IndexAt(Vector2 point) => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}
