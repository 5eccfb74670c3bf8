namespace Encore.Engine;

/// <summary>
/// A number of an object that clips move. Clips never say where a thing is, only how far it is from its rest: places and
/// angles are added to it, scales and alphas multiply it. So one clip serves many objects, and layout and code may move
/// them meanwhile.
/// </summary>
public sealed class Channel(Func<SceneObject, float> read, Action<SceneObject, float> write, bool multiplies = false)
{
    public static readonly Channel X = new(
        static o => o.Layout?.Position.X ?? o.Position.X,
        static (o, x) =>
        {
            if (o.Layout is { } layout) layout.Position = layout.Position with { X = x };
            else o.Position = o.Position with { X = x };
        });

    public static readonly Channel Y = new(
        static o => o.Layout?.Position.Y ?? o.Position.Y,
        static (o, y) =>
        {
            if (o.Layout is { } layout) layout.Position = layout.Position with { Y = y };
            else o.Position = o.Position with { Y = y };
        });

    public static readonly Channel Angle = new(static o => o.Angle, static (o, angle) => o.Angle = angle);

    public static readonly Channel ScaleX = new(
        static o => o.Scale.X, static (o, x) => o.Scale = o.Scale with { X = x }, multiplies: true);

    public static readonly Channel ScaleY = new(
        static o => o.Scale.Y, static (o, y) => o.Scale = o.Scale with { Y = y }, multiplies: true);

    /// <summary>Both directions alike.</summary>
    public static readonly Channel Scale = new(ScaleX.Read, ScaleX.Write, multiplies: true) { Parts = [ScaleX, ScaleY] };

    /// <summary>Of everything below the object if it has a <see cref="CanvasGroup"/>, else of its own picture or text.</summary>
    public static readonly Channel Alpha = new(
        static o => o.Get<CanvasGroup>()?.Alpha ?? o.Get<Renderer>()?.Tint.A ?? 1,
        static (o, alpha) =>
        {
            if (o.Get<CanvasGroup>() is { } group) group.Alpha = alpha;
            else if (o.Get<Renderer>() is { } renderer) renderer.Tint = renderer.Tint.WithAlpha(alpha);
        },
        multiplies: true);

    /// <summary>Several channels that move together, or none.</summary>
    internal Channel[]? Parts { get; private init; }

    internal float Neutral => multiplies ? 1 : 0;

    internal float Read(SceneObject o) => read(o);

    internal void Write(SceneObject o, float value) => write(o, value);

    internal float Apply(float rest, float value) => multiplies ? rest * value : rest + value;
}

/// <summary>One channel of one object, shared by all clips of an animator.</summary>
internal sealed class ChannelState(SceneObject target, Channel channel)
{
    private float rest, from, written = float.NaN;
    private float value = channel.Neutral;
    private RectLayout? place;

    public bool Is(SceneObject o, Channel c) => target == o && channel == c;

    public void Begin()
    {
        FollowPlace();
        var now = channel.Read(target);
        if (now != written)
        {
            // Somebody else moved it since: there it rests now.
            rest = now;
            value = channel.Neutral;
        }
        from = value;
    }

    public void Show(float wanted, float weight)
    {
        FollowPlace();
        value = from + (wanted - from) * weight;
        written = channel.Apply(rest, value);
        channel.Write(target, written);
    }

    /// <summary>Goes back to where no clip moves it, unless somebody else has moved it since.</summary>
    public void Rest()
    {
        FollowPlace();
        if (channel.Read(target) == written) channel.Write(target, written = rest);
        value = channel.Neutral;
    }

    /// <summary>A window that changes its shape gives the object another layout in mid-clip. Each layout keeps its own rest.</summary>
    private void FollowPlace()
    {
        if (place == target.Layout) return;
        if (place is { } left && (channel == Channel.X || channel == Channel.Y))
        {
            var (at, axis) = (left.Position, channel == Channel.X ? 0 : 1);
            if (at[axis] == written) at[axis] = rest;
            left.Position = at;
            rest = channel.Read(target);
        }
        place = target.Layout;
    }
}
