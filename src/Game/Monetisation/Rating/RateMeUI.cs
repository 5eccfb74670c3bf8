/*
 * Declares the rating prompt and clears it after use. RateUsPopup.Declare builds the card and
 * hands its buttons to the popup, RateMeManager.ShowDialog gives them their actions before each
 * showing, and ClearListenersFix removes actions when the prompt is disabled. The prompt holds no
 * rating logic of its own, so it has to be opened through ShowDialog.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>A prompt to rate the game; <see cref="RateMeManager"/> gives its buttons their actions.</summary>
public class RateMeUI : ModalWithClosePopup
{
    public required Button RemindMeLaterButton { get; init; }
    public required Button RateItButton { get; init; }
    public required Button DontShowAgainButton { get; init; }
    /// <summary>
    /// A prompt may do without it; where it exists, ShowDialog gives it the same action as
    /// RateItButton.
    /// </summary>
    public Button? LeaveFeedback { get; init; }
}

public sealed class RateUsPopup : RateMeUI
{
    public const string PopupName = "RateUsPopup";

    internal static SceneObject Declare()
    {
        // The row of stars is a single button tied to rate.Click and not to an action, so it
        // follows whatever the rate button does at that moment and needs no assignment in
        // ShowDialog.
        var card = Kit.Card("@Rate_Title", 940, 680,
            Kit.Row(12, [.. Enumerable.Range(0, 5).Select(static _ => Kit.Icon("star-full", 116))]).Named("Stars").At(Place.TopStrip(92, 120, 150, 150))
                .With(new Button { Sound = "SFX_Tap" }.As(out var stars)),
            Kit.Paragraph("@Rate_Text", (TextStyles.Body with { Size = 30, LineHeight = 42 }).Centered()).At(Place.TopStrip(232, 130, 70, 70)),
            Kit.Cream("@Rate_Later").At(Place.BottomLeft(60, 176, 396, 116)).Part(out Button later),
            Kit.Mint("@Rate_Now").At(Place.BottomRight(60, 176, 396, 116)).Part(out Button rate),
            Kit.Row(60, Kit.Link("@Rate_Feedback", static () => { }).Part(out Button feedback), Kit.Link("@Rate_Never", static () => { }).Part(out Button never))
                .At(Place.BottomStrip(76, 60, 40, 40)),
            Kit.Close().Part(out Button close));
        // Who taps a star wants to give some.
        stars.Clicked = rate.Click;
        var popup = new RateUsPopup { RemindMeLaterButton = later, RateItButton = rate, DontShowAgainButton = never, LeaveFeedback = feedback, _closeButton = close };
        return PopupFrame.Declare(PopupName, popup, card, "Stars").With(new ClearListenersFix());
    }
}

/// <summary>A prompt that has gone does nothing any more; the next show gives its buttons their actions again.</summary>
public sealed class ClearListenersFix : Component
{
    protected override void OnDisable()
    {
        // Finds the prompt only if both stand on the same object, which is why Declare adds this
        // component to the popup's frame.
        if (Get<RateMeUI>() is not { } prompt) return;
        Log.Info("Clear listeners");
        prompt.RateItButton.Clicked = prompt.DontShowAgainButton.Clicked = prompt.RemindMeLaterButton.Clicked = null;
    }
}
