namespace Encore.Engine;

/// <summary>Finds who handles an event, and calls them.</summary>
internal static class PointerDispatch
{
    public static bool Handles<T>(SceneObject o) where T : class
    {
        if (!o.ActiveInHierarchy || o.IsRemoved) return false;
        foreach (var component in o.Components.Inner)
            if (component is T && component.IsEnabledNow && !component.IsRemoved) return true;
        return false;
    }

    /// <summary>The object itself or its nearest ancestor with a handler.</summary>
    public static SceneObject? FindHandler<T>(SceneObject? o) where T : class
    {
        for (; o is not null; o = o.Parent)
            if (Handles<T>(o)) return o;
        return null;
    }

    /// <summary>Calls every handler on the object; one that fails is logged and stops nothing.</summary>
    public static void Call<T, TArgument>(SceneObject? o, TArgument argument, Action<T, TArgument> call) where T : class
    {
        if (o is not { ActiveInHierarchy: true, IsRemoved: false }) return;
        for (var i = 0; i < o.Components.Count; i++)
        {
            if (o.Components[i] is not T handler || !o.Components[i].IsEnabledNow || o.Components[i].IsRemoved) continue;
            try
            {
                call(handler, argument);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"{handler.GetType().Name} on \"{o.Name}\"");
            }
        }
    }
}
