/*
 * Tags for decoration items, each a number and a name that go to the Enumeration base; None has
 * the number 0.
 */
namespace Encore.Game.Kestrow.DecorationFramework;

public class DecorationItemTag : Enumeration
{
    public static readonly DecorationItemTag None = new(0, nameof(None));
    public static readonly DecorationItemTag Floor = new(1033, nameof(Floor));

    public DecorationItemTag() : this(0, null) { }

    public DecorationItemTag(int id, string? name) : base(id, name) { }

    public override Type Type => typeof(DecorationItemTag);
}
