using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>What the help shows: somebody in a room, what is on her or his mind, and where to tap. "help/Care1" and so on.</summary>
internal static class HelpPictures
{
    /// <summary>Half of the rig's units; pictures of idols are drawn in them.</summary>
    private const float IdolScale = 0.86f;

    private static readonly RoomPicture View = new(new(912, 446), new(0, 3.3f), 118);

    private static readonly (string Name, string Idol, int Room, string Icon, bool IsTapped)[] Steps =
    [
        ("Care1", "Honey", 0, "food", true), ("Care2", "Rocco", 1, "sleep", true), ("Care3", "Ines", 0, "work", false), ("Care4", "Wren", 2, "hammer", true),
        ("Level1", "Pia", 3, "training", false), ("Level2", "Mimi", 2, "photo-card", false), ("Level3", "Lulu", 3, "level-up", true), ("Level4", "Dante", 1, "evolve", true),
        ("Love1", "Theodora", 0, "food-bubble-tea", false), ("Love2", "Noel", 1, "chat", true),
    ];

    public static void Declare()
    {
        var campus = AcademyPlan.All[0];
        foreach (var step in Steps)
            Pictures.Declare("help/" + step.Name, View.Size, () => [.. View.Room(campus, step.Room), .. Idol(step.Idol), .. Wish(step.Icon, step.IsTapped)]);
    }

    private static IEnumerable<PictureLayer> Idol(string name)
    {
        var body = Pictures.Load($"idols/{name}/Body");
        yield return At(body, new(View.Size.X / 2 - body.Size.X * IdolScale / 2, View.Size.Y - body.Size.Y * IdolScale + 4), IdolScale);
    }

    private static IEnumerable<PictureLayer> Wish(string icon, bool isTapped)
    {
        var place = new Vector2(View.Size.X / 2 + 96, 14);
        yield return At(Kit.Piece("care-bubble-urgent"), place, 1);
        yield return At(Kit.IconPicture(icon), place + new Vector2(28, 22), 72 / Kit.IconPicture(icon).Size.X);
        if (isTapped) yield return At(Kit.IconPicture("hand"), place + new Vector2(84, 78), 108 / Kit.IconPicture("hand").Size.X);
    }

    private static PictureLayer At(Picture picture, Vector2 corner, float scale) => new(picture, Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(corner), Color.White);
}
