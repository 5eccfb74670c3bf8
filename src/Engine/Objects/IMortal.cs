using System.Diagnostics.CodeAnalysis;

namespace Encore.Engine;

/// <summary>
/// Something that can be removed from the running game while references to it are still held.
/// </summary>
public interface IMortal
{
    /// <summary>True once removal was asked for, even though the last hooks run at the end of the frame.</summary>
    bool IsRemoved { get; }
}

public static class Mortals
{
    /// <summary>
    /// The one test for "is it still there": false for null and, from the moment of the call that removed it,
    /// for a removed object or component. Works through interface references too.
    /// </summary>
    public static bool IsAlive([NotNullWhen(true)] this object? held) =>
        held is not null && held is not IMortal { IsRemoved: true };

    /// <summary>The object itself while it is alive, else null: lets <c>?.</c> and <c>??</c> treat a removed object as none.</summary>
    public static T? OrNone<T>(this T? held) where T : class => held.IsAlive() ? held : null;
}
