using Encore.Engine;

namespace Encore.Game;

/// <summary>Asks what a letter to support is about.</summary>
internal static class ContactScreen
{
    public const string Name = "Contact_Popup";

    /// <summary>Between the version and the id, which swells under the mouse.</summary>
    public const float IdGap = 36;

    public static SceneObject Declare()
    {
        var help = new ContactHelp();
        var topics = new Choice { On = Looks.Mint, Off = Looks.Cream, Changed = index => help.SetInquiry((EInquiryHelp)(index + 1)) };
        help.letter =
        [
            Kit.Paragraph("@Contact_About", TextStyles.Body.Centered()),
            Kit.Grid(new(380, 112), 14, Topic("bug", EInquiryHelp.Bug), Topic("shop", EInquiryHelp.Purchase), Topic("idea", EInquiryHelp.Suggestion), Topic("chat", EInquiryHelp.Other))
                .Wide().With(topics),
            Kit.Paragraph("", TextStyles.Strong.Centered()).Part<Label>(out help.mailTitle),
            Kit.Mint("@Contact_Write", help.SendEmail, "mail").Named("Write").At(Place.Center(480, 116)),
        ];
        help.noAddress =
        [
            Kit.Icon("mail", 150),
            Kit.Paragraph("@Contact_NoAddress", TextStyles.Heading.Centered()),
            Kit.Paragraph("@Contact_Elsewhere", TextStyles.Body.Centered()),
            Kit.Mint("@Contact_Copy", ContactHelp.CopyId, "copy").Named("Copy").At(Place.Center(480, 116)),
        ];
        var card = Kit.ColumnCard("@Settings_Mail", 940, 18,
            Kit.Close().Part(out Button close)).With(help.letter).With(help.noAddress).With(
            Kit.Row(IdGap, Kit.Text("", TextStyles.Quiet).Part<Label>(out help.gameVersionText), SupportId().Part<Label>(out help.userIDText)).At(Place.TopStrip(0, 48)));
        return PopupFrame.Declare(Name, new ModalWithClosePopup { _closeButton = close }, card).With(help);

        SceneObject Topic(string icon, EInquiryHelp topic)
        {
            var button = Kit.Cream("@Contact_" + topic, icon: icon).Part(out Button control);
            topics.Add(control);
            return button;
        }
    }

    /// <summary>A tap on it copies the id.</summary>
    public static SceneObject SupportId() => new SceneObject("SupportId") { Layout = Place.Center(0, 48) }
        .With(new Row { FitsWidth = true, Gap = 10 }, new Button { Clicked = ContactHelp.CopyId, Sound = "SFX_Tap" })
        .With(Kit.Text("ID: " + ContactHelp.userID, TextStyles.Quiet), Kit.Icon("copy", 40));
}
