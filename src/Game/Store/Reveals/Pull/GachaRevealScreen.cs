using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Things pass before the closed curtain; it opens for the idol, with earnings and progress at both sides.</summary>
internal static class GachaRevealScreen
{
    private const float Curtain = 0.2f;

    private static readonly Vector2 CardSize = new(372, 360);

    public static SceneObject Declare()
    {
        var reveal = new BFD_GatchaRiro();
        reveal.ButtonSkip = Kit.Cream("@Reveal_Skip", reveal.Close).Named("Skip").At(Place.BottomRight(36, 32, 210, 104));
        reveal.ButtonHooray = Kit.Button(Looks.Pink, "@Room_Hooray", reveal.Cheer, textSize: 40).At(Place.BottomRight(36, 32, 270, 108)).Off();
        var person = DressedFigure.Idol("Idol").Part(out reveal.previewRiro);
        var ribbon = RevealStage.Ribbon(out reveal.textName);
        reveal.newTag = Kit.SaleBadge("@Badge_New").At(Kit.Floating(Place.TopLeft(48, -60, 136, 136)));
        reveal.stars = Kit.Row(4).At(Kit.Floating(Place.Bottom(-34, 300, 64)));
        for (var i = 0; i < 4; i++) reveal.stars.Children.Add(Kit.Icon("rarity-star", 64));
        return RevealStage.Declare(reveal, RevealStage.InFront, Movement, reveal.NextButton, reveal.Back,
            RevealStage.Middle(person, ribbon.With(reveal.newTag, reveal.stars)),
            Earnings(reveal).At(Place.Center(CardSize.X, CardSize.Y, -430, 130), Place.Center(CardSize.X, CardSize.Y, -215, -390)),
            Progress(reveal).At(Place.Center(CardSize.X, CardSize.Y, 430, 130), Place.Center(CardSize.X, CardSize.Y, 215, -390)),
            Won(reveal).At(Place.Center(CardSize.X, 184, 430, -154), Place.Center(CardSize.X, 184, 0, -676)),
            new SceneObject("Things") { Layout = Place.Center(0, 0), Components = { new CanvasGroup() }, Children = { (reveal.itemList = new SceneObject("Strip")) } },
            RevealStage.Confetti(),
            RevealStage.Sparks(Effects.Sparkles, out reveal.particleOpen),
            RevealStage.Sparks(Effects.Sparkles, out reveal.particleShowRiro),
            reveal.ButtonSkip,
            reveal.ButtonHooray);
    }

    private static SceneObject Won(BFD_GatchaRiro reveal) => reveal.gridCard = RevealStage.Card("Won", Pack.Start,
        Kit.Text("@Reveal_AlsoWon", TextStyles.Quiet.Centered()).At(Place.TopStrip(0, 32)),
        reveal.gridConsumables = new SceneObject("Grid")
        {
            Layout = Place.TopStrip(0, 100),
            Components = { new Grid { CellSize = new(96, 100), Gap = new(8) } },
        });

    private static SceneObject Earnings(BFD_GatchaRiro reveal) => RevealStage.Card("Earnings", Pack.Center,
        Kit.Text("", TextStyles.Heading.Centered()).Part(out reveal.textType).At(Place.TopStrip(0, 44)),
        Kit.Text("@Stat_PerShift", TextStyles.Strong).At(Place.TopStrip(0, 40)),
        Line(IdolIcons.Coins, reveal.coinsPrev, out reveal.coinsNew),
        Line(IdolIcons.Shards, reveal.shardsPrev, out reveal.shardsNew),
        Line(IdolIcons.Fame, reveal.famePrev, out reveal.fameNew),
        Line(IdolIcons.Seconds, reveal.timePrev, out reveal.timeNew));

    /// <summary>A value, or the old one, an arrow and the new one.</summary>
    private static SceneObject Line((string Icon, string Name) what, Label[] before, out Label now) => RevealStage.Amount(what, 50,
        Kit.Text("", TextStyles.Heading).Part(out before[0]),
        new SceneObject("Change")
        {
            Layout = Place.Center(0, 0),
            Components = { new Row { Gap = 4, FitsWidth = true } },
            Children =
            {
                Kit.Text("", TextStyles.Quiet).Part(out before[1]), Kit.Icon("arrow", 30),
                Kit.Text("", TextStyles.Strong with { Color = Palette.DeepMint }).Part(out now),
            },
        });

