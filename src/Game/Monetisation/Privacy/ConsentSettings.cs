using Encore.Engine;

namespace Encore.Game;

/// <summary>The way back to the consent form, for players who have answered it.</summary>
public class ConsentSettings : Component
{
    public required SceneObject button;

    public static void OpenConsentSettings() => ConsentForm.OpenPrivacyOptions();

    protected override void OnCreate()
    {
        if (ConsentForm.Status != ConsentStatus.Obtained) button.Active = false;
    }
}
