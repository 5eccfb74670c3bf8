/*
 * Tests a named value against the conditions of a calendar window. NDateConditions passes the name
 * and value to its groups, and a group asks its condition only when the matching flag is set.
 * GetConditions hands the conditions out as ObjectCondition for other readers.
 */
using System.Globalization;

namespace Encore.Game;

[Flags]
public enum NDateConditionsFlags
{
    Boolean = 1,
}

/// <summary>Named conditions that go with a calendar window. One group must hold; without groups they always do.</summary>
public class NDateConditions
{
    public List<NDateConditionsGroup> groups = [];

    public bool CompareValue(string configName, object? value) => groups.Count == 0 || groups.Exists(g => g.CompareValue(configName, value));

    /// <summary>
    /// Null rather than an empty list when there are no groups, so callers have to check.
    /// </summary>
    public List<ObjectCondition>? GetConditions() => groups.Count == 0 ? null : [.. groups.SelectMany(g => g.GetConditions())];
}

public class NDateConditionsGroup
{
    public NDateConditionsFlags conditionFlags;
    public NBooleanCondition internalBoolean = new();

    /// <summary>
    /// A group without the Boolean flag tests nothing and holds, which makes the whole of
    /// NDateConditions hold.
    /// </summary>
    public bool CompareValue(string configName, object? value) =>
        (conditionFlags & internalBoolean.Type) == 0 || internalBoolean.CompareValue(configName, value);

    public List<ObjectCondition> GetConditions() => [internalBoolean.GetCondition()];
}

public abstract class NModifierConditions
{
    public abstract NDateConditionsFlags Type { get; }

    public abstract bool CompareValue(string configName, object? value);

    public abstract ObjectCondition GetCondition();
}

public class NBooleanCondition : NModifierConditions
{
    public BoolCondition condition = new();

    public override NDateConditionsFlags Type => NDateConditionsFlags.Boolean;

    /// <summary>
    /// Another name fails before the value is looked at. A null value converts to false and so fits
    /// a condition with active off; a text other than true or false throws.
    /// </summary>
    public override bool CompareValue(string configName, object? value) =>
        configName == condition.conditionName && Convert.ToBoolean(value, CultureInfo.InvariantCulture) == condition.active;

    public override ObjectCondition GetCondition() => new() { conditionName = condition.conditionName, value = condition.active };
}

public class BoolCondition
{
    public string conditionName = "";
    public bool active;
}

/// <summary>A condition as others read it.</summary>
public class ObjectCondition
{
    public string conditionName = "";
    public object? value;
}
