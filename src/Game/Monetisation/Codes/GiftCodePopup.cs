/*
 * Runs the gift code window around a ZTPasswordController, whose answers arrive through Answered.
 * Show puts each outcome into words, sound and style, then readies the field for another try.
 * Blank input gets its own reply from AskForCode, since it brings no answer.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Where gift codes are typed in.</summary>
public sealed class GiftCodePopup : ModalWithClosePopup
{
    public const string PopupName = "Codes_Popup";

    public required ZTPasswordController codes;
    public required Label explanation;
    public required ParticleEmitter confetti;

    public override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        KeyboardFocus.Set(codes.inputField.Object);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        codes.Answered = Show;
        // Typing clears the last answer, so it never stands beside a different code.
        codes.inputField.Changed = _ => explanation.Text = "";
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Added with +=, so that a handler already on the button stays.
        codes.acceptButton.Clicked += AskForCode;
    }

    private void AskForCode()
    {
        // Blanks alone count as empty. Anything else is left to the controller.
        if (codes.inputText.Trim().Length > 0) return;
        // Nothing was sent, so no answer will free the button for the code that is typed next.
        codes.isCheatBeingProcessed = false;
        explanation.Text = "@Codes_Empty";
        KeyboardFocus.Set(codes.inputField.Object);
    }

    private void Show(CodeOutcome outcome, RewardResponse? reply)
    {
        // Only Granted celebrates; a code that was already used is refused like a wrong one.
        var isPaid = outcome == CodeOutcome.Granted;
        explanation.Style = (isPaid ? TextStyles.Heading : TextStyles.Quiet).Centered();
        explanation.Text = CodeTexts.Explain(outcome, reply, codes.Attempt);
        if (isPaid)
        {
            confetti.Play();
            Zevra.AudioManager?.PlaySFXByName("SFX_Item_Gacha_Reward");
        }
        else
        {
            codes.acceptButton.Refuse("SFX_Error");
        }
        // The next code takes the answer's place.
        if (controller?.Top != this) return;
        // Reached only while this popup is on top, so a late answer does not pull the focus away
        // from another window.
        KeyboardFocus.Set(codes.inputField.Object);
        codes.inputField.Editor.SelectAll();
    }
}
