using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows privacy objects to grown-ups in the United States, and to testers. They must start hidden.</summary>
public class ShowOnlyUSAndQA : Component
{
    public List<SceneObject> objectsToShow = [];

    public static void OnClickCCPA() => ZevraframeworkCheats.OpenCCPAPopup();

    protected override void OnEnable()
    {
        CCPA.Changed += Show;
        Show();
    }

    protected override void OnDisable() => CCPA.Changed -= Show;

    private void Show()
    {
        if (Preferences.GetInt("IsQAPlaying") != 1 && Preferences.GetText("CountryCurrencyCode", "nan") is not ("USD" or "nan")) return;
        foreach (var shown in objectsToShow) shown.Active = !CCPA.isMinor();
    }
}

public static class StoreContryDetection
{
    public static string GetISOStoreCountry() => "USA";
}
