using Encore.Engine;

namespace Encore.Game;

/// <summary>The badge over an idol that has gained a level of love, or can rise to the next level of skill.</summary>
public class BFD_LoveUp : Component
{
    private const float PopTime = 0.3f, Stay = 1, FadeTime = 0.2f;

    public required SceneObject LoveUp, LevelUP;

    /// <summary>Which of them shows when the object comes.</summary>
    private bool isLove;

    internal static SceneObject Declare(string name, bool isLove)
    {
        var badges = new BFD_LoveUp { isLove = isLove, LoveUp = Badge("heart", "@Reveal_LoveUp", 0), LevelUP = Badge("level-up", "@Reveal_LevelReady", GiveTrainingBFD.Lift) };
        return new SceneObject(name) { Components = { new Canvas { Space = CanvasSpace.World, SortingOrder = WorldReveal.Order }, badges }, Children = { badges.LoveUp, badges.LevelUP } };
    }

    protected override void OnEnable()
    {
        if (isLove) ActiveLoveUp();
        else ActiveLevelUp();
    }

    public void ActiveLoveUp() => Show(LoveUp);

    public void ActiveLevelUp() => Show(LevelUP);

    public void DesactiveAll() => LoveUp.Active = LevelUP.Active = false;

    private void Show(SceneObject badge)
    {
        CancelDelayed();
        DesactiveAll();
        badge.Active = true;
        badge.StopTweens();
        badge.Get<CanvasGroup>()!.Alpha = 1;
        badge.Scale = default;
        badge.ScaleTo(WorldReveal.Unit, PopTime, Easing.OutBack);
        Delay(() => badge.FadeTo(0, FadeTime), Stay - FadeTime);
        Delay(DesactiveAll, Stay);
    }

    private static SceneObject Badge(string icon, string text, float lift) => new SceneObject(icon)
    {
        Layout = Place.Center(0, 0),
        Components = { new CanvasGroup() },
        Children =
        {
            Kit.Icon(icon).At(Place.Center(170, 170, 0, lift)),
            Kit.Text(text, TextStyles.Number with { Size = 54 }).At(Place.Center(600, 70, 0, lift - 110)),
        },
    }.Off();
}
