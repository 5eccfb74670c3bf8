/*
 * Applies edits to variables, each given as id text, operand text and operation. JSONAssimilation
 * parses the list, VariablesAssimilation looks up each variable, and ApplyOperation picks the
 * change, with Calculate doing the arithmetic for numbers. Results go back as text through the
 * variable's Value.
 */
using Encore.Engine;
using static Encore.Game.PersistentTypeData;

namespace Encore.Game;

// Changes to variables that arrive as text, such as developer cheats.
public static partial class SaveManager
{
    [Serializable]
    public sealed class OperationsOnVariables
    {
        public OperationOnVariable[] Variables = [];
    }

    [Serializable]
    public sealed class OperationOnVariable
    {
        public string idVariable = "";
        public string value = "";
        public VarOperations operation;

        /// <summary>
        /// A malformed id becomes Guid.Empty instead of throwing, which leaves the outcome to the
        /// look-up.
        /// </summary>
        public Guid guidVariable => Guid.TryParse(idVariable, out var id) ? id : Guid.Empty;
    }

    public static bool JSONAssimilation(string text) => VariablesAssimilation(PlainRecord.Read<OperationsOnVariables>(text).Variables);

    /// <summary>Applies the operations in order; one that fails does not hold up the others.</summary>
    public static bool VariablesAssimilation(IEnumerable<OperationOnVariable> operations)
    {
        foreach (var operation in operations)
        {
            if (GetPersistentVariableBase(operation.guidVariable) is { } variable) ApplyOperation(variable, operation);
            else Log.Error("ERROR: " + operation.idVariable + " Dont exist");
        }
        // True even when operations failed; those show only in the log.
        return true;
    }

    public static bool ApplyOperation(VariableBase variable, OperationOnVariable operation)
    {
        Log.Info($"{operation.operation} {variable.IdType} {variable.Value}");
        // Variables that are neither numbers nor Bool take only Reset and Assign; Bool takes
        // Negation too.
        var isNumber = variable.IdType is TypeData.Int or TypeData.Float or TypeData.Double;
        switch (operation.operation)
        {
            case VarOperations.Reset:
                variable.Value = variable.DefaultValue;
                return true;
            case VarOperations.Assign:
                variable.Value = operation.value;
                return true;
            case VarOperations.Negation when variable.IdType == TypeData.Bool:
                variable.Value = (!variable.GetValue<bool>()).ToString();
                return true;
            // Relies on the order of VarOperations: what calculates must come after Assign. A null
            // from Calculate fails the guard and falls through to the error, with the variable
            // unchanged.
            case > VarOperations.Assign when isNumber && Calculate(variable, operation) is { } result:
                variable.Value = result;
                return true;
            default:
                Log.Error("Invalid operation for variable type");
                return false;
        }
    }

    /// <summary>The new text in the variable's own type, or null if the operand is no number or the result none.</summary>
    private static string? Calculate(VariableBase variable, OperationOnVariable operation)
    {
        var x = variable.GetValue<double>();
        var v = 0.0;
        // Negation needs no operand, so its value text is not read. The range again depends on the
        // order of the enum.
        if (operation.operation is > VarOperations.Negation and <= VarOperations.Floor && !ValueText.TryNumber(operation.value, out v)) return null;
        // Floor takes the v-th root: 9 with operand 2 gives 9 to the power 0.5, which is 3.
        var result = operation.operation switch
        {
            VarOperations.Negation => -x,
            VarOperations.Addition => x + v,
            VarOperations.Subtraction => x - v,
            VarOperations.Multiplication => x * v,
            VarOperations.Division => x / v,
            VarOperations.Modulus => x % v,
            VarOperations.Exponentiation => Math.Pow(x, v),
            VarOperations.Floor => Math.Pow(x, 1 / v),
            _ => x,
        };
        // Division and modulus by zero end here: 5 / 0 is infinite, and 5 % 0 is not a number.
        if (!double.IsFinite(result)) return null;
        return variable.IdType switch
        {
            TypeData.Int => ValueText.Write(ValueText.Cut(result)),
            TypeData.Float => ValueText.Write((float)result),
            _ => ValueText.Write(result),
        };
    }
}
