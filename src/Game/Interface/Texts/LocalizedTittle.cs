using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows a title that is a picture, a second after its screen.</summary>
public class LocalizedTittle : Component
{
    public required Image picture;

    /// <summary>Only the first is shown.</summary>
    public List<Picture?> Tittles = [];

    protected override void OnStart() => Delay(Show, 1);

    private void Show()
    {
        if (Tittles is [{ } first, ..]) picture.Picture = first;
        else picture.Enabled = false;
    }
}
