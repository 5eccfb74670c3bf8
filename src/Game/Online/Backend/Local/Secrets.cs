using System.Security.Cryptography;
using System.Text;

namespace Encore.Game;

/// <summary>Tokens and codes: random, and kept only as their hashes.</summary>
internal static class Secrets
{
    public static string NewToken() => CloudUtils.GenerateRandomString(43);

    /// <summary>To be typed from a letter: without the letters and digits that look alike.</summary>
    public static string NewCode() => RandomNumberGenerator.GetString("ABCDEFGHJKMNPQRSTUVWXYZ23456789", 10);

    public static string Hash(string secret) => CloudUtils.GenerateSHA256NonceFromRawNonce(secret);

    public static bool Matches(string? hash, string secret) =>
        hash is not null && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(hash), Encoding.UTF8.GetBytes(Hash(secret)));
}

/// <summary>What is kept of a password. Making and checking one takes a fifth of a second: on a worker only.</summary>
internal sealed record PasswordHash(byte[] Salt, int Rounds, byte[] Hash)
{
    public const int Shortest = 6;

    /// <summary>For new hashes. Tests take fewer.</summary>
    public static int NewRounds = 600_000;

    public static PasswordHash Of(string password)
    {
        var (salt, rounds) = (RandomNumberGenerator.GetBytes(16), NewRounds);
        return new PasswordHash(salt, rounds, Derive(password, salt, rounds));
    }

    public bool IsWhole() => Salt is { Length: > 0 } && Hash is { Length: > 0 } && Rounds is > 0 and <= 10_000_000;

    public bool Matches(string password) => CryptographicOperations.FixedTimeEquals(Hash, Derive(password, Salt, Rounds));

    private static byte[] Derive(string password, byte[] salt, int rounds) => Rfc2898DeriveBytes.Pbkdf2(password, salt, rounds, HashAlgorithmName.SHA256, 32);
}
