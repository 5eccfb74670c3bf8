namespace Encore.Game.Kestrow.DressFramework;

/// <summary>One change to the parts of a zone. Kinds differ in what they change.</summary>
public abstract class DressRule
{
    public string ruleName = "";

    public abstract string UniqueGUID { get; }

    /// <summary>Applies the rule's values to the parts.</summary>
    public abstract void LoadRule(DressZoneTarget target);

    /// <summary>Takes the rule's values from how the parts are now.</summary>
    public abstract void SetRule(DressZoneTarget target);
}
