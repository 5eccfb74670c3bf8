using Encore.Engine;

namespace Encore.Game;

/// <summary>A notice that covers its section, with up to two buttons. Without any it stays until the section ends it.</summary>
public sealed class WarningLogic : Component
{
    public required Label message;
    public required Button yes, no;

    /// <summary>To be the last child of a section.</summary>
    public static SceneObject Declare(out WarningLogic warning)
    {
        var box = Kit.Plate(
            Kit.Paragraph("", (TextStyles.Body with { Size = 30, LineHeight = 42 }).Centered()).Part(out Label message),
            Kit.Row(20, Kit.Mint(" ").At(Place.Center(320, 104)).Part(out Button yes), Kit.Cream(" ").At(Place.Center(320, 104)).Part(out Button no)).At(Place.TopStrip(0, 0)));
        warning = new WarningLogic { message = message, yes = yes, no = no };
        return new SceneObject("Warning")
        {
            Active = false,
            Layout = Kit.Floating(Place.Fill()),
            Components = { new Panel { Tint = Palette.Ink.WithAlpha(0.55f), CornerRadius = 32, CatchesPointer = true }, warning },
            Children = { box.At(Place.Center(800, 0)).With(new Column { Gap = 28, Padding = new(44, 48, 44, 44), FitsHeight = true }) },
        };
    }

    /// <summary>Replaces whatever notice is shown. What comes from outside goes through <see cref="OutsideText.Plain"/> first.</summary>
    public void Show(string message, string option1 = "", string option2 = "")
    {
        CloseWarning();
        SetTexts(message, option1, option2);
        ShowWarning();
    }

    /// <summary>A button without a text is hidden.</summary>
    public void SetTexts(string message, string option1, string option2)
    {
        this.message.Text = message;
        (yes.Label!.Text, yes.Object.Active) = (option1, option1.Length > 0);
        (no.Label!.Text, no.Object.Active) = (option2, option2.Length > 0);
        yes.Object.Parent!.Active = option1.Length + option2.Length > 0;
    }

    public void SetCallBacks(Action? yesAction, Action? noAction) => (yes.Clicked, no.Clicked) = (yesAction, noAction);

    public void ShowWarning()
    {
        // It closes first, since an answer may bring the next notice.
        (yes.Clicked, no.Clicked) = (CloseWarning + yes.Clicked, CloseWarning + no.Clicked);
        Object.Active = true;
    }

    public void CloseWarning()
    {
        Object.Active = false;
        SetCallBacks(null, null);
    }
}
