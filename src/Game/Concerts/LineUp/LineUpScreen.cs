using Encore.Engine;

namespace Encore.Game;

/// <summary>The card of both line-up popups: the venue's picture with the places before it, what is earned, and the free idols below.</summary>
internal static class LineUpScreen
{
    public const float WarningHeight = 76;

    private const float PictureHeight = 302;

    public static SceneObject Card(LineUpPopup popup, params ReadOnlySpan<SceneObject> buttons)
    {
        popup.riroBase = new Template("Idol", Idol);
        popup.slotBase = new Template("Place", Slot);
        popup.idolsParent = new SceneObject("Idols") { Components = { new Row { Gap = 22, Pack = Pack.Center, Padding = new(20, 10, 20, 0) } } };
        popup.slotsParent = new SceneObject("Places")
        {
            Layout = Place.BottomStrip(16, IdolCells.Size.Y, 20, 20),
            Components = { new Row { Pack = Pack.Center }.As(out var places), new ByWindow { Changed = tall => places.Gap = tall ? 4 : 12 } },
        };
        var picture = Kit.Photo(out popup.concertPreview).At(Place.TopStrip(92, PictureHeight, 48, 48)).With(
            Count(popup), Bonus(popup), popup.slotsParent);
        var card = Kit.Card("", 1320, 864,
            Kit.Ribbon("").Part(out Label title),
            Kit.Close().Part(out Button close),
            picture,
            Kit.Row(40, Reward("coin", out popup.rewardCoins), Reward("shard", out popup.rewardShards), Reward("fame", out popup.rewardFame))
                .Named("Rewards").At(Place.TopStrip(92 + PictureHeight + 10, 68, 48, 48)),
            Kit.Inset(Kit.Shelf(popup.idolsParent).Part(out popup.scroll)).Named("Free").At(Place.TopStrip(92 + PictureHeight + 86, 196, 48, 48)),
            Kit.Text("", TextStyles.Quiet.Centered()).Part(out popup.warning).At(Place.BottomStrip(56, 116, 60, 560), Place.BottomStrip(180, WarningHeight, 60, 60)),
            Kit.Burst(Effects.Stars).Part(out popup.ParticleBonus));
        popup.warning.Wraps = true;
        popup.card = card.Get<CardPlace>()!;
        (popup._title, popup._closeButton) = (title, close);
        return card.With(buttons);
    }

    /// <summary>Where a main button of the card goes.</summary>
    public static RectLayout Foot => Place.Bottom(62, 480, 110);

    /// <summary>The same where the card has no height left for a warning above it.</summary>
    public static RectLayout FootBesideWarning => Place.BottomRight(48, 62, 480, 110);

    private static SceneObject Count(LineUpPopup popup) => Tag(Place.TopLeft(18, 18, 0, 58),
        Kit.Icon("idols", 48), Kit.Text("", TextStyles.Number with { Size = 30 }).Part(out popup.idolscountTxt));

    private static SceneObject Bonus(LineUpPopup popup) => popup.bonus = Tag(Place.TopRight(18, 18, 0, 78),
        Kit.Image(null, 60, 60).Part(out popup.bonusIcon),
        Kit.Text("", TextStyles.Number).Part(out popup.textBonus),
        Kit.Image(null, 48, 48).Part(out popup.bonusCurrency),
        Kit.Text("", TextStyles.Number with { Size = 30 }).Part(out popup.bonusAmout));

    /// <summary>Something to know about the picture that it lies on.</summary>
    public static SceneObject Tag(RectLayout place, params ReadOnlySpan<SceneObject> content) => new SceneObject("Tag")
    {
        Layout = place,
        Components = { new Panel { Tint = Palette.Night.WithAlpha(0.85f), CornerRadius = 28 }, new Row { Gap = 10, FitsWidth = true, Padding = new(18, 0, 22, 0) } },
    }.With(content);

    private static SceneObject Reward(string icon, out Label amount) => new SceneObject(icon)
    {
        Layout = Place.Center(0, 68),
        Components = { new Row { Gap = 8, FitsWidth = true } },
    }.With(Kit.Icon(icon, 64), Kit.Text("", TextStyles.Heading with { Size = 40 }).Part(out amount));

    private static SceneObject Slot()
    {
        var slot = new LineUpSlot { tutorialIcon = Kit.Icon("hand", 72).At(Place.Center(72, 72)).Off() };
        return IdolCells.Slot(slot).With(slot.tutorialIcon).At(Place.Center(IdolCells.Size.X, IdolCells.Size.Y));
    }

    private static SceneObject Idol()
    {
        var idol = new LineUpRiroDrag
        {
            showRequest = true,
            lockedColor = new(0.5f, 0.5f, 0.5f),
            // Clear of the rarity in the other corner.
            bonusTxt = Kit.Badge("@Concert_BonusShort").At(Place.TopRight(-12, -14, 0, 44)),
            bonusVFX = new SceneObject("Glitter") { Layout = Place.Center(0, 0), Scale = new(110), Components = { new ParticleEmitter { Style = Effects.Glitter } } },
        };
        var cell = IdolCells.Idol(idol, idol.bonusVFX, idol.bonusTxt).At(Place.Center(IdolCells.Size.X, IdolCells.Size.Y));
        // The shelf has little room above its cells.
        idol.requestIcon.Object.Parent!.Layout = Place.TopRight(-10, -10, 132, 146);
        return cell;
    }
}
