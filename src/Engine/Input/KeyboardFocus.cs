namespace Encore.Engine;

/// <summary>Which object gets keys and text. Tab and Shift+Tab move it, a press into a text field takes it.</summary>
public static class KeyboardFocus
{
    private static SceneObject? current;

    public static SceneObject? Current => current is { IsRemoved: false, ActiveInHierarchy: true } ? current : null;

    /// <summary>True while the keyboard moves the focus: then controls show who has it.</summary>
    public static bool IsVisible { get; private set; }

    public static void Set(SceneObject? o)
    {
        if (o == current) return;
        var previous = current;
        current = null;
        Call<IFocusTarget>(previous, static h => h.OnFocusLost());
        // The handler may have moved the focus itself.
        if (current is not null) return;
        current = o;
        Call<IFocusTarget>(o, static h => h.OnFocusGained());
    }

    public static void Clear() => Set(null);

    /// <summary>Gives the keyboard to the next control that the pointer could reach too, so that nothing behind a popup gets it.</summary>
    public static void MoveNext(bool backwards = false)
    {
        var targets = new List<SceneObject>();
        foreach (var target in Scenes.FindAll<Component>())
            if (target is IFocusTarget && !targets.Contains(target.Object) && IsReachable(target.Object)) targets.Add(target.Object);
        if (targets.Count == 0) return;
        var at = Current is { } held ? targets.IndexOf(held) : -1;
        var next = backwards ? (at <= 0 ? targets.Count - 1 : at - 1) : (at + 1) % targets.Count;
        Set(targets[next]);
        IsVisible = true;
    }

    internal static void Reset()
    {
        current = null;
        IsVisible = false;
    }

    internal static void PressedOn(SceneObject? under)
    {
        IsVisible = false;
        var field = PointerDispatch.FindHandler<ITextInput>(under);
        Set(field is not null && CanFocus(field) ? field : null);
    }

    internal static void Step()
    {
        if (current is not null && (Current is null || !CanFocus(current))) Clear();
        for (var i = 0; i < InputFeed.Keys.Count; i++)
        {
            var e = InputFeed.Keys[i];
            if (e.Text is not { } text) PressKey(e);
            else if (e.CompositionCaret < 0) Call<ITextInput, string>(Current, text, static (h, text) => h.OnText(text));
            else Call<ITextInput, KeyEvent>(Current, e, static (h, e) => h.OnComposition(e.Text!, e.CompositionCaret));
        }
    }

    private static void PressKey(KeyEvent e)
    {
        var target = Current;
        if (target is not null)
        {
            Call<IKeyInput, KeyEvent>(target, e, static (h, e) => h.OnKey(e));
            if (!e.Used) UseByDefault(target, e);
        }
        if (!e.Used && e.Key == Key.Tab)
        {
            MoveNext(e.Shift);
            e.Used = true;
        }
        if (e is { Key: Key.Escape, Repeat: false })
            foreach (var watcher in Scenes.FindAll<IEscapeWatcher>()) watcher.OnEscape(e);
        if (e.Used) InputFeed.Use(e.Key);
    }

    private static void UseByDefault(SceneObject target, KeyEvent e)
    {
        switch (e.Key)
        {
            case Key.Enter or Key.Space when !e.Repeat && PointerDispatch.Handles<ISubmit>(target):
                // A popup may have come to lie over it.
                if (IsReachable(target)) Call<ISubmit>(target, static h => h.OnSubmit());
                e.Used = true;
                break;
            case Key.Escape when PointerDispatch.Handles<ICancel>(target):
                Call<ICancel>(target, static h => h.OnCancel());
                e.Used = true;
                break;
            default:
                // What is typed must not steer the game as well.
                e.Used = e.Key is not (Key.Escape or Key.Tab or Key.Shift or Key.Control or Key.Alt or >= Key.F1) && PointerDispatch.Handles<ITextInput>(target);
                break;
        }
    }

    /// <summary>Whether a press of the pointer would reach an object.</summary>
    internal static bool IsReachable(SceneObject o)
    {
        if (!CanFocus(o)) return false;
        var front = PointerHits.Front(ScreenPoints.MiddleOf(o));
        for (; front is not null; front = front.Parent)
            if (front == o) return true;
        return false;
    }

    private static bool CanFocus(SceneObject o) => o.Get<IFocusTarget>() is not { CanFocus: false } && CanvasGroup.AllowsInteraction(o);

    private static void Call<T>(SceneObject? o, Action<T> call) where T : class => Call<T, Action<T>>(o, call, static (h, call) => call(h));

    private static void Call<T, TArgument>(SceneObject? o, TArgument argument, Action<T, TArgument> call) where T : class =>
        PointerDispatch.Call(o, argument, call);
}
