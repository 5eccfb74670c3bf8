using Encore.Engine;

namespace Encore.Game.Lingwell;

/// <summary>Forgets the player's choice of language, once on each machine. Put it on a scene only for a version that must detect it anew.</summary>
public class DeleteLanguage : Component
{
    protected override void OnCreate()
    {
        if (Preferences.Has(nameof(DeleteLanguage))) return;
        Preferences.SetText(nameof(DeleteLanguage), "prueba");
        Preferences.Delete(Localization.preferenceKey);
        Preferences.Delete(Localization.OldKey);
        Preferences.Delete(Localization.OlderKey);
    }
}
