using Encore.Engine;

namespace Encore.Game;

internal static class SettingsScreen
{
    public static SceneObject Declare()
    {
        var start = BasicSetupData.Current;
        var popup = new SettingsPopup { privacyPolicy = start?.privacyPolicy ?? "", support = start?.support ?? "" };
        var card = Kit.Card("@Hud_Settings", 1180, 800,
            Kit.Close(popup.OnCloseButton),
            Kit.Grid(new(500, 176), 22,
                Volume("music", "@Settings_Music", ACollectionGroup.MUSIC, ""),
                Volume("sound", "@Settings_Sounds", ACollectionGroup.SFX, "SFX_Coin_3")).Wide().Named("Volumes").At(Place.TopStrip(92, 176, 60, 60), Place.TopStrip(92, 374, 60, 60)),
            Notifications().At(Place.TopStrip(288, 112, 60, 60), Place.TopStrip(486, 112, 60, 60)),
            Kit.Grid(new(500, 120), 12,
                Kit.MenuButton("language", "@Settings_Language", popup.OpenLanguagePopup, "@MENU_LANGUAGE_THIS"),
                Kit.MenuButton("code", "@Settings_GiftCode", popup.OpenCodesPopup),
                Kit.MenuButton("privacy", "@Settings_Privacy", popup.GoPrivacyPolicy),
                Kit.MenuButton("mail", "@Settings_Mail", popup.WriteToUs)).Wide().Named("Menu").At(Place.TopStrip(420, 252, 60, 60), Place.TopStrip(618, 516, 60, 60)),
            Kit.Text("", TextStyles.Quiet.Centered()).Named("Version").At(Place.Bottom(44, 400, 40)).Part(out Label version)).Tall(1260);
        popup.version = version;
        return PopupFrame.Declare("SettingsPopup", popup, card, "Volumes", "Notifications", "Menu", "Version");
    }

    private static SceneObject Volume(string icon, string name, ACollectionGroup track, string sample) => Kit.Plate(
        Kit.Icon(icon, 72).At(Place.TopLeft(22, 76, 72, 72)).Part(out Image sign),
        Kit.Text(name, TextStyles.Heading with { Size = 30 }).At(Place.TopLeft(120, 22, 220, 42)),
        Kit.Text("", TextStyles.Strong with { Align = TextAlign.Right }).At(Place.TopRight(32, 22, 120, 42)).Part(out Label percent),
        Kit.Slider(1).At(Place.TopStrip(95, 40, 118, 32)).With(new AudioSliderControl
        {
            _audioChannel = track,
            sample = sample,
            percent = percent,
            statusImage = sign,
            onSprite = Kit.IconPicture(icon),
            offSprite = Kit.IconPicture(icon + "-off"),
        }));

    private static SceneObject Notifications() => Kit.Plate(
        Kit.Icon("bell", 72).At(Place.Left(26, 72, 72, 4)),
        Kit.Text("@Settings_Notifications", TextStyles.Heading).At(Place.Fill(120, 0, 180, 8)),
        Kit.Switch(NotificationManager.AreAllowed, static on => NotificationManager.AreAllowed = on).At(Place.Right(32, 128, 72, 4))).Named("Notifications");
}
