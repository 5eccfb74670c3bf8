namespace Encore.Engine;

/// <summary>
/// Built-in resources by path: templates and data that the game declares, and files of the assets folder.
/// A path always answers the same instance, whatever its letters' case.
/// </summary>
public static class Assets
{
    private static readonly Dictionary<string, Declaration> Declared = new(StringComparer.OrdinalIgnoreCase);
    private static readonly Dictionary<(string Path, Type Type), object?> Known = [];
    private static readonly Dictionary<Type, Func<string, object?>> Loaders = new()
    {
        [typeof(AudioClip)] = AudioClip.Open,
        [typeof(Picture)] = Pictures.Find,
        [typeof(string)] = ReadText,
    };
    private static DataTables? tables;

    /// <summary>The folder that art, sound, texts and data tables lie in.</summary>
    public static string Folder
    {
        get;
        set
        {
            field = value;
            Reset();
        }
    } = Path.Combine(AppContext.BaseDirectory, "assets");

    private static string DataFolder => Path.Combine(Folder, "data");

    private static DataTables Tables => tables ??= new DataTables(DataFolder);

    /// <summary>Declares a resource that is made in code on first use. A path is declared once: a second time is an error.</summary>
    public static void Declare<T>(string path, Func<T> make) where T : class
    {
        if (!Declared.TryAdd(path, new Declaration(path, make))) Log.Error($"The resource \"{path}\" is declared twice.");
    }

    public static void Declare(string path, Func<SceneObject> make) =>
        Declare(path, () => new Template(path[(path.LastIndexOf('/') + 1)..], make));

    /// <summary>Puts a resource in the place of a declared one, on purpose, as tests do.</summary>
    public static void Replace<T>(string path, Func<T> make) where T : class => Declared[path] = new Declaration(path, make);

    /// <summary>Says how files become resources of a type; the loader answers null for a path without one.</summary>
    public static void AddLoader<T>(Func<string, T?> load) where T : class => Loaders[typeof(T)] = load;

    /// <summary>The resource at a path, or null if there is none or it is of another type.</summary>
    public static T? Find<T>(string path) where T : class => Find(path, typeof(T)) as T;

    /// <summary>As <see cref="Find{T}"/>, for a resource without which the caller cannot go on.</summary>
    public static T Load<T>(string path) where T : class =>
        Find<T>(path) ?? throw new FileNotFoundException($"There is no {typeof(T).Name} \"{path}\".");

    /// <summary>All declared resources and data assets of a type below a folder, in path order. "" is the folder of everything.</summary>
    public static IEnumerable<T> All<T>(string folder) where T : class
    {
        var found = Declared.Where(d => folder.Length == 0 || d.Key.StartsWith(folder + "/", StringComparison.OrdinalIgnoreCase))
            .Select(d => (Path: d.Key, Value: d.Value.Value as T));
        if (typeof(T).IsAssignableTo(typeof(DataAsset))) found = found.Concat(Tables.All(folder).Select(a => (a.Key, a.Value as T)));
        return found.Where(f => f.Value is not null).OrderBy(f => f.Path, StringComparer.Ordinal).Select(f => f.Value!).ToList();
    }

    internal static object? Find(string path, Type type)
    {
        if (Declared.TryGetValue(path, out var declaration)) return declaration.Value;
        if (type.IsAssignableTo(typeof(DataAsset))) return Tables.Find(path);
        if (!Known.TryGetValue((path, type), out var known))
            Known[(path, type)] = known = Loaders.TryGetValue(type, out var load) ? load(path) : null;
        return known;
    }

    /// <summary>Whether fields of a type hold resources, which tables name by path.</summary>
    internal static bool IsResource(Type type) => type == typeof(Template) || type != typeof(string) && Loaders.ContainsKey(type);

    /// <summary>Forgets what one run of the game declared; the next one declares its own.</summary>
    internal static void Clear()
    {
        Declared.Clear();
        Reset();
    }

    /// <summary>Forgets loaded instances; they are made anew when asked for.</summary>
    internal static void Reset()
    {
        Known.Clear();
        Pictures.Reset();
        tables = null;
        foreach (var declaration in Declared.Values) declaration.Forget();
    }

    private static string? ReadText(string path) =>
        DataTables.FindFiles(DataFolder, ".txt").TryGetValue(path, out var file) ? File.ReadAllText(file) : null;

    private sealed class Declaration(string path, Func<object?> make)
    {
        private object? made;

        public object? Value
        {
            get
            {
                made ??= make();
                if (made is DataAsset { Path: "" } asset) asset.Path = path;
                return made;
            }
        }

        public void Forget() => made = null;
    }
}
