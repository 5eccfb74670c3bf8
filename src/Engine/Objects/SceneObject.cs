namespace Encore.Engine;

/// <summary>
/// A node of the scene tree: a name, a place, children and components. Declare whole trees with nested initialisers,
/// then bring them to life with <see cref="Scene.Add"/>, <see cref="Parent"/> or <see cref="Template.Instantiate"/>.
/// </summary>
public sealed partial class SceneObject : IMortal
{
    private static int lastId;

    private bool active = true;
    private SceneObject? parent;

    public SceneObject(string name = "Object")
    {
        Name = name;
        Id = ++lastId;
        Components = new ComponentList(this);
        Children = new ChildList(this);
    }

    /// <summary>Unique in the run.</summary>
    public int Id { get; }

    public string Name { get; set; }

    /// <summary>A named layer for hit tests and camera masks; see <see cref="Layers"/>.</summary>
    public int Layer { get; set; }

    /// <summary>A free mark to find objects by, or "".</summary>
    public string Tag { get; set; } = "";

    public ComponentList Components { get; }

    /// <summary>First child = drawn first = behind its siblings.</summary>
    public ChildList Children { get; }

    /// <summary>The scene that the object lives in, or null while it is only declared.</summary>
    public Scene? Scene { get; private set; }

    public bool IsRemoved { get; internal set; }

    /// <summary>Moves the object below another one, keeping its local transform. See <see cref="SetParent"/>.</summary>
    public SceneObject? Parent
    {
        get => parent;
        set => SetParent(value, keepWorldPlace: false);
    }

    /// <summary>The object's own switch; see <see cref="ActiveInHierarchy"/>.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            RefreshActivity();
            WishChanged();
        }
    }

    /// <summary>In a scene, active itself, and so are all its ancestors.</summary>
    public bool ActiveInHierarchy { get; private set; }

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings) return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            World.Current.OrderChanged();
            WishChanged();
        }
    }

    /// <summary>The list that the object stands in, or null while it is only declared.</summary>
    private List<SceneObject>? Siblings => parent?.Children.Inner ?? Scene?.RootList;

    public void MoveToFront() => SiblingIndex = int.MaxValue;

    public void MoveToBack() => SiblingIndex = 0;

    /// <summary>Moves the object; with <paramref name="keepWorldPlace"/> it stays where it is seen, mirrored scale included.</summary>
    public void SetParent(SceneObject? newParent, bool keepWorldPlace)
    {
        if (newParent == parent || IsRemoved) return;
        for (var ancestor = newParent; ancestor is not null; ancestor = ancestor.parent)
            if (ancestor == this) throw new InvalidOperationException($"\"{Name}\" cannot become its own descendant.");

        var world = keepWorldPlace ? WorldMatrix : default;
        var worldZ = keepWorldPlace ? WorldPosition.Z : 0;
        Join(newParent, newParent is null ? Scene : newParent.Scene, keepWorldPlace);
        if (keepWorldPlace) PlaceInWorld(world, worldZ);
        RefreshActivity();
        WishChanged();
    }

    private void Join(SceneObject? newParent, Scene? newScene, bool keepsSize)
    {
        Siblings?.Remove(this);
        LeaveArranger(keepsSize);
        parent = newParent;
        SetScene(newScene);
        Siblings?.Add(this);
        Invalidate();
        World.Current.OrderChanged();
    }

    private void LeaveArranger(bool keepsSize)
    {
        if (parent?.Arranger is null) return;
        layout?.LeaveArranger(keepsSize);
        WishChanged();
    }

    /// <summary>Removes the object and all below it. It reads as gone at once; its last hooks run at the end of the frame.</summary>
    public void Remove() => World.Current.Remove(this);

    /// <summary>Removes the object after some scaled seconds.</summary>
    public void Remove(float afterSeconds) => World.Current.RemoveLater(this, afterSeconds);

    /// <summary>Keeps the object, and all below it, when other scenes replace its own.</summary>
    public void SurviveSceneLoads()
    {
        if (parent is not null) SetParent(null, keepWorldPlace: true);
        MoveToScene(World.Current.Scenes.Lasting);
    }

    internal void MoveToScene(Scene scene)
    {
        if (Scene == scene && parent is null) return;
        Join(null, scene, keepsSize: false);
        RefreshActivity();
    }

    internal void Detach()
    {
        Siblings?.Remove(this);
        World.Current.OrderChanged();
    }

    private void SetScene(Scene? scene)
    {
        if (Scene == scene) return;
        Scene = scene;
        foreach (var child in Children.Inner) child.SetScene(scene);
    }

    public override string ToString() => Name;
}
