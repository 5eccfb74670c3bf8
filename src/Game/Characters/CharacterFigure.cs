using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The body of an idol, a fan or the player: dressed in items, seen from the front or from behind, standing or sitting,
/// moved by the <see cref="Animator"/> beside it. It draws as one thing, with the feet on its object's position, about
/// 1.75 units high; in a menu, give its object a scale (200: as large as it was drawn).
/// </summary>
public sealed partial class CharacterFigure : Renderer
{
    private readonly FigurePart[] parts;
    private readonly SceneObject front, back;
    private readonly SceneObject[] standing, sitting;

    private CharacterFigure(FigurePart[] parts, SceneObject front, SceneObject back)
    {
        this.parts = parts;
        this.front = front;
        this.back = back;
        standing = [front.Find("Stand")!, back.Find("Stand")!];
        sitting = [front.Find("Sit")!, back.Find("Sit")!];
        runs = [RunsOf(FigureView.F), RunsOf(FigureView.B)];
        hats = [HatOf(FigureView.F), HatOf(FigureView.B)];
    }

    /// <summary>All places for pictures, in the order in which a figure's tree holds them.</summary>
    public static IReadOnlyList<RigPart> PartsInTree { get; } =
        [.. FigureRig.Current.Parts.OrderBy(static p => p.View).ThenBy(static p => p.Pose).ThenBy(static p => p.Order)];

    /// <summary>
    /// A figure with its animator, playing "Riro_Idle". Its children "Front" and "Back" hold an object for each part,
    /// named after its zone; those of one pose lie in "Stand" and "Sit".
    /// </summary>
    public static SceneObject Declare(string name, FigureLook? look = null, params ReadOnlySpan<Component> more)
    {
        var parts = PartsInTree.Select(static place => new FigurePart(place)).ToArray();
        var front = DeclareView("Front", FigureView.F, parts);
        var back = DeclareView("Back", FigureView.B, parts);
        back.Active = false;
        var figure = new CharacterFigure(parts, front, back);
        if (look is not null) figure.Wear(look);
        var o = new SceneObject(name) { Components = { figure, new Animator { Controller = FigureClips.Controller } }, Children = { front, back } };
        foreach (var component in more) o.Components.Add(component);
        return o;
    }

    private static SceneObject DeclareView(string name, FigureView view, FigurePart[] parts) => new(name)
    {
        Children =
        {
            DeclareParts(view, RigPose.Any, parts),
            new SceneObject("Stand") { Children = { DeclareParts(view, RigPose.Stand, parts) } },
            new SceneObject("Sit") { Active = false, Children = { DeclareParts(view, RigPose.Sit, parts) } },
        },
    };

    private static IEnumerable<SceneObject> DeclareParts(FigureView view, RigPose pose, FigurePart[] parts) =>
        from part in parts
        where part.Place.View == view && part.Place.Pose == pose
        select new SceneObject(part.Place.Name) { Components = { part } };

    public FigureView View
    {
        get => front.Active ? FigureView.F : FigureView.B;
        set
        {
            front.Active = value == FigureView.F;
            back.Active = value == FigureView.B;
        }
    }

    /// <summary>Clips choose the pose when they begin; it can be changed afterwards.</summary>
    public bool IsSitting
    {
        get => sitting[(int)View].Active;
        set
        {
            foreach (var o in standing) o.Active = !value;
            foreach (var o in sitting) o.Active = value;
        }
    }

    public Color HairColor
    {
        get => parts.First(static p => p.Place.Zone == FigureZone.Hair).Tint;
        set
        {
            foreach (var part in parts)
                if (part.Place.Zone == FigureZone.Hair) part.Tint = value;
        }
    }

    /// <summary>A mood's face in place of the clip's; null leaves the face to the clip.</summary>
    public string? Mood { get; set; }

    /// <summary>How the furniture under the figure holds it: bathers have no clothes, and covers hide legs.</summary>
    public SeatPose? SeatPose { get; set; }

    /// <summary>The soft shadow under a standing figure; off where there is no floor.</summary>
    public bool HasShadow { get; set; } = true;

    /// <summary>How many units the floor, with the shadow on it, lies below a figure that hangs or jumps.</summary>
    public float FloorBelow { get; set; }

    /// <summary>The character itself is moved through the air: a clip's own leap would come on top of that, and keep it up after the landing.</summary>
    public bool IsMovedInAir { get; set; }

    /// <summary>Holds a thing of "carried.json" through all clips, such as "gift" or "balloon"; null puts it down.</summary>
    public void Carry(string? thing) => carried = thing is null ? null : FigureClips.Carried(thing);

    /// <summary>Puts an item on, in place of the one in its zone.</summary>
    public void Wear(int item)
    {
        if (Wardrobe.Current.Find(item) is { } known) Wear(known.Zone, item);
        else Log.Warning($"There is no item {item} to wear.");
    }

    public void Wear(FigureLook look)
    {
        foreach (var zone in Enum.GetValues<FigureZone>()) Wear(zone, look.ItemFor(zone));
        HairColor = Color.Hex(look.HairColor);
    }

    public void TakeOff(FigureZone zone) => Wear(zone, 0);

    /// <summary>The item worn in a zone, or 0.</summary>
    public int ItemIn(FigureZone zone)
    {
        foreach (var part in parts)
            if (part.Place.Zone == zone && part.Item != 0) return part.Item;
        return 0;
    }

    private void Wear(FigureZone zone, int item)
    {
        foreach (var part in parts)
            if (part.Place.Zone == zone) part.Picture = item == 0 ? null : CharacterFiles.PictureOf(item, part.Place);
    }
}
