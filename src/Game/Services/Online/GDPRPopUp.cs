using Encore.Engine;

namespace Encore.Game;

/// <summary>Asks for consent to the use of data.</summary>
public class GDPRPopUp : Component
{
    public void AcceptAndKill()
    {
        Preferences.SetInt("HasShownGDPR", 1);
        Object.Active = false;
    }
}
