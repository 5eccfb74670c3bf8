using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A set far away from every scene, with a camera of its own, in which an idol poses for a picture.</summary>
internal sealed record ShareStudio(Camera Camera, DressCharacter Idol, SceneObject Logo, SceneObject Plate)
{
    private static readonly Vector3 FarAway = new(2000, 2000, -10);

    /// <summary>All of it is hidden with the camera's object.</summary>
    public static ShareStudio Build(SceneObject parent)
    {
        var camera = new Camera { OrthographicSize = 540 / Kit.WorldUnit, Background = Palette.Lavender };
        var figure = DressedFigure.Idol().At(Place.Center(0, 0)).Part(out DressCharacter idol);
        var set = new SceneObject("Set") { Position = new(0, 0, 10), Scale = new(1 / Kit.WorldUnit) }.With(new Canvas { Space = CanvasSpace.World }).With(
            Kit.LightRays(Color.White.WithAlpha(0.3f)),
            Kit.Image(Pictures.Load("art/ui/logo"), 400, 246).As(out var logo),
            figure,
            Kit.NamePlate(" ").As(out var plate));
        parent.With(new SceneObject("Studio") { Active = false, Position = FarAway }.With(camera).With(set));
        return new ShareStudio(camera, idol, logo, plate);
    }

    public void Pose(RiroData idol)
    {
        if (idol.Entry is not { } entry) return;
        Idol.WearIdol(entry, idol.personalizatioData);
        Idol.Get<Animator>()!.Play("Riro_Wave", from: 0.3f);
        Idol.Get<Animator>()!.Step(0);
        Plate.GetInChildren<Label>()!.Text = "@" + entry.name;
        Compose();
    }

    /// <summary>The picture has the window's shape: the idol stands beside the logo, or below it where there is no room for both.</summary>
    private void Compose()
    {
        var room = Math.Min(1, Camera.Aspect * 9 / 16);
        var isTall = room < 0.7f;
        Put(Idol.Object, isTall ? new(0, -370) : new(340 * room, -450), isTall ? 360 : 530);
        Put(Logo, isTall ? new(0, 400) : new(-390 * room, 90), isTall ? 1.1f : 2 * room);
        Put(Plate, isTall ? new(0, -450) : new(-390 * room, 90 - 360 * room), isTall ? 1.2f : 1.7f * room);

        static void Put(SceneObject piece, Vector2 place, float scale)
        {
            piece.Layout!.Position = place;
            piece.Scale = new(scale);
        }
    }
}
