using Encore.Engine;

namespace Encore.Game.Settings;

/// <summary>Asks for the player's age with a slider.</summary>
public class AgeGate : Component
{
    protected const int Oldest = 65;

    public Label? ageTxt;
    public Slider? ageSlider;
    public SceneObject? okButton;

    /// <summary>A notice about the terms, for the language that needs one.</summary>
    public SceneObject? tos;

    protected int ageInt;

    protected override void OnStart()
    {
        tos?.Active = Localization.Instance.SelectedLanguageIndex == 5;
    }

    public void SetAgeText()
    {
        ageInt = (int)(ageSlider?.Value ?? 0);
        ageTxt?.Text = ageInt <= 0 ? "- -" : ageInt == Oldest ? "65+" : Numbers.Plain(ageInt);
        okButton?.Active = ageInt != 0;
    }

    /// <summary>Remembers the age, and counts it if the player is old enough to be counted.</summary>
    public virtual void SetAge()
    {
        var age = Math.Clamp(ageInt, 1, Oldest);
        CCPA.SetAge(age);
        if (age >= CCPA.AdultAge) FirebaseManager.Backend.Analytics.CollectionEnabled = true;
        QXAnalyticsAdapter.SendEvent("AgeGate_Set", new() { ["age"] = age });
    }
}
