using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A set far away from every scene, with a camera of its own, in which an idol poses for a picture.</summary>
internal sealed record ShareStudio(Camera Camera, DressCharacter Idol, Label Name)
{
    private static readonly Vector3 FarAway = new(2000, 2000, -10);

    /// <summary>All of it is hidden with the camera's object.</summary>
    public static ShareStudio Build(SceneObject parent)
    {
        var camera = new Camera { OrthographicSize = 540 / Kit.WorldUnit, Background = Palette.Lavender };
        var figure = DressedFigure.Idol().At(Place.Center(0, 0, 0, -370)).Part(out DressCharacter idol);
        figure.Scale = new(330);
        var set = new SceneObject("Set") { Position = new(0, 0, 10), Scale = new(1 / Kit.WorldUnit) }.With(new Canvas { Space = CanvasSpace.World }).With(
            Kit.LightRays(Color.White.WithAlpha(0.3f)),
            Kit.Image(Pictures.Load("art/ui/logo"), 400, 246).At(Place.Center(400, 246, 0, 400)),
            figure,
            Kit.NamePlate(" ").At(Place.Center(0, 92, 0, -450)).Part(out Label name));
        parent.With(new SceneObject("Studio") { Active = false, Position = FarAway }.With(camera).With(set));
        return new ShareStudio(camera, idol, name);
    }

    public void Pose(RiroData idol)
    {
        if (idol.Entry is not { } entry) return;
        Idol.WearIdol(entry, idol.personalizatioData);
        Idol.Get<Animator>()!.Play("Riro_Wave", from: 0.3f);
        Idol.Get<Animator>()!.Step(0);
        Name.Text = "@" + entry.name;
    }
}
