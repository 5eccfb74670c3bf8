using Encore.Engine;

namespace Encore.Game;

/// <summary>The game's speech box, with its name plate and its opening and closing.</summary>
public class ZevraSayDialog : SayDialog
{
    public Image? characterNameBackground { get; init; }
}
