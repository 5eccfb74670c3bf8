namespace Encore.Engine;

public static class Naming
{
    /// <summary>
    /// Names a part of a nested declaration, so that its neighbours can refer to it:
    /// <c>Components = { new Label { Text = "Hello" }.As(out var greeting) }</c>.
    /// </summary>
    public static T As<T>(this T part, out T name)
    {
        name = part;
        return part;
    }
}
