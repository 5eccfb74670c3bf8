namespace Encore.Engine;

/// <summary>One run of the game: its scenes, its living components and the order in which a frame steps them.</summary>
internal sealed class World
{
    private readonly HookList starts = new();
    private readonly HookList fixedUpdates = new();
    private readonly HookList updates = new();
    private readonly HookList lateUpdates = new();
    private readonly List<IMortal> removals = [];
    private readonly List<(SceneObject Object, double At)> laterRemovals = [];
    private readonly Stack<List<SceneObject>> objectLists = new();
    private readonly List<SceneObject> resized = [];
    private int settled;
    private double fixedTime;

    public static World Current { get; private set; } = new();

    public SceneManager Scenes { get; } = new();
    public RoutineRunner Routines { get; } = new();
    public List<MainTimer> Timers { get; } = [];
    public WorkList Works { get; } = new();

    /// <summary>Engine systems that live as long as the run: hit tests, animators, the draw list.</summary>
    public WorldSystems Systems { get; } = new();

    /// <summary>Rows, columns and grids that wait for their next layout.</summary>
    public LayoutQueue Layouts { get; } = new();

    public static void Reset()
    {
        Current = new World();
        Time.Reset();
        App.Reset();
        MainThread.Reset();
        Chance.Reset();
        InputFeed.Reset();
        KeyboardFocus.Reset();
    }

    /// <summary>Steps one frame up to the point where it can be drawn.</summary>
    public void Update(float realDelta)
    {
        realDelta = Math.Min(realDelta, Time.LongestFrame);
        Time.Frame++;
        Time.RealDelta = realDelta;
        Time.Delta = realDelta * Time.Scale;
        Time.RealNow += realDelta;
        Time.Now += Time.Delta;

        InputFeed.BeginFrame();
        Layouts.CheckWindow();
        MainThread.Drain();
        Works.Step();
        Preferences.Tick(realDelta);
        MainTimer.Step(Timers);
        Scenes.Step();
        RunStarts();
        Systems.BeforeUpdate();
        StepFixed();
        RunStarts();
        updates.Run(static c => c.OnUpdate());
        Routines.StepFrame();
        Systems.AfterUpdate();
        RunStarts();
        lateUpdates.Run(static c => c.OnLateUpdate());
        RemoveLate();
        SettleLayout();
        Systems.Get<VisibilityWatch>().Step();
    }

    /// <summary>After drawing: what waits for the end of the frame, then the removals.</summary>
    public void EndFrame()
    {
        Routines.Step(Wait.Kind.EndOfFrame);
        FlushRemovals();
    }

    private void StepFixed()
    {
        fixedTime += Time.Delta;
        while (fixedTime >= Time.FixedStep)
        {
            fixedTime -= Time.FixedStep;
            RunStarts();
            fixedUpdates.Run(static c => c.OnFixedUpdate());
            Routines.Step(Wait.Kind.FixedStep);
        }
    }

    private void RunStarts() => starts.RunOnce(static c =>
    {
        c.Stage = LifeStage.Started;
        c.OnStart();
    });

    public void Register(Component component)
    {
        var hooks = component.Hooks;
        if (component.Stage == LifeStage.Created)
        {
            if (hooks.Start) starts.Add(component);
            else component.Stage = LifeStage.Started;
        }
        if (hooks.FixedUpdate) fixedUpdates.Add(component);
        if (hooks.Update) updates.Add(component);
        if (hooks.LateUpdate) lateUpdates.Add(component);
        if (hooks.Resize) PlaceChanged(component.Object);
        Systems.Register(component);
    }

    public void Unregister(Component component)
    {
        var hooks = component.Hooks;
        if (hooks.Start) starts.Remove(component);
        if (hooks.FixedUpdate) fixedUpdates.Remove(component);
        if (hooks.Update) updates.Remove(component);
        if (hooks.LateUpdate) lateUpdates.Remove(component);
        Systems.Unregister(component);
    }

    public void Remove(SceneObject o)
    {
        if (o.IsRemoved) return;
        o.MarkRemoved();
        o.WishChanged();
        if (o.Scene is null) o.Detach();
        else removals.Add(o);
    }

    public void Remove(Component component)
    {
        if (component.IsRemoved) return;
        component.IsRemoved = true;
        removals.Add(component);
    }

    public void RemoveLater(SceneObject o, float seconds) => laterRemovals.Add((o, Time.Now + seconds));

    private void RemoveLate()
    {
        for (var i = laterRemovals.Count - 1; i >= 0; i--)
        {
            if (laterRemovals[i].At > Time.Now) continue;
            Remove(laterRemovals[i].Object);
            laterRemovals.RemoveAt(i);
        }
    }

    public void FlushRemovals()
    {
        // Last hooks may remove more.
        for (var i = 0; i < removals.Count; i++)
        {
            switch (removals[i])
            {
                case SceneObject o:
                    o.EndLife();
                    break;
                case Component component when component.HasObject:
                    component.Object.End(component);
                    component.Object.Components.Inner.Remove(component);
                    break;
            }
        }
        removals.Clear();
    }

    /// <summary>Remembers that an object moved or changed its size, for those that lay out their children.</summary>
    public void PlaceChanged(SceneObject o)
    {
        if (o.Layout is null || o.WaitsForResize) return;
        o.WaitsForResize = true;
        resized.Add(o);
    }

    /// <summary>Tells resized objects so and arranges their children, until nothing changes any more.</summary>
    public void SettleLayout()
    {
        const int MostSteps = 10_000;
        Layouts.CheckWindow();
        for (var step = 0; step < MostSteps; step++)
        {
            if (settled < resized.Count)
            {
                var o = resized[settled++];
                o.WaitsForResize = false;
                if (o.ActiveInHierarchy) o.NotifyResize();
            }
            else if (!Layouts.IsEmpty) Layouts.ArrangeNext();
            else break;
        }
        for (; settled < resized.Count; settled++) resized[settled].WaitsForResize = false;
        resized.Clear();
        settled = 0;
    }

    /// <summary>The scene tree changed its shape or order.</summary>
    public void OrderChanged() => OrderVersion++;

    public int OrderVersion { get; private set; }

    /// <summary>Calls a rare hook on everything that lives, in scene order.</summary>
    public void ForAll(Func<HookSet, bool> has, Action<Component> call)
    {
        foreach (var component in Engine.Scenes.FindAll<Component>())
            if (component.IsEnabledNow && has(component.Hooks)) Guard(component, call);
    }

    public void Guard(Component component, Action<Component> hook)
    {
        try
        {
            hook(component);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"{component.GetType().Name} on \"{component.Name}\"");
        }
    }

    public static void Guard(Action action, string where)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            Log.Exception(error, where);
        }
    }

    public List<SceneObject> RentObjectList() => objectLists.TryPop(out var list) ? list : [];

    public void Return(List<SceneObject> list)
    {
        list.Clear();
        objectLists.Push(list);
    }
}
