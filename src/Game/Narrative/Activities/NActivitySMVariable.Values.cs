/*
 * Turns the saved texts of variables and constants into typed values and compares them for
 * NActivitySMVariable.Validate. GetParsedValue reads a text by the variable's type, and the
 * comparison methods take two values read that way. HasValues and HasOrder decide which types can
 * be tested for equality and which also for order, so a new type has to be considered in both.
 */
using System.Globalization;
using static Encore.Game.PersistentTypeData;

namespace Encore.Game;

// Texts as values, and how values of each type compare.
public partial class NActivitySMVariable
{
    private const string DateForm = "dd/MM/yyyy";

    /// <summary>
    /// Day comes before month: "05/03/2000" is 5 March, at midnight as no time is given.
    /// </summary>
    private static readonly string[] DateForms = [DateForm + " HH:mm:ss", DateForm];

    public static List<VariableCompareOperator> AllCompareOperators => [.. Enum.GetValues<VariableCompareOperator>()];

    /// <summary>An id counts however it is written; the catalogue's own look-up minds letter case.</summary>
    public static VariableBase? GetSaveManagerVariable(string guid) => guid.Length == 0 ? null
        : Guid.TryParse(guid, out var id) ? SaveManager.GetPersistentVariableBase(id) : SaveManager.GetPersistentVariableBase(guid);

    public static VariableBase? GetSaveManagerVariable(string guid, out TypeData type)
    {
        var variable = GetSaveManagerVariable(guid);
        type = variable?.IdType ?? TypeData.Null;
        return variable;
    }

    public VariableBase? GetSaveManagerVariable() => GetSaveManagerVariable(variableGUID);

    public VariableBase? GetSaveManagerVariable(out TypeData type) => GetSaveManagerVariable(variableGUID, out type);

    /// <summary>Null for a text that cannot be read, and for types without values to compare.</summary>
    public static object? GetParsedValue(TypeData type, string text)
    {
        if (!HasValues(type)) return null;
        // The fixed forms go first; a date in another notation still gets its chance with
        // ValueText.
        if (type == TypeData.DateTime && DateTime.TryParseExact(text, DateForms, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)) return date;
        return ValueText.TryRead(text, GetTypeFromEnum(type)!, out var value) ? value : null;
    }

    /// <summary>
    /// Boxed values are equal only when their types match too, so both sides must be parsed with
    /// the same TypeData.
    /// </summary>
    public static bool EqualsComparision(TypeData type, object? value, object? compared) => HasValues(type) && Equals(value, compared);

    /// <summary>
    /// The default comparer puts null before everything, so an unreadable left side would count as
    /// less; Validate turns such nulls away before this.
    /// </summary>
    public static bool LessThanComparision(TypeData type, object? value, object? compared) => HasOrder(type) && Comparer<object>.Default.Compare(value, compared) < 0;

    /// <summary>
    /// Swapping the sides keeps it strict: 5 against 5 is neither less nor greater.
    /// </summary>
    public static bool GreaterThanComparision(TypeData type, object? value, object? compared) => LessThanComparision(type, compared, value);

    /// <summary>What an author can choose from.</summary>
    public static List<VariableCompareOperator> GetOperatorsByType(TypeData type) =>
        HasOrder(type) ? AllCompareOperators : HasValues(type) ? [VariableCompareOperator.Equals, VariableCompareOperator.NotEquals] : [];

    public static string GetDefaultValueByType(TypeData type) => type switch
    {
        TypeData.Int or TypeData.Float or TypeData.Double => "0",
        TypeData.Bool => ValueText.Write(false),
        TypeData.DateTime => DateToString(DateTime.MinValue),
        _ => "",
    };

    public static string DateToString(DateTime date) => date.ToString(DateForm, CultureInfo.InvariantCulture);

    private static bool HasValues(TypeData type) => type is not (TypeData.Double or TypeData.Null);

    private static bool HasOrder(TypeData type) => type is TypeData.Int or TypeData.Float or TypeData.DateTime;
}
