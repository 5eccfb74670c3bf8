/*
 * Creates, moves and draws the particles that a shared style describes. Each late update moves the
 * living ones, gives off what has come due through EmitDue, EmitBetween and Emit, and measures the
 * area for Bounds; Draw only reads the result. The first count entries of the array are alive, in
 * the order of their birth. Their positions are in world space if the style says InWorld, else in
 * the object's own space, and Emit, Cover and Draw must agree on that.
 */
using System.Numerics;

namespace Encore.Engine;

/// <summary>Gives off particles and draws them as one thing.</summary>
public sealed class ParticleEmitter : Renderer
{
    private Random? random;
    private Particle[] particles = [];
    private Picture[]? pictures;
    private int count;
    /// <summary>
    /// time is the place within the current round of Duration; owed is the part of a particle that
    /// the rate has earned but not yet given off.
    /// </summary>
    private float time, owed;
    private Rect covered;

    public required ParticleStyle Style { get; init; }

    /// <summary>Begins by itself each time it is enabled.</summary>
    public bool PlaysAtOnce { get; init; } = true;

    /// <summary>Goes on while the game's time stands still.</summary>
    public bool RealTime { get; set; }

    /// <summary>Multiplies the style's <see cref="ParticleStyle.Rate"/>.</summary>
    public float RateScale { get; set; } = 1;

    /// <summary>New particles are still to come.</summary>
    public bool IsEmitting { get; private set; }

    public bool IsPaused { get; private set; }

    /// <summary>Something is still to be seen, or to come.</summary>
    public bool IsPlaying => IsEmitting || count > 0;

    public int Count => count;

    public override Rect Bounds => covered;

    /// <summary>Begins anew; particles that are still there go on.</summary>
    public void Play()
    {
        time = owed = 0;
        IsEmitting = true;
        IsPaused = false;
    }

    /// <summary>Gives off no more; those that are there live on.</summary>
    public void Stop() => IsEmitting = false;

    /// <summary>Takes away all particles.</summary>
    public void Clear()
    {
        count = 0;
        covered = default;
    }

    public void Pause() => IsPaused = true;

    public void Resume() => IsPaused = false;

    /// <summary>Gives off some particles now.</summary>
    public void Emit(int amount)
    {
        // At least doubles, so that steady emission seldom copies: 10 full slots become 20 for one
        // more particle, but 40 for a burst of 30.
        if (count + amount > particles.Length) Array.Resize(ref particles, Math.Max(count + amount, particles.Length * 2));
        var matrix = Style.InWorld ? Object.WorldMatrix : Matrix3x2.Identity;
        // The determinant tells how areas grow, so its root is the scale of lengths: 2 by 2 gives
        // 4, then 2. A mirrored object has a negative one, hence Abs.
        var scale = MathF.Sqrt(Math.Abs(matrix.GetDeterminant()));
        // Of its own, so that effects never touch the game's chances, yet look alike in each run of a test.
        random ??= new Random(unchecked((int)(Time.Frame * 7919 + (long)(Object.WorldPosition.X * 131 + Object.WorldPosition.Y * 31))));
        for (var i = 0; i < amount; i++) particles[count++] = Make(random, matrix, scale);
    }

    protected internal override void OnEnable()
    {
        if (PlaysAtOnce) Play();
    }

    protected internal override void OnDisable()
    {
        Stop();
        Clear();
    }

    // After everything has moved, so that particles begin where the object is seen.
    protected internal override void OnLateUpdate()
    {
        if (!IsPlaying || IsPaused) return;
        var seconds = RealTime ? Time.RealDelta : Time.Delta;
        // Moves before it emits, so that new particles are first seen at age 0 where they began.
        Move(seconds);
        if (IsEmitting) EmitDue(seconds);
        covered = Cover();
    }

    private void EmitDue(float seconds)
    {
        var until = time + seconds;
        // With a Duration of 1, a step of 0.3 from 0.9 covers 0.9 to 1 and, if the style loops, 0
        // to 0.2 of the next round.
        EmitBetween(time, Math.Min(until, Style.Duration));
        if (until >= Style.Duration)
        {
            IsEmitting = Style.Loop;
            until %= Style.Duration;
            if (Style.Loop) EmitBetween(0, until);
        }
        time = until;
    }

    /// <summary>
    /// The start belongs to the span and the end does not, so a burst on the border of two frames
    /// comes once, and one at Duration or later never comes. At 50 a second, a frame of 0.016 owes
    /// 0.8; the next makes it 1.6, gives off one and keeps 0.6.
    /// </summary>
    private void EmitBetween(float from, float to)
    {
        foreach (var burst in Style.Bursts)
            if (burst.At >= from && burst.At < to) Emit(burst.Count);
        owed += Style.Rate * RateScale * (to - from);
        if (owed < 1) return;
        Emit((int)owed);
        owed -= (int)owed;
    }

