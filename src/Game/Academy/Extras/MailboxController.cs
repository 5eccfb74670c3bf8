using Encore.Engine;

namespace Encore.Game;

/// <summary>The box for fan mail.</summary>
public class MailboxController : Component
{
    public static MailboxController? Instace;

    public void CheckForTutorial() { }
}
