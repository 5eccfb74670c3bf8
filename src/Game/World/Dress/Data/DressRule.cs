namespace Encore.Game.Kestrow.DressFramework;

/// <summary>
/// One change to the parts of a zone. Kinds differ in what they change: pictures and colours count the parts that draw,
/// places and scales count them all. The shorter list ends it; nothing else is touched.
/// </summary>
public abstract class DressRule
{
    public string ruleName = "";

    /// <summary>Names the kind in tables that know nothing of classes.</summary>
    public abstract string UniqueGUID { get; }

    /// <summary>Applies the rule's values to the parts.</summary>
    public abstract void LoadRule(DressZoneTarget target);

    /// <summary>Takes the rule's values from how the parts are now.</summary>
    public abstract void SetRule(DressZoneTarget target);

    /// <summary>A rule of the same kind that holds nothing yet.</summary>
    internal DressRule Renew()
    {
        var rule = (DressRule)Activator.CreateInstance(GetType())!;
        rule.ruleName = ruleName;
        return rule;
    }
}
