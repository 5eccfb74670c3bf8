using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The menus over somebody in the academy: a ring of buttons after a tap, three over the head after a drop.</summary>
internal static class OptionsScreen
{
    /// <summary>Where the outermost buttons stand around the chest, and the highest one over the head, in units of the interface.</summary>
    internal const float Side = 318, Top = 300, DropTop = 100;

    public static SceneObject ForIdol()
    {
        var options = new RiroOptionsController();
        var dress = Kit.WorldButton("dress", "@Hud_Dress", options.OpenDressingMenu);
        options.dressingMenu = dress;
        return Declare(options,
            [
                // Lessons count on this order.
                (Kit.WorldButton("info", "@Options_Details", options.OpenRiroStats), new(-Side, -30)),
                (Kit.WorldButton("training", "@Options_Train", options.OpenTrainStation), new(238, 176)),
                (Kit.WorldButton("work", "@Options_Work", options.OpenWorkStation), new(Side, -30)),
                (Kit.WorldButton("food", "@Options_Feed", options.OpenStore), new(0, Top)),
                (dress, new(-238, 176)),
            ],
            [Turn(options), Stay(options), (Kit.WorldButton("door", "@Options_SendOut", options.StoreIdole), new(186, 62))]);
    }

    public static SceneObject ForAvatar()
    {
        var options = new RiroOptionsController();
        return Declare(options,
            [(Kit.WorldButton("dress", "@Hud_Dress", options.OpenDressingMenuAvatar), new(0, Top))],
            [Turn(options), Stay(options)]);
    }

    private static (SceneObject, Vector2) Turn(RiroOptionsController options) => (Kit.WorldButton("rotate", "@Options_Turn", options.RotateRiro), new(-186, 62));

    private static (SceneObject, Vector2) Stay(RiroOptionsController options) =>
        (Kit.WorldButton("check", "@Options_Stay", options.StayHere, Looks.RoundMint), new(0, DropTop));

    private static SceneObject Declare(RiroOptionsController options, (SceneObject, Vector2)[] tapped, (SceneObject, Vector2)[] dropped)
    {
        options.optionsMenu = Menu("Options", OverHead.Chest, tapped);
        options.movementMenu = Menu("Movement", OverHead.AboveHats, dropped);
        return new SceneObject("Options")
        {
            Components = { options },
            // The plates tell whose menu it is, also when that has moved aside.
            Children = { Over(IdolPlate.Declare(out var light), options.optionsMenu), Over(IdolPlate.Declare(out var otherLight), options.movementMenu), light, otherLight },
        };
    }

    /// <summary>In front of the bubbles of others, and only there while it is open.</summary>
    private static SceneObject Over(params ReadOnlySpan<SceneObject> content) =>
        new SceneObject("Canvas") { Components = { new Canvas { Space = CanvasSpace.World, SortingOrder = TimerScreen.MenuOrder }, new DockClaim() } }.With(content).Off();

    private static SceneObject Menu(string name, float height, (SceneObject Button, Vector2 Place)[] buttons)
    {
        var places = buttons.Select(static button => button.Place);
        var area = Rect.FromCorners(places.Aggregate(Vector2.Min) + Kit.WorldButtonArea.Min, places.Aggregate(Vector2.Max) + Kit.WorldButtonArea.Max);
        var menu = new SceneObject(name) { Layout = Place.Center(0, 0), Components = { new OverHead { Height = height, Menu = area }, new ScreenSized() } };
        foreach (var (button, place) in buttons)
        {
            button.Layout!.Position = place;
            menu.Children.Add(button);
        }
        menu.Components.Add(new Animator { Controller = Springing(buttons) });
        return menu;
    }

    /// <summary>One after the other the buttons spring out of the middle, and back.</summary>
    private static AnimatorController Springing((SceneObject Button, Vector2 Place)[] buttons)
    {
        const float Between = 0.03f, OutSeconds = 0.28f, BackSeconds = 0.14f;
        var (enter, exit) = (new AnimationClip(), new AnimationClip());
        foreach (var (i, (button, place)) in buttons.OrderBy(static b => b.Place.X).Index())
        {
            var delay = i * Between;
            Move(enter, OutSeconds, Easing.OutBack, 0, 1);
            Move(exit, BackSeconds, Easing.InCubic, 1, 0);

            void Move(AnimationClip clip, float seconds, Func<float, float> easing, float from, float to)
            {
                clip.Add(button.Name, Channel.Scale, Way(from, to));
                clip.Add(button.Name, Channel.X, Way((from - 1) * place.X, (to - 1) * place.X));
                clip.Add(button.Name, Channel.Y, Way((from - 1) * place.Y, (to - 1) * place.Y));

                AnimationCurve Way(float start, float end) => new((0, start), (delay, start, easing), (delay + seconds, end));
            }
        }
        return new AnimatorController { new AnimatorState("Enter", enter), new AnimatorState("Exit", exit), Transition.On("Exit", "Exit") };
    }
}
