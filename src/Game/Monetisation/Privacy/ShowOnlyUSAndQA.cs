using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows privacy objects to grown-ups in the United States, and to testers. They must start hidden.</summary>
public class ShowOnlyUSAndQA : Component
{
    public List<SceneObject> objectsToShow = [];

    public static void OnClickCCPA() => ZevraframeworkCheats.OpenCCPAPopup();

    protected override void OnEnable()
    {
        if (Preferences.GetInt("IsQAPlaying") != 1 && Preferences.GetText("CountryCurrencyCode", "nan") is not ("USD" or "nan")) return;
        foreach (var shown in objectsToShow)
            if (!CCPA.isMinor()) shown.Active = true;
    }
}

public static class StoreContryDetection
{
    public static string GetISOStoreCountry() => "USA";
}
