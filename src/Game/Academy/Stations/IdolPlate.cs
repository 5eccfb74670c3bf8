using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Name and love of somebody who was tapped, under the feet, and a ring of light on the floor.</summary>
internal sealed class IdolPlate : Component
{
    /// <summary>So far it reaches to each side of the feet, and down, in units of the interface.</summary>
    internal const float Reach = 170, Depth = 196;

    private readonly Label name, love, level;
    private readonly ProgressBar bar;
    private readonly SceneObject loveBar, light;

    private IdolPlate(Label name, SceneObject loveBar, SceneObject light)
    {
        (this.name, this.loveBar, this.light) = (name, loveBar, light);
        loveBar.Part(out bar).Part(out love);
        level = loveBar.Find("Level")!.GetInChildren<Label>(includeInactive: true)!;
    }

    /// <param name="light">Lies between the floor and the figure, so on no canvas. It comes and goes with the plate.</param>
    public static SceneObject Declare(out SceneObject light)
    {
        light = new SceneObject("Light")
        {
            Components =
            {
                new SpriteRenderer { Picture = Pictures.Load("art/effects/spotlight"), SortingOrder = -1 },
                new OverHead { Height = OverHead.Soles },
                new Animator { Controller = Fading },
            },
        }.Off();
        var loveBar = Kit.Bar("pink", text: "0").At(Place.Center(240, 40, 0, -132));
        loveBar.Children.Add(Kit.Icon("heart", 72).Named("Level").At(Place.Left(-46, 72, 72)).With(Kit.Text("0", TextStyles.Number).At(Place.Fill(0, 0, 0, 6))));
        var plate = Kit.NamePlate("", 34, 200).Part(out Label name).At(Place.Center(0, 84, 0, -64));
        return new SceneObject("Ground")
        {
            Components = { new OverHead { Height = OverHead.Soles }, new IdolPlate(name, loveBar, light), new Animator { Controller = Fading }, new CanvasGroup() },
            Children =
            {
                new SceneObject("Plate") { Layout = Place.Center(0, 0), Components = { new ScreenSized() }, Children = { plate, loveBar } },
            },
        };
    }

    protected override void OnDisable() => light.Active = false;

    protected override void OnEnable()
    {
        light.Active = true;
        var person = Object.GetInParents<CharacterDragingController>();
        loveBar.Active = person is RiroInteractionController;
        if (person is RiroInteractionController { RiroData: { } idol }) Show(idol);
        else name.Text = person is PlayerAvatarDragController { AvatarData.MyName: { Length: > 0 } player } ? TextTags.Escape(player) : "@Options_You";
    }

    private void Show(RiroData idol)
    {
        name.Text = "@" + idol.Entry?.Name;
        level.Text = Numbers.Plain(idol.LoveLevel);
        var needed = idol.GetLoveRequired();
        love.Text = needed > 0 ? string.Create(CultureInfo.InvariantCulture, $"{idol.LoveCount} / {needed}") : "@Options_FullLove";
        bar.Value = needed > 0 ? idol.LoveCount / (float)needed : 1;
    }

    private static AnimatorController Fading { get; } = new()
    {
        new AnimatorState("Enter", new AnimationClip { { "", Channel.Alpha, AnimationCurve.Between(0, 1, 0.2f) } }),
        new AnimatorState("Exit", new AnimationClip { { "", Channel.Alpha, AnimationCurve.Between(1, 0, 0.14f) } }),
        Transition.On("Exit", "Exit"),
    };
}
