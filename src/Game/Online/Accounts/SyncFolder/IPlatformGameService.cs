namespace Encore.Game;

public sealed record PlatformPlayer(string Id, string Name, string Email = "");

/// <summary>
/// The platform's game service: a player and the player's saved games. Every answer comes on the main thread, never inside the call;
/// a failure of null means success.
/// </summary>
public interface IPlatformGameService
{
    PlatformPlayer? LocalUser { get; }

    /// <param name="silent">Goes by what the device remembers, and never shows the prompt.</param>
    /// <param name="done">Hears how it went.</param>
    void Authenticate(bool silent, Action<CloudFailure?> done);

    /// <summary>The player is who the account belongs to: silent sign-ins find that player from now on.</summary>
    void Remember();

    void SignOut();

    /// <summary>Two ways of proving the player to the backend; null without a player.</summary>
    string? GetIdToken();

    string? GetServerAuthCode();

    /// <summary>For the backend: whom a token or code stands for. Each is good once.</summary>
    PlatformPlayer? Verify(string proof);

    /// <summary>A game that was never saved has no bytes.</summary>
    void Read(string name, Action<byte[], CloudFailure?> done);

    void Commit(string name, byte[] content, string description, Action<CloudFailure?> done);

    void Delete(string name, Action<CloudFailure?> done);
}
