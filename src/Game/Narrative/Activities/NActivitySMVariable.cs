/*
 * Tests one saved variable against a constant or a second variable, for the locks in
 * NActivityExclusions. Validate finds the variable, lets ComparedText fetch the other side as
 * text, parses both by the first variable's type and hands them to Compare. A missing variable, a
 * mismatch of types or an unreadable text is logged and answers false.
 */
using Encore.Engine;
using static Encore.Game.PersistentTypeData;

namespace Encore.Game;

public enum VariableCompareOperator
{
    Equals = 0,
    NotEquals = 1,
    LessThan = 2,
    GreaterThan = 3,
    LessThanOrEquals = 4,
    GreaterThanOrEquals = 5,
}

public enum NActivitySMVariableComparisonMode
{
    Constant = 0,
    Variable = 1,
}

/// <summary>A condition on a saved variable.</summary>
public partial class NActivitySMVariable
{
    /// <summary>The variable's id, or "Collection:Name".</summary>
    public string variableGUID = "";
    public VariableCompareOperator compareOperator;
    public NActivitySMVariableComparisonMode comparisonMode;
    public string comparedVariableGUID = "";
    /// <summary>
    /// Read in Constant mode, in a form that GetParsedValue knows for the variable's type.
    /// </summary>
    public string comparedValue = "";

    /// <summary>A condition that cannot be tested does not hold.</summary>
    public bool Validate()
    {
        if (GetSaveManagerVariable(variableGUID) is not { } variable)
        {
            Log.Error($"A condition asks for the variable \"{variableGUID}\", which does not exist.");
            return false;
        }
        var type = variable.IdType;
        if (ComparedText(type) is not { } compared) return false;
        var (left, right) = (GetParsedValue(type, variable.Value), GetParsedValue(type, compared));
        // Without this check NotEquals would hold for an Int of "5" against the text "abc", as the
        // parsed sides 5 and null differ.
        if (HasValues(type) && (left is null || right is null))
        {
            Log.Error($"A condition cannot compare \"{variable.Value}\" of {variable.FullPath} with \"{compared}\".");
            return false;
        }
        return Compare(type, left, right);
    }

    /// <summary>
    /// Null means that there is nothing to compare with; an empty text is a valid answer and goes
    /// on to parsing.
    /// </summary>
    private string? ComparedText(TypeData type)
    {
        if (comparisonMode == NActivitySMVariableComparisonMode.Constant) return comparedValue;
        var other = GetSaveManagerVariable(comparedVariableGUID, out var otherType);
        // The types must be the same; an Int is not compared with a Float.
        if (other is not null && otherType == type) return other.Value;
        Log.Error($"Cannot compare {type} type with {otherType} type.");
        return null;
    }

    /// <summary>
    /// The two inclusive operators join equality and strict order, so for a type without order,
    /// such as Bool, they come down to equality. An operator outside the enum does not hold.
    /// </summary>
    private bool Compare(TypeData type, object? value, object? compared) => compareOperator switch
    {
        VariableCompareOperator.Equals => EqualsComparision(type, value, compared),
        VariableCompareOperator.NotEquals => !EqualsComparision(type, value, compared),
        VariableCompareOperator.LessThan => LessThanComparision(type, value, compared),
        VariableCompareOperator.GreaterThan => GreaterThanComparision(type, value, compared),
        VariableCompareOperator.LessThanOrEquals => EqualsComparision(type, value, compared) || LessThanComparision(type, value, compared),
        VariableCompareOperator.GreaterThanOrEquals => EqualsComparision(type, value, compared) || GreaterThanComparision(type, value, compared),
        _ => false,
    };
}
