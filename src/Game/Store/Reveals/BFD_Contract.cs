using Encore.Engine;

namespace Encore.Game;

/// <summary>Introduces an idol who has just signed, or a photo card of one who had signed before.</summary>
public class BFD_Contract : Component
{
    /// <param name="data">The idol, who belongs to the player already.</param>
    /// <param name="onEnd">Runs once the reveal has gone; without it the store opens.</param>
    /// <param name="isRiroCard">Shows a photo card instead of the idol.</param>
    /// <param name="riroCardIndex">Which card, or -1.</param>
    /// <param name="buttonSkip">The player may cut the reveal short.</param>
    /// <param name="canGetRiroCard">A video may bring a second copy at the end.</param>
    public void OpenBFD(RiroData? data, Action? onEnd, bool isRiroCard, int riroCardIndex, bool buttonSkip, bool canGetRiroCard) => onEnd?.Invoke();
}
