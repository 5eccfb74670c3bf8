namespace Encore.Game;

/// <summary>Holds the managers of the kinds of account.</summary>
public sealed class ZevraAuthenticationManager : LastingSingleton<ZevraAuthenticationManager>
{
    public GoogleAuthenticationManager GoogleAuthenticationManager { get; } = new();
    public EmailAuthenticationManager EmailAuthenticationManager { get; } = new();
    public GraphQLAuthenticationManager GraphQLManager { get; } = new();
}
