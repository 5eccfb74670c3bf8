namespace Encore.Game;

/// <summary>Conditions on saved variables. All must hold.</summary>
public class NVarModifier
{
    public List<NewGenericVarInfo> variables = [];

    public bool Evaluate() => variables.TrueForAll(static condition => condition.Evaluate());

    public void AddVariable(Guid variable, operation operation, string value) => variables.Add(new(variable, operation, value));

    public void AddVariable(Guid variable, operation operation, Guid other) => variables.Add(new(variable, operation, other));

    public void ChangeVariable(int index, NewGenericVarInfo condition) => variables[index] = condition;

    public void RemoveVariable(int index) => variables.RemoveAt(index);

    public bool ChangeValues(int index, Guid variable, operation operation, string value) => TryChange(index, new(variable, operation, value));

    public bool ChangeValues(int index, Guid variable, operation operation, Guid other) => TryChange(index, new(variable, operation, other));

    private bool TryChange(int index, NewGenericVarInfo condition)
    {
        if (index >= variables.Count) return false;
        ChangeVariable(index, condition);
        return true;
    }
}
