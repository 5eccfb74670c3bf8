/*
 * Builds the privacy popup and keeps it in step with the choices that CCPA stores. A click on the
 * switch goes through SetCounts to SetPrivacyPreferences; State listens to CCPA.Changed and
 * redraws the switch and the notice from the stored values, so the page follows choices made
 * elsewhere too.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The page of the settings on which the player decides about the data.</summary>
internal static class PrivacyScreen
{
    public const string Name = "Privacy_Popup";

    public static SceneObject Declare()
    {
        var counts = Kit.Plate(
            Kit.Icon("quests", 72).At(Place.Left(26, 72, 72, 4)),
            Kit.Text("@Privacy_Counts", TextStyles.Heading).At(Place.TopStrip(18, 46, 120, 180)),
            Kit.Paragraph("@Privacy_CountsText", TextStyles.Quiet).At(Place.Fill(120, 64, 180, 16)),
            Kit.Switch(true, SetCounts).At(Place.Right(32, 128, 72, 4)).Part(out Toggle toggle)).Named("Counts").At(Place.TopStrip(0, 160));
        var notice = Kit.Paragraph("", TextStyles.Quiet.Centered()).Part(out Label label);
        var doNotSell = Button("lock", "@Privacy_DoNotSell", ShowCCPAOrUMP.OpenDoNotSellMyDataSettings).Named("DoNotSell");
        var options = Button("settings", "@Privacy_Options", ConsentSettings.OpenConsentSettings).Named("Options");
        // Starts hidden; ShowOnlyUSAndQA below is given it as an object to show.
        var rights = Kit.Link("@Privacy_UsRights", ShowOnlyUSAndQA.OnClickCCPA).Named("UsRights").Off();
        var card = Kit.ColumnCard("@Settings_Privacy", 1000, 16,
            Kit.Close().Part(out Button close),
            Button("privacy", PrivacyPolicy.Address.Length > 0 ? "@Privacy_Policy" : "@Privacy_Kept", SettingsPopup.GoPrivacyPolicy).Named("Policy"),
            counts, doNotSell, options, notice, rights);
        card.With(new ShowCCPAOrUMP { _doNotSellMyDataButton = doNotSell, _privacyOptionsButton = options }, new State { Counts = toggle, Notice = label });
        card.With(new ConsentSettings { button = options }, new ShowOnlyUSAndQA { objectsToShow = [rights] });
        return PopupFrame.Declare(Name, new ModalWithClosePopup { _closeButton = close }, card);
    }

    private static SceneObject Button(string icon, string text, Action clicked) => Kit.MenuButton(icon, text, clicked).At(Place.TopStrip(0, 116));

    private static void SetCounts(bool on)
    {
        if (on) SetPrivacyPreferences.EnableGDPRTracking();
        else SetPrivacyPreferences.DisableGDPRTracking();
    }

    /// <summary>Shows what the choices come to.</summary>
    private sealed class State : Component
    {
        public required Toggle Counts { get; init; }
        public required Label Notice { get; init; }

        protected override void OnEnable()
        {
            // The event is static and would hold on to a removed popup, so OnDisable has to
            // unsubscribe. Show runs at once as well, to catch what changed while the page was
            // off.
            CCPA.Changed += Show;
            Show();
        }

        protected override void OnDisable() => CCPA.Changed -= Show;

        private void Show()
        {
            // The parent is switched off, so that the icon and the texts go together with the
            // switch. An unknown age counts as of age here.
            Counts.Object.Parent!.Active = CCPA.IsOfAge;
            // Silently, or the redraw would run SetCounts and store a choice that the player did
            // not make.
            Counts.SetSilently(!CCPA.isGDPRorCCPAOut());
            // After a CCPA opt-out the switch stands off and locked; after a GDPR opt-out alone it
            // is off but can be turned on again.
            Counts.Interactable = !CCPA.isCCPA();
            Notice.Text = !CCPA.IsOfAge ? "@Privacy_Young" : CCPA.isCCPA() ? "@Privacy_NotSold" : CCPA.isGDPR() ? "@Privacy_Off" : "@Privacy_On";
        }
    }
}
