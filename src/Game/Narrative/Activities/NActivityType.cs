/*
 * Gives each kind of activity one shared instance, which the activity classes answer in
 * RequiredSubclassInfo and NActivityUtility uses as its key.
 */
namespace Encore.Game;

/// <summary>The kinds of activities.</summary>
public sealed class NActivityType(int id, string name) : Enumeration(id, name)
{
    public static readonly NActivityType Basic = new(0, "Basic");
    public static readonly NActivityType Character = new(1, "Character");
    /// <summary>
    /// The ids have gaps, so a kind's id is not its place in this list.
    /// </summary>
    public static readonly NActivityType Actor = new(3, "Actor");
    public static readonly NActivityType Background = new(4, "Background");
    public static readonly NActivityType CharacterActor = new(9, "CharacterActor");
    public static readonly NActivityType Ruzu = new(10, "Ruzu");
    public static readonly NActivityType Fan = new(11, "Fan");

    public override Type Type => typeof(NActivityType);
}
