namespace Encore.Engine;

/// <summary>Where the system wants a program to keep what belongs to its player.</summary>
internal static class UserFolder
{
    /// <summary>The folder of that name in the user's data folder. "XDG_DATA_HOME" moves it on every system, for a second player or a test.</summary>
    public static string Find(string name)
    {
        var moved = Environment.GetEnvironmentVariable("XDG_DATA_HOME");
        if (Path.IsPathFullyQualified(moved ?? "")) return Path.Combine(moved!, name);
        // The folder may not be there yet, as in a fresh home, or may never be: whoever writes the save makes it, and tells the player where that fails.
        var data = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return Path.Combine(data.Length > 0 ? data : AppContext.BaseDirectory, name);
    }

    /// <summary>The folder, or the nearest one above it that exists; null if there is none.</summary>
    public static string? FindNearest(string folder)
    {
        for (var path = folder; !string.IsNullOrEmpty(path); path = Path.GetDirectoryName(path))
        {
            if (Directory.Exists(path)) return path;
        }
        return null;
    }
}
