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

    /// <summary>The pictures that follow the idol's clothes: its face, and its whole body, also in moods.</summary>
    private static readonly Pose[] Poses =
    [
        new("Face", new(232, 232), "Riro_Idle", 0, new(-14, -6), 1),
        new("Body", new(280, 420), "Riro_Wave", 0.9f, new(10, 16), 1),
        new("Happy", new(280, 420), "Riro_Cheer", 0.3f, new(24, 52), 0.9f),
        new("Shy", new(280, 420), "Riro_Shy", 0, new(24, 52), 0.9f),
        new("Sad", new(280, 420), "Riro_Sad", 0.5f, new(24, 52), 0.9f),
    ];

    private static SceneObject? model;

    public static Picture? Mood(RiroInventoryItemData idol, string mood) => Dressed(idol, Pictures.Load($"idols/{idol.dataName}/{mood}"));

    /// <summary>One of an idol's pictures in the clothes that the player has chosen, or as it is if there are none.</summary>
    public static Picture? Dressed(RiroInventoryItemData idol, Picture? plain)
    {
        if (ZTGameManager.Instance?.userIdolsManager?.GetUserRiroDataByInventoryID(idol.id)?.personalizatioData is not { Length: > 0 } chosen
            || Array.Find(Poses, pose => plain?.Path == $"idols/{idol.dataName}/{pose.Name}") is not { } pose) return plain;
        // The clothes are part of the path, so each outfit is put together once.
        var path = $"{plain!.Path}/{chosen}";
        Pictures.Declare(path, pose.Size, () =>
        {
            var wearer = DressedFigure.Idol();
            wearer.Get<Kestrow.DressFramework.DressCharacter>()!.WearIdol(idol, chosen);
            return Layers(wearer.Get<CharacterFigure>()!, pose.Clip, pose.Time, pose.At, pose.Scale, pose.IsWhole);
        });
        return Pictures.Load(path);
    }

    public static void Declare()
    {
        foreach (var idol in CharacterTable.Current.Idols)
        {
            var folder = $"idols/{idol.FirstName}/";
            foreach (var pose in Poses) Pictures.Declare(folder + pose.Name, pose.Size, () => Layers(Model(idol.Look), pose.Clip, pose.Time, pose.At, pose.Scale, pose.IsWhole));
            foreach (var (name, clip, time, aside, light) in Cards)
            {
                Pictures.Declare(folder + name, new(224, 260), () =>
                [
                    new PictureLayer(Kit.Piece("photo-light"), Matrix3x2.Identity, Color.Hex(light)),
                    .. Layers(Model(idol.Look), clip, time, new(aside, -15), 1.15f),
                ]);
            }
        }
    }

    private static CharacterFigure Model(FigureLook look)
    {
        model ??= CharacterFigure.Declare("Model");
        var figure = model.Get<CharacterFigure>()!;
        figure.Wear(look);
        return figure;
    }

    private static List<PictureLayer> Layers(CharacterFigure figure, string clip, float time, Vector2 at, float scale, bool hasShadow = false)
    {
        figure.HasShadow = hasShadow;
        return figure.LayersOf(FigureClips.Find(clip), time, Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(at));
    }

    /// <summary>A moment of a clip, and where the figure lies in the picture.</summary>
    private sealed record Pose(string Name, Vector2 Size, string Clip, float Time, Vector2 At, float Scale)
    {
        /// <summary>Down to the feet, with the shadow below them.</summary>
        public bool IsWhole => Size.Y > Size.X;
    }
}
