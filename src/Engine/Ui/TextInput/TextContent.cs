namespace Encore.Engine;

/// <summary>What a <see cref="TextField"/> lets the player type.</summary>
public enum TextContent
{
    Any,
    Digits,

    /// <summary>Digits and a sign.</summary>
    Integer,

    /// <summary>Digits, signs, a decimal point and an exponent.</summary>
    Decimal,
}
