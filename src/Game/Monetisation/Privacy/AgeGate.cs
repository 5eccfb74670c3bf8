/*
 * Builds the age card and guides the player through it. Moving the slider refreshes the age text
 * and restarts a timer; when it runs out, a hand appears at the slider or at the OK button. OK
 * stores the age through SetAge and then deactivates the card. Declare must fill the slider,
 * button and label, because the gate works on those fields.
 */
using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>The age slider of the academy's own start. A hand points at whatever the player has not done for a second.</summary>
public class AgeGate : Settings.AgeGate
{
    private const float Patience = 1;

    public string playerAge = SaveVariables.PlayerAge;
    public required SceneObject SliderHand, okHand;

    private Routine? hint;
    private bool slideChanged;

    public override void SetAge()
    {
        CCPA.SetAge(ageInt);
        SaveManager.SetPersistentVariable(playerAge, ageInt);
        ZTAnalytics.Send("T_OkAge");
        // Only the reported age is clamped: 7 is stored as 7 but sent as 12.
        QXAnalyticsAdapter.SendEvent("AgeGate_Set", new() { ["age"] = Math.Clamp(ageInt, 12, Oldest) });
    }

    /// <summary>The card on its veil; it leaves by deactivating itself.</summary>
    internal static SceneObject Declare()
    {
        // The gate is created before its controls, since the calls below write them into its
        // fields; the hands become children of the slider and the button.
        var gate = new AgeGate { SliderHand = Hand().At(Place.Left(-20, 120, 120, -84)), okHand = Hand().At(Place.Right(10, 120, 120, -70)) };
        var root = new SceneObject("AgeGate") { Active = false, Layout = Place.Fill(), Components = { gate } };
        var slider = Kit.Slider(0).Part<Slider>(out gate.ageSlider).At(Place.TopStrip(340, 40, 100, 100)).With(gate.SliderHand);
        gate.ageSlider.Max = Oldest;
        gate.okButton = Kit.Mint("@Button_OK", () =>
        {
            gate.SetAge();
            root.Active = false;
        }).At(Place.Bottom(76, 340, 112)).With(gate.okHand);
        return root.With(Kit.Overlay(), Kit.Card("@Age_Title", 940, 660,
            Kit.Paragraph("@Age_Why", TextStyles.Body.Centered()).At(Place.TopStrip(96, 80, 70, 70)),
            Kit.Frame("field-focus", Kit.Text("- -", TextStyles.Heading.Centered() with { Size = 56 }).At(Place.Fill()).Part<Label>(out gate.ageTxt)).At(Place.Top(190, 260, 110)),
            slider,
            gate.okButton));

        static SceneObject Hand() => Kit.Icon("hand", 120).Off();
    }

    protected override void OnStart()
    {
        okButton?.Active = false;
        QXAnalyticsAdapter.SendEvent("AgeGate_Show");
        ageSlider?.Changed += _ => OnSlide();
        PointLater();
    }

    private void OnSlide()
    {
        SetAgeText();
        PointLater();
        // The flag lets only the first move be reported, though a drag can raise many changes.
        if (!slideChanged) ZTAnalytics.Send("T_SlideAge");
        slideChanged = true;
    }

    private void PointLater()
    {
        // Without stopping the earlier timer, a hand would appear a second after an older move
        // instead of the latest one.
        hint?.Stop();
        SliderHand.Active = okHand.Active = false;
        // The age is read when the timer fires: at 0 the hand points at the slider, at 30 at the
        // OK button.
        hint = Delay(() => (ageInt > 0 ? okHand : SliderHand).Active = true, Patience);
    }
}
