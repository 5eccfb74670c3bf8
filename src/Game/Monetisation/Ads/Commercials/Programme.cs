using Encore.Engine;

namespace Encore.Game;

/// <summary>Decides what is on next. Commercials and idols take turns, so that nothing comes twice in a row.</summary>
internal sealed class Programme
{
    private const string TurnKey = "Commercials_Turn";

    private int idolTurn;

    public static IReadOnlyList<Commercial> All { get; } = [new FizzyComet(), new CloudNine(), new TwinkleStep(), new MochiMoon()];

    /// <summary>How many commercials this device has played.</summary>
    public static int Turn
    {
        get => Math.Max(0, Preferences.GetInt(TurnKey));
        set => Preferences.SetInt(TurnKey, value);
    }

    public Commercial NextCommercial()
    {
        // With as many idols as commercials, each would always sell the same thing.
        idolTurn = Turn + Turn / All.Count;
        return All[Turn++ % All.Count];
    }

    /// <summary>One of the player's own; null while there is none.</summary>
    public RiroData? NextIdol()
    {
        if (ZTGameManager.Instance?.userIdolsManager?.MyIdols is not { Count: > 0 } idols) return null;
        return idols[(idols.Count > 2 ? idolTurn : Turn) % idols.Count];
    }
}
