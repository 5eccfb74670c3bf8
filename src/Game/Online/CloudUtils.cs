using System.Net.Mail;
using System.Net.NetworkInformation;
using System.Security.Cryptography;
using System.Text;

namespace Encore.Game;

/// <summary>Small checks that all of the online layer shares.</summary>
public static class CloudUtils
{
    private const string NonceAlphabet = "0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz-._";

    /// <summary>Asks the system whether it has a network. Tests pull the cable here.</summary>
    internal static Func<bool>? HasNetwork;

    /// <summary>One bare address: no name in front of it, no brackets and no blanks around it.</summary>
    public static bool IsValidEmail(string? text) => MailAddress.TryCreate(text, out var address) && address.Address == text;

    /// <summary>True while accounts need no network, too. No connection is tried.</summary>
    public static bool InternetAvailable() =>
        !Uri.TryCreate(ServiceSettings.Current.accountServer, UriKind.Absolute, out var server) || server.IsLoopback
        || (HasNetwork ?? NetworkInterface.GetIsNetworkAvailable)();

    public static bool IsUserAdult() => !CCPA.isMinor();

    public static bool IsUserAlreadyLogged() => IsUserAdult() && FirebaseManager.Instance.IsLoggedIn();

    public static string GenerateRandomString(int length) =>
        length > 0 ? RandomNumberGenerator.GetString(NonceAlphabet, length) : throw new ArgumentException("Expected nonce to have positive length");

    public static string GenerateSHA256NonceFromRawNonce(string rawNonce) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(rawNonce)));
}
