using Encore.Engine;

namespace Encore.Game;

/// <summary>Lets the picture of a <see cref="RawImage"/> pass by, for backgrounds that never stand still.</summary>
public class RawImageScroll : Component
{
    /// <summary>Pictures per second.</summary>
    public float xSpeed, ySpeed;

    private RawImage? rawImage;

    protected override void OnCreate()
    {
        rawImage = Get<RawImage>();
        if (rawImage is not null) StartRoutine(Scroll(rawImage));
    }

    private IEnumerator<Wait> Scroll(RawImage image)
    {
        var (x, y) = (0f, 0f);
        while (Enabled)
        {
            // Whole pictures do not show, and small numbers stay exact.
            x = (x + Time.Delta * xSpeed) % 1;
            y = (y + Time.Delta * ySpeed) % 1;
            image.Part = new Rect(x, y, image.Part.Width, image.Part.Height);
            yield return Wait.NextFrame;
        }
    }
}
