using Encore.Engine;

namespace Encore.Game;

/// <summary>A tray at the foot of the window. The world above it stays in sight, for the food goes there.</summary>
internal static class QuickFeedScreen
{
    public static SceneObject Declare()
    {
        var popup = new PopUpQuickDisplayItems();
        popup.SlotItem = new Template("Food", () => Card(popup));
        var tray = new SceneObject("Tray")
        {
            Components = { new Image { Picture = Kit.Piece("card"), CatchesPointer = true }, new FoodTray() },
            Children =
            {
                new SceneObject("Foods")
                {
                    Layout = Place.Fill(FoodTray.Rim, 24, FoodTray.Rim, 30),
                    Components = { (popup.scrollRect = new ScrollView { Horizontal = true, Vertical = false }) },
                    Children = { new SceneObject("Cards") { Components = { new Row { Gap = FoodTray.Gap, Padding = new(FoodTray.Side, 0, FoodTray.Side, 0) } } } },
                },
                (popup.ButtonClose = Kit.Close(popup.OnCloseButton)),
            },
        };
        return new SceneObject("PopUp_QuickDisplayItems")
        {
            Active = false,
            Layout = Place.Fill(),
            Components = { new CanvasGroup(), new Animator { RealTime = true, Controller = Movement }, popup },
            Children =
            {
                new SceneObject("Ground")
                {
                    Layout = Place.Fill(),
                    Components = { new Image { CatchesPointer = true }, new Button { Clicked = popup.OnTapBeside, Bounces = false } },
                },
                tray,
            },
        };
    }

    private static SceneObject Card(PopUpQuickDisplayItems popup)
    {
        var food = new SceneObject("Food")
        {
            Layout = Place.Center(0, 0),
            Components = { new Canvas() },
            Children =
            {
                Kit.Glow().Named("Shine").At(Place.Center(200, 200)).Off(),
                Kit.Icon("food", 124).Part(out Image icon),
            },
        };
        var count = Kit.Count("").At(Place.BottomRight(-4, -8, 0, 44)).Part(out Label text);
        var full = Kit.Frame("cell").At(Place.Fill());
        var empty = Kit.Frame("cell-empty").At(Place.Fill());
        var slot = new QuickDisplaySlot { popup = popup, IconItem = icon, Food = food, ItemBase = full, ItemEmpty = empty, Shine = food.Children[0], countTxt = text };
        return new SceneObject("Card")
        {
            Layout = Place.Center(FoodTray.Card, 182),
            Components = { new Image { CatchesPointer = true }, slot, new LiftFromList { CanLift = slot.CanLeaveList, Lifted = slot.Lift, Moved = slot.Follow } },
            Children = { full, empty, food, count },
        };
    }

    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("Enter", new AnimationClip { { "Tray", Channel.Y, AnimationCurve.Between(-360, 0, 0.28f, Easing.OutBackBy(1.4f)) } }) { Next = "Open" },
        new AnimatorState("Open"),
        new AnimatorState("Exit", new AnimationClip { { "Tray", Channel.Y, AnimationCurve.Between(0, -360, 0.15f, Easing.InCubic) } }),
        Transition.On("Exit", "Exit"),
    };
}

/// <summary>Makes the tray as wide as its cards, if the window is.</summary>
internal sealed class FoodTray : Component
{
    public const float Card = 176, Gap = 16, Side = 34, Rim = 14;

    private const float Widest = 1424, WindowMargin = 100, LeastCards = 3;

    private float cards;

    public void Fit(int count)
    {
        cards = Math.Max(count, LeastCards);
        Fit();
    }

    protected override void OnCreate() => Fit();

    protected override void OnResize() => Fit();

    private void Fit()
    {
        var wanted = cards * (Card + Gap) - Gap + 2 * (Side + Rim);
        var width = Math.Min(Math.Min(wanted, Widest), Canvas.WindowSize.X - WindowMargin);
        Object.Layout = Place.Bottom(ByWindow.IsTall ? 50 : 21, width, 266);
    }
}
