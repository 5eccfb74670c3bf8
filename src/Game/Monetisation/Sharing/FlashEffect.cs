using Encore.Engine;

namespace Encore.Game;

/// <summary>Two white frames over the window.</summary>
public class FlashEffect : Component
{
    private const int Order = 4500;

    public required Panel spriteIMG;

    public static FlashEffect? instance => Scenes.Find<FlashEffect>();

    public void MakeFlash() => StartRoutine(MakeFlashCo());

    public IEnumerator<Wait> MakeFlashCo()
    {
        Log.Info("FLASHING SOUND");
        spriteIMG.Object.Active = true;
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        spriteIMG.Object.Active = false;
    }

    internal static SceneObject Declare()
    {
        var white = new SceneObject("White") { Active = false, Layout = Place.Fill() }.With(new Panel { Tint = Color.White }.As(out var panel));
        return new SceneObject("Flash").With(new Canvas { SortingLayer = "OverUI", SortingOrder = Order }, new FlashEffect { spriteIMG = panel }).With(white);
    }
}
