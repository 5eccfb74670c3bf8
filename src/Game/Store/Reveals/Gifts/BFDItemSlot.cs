using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A place for one received thing: a star drops into it and turns into the thing.</summary>
public class BFDItemSlot : Component
{
    private const float NarrowScale = 0.75f;

    private static readonly Vector2 CardSize = new(220, 282);

    /// <summary>Gets the card.</summary>
    public required SceneObject instanceContainer;

    /// <summary>Smaller in narrow windows.</summary>
    public required SceneObject container;
    public required Animator animator;

    /// <summary>How large the slot is where there is room.</summary>
    public float FullScale { get; init; } = 1;

    /// <summary>The room that it takes in the window as that is now.</summary>
    internal Vector2 Size => CardSize * Scale;

    private float Scale => FullScale * (RevealStage.IsNarrow ? NarrowScale : 1);

    public static SceneObject Declare(float scale, out BFDItemSlot slot)
    {
        var card = new SceneObject("Card") { Layout = Place.Fill(), Components = { new CanvasGroup() } };
        var container = new SceneObject("Container")
        {
            Layout = Place.Center(CardSize.X, CardSize.Y),
            Components = { new Animator { Controller = Movement }.As(out var animator) },
            Children = { card, Kit.Image(Pictures.Load("art/effects/star"), 170, 170).Named("Star") },
        };
        slot = new BFDItemSlot { FullScale = scale, animator = animator, instanceContainer = card, container = container };
        return new SceneObject("Slot") { Active = false, Layout = Place.Center(0, 0), Components = { slot }, Children = { container } };
    }

    /// <summary>Shows the slot, still empty, and answers the card for its thing.</summary>
    internal ItemCard Fill(int index)
    {
        instanceContainer.Children.Add(ItemCard.Declare(index).Part(out ItemCard card));
        Object.Active = true;
        animator.Play("Hidden");
        return card;
    }

    internal void Clear()
    {
        instanceContainer.Children.RemoveAll();
        Object.Active = false;
    }

    protected override void OnEnable() => FitWindow();

    protected override void OnResize() => FitWindow();

    private void FitWindow()
    {
        container.Scale = new Vector2(Scale);
        Object.Layout!.Size = Size;
    }

    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("Hidden", new AnimationClip { { "Star", Channel.Alpha, AnimationCurve.Constant(0) }, { "Card", Channel.Alpha, AnimationCurve.Constant(0) } }),
        new AnimatorState("Enter", new AnimationClip
        {
            { "Star", Channel.Alpha, AnimationCurve.Between(0, 1, 0.08f) },
            { "Star", Channel.Y, AnimationCurve.Between(520, 0, 0.34f, Easing.OutBounce) },
            { "Star", Channel.Angle, AnimationCurve.Between(-200, 0, 0.34f, Easing.OutCubic) },
        }),
        new AnimatorState("Reveal", new AnimationClip
        {
            { "Star", Channel.Scale, new AnimationCurve((0, 1, Easing.OutQuad), (0.12f, 1.5f)) },
            { "Star", Channel.Alpha, new AnimationCurve((0.06f, 1), (0.16f, 0)) },
            { "Card", Channel.Alpha, new AnimationCurve((0.06f, 0), (0.12f, 1)) },
            { "Card", Channel.Scale, new AnimationCurve((0.06f, 0.3f, Easing.OutBack), (0.4f, 1)) },
        }),
        new AnimatorState("Idle", new AnimationClip
        {
            { "Star", Channel.Alpha, AnimationCurve.Constant(0) },
            { "Card", Channel.Alpha, AnimationCurve.Constant(1) },
            { "Card", Channel.Scale, AnimationCurve.Constant(1) },
        }),
        // The last card is still there when the stage begins to fade.
        new AnimatorState("Exit", new AnimationClip
        {
            { "Card", Channel.Scale, new AnimationCurve((0, 1, Easing.OutQuad), (0.12f, 1.08f, Easing.InCubic), (0.8f, 0.2f)) },
            { "Card", Channel.Alpha, new AnimationCurve((0.6f, 1), (0.8f, 0)) },
        }),
    };
}
