/*
 * Builds the bonus-time banner from one idol picture and two lines of text, which
 * IdolBanner.Declare sets on its band. The picture stays empty until SetRiro fills it and starts
 * the pass.
 */
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>An idol from the stage announces bonus time.</summary>
public class BFD_RiroConcert : IdolBanner
{
    public required Image riroIcon;

    internal static SceneObject Declare(out BFD_RiroConcert banner)
    {
        var idol = Kit.Image(null, 540, 810).At(Place.Bottom(-170, 540, 810, -310)).Part(out Image picture);
        banner = new BFD_RiroConcert { riroIcon = picture };
        return Declare(banner, idol,
            Title("@BonusTime_Title").At(Place.Center(620, 120, 210, 20)),
            Kit.Text("@BonusTime_Line", TextStyles.OnPink with { Size = 38 }).At(Place.Center(600, 56, 210, -66)));
    }

    public void SetRiro(Picture? sprite)
    {
        riroIcon.Picture = sprite;
        Call();
    }

    /// <summary>
    /// Has to run as a routine; its 2 seconds outlast the band's 1.7 if both start together.
    /// </summary>
    public IEnumerator<Wait> DestroyThis()
    {
        yield return Wait.Seconds(2);
        Object.Remove();
    }
}
