using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The idols' pictures, put together from their drawn parts: "idols/Pia/Face" for lists, "idols/Pia/Body", and the photo cards
/// "idols/Pia/Card1" to 3.
/// </summary>
internal static class IdolPictures
{
    /// <summary>A moment of a clip, how far it is moved aside to stand in the middle, and the light behind it.</summary>
    private static readonly (string Name, string Clip, float Time, float Aside, string Light)[] Cards =
    [
        ("Card1", "Riro_Wave", 0.9f, -60, "#FFD3E2"),
        ("Card2", "Riro_Sing", 1.2f, -38, "#FFEFC2"),
        ("Card3", "Riro_Laugthing", 0.5f, -2, "#D2F5EA"),
    ];

    /// <summary>The whole idol in a mood, for <see cref="Mood"/>.</summary>
    private static readonly (string Name, string Clip, float Time)[] Moods = [("Happy", "Riro_Cheer", 0.3f), ("Shy", "Riro_Held", 0.8f), ("Sad", "Riro_Sad", 0.5f)];

    private static SceneObject? model;

    public static Picture Mood(string idol, string mood) => Pictures.Load($"idols/{idol}/{mood}");

    public static void Declare()
    {
        foreach (var idol in CharacterTable.Current.Idols)
        {
            var folder = $"idols/{idol.FirstName}/";
            Pictures.Declare(folder + "Face", new(232, 232), () => Layers(idol.Look, "Riro_Idle", 0, new(-14, -6), 1));
            Pictures.Declare(folder + "Body", new(280, 420), () => Layers(idol.Look, "Riro_Wave", 0.9f, new(10, 16), 1));
            foreach (var (name, clip, time) in Moods) Pictures.Declare(folder + name, new(280, 420), () => Layers(idol.Look, clip, time, new(24, 52), 0.9f));
            foreach (var (name, clip, time, aside, light) in Cards)
            {
                Pictures.Declare(folder + name, new(224, 260), () =>
                [
                    new PictureLayer(Kit.Piece("photo-light"), Matrix3x2.Identity, Color.Hex(light)),
                    .. Layers(idol.Look, clip, time, new(aside, -15), 1.15f),
                ]);
            }
        }
    }

    private static List<PictureLayer> Layers(FigureLook look, string clip, float time, Vector2 at, float scale)
    {
        model ??= CharacterFigure.Declare("Model");
        var figure = model.Get<CharacterFigure>()!;
        figure.HasShadow = false;
        figure.Wear(look);
        return figure.LayersOf(FigureClips.Find(clip), time, Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(at));
    }
}
