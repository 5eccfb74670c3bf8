namespace Encore.Engine;

/// <summary>What moves or colours single letters, by the names of their tags.</summary>
[Flags]
internal enum LetterEffects
{
    None,
    Pend = 1,
    Dangle = 1 << 1,
    Fade = 1 << 2,
    Rainb = 1 << 3,
    Rot = 1 << 4,
    Bounce = 1 << 5,
    Slide = 1 << 6,
    Swing = 1 << 7,
    Wave = 1 << 8,
    Incr = 1 << 9,
    Shake = 1 << 10,
    Wiggle = 1 << 11,
    Shine = 1 << 12,
    GoldShine = 1 << 13,
}
