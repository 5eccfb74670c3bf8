using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The lesson of the hall. Until it is over, fans, drops and bonus time go easy on the player.</summary>
public class ZTTutorialController : Component
{
    public static bool Finished => TutorialManager.Finished(TutorialKeys.Concert);
}
