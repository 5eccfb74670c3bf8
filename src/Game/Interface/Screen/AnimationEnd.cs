using Encore.Engine;

namespace Encore.Game;

/// <summary>Hears of an animation's last moment and swaps objects then.</summary>
public class AnimationEnd : Component
{
    public List<SceneObject> turnOnOnEnd = [], turnOffOnEnd = [];
    public bool animationEnded;

    public void AnimationHasEnded()
    {
        animationEnded = true;
        foreach (var o in turnOnOnEnd) o.Active = true;
        foreach (var o in turnOffOnEnd) o.Active = false;
    }
}
