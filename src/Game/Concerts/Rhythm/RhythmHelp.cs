using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>What the help of the rhythm game shows: notes before the ring, two fingers, a held note. "help/Rhythm1" and so on.</summary>
internal static class RhythmHelp
{
    private const float ZoneX = 250, LaneY = 223;

    private static readonly Vector2 Size = new(912, 446);

    public static void Declare()
    {
        Pictures.Declare("help/Rhythm1", Size, static () =>
        [
            .. Lane(), Centered(Note.PlateOf(NoteFinger.left), ZoneX, LaneY, 120), Sign(NoteFinger.left, ZoneX, LaneY, 66),
            .. Disc(NoteFinger.right, 500, LaneY, 120), .. Disc(NoteFinger.left, 720, LaneY, 120), Centered(Kit.IconPicture("hand"), ZoneX + 60, LaneY + 100, 130),
        ]);
        Pictures.Declare("help/Rhythm2", Size, static () =>
        [
            .. Lane(), .. Disc(NoteFinger.left, ZoneX, LaneY - 44, 96), .. Disc(NoteFinger.right, ZoneX, LaneY + 44, 96),
            .. Disc(NoteFinger.left, 560, LaneY, 170), .. Disc(NoteFinger.right, 770, LaneY, 170),
        ]);
        Pictures.Declare("help/Rhythm3", Size, static () =>
        [
            .. Lane(), Stretched(Kit.Piece("bar-fill-pink"), ZoneX, LaneY - 26, 420, 52),
            .. Disc(NoteFinger.left, ZoneX, LaneY, 130), Centered(Note.PlateOf(NoteFinger.left), ZoneX + 420, LaneY, 66), Centered(Kit.IconPicture("hand"), ZoneX + 60, LaneY + 100, 130),
        ]);
    }

    private static PictureLayer[] Lane() =>
    [
        Stretched(SceneryArt.PictureOf("stage_arena"), 0, -60, Size.X, 560),
        Stretched(Kit.Piece("rhythm-lane"), 0, LaneY - 101, Size.X, 202),
        Centered(Pictures.Load("art/effects/ring"), ZoneX, LaneY, 190),
    ];

    private static PictureLayer[] Disc(NoteFinger finger, float x, float y, float width) =>
        [Centered(Note.PlateOf(finger), x, y, width), Sign(finger, x, y, width * 0.55f)];

    private static PictureLayer Sign(NoteFinger finger, float x, float y, float width) => Centered(Note.SignOf(finger), x, y - width * 0.06f, width);

    private static PictureLayer Centered(Picture picture, float x, float y, float width)
    {
        var height = width * picture.Size.Y / picture.Size.X;
        return Stretched(picture, x - width / 2, y - height / 2, width, height);
    }

    private static PictureLayer Stretched(Picture picture, float x, float y, float width, float height) =>
        new(picture, Matrix3x2.CreateScale(new Vector2(width, height) / picture.Size) * Matrix3x2.CreateTranslation(x, y), Color.White);
}
