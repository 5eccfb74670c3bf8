using Encore.Engine;

namespace Encore.Game;

/// <summary>The stage on which new levels are celebrated: the player's, an idol's, and an idol's evolution.</summary>
internal static class RiseScreens
{
    private const int MostSteps = 5;

    public static SceneObject Fame()
    {
        var middle = RevealStage.Middle(
            DressedFigure.Avatar().Part(out DressCharacter avatar), RevealStage.Ribbon(out var name), Shine(72).Part(out Turning slow), Shine(-36).Part(out Turning fast));
        var star = Kit.Icon("fame", 320).Named("Star").With(Level(130, out var level));
        var sparks = RevealStage.Sparks(Effects.Glitter, out var trail);
        var reveal = new BFD_LevelUp { characterDress = avatar, textName = name, managerShineBG1 = slow, managerShineBG2 = fast, star = star, textLv = level, starParticle = trail };

        var clip = RevealStage.Opening(0.3f, "Title", "Star");
        clip.Add((0.3f, nameof(BFD_LevelUp.PlayManagerShineBG)));
        Rises(clip, "Star", 2.1f, nameof(BFD_LevelUp.ShowNewLevel));
        // The star flies to the counters, so they stay.
        Lasts(clip, 4.2f, nameof(BFD_LevelUp.PlayStarAnimation));
        var movement = Movement(clip);
        movement.Add(new AnimatorState("Flying", clip.LastMoment()) { Blend = 0.12f });
        movement.Add(Transition.On(nameof(BFD_LevelUp.StarTransition), "Flying"));
        return RevealStage.Declare(reveal, RevealStage.BehindCounters, movement, reveal.StarTransition, reveal.StarTransition,
            middle,
            RevealStage.Confetti(),
            new SceneObject("Star") { Components = { new CanvasGroup() }, Children = { Burst(), star } }.At(Place.Center(320, 320, 450, 130), Place.Center(320, 320, 0, -480)),
            Title("@Reveal_LevelUp").At(Place.Center(490, 240, -444, 130), Place.Center(900, 130, 0, -230)),
            sparks);
    }

    public static SceneObject Idol()
    {
        var middle = RevealStage.Middle(DressedFigure.Idol().As(out var idol), RevealStage.Ribbon(out var name));
        var star = Kit.Icon("fame", 280).With(Level(110, out var level));
        var stats = RevealStage.Card("Stats", Pack.Spread,
            Kit.Text("@Stat_PerShift", TextStyles.Strong).At(Place.TopStrip(0, 44)),
            Change(IdolIcons.Coins, out var coinsBefore, out var coins),
            Change(IdolIcons.Shards, out var shardsBefore, out var shards),
            Change(IdolIcons.Fame, out var fameBefore, out var fame),
            Change(IdolIcons.Seconds, out var timeBefore, out var time));
        var reveal = new BFD_RiroLevelUp
        {
            person = idol,
            textName = name,
            textLv = level,
            coinsPrev = coinsBefore,
            coinsNew = coins,
            shardsPrev = shardsBefore,
            shardsNew = shards,
            famePrev = fameBefore,
            fameNew = fame,
            timePrev = timeBefore,
            timeNew = time,
        };

        var clip = RevealStage.Opening(0.3f, "Title", "Level", "Stats");
        clip.Add((1.25f, nameof(BFD_RiroLevelUp.PlayEnterTitleSFX)));
        clip.Add((1.54f, nameof(BFD_RiroLevelUp.PlayEnterPanelSFX)));
        clip.Add((1.75f, nameof(BFD_RiroLevelUp.PlayEnterStatSFX)));
        Rises(clip, "Level", 2.2f, nameof(BFD_RiroLevelUp.ShowNewLevel));
        Lasts(clip, 3, nameof(BFD_RiroLevelUp.PlayChangeStatSFX));
        clip.Add("Button", Channel.Alpha, new AnimationCurve((2.7f, 0), (2.85f, 1)));
        var movement = Movement(clip);
        movement.Add(new AnimatorState("Talking", Talking()));
        movement.Add(Transition.On("EnterDialogue", "Talking"));
        return RevealStage.Declare(reveal, RevealStage.BehindTalks, movement, reveal.OpenDialog, reveal.OpenDialog,
            middle,
            RevealStage.Confetti(),
            new SceneObject("Level") { Components = { new CanvasGroup() }, Children = { Burst(), star } }
                .At(Place.Center(280, 280, -450, 90), Place.Center(280, 280, -270, -340)),
            Title("@Reveal_LevelUp").At(Place.Center(490, 120, -444, 310), Place.Center(900, 120, 0, 780)),
            stats.At(Place.Center(484, 380, 442, 120), Place.Center(530, 380, 175, -340)),
            RevealStage.Hooray(reveal.OpenDialog).At(Place.Bottom(14, 300, 108), Place.Bottom(170, 300, 108)));
    }

    /// <summary>The idol leaves the stage for its place in the conversation.</summary>
    private static AnimationClip Talking()
    {
        var clip = new AnimationClip();
        foreach (var path in (ReadOnlySpan<string>)["Middle/Person", "Title", "Button"]) clip.Add(path, Channel.Alpha, AnimationCurve.Between(1, 0, 0.25f));
        return clip;
    }

    public static SceneObject Evolution() => Evolution(MostSteps);

