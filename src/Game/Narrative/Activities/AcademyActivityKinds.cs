namespace Encore.Game;

/// <summary>An idol of the academy.</summary>
public class RiroActivityData : NCharacterActivityData
{
    public override NRequiredActivityInfo RequiredSubclassInfo => new(typeof(RiroActivityData), NActivityType.Ruzu);
}

/// <summary>A fan in the crowd of a concert.</summary>
public class FanActivityData : NCharacterActivityData
{
    public override NRequiredActivityInfo RequiredSubclassInfo => new(typeof(FanActivityData), NActivityType.Fan);
}
