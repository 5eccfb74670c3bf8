/*
 * Translates between .NET types and the codes that variables carry for them; a type without a code
 * of its own counts as Null.
 */
namespace Encore.Game;

/// <summary>The value types that a saved variable can have.</summary>
public static class PersistentTypeData
{
    public enum TypeData
    {
        Int = 0,
        Float = 1,
        String = 2,
        Bool = 3,
        DateTime = 4,
        Double = 5,

        /// <summary>Composite: any other value or record, kept as JSON.</summary>
        Null = 99,
    }

    /// <summary>
    /// The declared T decides, not the value's run-time type: an int held as object gives Null.
    /// </summary>
    public static TypeData GetEnumFromType<T>(T value) => GetEnumFromType(typeof(T));

    /// <summary>
    /// Exact matches only, so int? and enums give Null.
    /// </summary>
    public static TypeData GetEnumFromType(Type type) =>
        type == typeof(int) ? TypeData.Int
        : type == typeof(float) ? TypeData.Float
        : type == typeof(string) ? TypeData.String
        : type == typeof(bool) ? TypeData.Bool
        : type == typeof(DateTime) ? TypeData.DateTime
        : type == typeof(double) ? TypeData.Double
        : TypeData.Null;

    /// <summary>
    /// Not the inverse for composites: a list gives Null, and Null gives string, the type of its
    /// JSON text.
    /// </summary>
    public static Type? GetTypeFromEnum(TypeData code) => code switch
    {
        TypeData.Int => typeof(int),
        TypeData.Float => typeof(float),
        TypeData.String or TypeData.Null => typeof(string),
        TypeData.Bool => typeof(bool),
        TypeData.DateTime => typeof(DateTime),
        TypeData.Double => typeof(double),
        _ => null,
    };
}
