using Encore.Engine;

namespace Encore.Game;

internal static class SettingsScreen
{
    public static SceneObject Declare()
    {
        var popup = new SettingsPopup();
        var card = Kit.ColumnCard("@Hud_Settings", 1320, 12,
            Kit.Close(popup.OnCloseButton),
            Kit.Grid(new(500, 156), 14,
                Volume("music", "@Settings_Music", ACollectionGroup.MUSIC, ""),
                Volume("sound", "@Settings_Sounds", ACollectionGroup.SFX, "SFX_Coin_3")).Wide().Named("Volumes"),
            Notifications().At(Place.TopStrip(0, 104)),
            AccountScreen.Door(),
            // Three in a line of a wide window, two in a tall one.
            Kit.Grid(new(380, 112), 14,
                Button("language", "@Settings_Language", popup.OpenLanguagePopup),
                Button("code", "@Settings_GiftCode", popup.OpenCodesPopup),
                Button("games", "@Games_Title", SettingsPopup.OpenMoreGames),
                Button("privacy", "@Settings_Privacy", SettingsPopup.OpenPrivacy),
                Button("mail", "@Settings_Mail", SettingsPopup.WriteToUs),
                Rate()).Wide().Named("Menu"),
            Kit.Row(ContactScreen.IdGap, Kit.Text("", TextStyles.Quiet).Named("Version").Part(out Label version), ContactScreen.SupportId()).Named("Footer").At(Place.TopStrip(0, 48)));
        card.Get<Column>()!.Padding = new(56, 92, 56, 50);
        card.Find("Menu")!.Get<Grid>()!.CentersLastLine = true;
        popup.version = version;
        return PopupFrame.Declare("SettingsPopup", popup, card, "Volumes", "Notifications", "AccountRow", "Menu", "Footer");
    }

    private static SceneObject Button(string icon, string text, Action clicked) => Kit.MenuButton(icon, text, clicked, textSize: 30);

    /// <summary>Only where there is a page to rate on.</summary>
    private static SceneObject Rate()
    {
        var rate = Kit.MenuButton("star-full", "@Rate_Button", textSize: 30).Named("Rate").Part(out Button tapped)
            .With(new CCPARateMe { localButton = tapped, realButton = new Button { Clicked = static () => Zevra.RateMe?.AskForReviewNow() } });
        rate.Active = ServiceSettings.Current.rateAddress.Length > 0;
        return rate;
    }

    private static SceneObject Volume(string icon, string name, ACollectionGroup track, string sample) => Kit.Plate(
        Kit.Icon(icon, 72).At(Place.TopLeft(22, 60, 72, 72)).Part(out Image sign),
        Kit.Text(name, TextStyles.Heading with { Size = 30 }).At(Place.TopLeft(120, 14, 220, 42)),
        Kit.Text("", TextStyles.Strong with { Align = TextAlign.Right }).At(Place.TopRight(32, 14, 120, 42)).Part(out Label percent),
        Kit.Slider(1).At(Place.TopStrip(78, 40, 118, 32)).With(new AudioSliderControl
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
        Kit.Text("@Settings_Notifications", TextStyles.Heading with { Size = 30 }).At(Place.Fill(120, 0, 180, 8)),
        Kit.Switch(true).At(Place.Right(32, 128, 72, 4)).Part(out Toggle toggle)).With(new ToggleNotifications { _toggleBox = toggle }).Named("Notifications");
}
