namespace Encore.Game;

internal static class CodeTexts
{
    /// <summary>What an outcome means, in words; for a paid code, what it has brought.</summary>
    public static string Explain(CodeOutcome outcome, RewardResponse? reply = null)
    {
        if (outcome != CodeOutcome.Granted) return "@Codes_" + outcome;
        var gains = from bundle in reply?.bundles ?? []
                    let picture = bundle.reward_type.ToUpperInvariant() switch { "COINS" => "Coin", "GEMS" => "Diamons", "EXP-REWARD" => "Star", _ => null }
                    where picture is not null && bundle.quantity > 0
                    select $"{Prices.Gain(bundle.quantity)} <sprite name={picture}>";
        return string.Join("    ", gains.Take(4)) is { Length: > 0 } text ? text : "@Codes_Granted";
    }
}
