/*
 * Builds the screen that reveals a drawn card, inactive at first, and the animator states that
 * move it. Declare makes the figure, ribbon, card and skip button and hands them to a
 * BFD_Idle_Gacha, which sits on the root. The "Others" row starts empty; Other makes the small
 * cards for it. Movement answers the triggers RiroEnter, RiroIdle and Exit, and its clips find
 * "Card" and "Others" by the names given in Declare, so both must change together.
 */
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The curtain opens for the idol of a drawn card. The card stands on one side, the others of its draw on the other.</summary>
internal static class DrawnCardScreen
{
    public static SceneObject Declare()
    {
        var person = DressedFigure.Idol().Part(out DressCharacter clothes);
        person.Get<Animator>()!.Play("Riro_Cheer");
        // One star for each Rarity value, so a new rarity widens the row: four stars take 4 × 64 +
        // 3 × 4 = 268 of its 300, five would take 336.
        var stars = Kit.Row(4, [.. Enum.GetValues<Rarity>().Select(static _ => Kit.Icon("evolution-star", 64))]).At(Kit.Floating(Place.Bottom(-34, 300, 64)));
        var ribbon = RevealStage.Ribbon(out var name).With(
            Kit.SaleBadge("@Badge_New").At(Kit.Floating(Place.TopRight(48, -60, 136, 136))).As(out var newTag),
            Kit.SaleBadge("+1").At(Kit.Floating(Place.TopRight(48, -52, 120, 120))).As(out var copyTag),
            stars);
        // The first place is for a wide window, the second for a tall one. There both this row and
        // the 300 wide card are centred on x 0, so a gap of 380 leaves 40 free on each side of the
        // card.
        var others = Kit.Row(16).Named("Others").With(new CanvasGroup()).At(Place.Center(420, 260, -440, 110), Place.Center(1000, 260, 0, -440));
        // In a tall window the card stands between the other two.
        others.With(new ByWindow { Changed = tall => others.Get<Row>()!.Gap = tall ? 380 : 16 });
        SceneObject[] front =
        [
            Kit.Plate(
                IdolPortrait.Declare(out var portrait).At(Place.Top(44, 200, 260)),
                Kit.Text("", TextStyles.Heading.Centered()).At(Place.TopStrip(310, 46, 16, 16)).Part(out Label personality),
                CardProgress.Declare(out var progress).At(Place.Top(366, 250, 40)),
                Kit.Paragraph("@HallShop_NewCard", TextStyles.Quiet.Centered() with { Size = 24, LineHeight = 30 }).At(Place.TopStrip(418, 64, 24, 24)))
                .Named("Card").With(new CanvasGroup()).At(Place.Center(300, 510, 430, 110), Place.Center(300, 510, 0, -475)),
            others,
            RevealStage.Confetti(),
            RevealStage.Sparks(Effects.Sparkles, out var sparks),
            Kit.Cream("@Reveal_Skip").Named("Skip").At(Place.BottomRight(36, 32, 210, 104)).Part(out Button skip),
        ];
        var reveal = new BFD_Idle_Gacha
        {
            anim = new Animator { Controller = Movement },
            previewRiro = clothes,
            textName = name,
            newTag = newTag,
            dupsTag = copyTag,
            stars = stars,
            portrait = portrait,
            textType = personality,
            progress = progress,
            others = others,
            sparks = sparks,
            ButtonSkip = skip,
            openSFX = "",
            closeSFX = "",
        };
        // The button and both callbacks of RevealStage.Show end in the same Skip, so a change to
        // it affects all three.
        skip.Clicked += reveal.Skip;
        var show = RevealStage.Show(reveal.anim, reveal.Skip, reveal.Skip, RevealStage.Middle(person, ribbon)).With(front);
        return new SceneObject(BFD_Idle_Gacha.PopupName)
        {
            Active = false,
            Layout = Place.Fill(),
            Components = { new Canvas { SortingLayer = SortingLayers.UI, SortingOrder = RevealStage.InFront }, reveal },
            Children = { show },
        };
    }

    /// <summary>
    /// The badge tells a first card from a duplicate, which shows "+1". The card comes back without
    /// a parent or a place of its own.
    /// </summary>
    public static SceneObject Other(RiroInventoryItemData idol, bool isNew)
    {
        var card = IdolPortrait.Declare(out var portrait).With(Kit.SaleBadge(isNew ? "@Badge_New" : "+1").At(Place.TopRight(-16, -40, 96, 96)));
        portrait.Show(idol);
        return card;
    }

    private static AnimatorController Movement { get; } = MakeMovement();

    private static AnimatorController MakeMovement()
    {
        // One clip serves two states: "Entering" plays it through and goes on to "Shown", while
        // "Skipped" blends within 0.12 seconds into its last moment. A skip therefore ends in the
        // same pose as a full opening.
        var entering = RevealStage.Opening(0.2f, "Card", "Others").InSight();
        return new AnimatorController
        {
            new AnimatorState("Waiting", new AnimationClip
            {
                { "", Channel.Alpha, AnimationCurve.Between(0, 1, 0.16f) },
                { "Light", Channel.Alpha, AnimationCurve.Constant(0) },
                { "Card", Channel.Alpha, AnimationCurve.Constant(0) },
                { "Others", Channel.Alpha, AnimationCurve.Constant(0) },
                { "Confetti", AnimationClip.Active(float.MaxValue) },
            }),
            new AnimatorState("Entering", entering) { Next = "Shown" },
            new AnimatorState("Skipped", entering.LastMoment()) { Blend = 0.12f },
            new AnimatorState("Shown"),
            new AnimatorState("Leaving", RevealStage.Leaving),
            Transition.On("RiroEnter", "Entering"),
            Transition.On("RiroIdle", "Skipped"),
            Transition.On("Exit", "Leaving"),
        };
    }
}