    /// <param name="steps">Stars in all.</param>
    public static SceneObject Evolution(int steps)
    {
        var stars = new SceneObject("Stars") { Layout = Place.Center(800, 120, 0, -468), Components = { new Row { Gap = 16, Pack = Pack.Center } } };
        for (var i = 0; i < steps; i++) stars.Children.Add(EvolutionStars.Star(116));
        var middle = RevealStage.Middle(DressedFigure.Idol().As(out var idol), RevealStage.Ribbon(out var name)).With(stars);
        var info = Kit.Plate(
            Kit.Icon("evolve", 130).At(Place.Top(24, 130, 130)),
            Kit.Paragraph("", TextStyles.Heading.Centered()).Part(out Label gain).At(Place.BottomStrip(36, 100, 26, 26)));
        var sparks = RevealStage.Sparks(Effects.Sparkles, out var sparkles);
        var reveal = new BFDRiroEnvolve { person = idol, textName = name, starsLv = [.. stars.Children], textInfo = gain, particle = sparkles };

        var clip = RevealStage.Opening(0.3f, "Title", "Info");
        clip.Add((3, nameof(BFDRiroEnvolve.GenerateStars)));
        clip.Add((3, nameof(RiseReveal.BreakSound)));
        Lasts(clip, 4, nameof(RiseReveal.SetCanSkip));
        clip.Add("Button", Channel.Alpha, new AnimationCurve((4, 0), (4.15f, 1)));
        return RevealStage.Declare(reveal, RevealStage.InFront, Movement(clip), reveal.Close, reveal.Close,
            middle,
            RevealStage.Confetti(),
            Title("@Reveal_Evolved").At(Place.Center(460, 240, -450, 130), Place.Center(900, 130, 0, 780)),
            info.Named("Info").With(new CanvasGroup()).At(Place.Center(380, 300, 450, 130), Place.Center(460, 300, 0, -500)),
            sparks,
            RevealStage.Hooray(reveal.Close).At(Place.Center(300, 108, 450, -94), Place.Center(300, 108, 0, -736)));
    }

    private static SceneObject Title(string text) =>
        Kit.Text(text, TextStyles.Reveal with { Size = 92, LineHeight = 104, Outline = Palette.Ink }).Named("Title").With(new CanvasGroup());

    private static SceneObject Level(float size, out Label level) =>
        Kit.Text("", TextStyles.Number with { Size = size }).At(Place.Fill(0, 0, 0, 14)).Part(out level);

    private static SceneObject Shine(float secondsPerTurn) => new("Shine")
    {
        Layout = Place.Center(1500, 1500, 0, 60),
        Components = { new Image { Picture = Kit.Piece("glow"), Tint = Color.White.WithAlpha(0.35f) }, new Turning { SecondsPerTurn = secondsPerTurn } },
    };

    /// <summary>What something was before, and what it is now.</summary>
    private static SceneObject Change((string Icon, string Name) what, out Label before, out Label now) => RevealStage.Amount(what, 56,
        Kit.Text("", TextStyles.Strong with { Align = TextAlign.Right }).At(Place.Center(62, 56)).Part(out before),
        Kit.Icon("arrow", 36),
        Kit.Text("", TextStyles.Number with { Size = 36 }).At(Place.Center(80, 56)).Part(out now));

    /// <summary>Stars fly out from behind a sign, in the moment of its new level.</summary>
    private static SceneObject Burst()
    {
        var burst = Kit.Effect(Effects.Stars).Named("Burst");
        burst.Scale *= 2.6f;
        return burst;
    }

    /// <summary>A sign shakes and shrinks until the new level bursts out of it.</summary>
    private static void Rises(AnimationClip clip, string sign, float at, string shown)
    {
        clip.Add(sign, Channel.Angle, new AnimationCurve((at - 0.5f, 0), (at - 0.4f, 6), (at - 0.3f, -7), (at - 0.2f, 8), (at - 0.1f, -8), (at, 0)));
        clip.Add(sign, Channel.Scale, new AnimationCurve((at - 0.5f, 1, Easing.InQuad), (at, 0.7f, Easing.OutQuad), (at + 0.1f, 1.35f, Easing.OutBack), (at + 0.45f, 1)));
        clip.Add(sign + "/Burst", AnimationClip.Active(at - 0.06f));
        clip.Add((at - 0.85f, nameof(RiseReveal.PlayStarUpSFX)));
        clip.Add((at - 0.5f, nameof(RiseReveal.PlayCracksSFX)));
        clip.Add((at, nameof(RiseReveal.BreakSound)));
        clip.Add((at, shown));
        clip.Add((at + 0.05f, nameof(RiseReveal.PlayShowNumberSFX)));
        clip.Add((at + 0.5f, nameof(RiseReveal.SetCanSkip)));
    }

    /// <summary>The clip goes on until that second, when something more happens.</summary>
    private static void Lasts(AnimationClip clip, float until, string moment)
    {
        clip.Add("Middle", Channel.Scale, new AnimationCurve((0, 1), (until, 1)));
        clip.Add((until, moment));
    }

    private static AnimatorController Movement(AnimationClip opening) => new()
    {
        new AnimatorState("Hidden"),
        new AnimatorState("Opening", opening) { Next = "Shown" },
        new AnimatorState("Shown"),
        new AnimatorState("Leaving", RevealStage.Leaving),
        Transition.On("Start", "Opening"),
        Transition.On("Exit", "Leaving"),
    };
}
