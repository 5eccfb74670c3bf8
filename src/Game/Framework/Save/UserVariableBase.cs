namespace Encore.Game;

/// <summary>One stored value of the save, addressed by its variable's id. The members' names and order are the save's format.</summary>
public sealed class UserVariableBase(string idVariable, string? value) : IComparable<UserVariableBase>
{
    public string? value { get; set; } = value;

    public string IdVariable { get; } = idVariable;

    public int CompareTo(UserVariableBase? other) => string.CompareOrdinal(IdVariable, other?.IdVariable);
}
