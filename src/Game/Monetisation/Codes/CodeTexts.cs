namespace Encore.Game;

internal static class CodeTexts
{
    private const int LongestShown = 24;

    /// <summary>What an outcome means, in words; for a paid code, what it has brought, and for a wrong one, what was typed.</summary>
    public static string Explain(CodeOutcome outcome, RewardResponse? reply = null, string attempt = "")
    {
        if (outcome == CodeOutcome.Wrong && attempt.Length > 0) return Localization.GetFormat("Codes_WrongSpelling", OutsideText.Plain(attempt, LongestShown));
        if (outcome != CodeOutcome.Granted) return "@Codes_" + outcome;
        var gains = from bundle in reply?.bundles ?? []
                    let picture = bundle.reward_type.ToUpperInvariant() switch { "COINS" => "Coin", "GEMS" => "Diamons", "EXP-REWARD" => "Star", _ => null }
                    where picture is not null && bundle.quantity > 0
                    select $"{Prices.Gain(bundle.quantity)} <sprite name={picture}>";
        return string.Join("    ", gains.Take(4)) is { Length: > 0 } text ? text : "@Codes_Granted";
    }
}
