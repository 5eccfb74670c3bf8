/*
 * Ties each class to its NActivityType, which the base constructor reads, so the overrides must
 * not rely on anything a subclass constructor sets.
 */
namespace Encore.Game;

public class NBasicActivityData : NActivityData
{
    public override NRequiredActivityInfo RequiredSubclassInfo => new(typeof(NBasicActivityData), NActivityType.Basic);
}

/// <summary>A character put together from layers.</summary>
public class NActorActivityData : NActivityData
{
    public override NRequiredActivityInfo RequiredSubclassInfo => new(typeof(NActorActivityData), NActivityType.Actor);

    /// <summary>
    /// Also null when the template's controller is of another class.
    /// </summary>
    public NActorActivityController? ActorActivityController => ActivityController as NActorActivityController;
}
