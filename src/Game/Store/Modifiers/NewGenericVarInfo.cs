using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

public enum @operation
{
    greater = 0,
    less = 1,
    equal = 2,
    greaterEqual = 3,
    lessEqual = 4,
    different = 5,
}

/// <summary>Compares a saved variable with a text or with another variable. What cannot be compared does not hold.</summary>
public class NewGenericVarInfo
{
    /// <summary>Stands for the present moment where a date must be later.</summary>
    private const string Now = "0";

    /// <summary>Id of the variable.</summary>
    public string variable = "";
    public operation operation = operation.equal;
    public string value = "0";

    /// <summary>Compares with <see cref="variableToCompare"/>, not with <see cref="value"/>.</summary>
    public bool compareVar;
    public string variableToCompare = "";

    public NewGenericVarInfo()
    {
    }

    public NewGenericVarInfo(Guid variable, operation operation, string value) => (this.variable, this.operation, this.value) = (variable.ToString(), operation, value);

    public NewGenericVarInfo(Guid variable, operation operation, Guid other)
    {
        (this.variable, this.operation) = (variable.ToString(), operation);
        (compareVar, variableToCompare) = (true, other.ToString());
    }

    public bool Evaluate()
    {
        if (Find(variable) is not { } known) return false;
        return (compareVar ? Find(variableToCompare)?.Value : value) is { } text && Operation(known, text);
    }

    public bool Operation(VariableBase variable, string text) => operation switch
    {
        operation.equal => variable.Value == text,
        operation.different => variable.Value != text,
        _ => Compare(variable, text) is { } order && operation switch
        {
            operation.greater => order > 0,
            operation.less => order < 0,
            operation.greaterEqual => order >= 0,
            operation.lessEqual => order <= 0,
            _ => false,
        },
    };

    private int? Compare(VariableBase variable, string text)
    {
        if (variable.IdType != PersistentTypeData.TypeData.DateTime)
            return ValueText.TryNumber(variable.Value, out var number) && ValueText.TryNumber(text, out var limit) ? number.CompareTo(limit) : null;
        var hasLimit = TryDate(text, out var date);
        if (text == Now && operation == operation.greater) (hasLimit, date) = (true, Device.LocalNow);
        return hasLimit && TryDate(variable.Value, out var own) ? own.CompareTo(date) : null;
    }

    private static VariableBase? Find(string id) => Guid.TryParse(id, out var guid) ? SaveManager.GetPersistentVariableBase(guid) : null;

    private static bool TryDate(string text, out DateTime date) => DateTime.TryParse(text, SaveCulture.Instance, DateTimeStyles.None, out date);
}
