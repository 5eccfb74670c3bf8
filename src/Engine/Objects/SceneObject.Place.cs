using System.Numerics;

namespace Encore.Engine;

// Where an object stands. World and interface share one rule: x runs right, y runs up, angles turn counter-clockwise.
public sealed partial class SceneObject
{
    private Vector3 position;
    private float angle;
    private Vector2 scale = Vector2.One;
    private RectLayout? layout;
    private Matrix3x2 worldMatrix;
    private Vector2 size;
    private Vector2 notifiedSize = new(float.NaN);
    private bool placeIsStale = true;

    private Matrix3x2 pose = Matrix3x2.Identity;

    internal bool WaitsForResize;

    /// <summary>The row, column or grid that places the children.</summary>
    internal Arranger? Arranger;

    /// <summary>Relative to the parent; z never hides anything, but some distances count it.</summary>
    public Vector3 Position
    {
        get => layout is null ? position : new Vector3(LayoutPosition(), position.Z);
        set
        {
            layout?.Position += value.AsVector2() - LayoutPosition();
            if (position == value) return;
            position = value;
            Invalidate();
        }
    }

    /// <summary>Relative to the parent, in degrees, counter-clockwise.</summary>
    public float Angle
    {
        get => angle;
        set
        {
            if (angle == value) return;
            angle = value;
            Invalidate();
        }
    }

    /// <summary>Relative to the parent. A negative x mirrors pictures, children and colliders.</summary>
    public Vector2 Scale
    {
        get => scale;
        set
        {
            if (scale == value) return;
            scale = value;
            Invalidate();
        }
    }

    /// <summary>
    /// Comes before position, angle and scale: the momentary movement of a control, such as the squash of a pressed button,
    /// which must not meddle with how the game itself moves and scales the object.
    /// </summary>
    internal Matrix3x2 Pose
    {
        get => pose;
        set
        {
            if (pose == value) return;
            pose = value;
            Invalidate();
        }
    }

    /// <summary>How the object's rectangle hangs on its parent's: set it for interface objects.</summary>
    public RectLayout? Layout
    {
        get => layout;
        set
        {
            if (layout == value) return;
            layout?.Owner = null;
            layout = value;
            layout?.Owner = this;
            Invalidate();
            WishChanged();
        }
    }

    /// <summary>Size of the rectangle of an object with a <see cref="Layout"/>, else zero.</summary>
    public Vector2 Size
    {
        get
        {
            RefreshPlace();
            return size;
        }
    }

    /// <summary>The rectangle around the pivot, in the object's own units.</summary>
    public Rect LocalRect => new(-Size * Pivot, Size);

    public Vector2 Pivot => layout?.Pivot ?? new Vector2(0.5f);

    /// <summary>Turns points of this object into world points.</summary>
    public Matrix3x2 WorldMatrix
    {
        get
        {
            RefreshPlace();
            return worldMatrix;
        }
    }

    public Vector3 WorldPosition
    {
        get => new(WorldMatrix.Translation, position.Z + (parent?.WorldPosition.Z ?? 0));
        set
        {
            var local = value;
            if (parent is not null)
            {
                var flat = parent.ToLocal(value.AsVector2());
                local = new Vector3(flat, value.Z - parent.WorldPosition.Z);
            }
            Position = local;
        }
    }

    public float WorldAngle => parent is null ? angle : angle + parent.WorldAngle;

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, WorldMatrix);

    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(WorldMatrix, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    internal void Invalidate()
    {
        if (placeIsStale) return;
        placeIsStale = true;
        World.Current.PlaceChanged(this);
        foreach (var child in Children.Inner) child.Invalidate();
    }

    /// <summary>The object came, went or wants another size: whoever arranges it must look again.</summary>
    internal void WishChanged() => parent?.Arranger?.Ask();

    private void RefreshPlace()
    {
        if (!placeIsStale) return;
        placeIsStale = false;
        var place = position.AsVector2();
        if (layout is not null)
        {
            size = layout.SizeIn(ParentSize);
            place = LayoutPosition();
        }
        var local = Matrix3x2.CreateScale(scale);
        if (angle != 0) local *= Matrix3x2.CreateRotation(angle * MathF.PI / 180);
        local.Translation = place;
        if (!pose.IsIdentity) local = pose * local;
        worldMatrix = parent is null ? local : local * parent.WorldMatrix;
    }

    /// <summary>Calls the resize hooks if the size is another than at the last call.</summary>
    internal void NotifyResize()
    {
        // What was removed in this frame is gone for its own hooks, too.
        if (IsRemoved || Size == notifiedSize) return;
        notifiedSize = size;
        for (var i = 0; i < Components.Count; i++)
            if (Components[i] is { IsEnabledNow: true, Hooks.Resize: true } component)
                World.Current.Guard(component, static c => c.OnResize());
    }

    /// <summary>Calls the resize hooks the next time, whatever the size is then.</summary>
    internal void ForgetSize() => notifiedSize = new(float.NaN);

    private Vector2 ParentSize => parent?.Size ?? Vector2.Zero;

    private Vector2 LayoutPosition() => layout!.PositionIn(ParentSize, parent?.Pivot ?? new Vector2(0.5f));

    /// <summary>Finds the local place that gives the wanted world place. A mirrored result mirrors x, as art does.</summary>
    private void PlaceInWorld(Matrix3x2 world, float worldZ)
    {
        if (parent is not null)
        {
            if (!Matrix3x2.Invert(parent.WorldMatrix, out var inverse)) return;
            world *= inverse;
            worldZ -= parent.WorldPosition.Z;
        }
        var flip = world.GetDeterminant() < 0 ? -1f : 1f;
        var x = new Vector2(world.M11, world.M12) * flip;
        var length = x.Length();
        angle = length == 0 ? 0 : MathF.Atan2(x.Y, x.X) * 180 / MathF.PI;
        scale = new Vector2(length * flip, length == 0 ? 0 : world.GetDeterminant() / (length * flip));
        Invalidate();
        Position = new Vector3(world.Translation, worldZ);
    }
}
