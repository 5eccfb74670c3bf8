using Encore.Engine;

namespace Encore.Game;

/// <summary>An activity whose character is put together from many named pictures.</summary>
public class NActorActivityController : NActivityController
{
    public ZevraCharacter? character;
    public Color characterNarrativeColor = Color.Hex("#FF7F4E");
    public Animator? transitionAnimator, characterAnimator;
}
