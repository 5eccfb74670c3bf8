using Encore.Engine;

namespace Encore.Game;

/// <summary>The lesson about requests. It is never running yet.</summary>
public class TutorialRequestBlock2 : Component
{
    /// <summary>Length of a station stay within the lesson, in seconds.</summary>
    public float requestDuration = 10;

    public void StartRequest(RiroIdleRequest bubble) { }

    public void LoveThatFoodDialog() { }
}
