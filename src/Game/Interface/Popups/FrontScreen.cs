using Encore.Engine;

namespace Encore.Game;

/// <summary>A screen that is no popup: it lies over them all, needs no stack, and has the back key and all other input to itself.</summary>
internal sealed class FrontScreen : Component
{
    private readonly InputClaim input = new();

    public required Action Back { get; init; }

    /// <summary>A card on a veil, to be added to a scene. A tap on the veil goes back too.</summary>
    public static SceneObject Declare(string name, int order, Action back, SceneObject card) =>
        new SceneObject(name).With(new Canvas { SortingLayer = "OverUI", SortingOrder = order }, new FrontScreen { Back = back }).With(Kit.Overlay(back), card);

    protected override void OnCreate() => Object.Components.Add(input);

    protected override void OnEnable()
    {
        if (Object.Find("Card") is not { } card || Get<Animator>() is not null) return;
        card.Scale = new(0.82f);
        card.ScaleTo(1, 0.28f, Easing.OutBack).InRealTime();
    }

    protected override void OnUpdate()
    {
        if (input.BackPressed) Back();
    }
}
