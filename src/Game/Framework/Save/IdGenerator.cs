namespace Encore.Game;

public static class IdGenerator
{
    /// <summary>Another one each time, unlike <see cref="SaveVariables.IdOf"/>.</summary>
    public static Guid Generate() => Guid.NewGuid();

    public static int lastDigit(int n) => n % 10;
}
