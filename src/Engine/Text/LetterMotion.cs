using System.Numerics;

namespace Encore.Engine;

/// <summary>Where an animated letter stands at a moment, against its place in the line. Lengths are parts of the letter's size.</summary>
internal struct LetterMotion
{
    public Vector2 Offset;

    /// <summary>Radians, clockwise.</summary>
    public float Angle;

    /// <summary>Turns about the letter's upper end instead of its middle.</summary>
    public bool HangsFromTop;

    public float Slant;
    public float Scale;
    public float Alpha;

    /// <summary>A colour that takes the place of the letter's own as far as its alpha says.</summary>
    public Color Paint;

    /// <param name="index">Of the letter in the text; neighbours move a little later.</param>
    public static LetterMotion At(LetterEffects effects, int index, double seconds)
    {
        var motion = new LetterMotion { Scale = 1, Alpha = 1, Paint = Color.Clear };
        // Keeps its precision however long the game runs; all movements repeat within it.
        var time = (float)(seconds % 120);

        if (Has(LetterEffects.Pend)) (motion.Angle, motion.HangsFromTop) = (0.35f * Sine(0.5f, 0.02f), true);
        if (Has(LetterEffects.Dangle)) motion.Slant = 0.3f * Sine(0.6f, 0.06f);
        if (Has(LetterEffects.Fade)) motion.Alpha = 0.6f + 0.4f * Sine(0.5f, 0.05f);
        if (Has(LetterEffects.Rainb)) motion.Paint = Rainbow(time * 0.4f + index * 0.05f);
        if (Has(LetterEffects.Rot)) motion.Angle += MathF.Tau * ((time * 0.5f + index * 0.05f) % 1);
        if (Has(LetterEffects.Bounce)) motion.Offset.Y -= 0.3f * MathF.Abs(Sine(0.75f, 0.04f));
        if (Has(LetterEffects.Slide)) motion.Offset.X += 0.12f * Sine(0.75f, 0.04f);
        if (Has(LetterEffects.Swing)) motion.Angle += 0.25f * Sine(1, 0.06f);
        if (Has(LetterEffects.Wave)) motion.Offset.Y += 0.12f * Sine(1, 0.08f);
        if (Has(LetterEffects.Incr)) motion.Scale += 0.15f * Sine(0.75f, 0.07f);
        if (Has(LetterEffects.Shake)) motion.Offset += 0.05f * Jitter(index, (int)(time * 25));
        if (Has(LetterEffects.Wiggle))
        {
            var way = Jitter(index, 0) * MathF.Tau;
            motion.Offset += 0.08f * new Vector2(MathF.Sin(time * 7 + way.X), MathF.Sin(time * 5.5f + way.Y));
        }
        if (Has(LetterEffects.GoldShine)) motion.Paint = Color.Lerp(new Color(1, 0.76f, 0.2f), Color.White, Glint());
        else if (Has(LetterEffects.Shine)) motion.Paint = Color.White.WithAlpha(Glint());
        return motion;

        bool Has(LetterEffects effect) => (effects & effect) != 0;

        float Sine(float perSecond, float delay) => MathF.Sin(MathF.Tau * (time * perSecond - index * delay));

        // A light that runs over the letters every two seconds.
        float Glint() => Math.Max(0, 1 - MathF.Abs(time % 2 * 24 - 4 - index) / 3);
    }

    /// <summary>The letter's transform about its own place, y downwards.</summary>
    public readonly Matrix3x2 Matrix(Vector2 baseline, float advance, float size)
    {
        var pivot = baseline + new Vector2(advance / 2, HangsFromTop ? -0.75f * size : -0.36f * size);
        return Matrix3x2.CreateTranslation(-pivot)
            * new Matrix3x2(1, 0, -Slant, 1, 0, 0)
            * Matrix3x2.CreateScale(Scale)
            * Matrix3x2.CreateRotation(Angle)
            * Matrix3x2.CreateTranslation(pivot + Offset * size);
    }

    private static Color Rainbow(float turn)
    {
        return new Color(Part(0), Part(2 / 3f), Part(1 / 3f));

        float Part(float shift) => Math.Clamp(MathF.Abs((turn + shift) % 1 * 6 - 3) - 1, 0.15f, 1);
    }

    /// <summary>Two numbers from -1 to 1 that look random and are always the same for the same input.</summary>
    private static Vector2 Jitter(int index, int step)
    {
        var hash = (uint)(index * 73856093 ^ step * 19349663) * 2654435761u;
        hash ^= hash >> 15;
        return new Vector2((hash & 0xFFFF) / 32767.5f - 1, (hash >> 16) / 32767.5f - 1);
    }
}