    private void Move(float seconds)
    {
        // An exponential, so that the loss of speed does not depend on the frame rate: two half
        // steps multiply to one whole step.
        var air = MathF.Exp(-Style.Drag * seconds);
        for (var i = 0; i < count; i++)
        {
            ref var p = ref particles[i];
            p.Age += seconds;
            if (p.Age >= p.Life)
            {
                // Keeps the rest in the order of their birth, so that none jumps before another.
                Array.Copy(particles, i + 1, particles, i, --count - i);
                // The next particle has slid into this slot, so the same index must be looked at
                // again.
                i--;
                continue;
            }
            // The velocity took on the object's scale at birth, so gravity has to grow with it for
            // the path to keep its shape.
            p.Velocity.Y -= Style.Gravity * p.Scale * seconds;
            p.Velocity *= air;
            p.Position += p.Velocity * seconds;
            p.Angle += p.Spin * seconds;
        }
    }

    /// <summary>
    /// The order of the draws decides what a seed yields, so moving one changes how effects look.
    /// Tints and Pictures each need at least one entry. TransformNormal leaves out the object's
    /// place, which must not add to the speed.
    /// </summary>
    private Particle Make(Random random, in Matrix3x2 matrix, float scale)
    {
        var direction = Style.Direction.Pick(random) * MathF.PI / 180;
        var start = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * Style.Area;
        var velocity = new Vector2(MathF.Cos(direction), MathF.Sin(direction)) * Style.Speed.Pick(random);
        return new Particle
        {
            Position = Vector2.Transform(start, matrix),
            Velocity = Vector2.TransformNormal(velocity, matrix),
            Scale = scale,
            Life = Style.Life.Pick(random),
            Size = Style.Size.Pick(random) * scale,
            Angle = Style.Angle.Pick(random) * MathF.PI / 180,
            Spin = Style.Spin.Pick(random) * MathF.PI / 180,
            Flutter = Style.Flutter.Pick(random) * MathF.Tau,
            Tint = Style.Tints[random.Next(Style.Tints.Length)],
            Picture = random.Next(Style.Pictures.Length),
        };
    }

    private Rect Cover()
    {
        if (count == 0) return default;
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        for (var i = 0; i < count; i++)
        {
            ref var p = ref particles[i];
            // The whole width in each direction leaves room for any turn: a square picture at 45
            // degrees reaches only about 0.71 of it.
            var reach = new Vector2(p.Size * (Style.SizeOverLife?.At(p.Age / p.Life) ?? 1));
            min = Vector2.Min(min, p.Position - reach);
            max = Vector2.Max(max, p.Position + reach);
        }
        var rect = Rect.FromCorners(min, max);
        return Style.InWorld && Matrix3x2.Invert(Object.WorldMatrix, out var toLocal) ? rect.Transform(toLocal) : rect;
    }

    protected internal override void Draw(Painter painter)
    {
        if (count == 0) return;
        pictures ??= [.. Style.Pictures.Select(Pictures.Load)];
        var own = painter.Transform;
        var space = own;
        if (Style.InWorld)
        {
            // Undoes the object's own matrix, which the painter's transform is taken to hold, so
            // that world positions are not moved twice. An object scaled to 0 has no inverse and
            // draws nothing.
            if (!Matrix3x2.Invert(Object.WorldMatrix, out var toLocal)) return;
            space = toLocal * own;
        }
        for (var i = 0; i < count; i++)
        {
            ref var p = ref particles[i];
            var share = p.Age / p.Life;
            var size = p.Size * (Style.SizeOverLife?.At(share) ?? 1);
            var tint = p.Tint * Tint;
            if (Style.ColorOverLife is { } colors) tint *= colors.At(share);
            if (Style.AlphaOverLife is { } alphas) tint = tint.WithAlpha(tint.A * alphas.At(share));
            if (size <= 0 || tint.A <= 0) continue;

            // Turning about the upright axis narrows the width by the cosine: at one turn a second
            // it is 0 after 0.25 seconds and mirrored after 0.5.
            var width = p.Flutter == 0 ? size : size * MathF.Cos(p.Flutter * p.Age);
            var (sin, cos) = MathF.SinCos(p.Angle);
            var place = new Matrix3x2(cos * width, sin * width, -sin * size, cos * size, p.Position.X, p.Position.Y);
            painter.Transform = place * space;
            var picture = pictures[p.Picture];
            // For a width of 1, which the matrix stretches to the size: a picture of 200 by 100
            // gets 0.5.
            var height = picture.Size.Y / picture.Size.X;
            painter.Draw(picture, new Rect(-0.5f, -height / 2, 1, height), tint);
        }
        painter.Transform = own;
    }

    private struct Particle
    {
        public Vector2 Position, Velocity;
        public float Age, Life, Size, Scale, Angle, Spin, Flutter;
        public Color Tint;
        public int Picture;
    }
}