    private static SceneObject Progress(BFD_GatchaRiro reveal)
    {
        reveal.dupesObject = new SceneObject("Copies")
        {
            Layout = Place.TopStrip(0, 110),
            Children =
            {
                Kit.Image(null, 84, 84).Part(out reveal.riroDupIcons).At(Place.Left(0, 84, 84)),
                Kit.Text("@Stat_Copies", TextStyles.Quiet).At(Place.TopStrip(12, 36, 104)),
                Kit.Bar("pink", text: "0").Part(out reveal.fillDupes).Part(out reveal.dupesCount).At(Place.Fill(96, 52, 0, 16)),
            },
        };
        reveal.fillDupes.FollowTime = 0;
        reveal.LevelUpBFD = Kit.SaleBadge("@Reveal_LevelUp").At(Kit.Floating(Place.TopRight(-50, -56, 136, 136)));
        reveal.x2BFD = Kit.SaleBadge("x2").At(Kit.Floating(Place.TopRight(-50, -56, 136, 136)));
        // As high as it must be: who is new has no copies.
        return Kit.Plate(
            reveal.dupesObject,
            new SceneObject("Training")
            {
                Layout = Place.TopStrip(0, 110),
                Children =
                {
                    Kit.Icon("training", 84).At(Place.Left(0, 84, 84)),
                    Kit.Text("@Stat_Training", TextStyles.Quiet).At(Place.TopStrip(12, 36, 104)),
                    Kit.Bar("mint", text: "0").Part(out reveal.fillTraining).Part(out reveal.traingCount).At(Place.Fill(96, 52, 0, 16)),
                },
            },
            reveal.LevelUpBFD, reveal.x2BFD).Named("Progress").With(new CanvasGroup(), new Column { Gap = 4, Padding = new(26, 20, 26, 28), FitsHeight = true });
    }

    private static AnimatorController Movement { get; } = MakeMovement();

    private static AnimatorController MakeMovement()
    {
        var waiting = Things(0, 0);
        waiting.Add("", Channel.Alpha, AnimationCurve.Between(0, 1, 0.16f));
        var entering = RevealStage.Opening(Curtain, "Earnings", "Progress", "Won").InSight();
        entering.Add("Things", Channel.Alpha, AnimationCurve.Constant(0));
        return new AnimatorController
        {
            new AnimatorState("Waiting", waiting),
            new AnimatorState("Things", Things(0, 1)),
            new AnimatorState("ThingsGone", Things(1, 0)),
            new AnimatorState("Entering", entering) { Next = "Shown" },
            new AnimatorState("Skipped", entering.LastMoment()) { Blend = 0.12f },
            new AnimatorState("Shown"),
            new AnimatorState("LevelUp", new AnimationClip { { "Earnings", Channel.Scale, new AnimationCurve((0, 1, Easing.OutQuad), (0.12f, 1.12f, Easing.OutBack), (0.4f, 1)) } }) { Next = "Shown" },
            new AnimatorState("Leaving", RevealStage.Leaving),
            Transition.On("ItemEnter", "Things"),
            Transition.On("ItemExit", "ThingsGone"),
            Transition.On("RiroEnter", "Entering"),
            Transition.On("RiroIdle", "Skipped"),
            Transition.On("RiroLevelUp", "LevelUp"),
            Transition.On("Exit", "Leaving"),
        };

        AnimationClip Things(float from, float to) => new()
        {
            { "Light", Channel.Alpha, AnimationCurve.Constant(0) },
            { "Confetti", AnimationClip.Active(float.MaxValue) },
            { "Earnings", Channel.Alpha, AnimationCurve.Constant(0) },
            { "Progress", Channel.Alpha, AnimationCurve.Constant(0) },
            { "Won", Channel.Alpha, AnimationCurve.Constant(0) },
            { "Things", Channel.Alpha, AnimationCurve.Between(from, to, 0.25f) },
        };
    }
}
