namespace Encore.Engine;

// How objects come alive, fall asleep and end.
public sealed partial class SceneObject
{
    /// <summary>Compares what the object's activity should be with what it is, and runs the hooks of the difference.</summary>
    internal void RefreshActivity()
    {
        var shouldBe = active && !IsRemoved && Scene is not null && (parent is null || parent.ActiveInHierarchy);
        if (shouldBe == ActiveInHierarchy) return;
        var touched = World.Current.RentObjectList();
        if (shouldBe)
        {
            MarkActive(touched);
            foreach (var o in touched) o.CreateComponents();
            foreach (var o in touched) o.RefreshComponents();
        }
        else
        {
            MarkInactive(touched);
            foreach (var o in touched)
            {
                o.RefreshComponents();
                o.StopRoutines();
            }
        }
        World.Current.Return(touched);
        World.Current.OrderChanged();
    }

    private void MarkActive(List<SceneObject> touched)
    {
        if (!active || IsRemoved) return;
        ActiveInHierarchy = true;
        touched.Add(this);
        foreach (var child in Children.Inner) child.MarkActive(touched);
    }

    private void MarkInactive(List<SceneObject> touched)
    {
        if (!ActiveInHierarchy) return;
        ActiveInHierarchy = false;
        touched.Add(this);
        foreach (var child in Children.Inner) child.MarkInactive(touched);
    }

    private void CreateComponents()
    {
        for (var i = 0; i < Components.Count; i++) Create(Components[i]);
    }

    private void Create(Component component)
    {
        if (component.Stage != LifeStage.Declared || !ActiveInHierarchy || component.IsRemoved) return;
        component.Stage = LifeStage.Created;
        World.Current.Guard(component, static c => c.OnCreate());
    }

    private void RefreshComponents()
    {
        for (var i = 0; i < Components.Count; i++) RefreshLife(Components[i]);
    }

    private void StopRoutines()
    {
        for (var i = 0; i < Components.Count; i++) Components[i].StopAllRoutines();
    }

    /// <summary>Enables or disables one component according to its own switch and the object's activity.</summary>
    internal void RefreshLife(Component component)
    {
        var shouldBe = component.Enabled && ActiveInHierarchy && !component.IsRemoved && component.Stage != LifeStage.Declared;
        if (shouldBe == component.IsEnabledNow) return;
        component.IsEnabledNow = shouldBe;
        if (shouldBe)
        {
            World.Current.Register(component);
            World.Current.Guard(component, static c => c.OnEnable());
        }
        else
        {
            World.Current.Unregister(component);
            World.Current.Guard(component, static c => c.OnDisable());
        }
    }

    internal void ComponentAdded(Component component)
    {
        component.AttachTo(this);
        if (!ActiveInHierarchy) return;
        Create(component);
        RefreshLife(component);
    }

    /// <summary>Marks the subtree as gone for every search and every <see cref="Mortals.IsAlive"/>.</summary>
    internal void MarkRemoved()
    {
        IsRemoved = true;
        foreach (var component in Components.Inner) component.IsRemoved = true;
        foreach (var child in Children.Inner) child.MarkRemoved();
    }

    /// <summary>Runs the last hooks of the subtree, children last.</summary>
    internal void EndLife()
    {
        // What joined after the removal goes as well.
        MarkRemoved();
        RefreshActivity();
        EndComponents();
        Detach();
    }

    private void EndComponents()
    {
        for (var i = 0; i < Components.Count; i++) End(Components[i]);
        for (var i = 0; i < Children.Count; i++) Children[i].EndComponents();
    }

    internal void End(Component component)
    {
        RefreshLife(component);
        component.StopAllRoutines();
        if (component.Stage is LifeStage.Created or LifeStage.Started)
        {
            component.Stage = LifeStage.Destroyed;
            World.Current.Guard(component, static c => c.OnDestroy());
        }
        component.Stage = LifeStage.Destroyed;
    }
}
