namespace Encore.Engine;

/// <summary>
/// Built-in resources by path: templates and data that the game declares, and files of the assets folder.
/// A path always answers the same instance.
/// </summary>
public static class Assets
{
    private static readonly Dictionary<string, Func<object?>> Declared = new(StringComparer.OrdinalIgnoreCase);
    private static readonly Dictionary<(string Path, Type Type), object?> Known = [];
    private static readonly Dictionary<Type, Func<string, object?>> Loaders = new() { [typeof(AudioClip)] = AudioClip.Open };

    /// <summary>The folder that art, sound, texts and data tables lie in.</summary>
    public static string Folder { get; set; } = System.IO.Path.Combine(AppContext.BaseDirectory, "assets");

    /// <summary>Declares a resource that is made in code on first use.</summary>
    public static void Declare<T>(string path, Func<T> make) where T : class => Declared[path] = make;

    public static void Declare(string path, Func<SceneObject> make) =>
        Declare(path, () => new Template(path[(path.LastIndexOf('/') + 1)..], make));

    /// <summary>Says how files become resources of a type; the loader answers null for a path without one.</summary>
    public static void AddLoader<T>(Func<string, T?> load) where T : class => Loaders[typeof(T)] = load;

    /// <summary>The resource at a path, or null if there is none or it is of another type.</summary>
    public static T? Find<T>(string path) where T : class
    {
        if (Declared.TryGetValue(path, out var make))
        {
            if (!Known.TryGetValue((path, typeof(object)), out var declared)) Known[(path, typeof(object))] = declared = make();
            return declared as T;
        }
        if (Known.TryGetValue((path, typeof(T)), out var known)) return (T?)known;
        var loaded = Loaders.TryGetValue(typeof(T), out var load) ? (T?)load(path) : null;
        Known[(path, typeof(T))] = loaded;
        return loaded;
    }

    /// <summary>As <see cref="Find{T}"/>, for a resource without which the caller cannot go on.</summary>
    public static T Load<T>(string path) where T : class =>
        Find<T>(path) ?? throw new FileNotFoundException($"There is no {typeof(T).Name} \"{path}\".");

    /// <summary>All declared resources of a type below a folder, in path order.</summary>
    public static IEnumerable<T> All<T>(string folder) where T : class =>
        from path in Declared.Keys.Where(p => p.StartsWith(folder + "/", StringComparison.OrdinalIgnoreCase)).Order(StringComparer.Ordinal)
        let found = Find<T>(path)
        where found is not null
        select found;

    /// <summary>Forgets loaded instances; they are made anew when asked for.</summary>
    internal static void Reset()
    {
        Known.Clear();
        Pictures.Reset();
    }
}
