using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Lets the logo spring in, then tells the start that the picture has been seen. Who comes back need not wait for it.</summary>
internal sealed class SplashEntrance : Component
{
    private const float Seconds = 0.7f;

    public required SceneObject Logo { get; init; }

    protected override void OnStart()
    {
        var end = Get<AnimationEnd>()!;
        if (SplashScreenController.IsFirstStart)
        {
            Logo.Scale = new Vector2(0.6f);
            Logo.ScaleTo(1, Seconds, Easing.OutBack).Then(end.AnimationHasEnded);
        }
        else end.AnimationHasEnded();
    }
}
