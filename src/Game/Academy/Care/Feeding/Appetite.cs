using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The idol that is about to eat stands on its name in a ring of light, and looks forward to a food that comes near.</summary>
internal sealed class Appetite : Component
{
    private const int Faces = 1;
    private const string OpenMouth = "singing", OwnFace = "none";

    private SceneObject? words, heart;

    public bool IsFed { get; set; }

    private RiroInteractionController? Idol => Object.GetInParents<RiroInteractionController>();

    /// <summary>To be put below the idol's object.</summary>
    public static SceneObject Declare(out Appetite appetite)
    {
        appetite = new Appetite();
        return new SceneObject("Appetite")
        {
            Components = { appetite },
            Children =
            {
                new SceneObject("Floor") { Components = { new Canvas { Space = CanvasSpace.World } }, Children = { IdolPlate.Declare(out var light) } },
                light,
                (appetite.words = new SceneObject("Words")
                {
                    Position = new(0.32f, 1.5f, 0),
                    Components = { new Canvas { Space = CanvasSpace.World } },
                    Children = { Words(out appetite.heart) },
                }.Off()),
            },
        };
    }

    /// <summary>Names a known favourite with a heart.</summary>
    public void Show(ConsumableInventoryData food, bool isNear)
    {
        Idol?.anim?.Play(isNear ? OpenMouth : OwnFace, Faces);
        heart!.Active = Idol?.RiroData?.favoriteConsumables.Exists(f => f.id == food.id && f.isDiscovered) == true;
        words!.Active = isNear;
    }

    /// <summary>The idol stays where the food will be looking for it, and its wish makes way for what is about to fulfil it.</summary>
    protected override void OnEnable()
    {
        Idol?.ChangeInteraction(false);
        if (Idol?.RiroRequest is { CanOpen: true } wish) wish.ShowBubble(false);
    }

    protected override void OnDisable()
    {
        Idol?.ChangeInteraction(true);
        Idol?.anim?.Play(OwnFace, Faces);
        if (!IsFed && Idol?.RiroRequest is { CanOpen: true } wish) wish.ShowBubble(true);
    }

    private static SceneObject Words(out SceneObject heart)
    {
        var bubble = Kit.Frame("bubble",
            Kit.Icon("heart", 60).As(out heart),
            Kit.Text("@Feed_Yummy", TextStyles.Heading),
            Kit.Frame("bubble-tail").At(Kit.Floating(Place.BottomLeft(30, -40, 64, 52))));
        bubble.Layout = Place.Center(0, 0);
        bubble.Layout.Pivot = new Vector2(0, -0.2f);
        return bubble.With(new Row { Gap = 12, FitsWidth = true, FitsHeight = true, Pack = Pack.Center, Padding = Kit.Piece("bubble").Content }, new ScreenSized());
    }
}
