using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A contract is handed over and signed; then the curtain opens for the idol, with the profile at both sides.</summary>
internal static class ContractScreen
{
    /// <summary>The seconds at which the curtains open: after the contract, or at once for a photo card.</summary>
    private const float Signed = 2.05f, AtOnce = 0.3f;

    private static readonly Vector2 CardSize = new(372, 430);

    public static SceneObject Declare(string name)
    {
        var reveal = new BFD_Contract();
        reveal.ButtonSkip = RevealStage.Skip(reveal.Skip);
        return RevealStage.Declare(reveal, RevealStage.InFront, Movement, reveal.OnTap, reveal.Back,
            Middle(reveal),
            Profile(reveal).At(Place.Center(CardSize.X, CardSize.Y, -430, 130), Place.Center(CardSize.X, CardSize.Y, -215, -390)),
            Earnings(reveal).At(Place.Center(CardSize.X, CardSize.Y, 430, 130), Place.Center(CardSize.X, CardSize.Y, 215, -390)),
            Buttons(reveal),
            RevealStage.Confetti(),
            RevealStage.Sparks(Effects.Sparkles, out reveal.sparksVFX),
            Contract(reveal),
            Won(reveal),
            reveal.ButtonSkip).Named(name);
    }

    private static SceneObject Middle(BFD_Contract reveal)
    {
        var ribbon = RevealStage.Ribbon(out reveal.textName);
        ribbon.Get<Row>()!.Gap = 12;
        var icon = Kit.Icon("rarity-star", 84).Part(out reveal.rarityIcon);
        ribbon.Children.Add(icon);
        icon.SiblingIndex = 0;
        reveal.newBadge = Kit.SaleBadge("@Badge_New").At(Kit.Floating(Place.TopRight(48, -60, 136, 136)));
        reveal.person = DressedFigure.Idol("Idol");
        reveal.photo = PhotoPaper.Declare(PhotoPaper.Large, out reveal.previewRiro, out reveal.photoName).Named("Photo").At(Place.Center(404, 548, 0, 300)).Off();
        reveal.donutGlowVFX = Kit.Glow().Named("Glow").At(Place.Center(900, 900, 0, 60)).Off();
        var middle = RevealStage.Middle(reveal.person, ribbon.With(reveal.newBadge), reveal.donutGlowVFX);
        middle.Find("Person")!.Children.Add(reveal.photo);
        return middle;
    }

    private static SceneObject Profile(BFD_Contract reveal) => (reveal.subjectContainer = RevealStage.Card("Profile", Pack.Spread,
        Line("@Reveal_Type", out reveal.textType),
        Line("@Reveal_Sign", out reveal.textSign),
        Line("@RiroPopup_Birthday", out reveal.textBirth),
        Line("@RiroPopup_Height", out reveal.textHeight),
        Line("@RiroPopup_Blood", out reveal.textBlood),
        Line("@Reveal_Rating", out reveal.textRating)));

    private static SceneObject Earnings(BFD_Contract reveal)
    {
        var fill = new SceneObject("Fill")
        {
            Layout = Place.Fill(4, 4, 4, 4),
            Components = { (reveal.levelUpProgressImage = new Image { Picture = Kit.Piece("bar-fill-mint"), Fill = FillMode.FromLeft }) },
        };
        var level = TextStyles.Strong with { Size = 24 };
        return reveal.statsContainer = RevealStage.Card("Earnings", Pack.Spread,
            Kit.Text("@Stat_PerShift", TextStyles.Strong).At(Place.TopStrip(0, 38)),
            Amount(IdolIcons.Coins, out reveal.textCoins), Amount(IdolIcons.Shards, out reveal.textShards),
            Amount(IdolIcons.Fame, out reveal.textFame), Amount(IdolIcons.Seconds, out reveal.textTime),
            Kit.Row(10,
                Kit.Text("", level).Part(out reveal.textRankCurrentLevel),
                Kit.Frame("bar-track", fill).At(Place.Fill(0, 8, 0, 8)),
                Kit.Text("", level).Part(out reveal.textRankNextLevel)).At(Place.TopStrip(0, 52)),
            Amount(("training", "@Stat_Training"), out reveal.textTraining),
            Amount(("photo-card", "@Stat_Copies"), out reveal.textRiroCards).Part(out reveal.riroCardIconImage));
    }

    private static SceneObject Line(string caption, out Label value) => new SceneObject("Line")
    {
        Layout = Place.TopStrip(0, 52),
        Children =
        {
            Kit.Text(caption, TextStyles.Quiet).At(Place.LeftStrip(0, 170)),
            Kit.Text("", TextStyles.Strong with { Align = TextAlign.Right }).At(Place.Fill(160)).Part(out value),
        },
    };

    private static SceneObject Amount((string Icon, string Name) what, out Label value) =>
        RevealStage.Amount(what, 43, Kit.Text("", TextStyles.Strong).Part(out value));

    private static SceneObject Buttons(BFD_Contract reveal) => reveal.buttons = new SceneObject("Buttons")
    {
        Components = { new CanvasGroup(), new Row { Gap = 20, Pack = Pack.Center } },
        Children =
        {
            (reveal.dressButton = Kit.Cream("@RiroPopup_Dress", reveal.DressUp, "dress").At(Place.Center(300, 108))),
            Kit.Button(Looks.Pink, "@Room_Hooray", reveal.OnTap, textSize: 40).At(Place.Center(300, 108)),
        },
    }.At(Place.Bottom(14, 640, 108), Place.Bottom(90, 640, 108));

    /// <summary>The paper with the idol's name, a pencil that signs it, and a seal that tells the rarity.</summary>
    private static SceneObject Contract(BFD_Contract reveal) => reveal.vignettesContainer = new SceneObject("Contract")
    {
        Layout = Place.Center(560, 720),
        Components = { new CanvasGroup() },
        Children =
        {
            new SceneObject("Paper") { Layout = Place.Fill(), Components = { new Image { Picture = Pictures.Load("art/ui/reveal-contract") } } },
            Kit.Text("@Reveal_Contract", TextStyles.Heading.Centered() with { Size = 46 }).At(Place.TopStrip(66, 60, 60, 90)),
            Kit.Text("? ? ?", TextStyles.Reveal).Named("Riddle").At(Place.TopStrip(140, 80, 60, 60)),
            Kit.Text("", TextStyles.Reveal).Named("Name").At(Place.TopStrip(140, 80, 60, 60)).Part(out reveal.contractName),
            new SceneObject("Signature")
            {
                Layout = Place.BottomLeft(96, 118, 260, 110),
                Components = { new Image { Picture = Pictures.Load("art/ui/reveal-signature"), Fill = FillMode.FromLeft } },
            },
            Kit.Icon("rarity-star", 170).Named("Seal").At(Place.BottomRight(40, 60, 170, 170)).Part(out reveal.seal),
            Kit.Icon("pencil", 150).Named("Pencil").At(Place.BottomLeft(90, 150, 150, 150)),
            RevealStage.Sparks(Effects.Glitter, out reveal.chargeVFX),
        },
    };

    /// <summary>The photo card of the video.</summary>
    private static SceneObject Won(BFD_Contract reveal) => new("Won")
    {
        Layout = Place.Center(0, 0, 0, 60),
        Components = { new CanvasGroup { BlocksPointer = false } },
        Children =
        {
            PhotoPaper.Declare(PhotoPaper.Large, out reveal.cardImage, out reveal.cardName).At(Place.Center(504, 664)),
            RevealStage.Sparks(Effects.Glitter, out reveal.cardByAdsRevealVFX),
        },
    };

    private static AnimatorController Movement { get; } = MakeMovement();

    private static AnimatorController MakeMovement()
    {
        var signing = Signing(RevealStage.Opening(Signed, "Profile", "Earnings", "Buttons"));
        var card = RevealStage.Opening(AtOnce, "Profile", "Earnings", "Buttons");
        card.Add("Contract", Channel.Alpha, AnimationCurve.Constant(0));
        card.Add((AtOnce, nameof(BFD_Contract.PlayRiroCardSequenceSFX)));
        foreach (var (clip, at) in new[] { (signing, Signed), (card, AtOnce) })
        {
            clip.Add("Won", Channel.Alpha, AnimationCurve.Constant(0));
            clip.Add((at + 0.4f, nameof(BFD_Contract.PlayDonutGlowVFX)));
            clip.Add((at + 0.7f, nameof(BFD_Contract.PlaySparksVFX)));
            clip.Add((at + 0.7f, nameof(BFD_Contract.PlayFanfareSFX)));
            clip.Add((clip.Length, nameof(BFD_Contract.RevealFinished)));
        }
        return new AnimatorController
        {
            new AnimatorState("Hidden"),
            new AnimatorState("Signing", signing) { Next = "Shown" },
            new AnimatorState("Card", card) { Next = "Shown" },
            new AnimatorState("Skipped", card.LastMoment()) { Blend = 0.12f },
            new AnimatorState("Shown"),
            new AnimatorState("Leaving", RevealStage.Leaving),
            new AnimatorState("Winning", Winning()),
            Transition.On("Start", "Signing"),
            Transition.On("StartCard", "Card"),
            Transition.On("Skip", "Skipped"),
            Transition.On("Exit", "Leaving"),
            Transition.On("ExitWithCard", "Winning"),
        };
    }

    private static AnimationClip Signing(AnimationClip clip)
    {
        const float Pen = 0.8f, Sign = 1.05f, Signs = 0.5f, Seal = 1.6f;
        clip.Add("Contract", Channel.Y, new AnimationCurve((0.12f, 1400, Easing.OutBack), (0.55f, 0, Easing.Hold), (Signed, 0, Easing.InCubic), (Signed + 0.35f, 500)));
        clip.Add("Contract", Channel.Angle, new AnimationCurve((0.12f, -14, Easing.OutBack), (0.6f, -3, Easing.Hold), (Signed, -3, Easing.InCubic), (Signed + 0.35f, 40)));
        clip.Add("Contract", Channel.Scale, new AnimationCurve((Signed, 1, Easing.InCubic), (Signed + 0.35f, 0.1f)));
        clip.Add("Contract", Channel.Alpha, new AnimationCurve((Signed + 0.25f, 1), (Signed + 0.35f, 0)));
        clip.Add("Contract/Signature", static (o, time) => o.Get<Image>()!.FillAmount = Math.Clamp((time - Sign) / Signs, 0, 1));
        clip.Add("Contract/Pencil", Channel.Alpha, new AnimationCurve((Pen, 0), (Pen + 0.1f, 1), (Sign + Signs + 0.05f, 1), (Sign + Signs + 0.2f, 0)));
        clip.Add("Contract/Pencil", Channel.X, new AnimationCurve((Sign, 0, Easing.Linear), (Sign + Signs, 250)));
        clip.Add("Contract/Pencil", Channel.Y, new AnimationCurve(
            (Pen, 120, Easing.OutCubic), (Sign, 0), (Sign + 0.1f, 34), (Sign + 0.2f, -4), (Sign + 0.3f, 30), (Sign + 0.4f, 0), (Sign + Signs, 14)));
        // Only who has signed has a name.
        clip.Add("Contract/Riddle", Channel.Alpha, new AnimationCurve((Sign + 0.3f, 1), (Sign + 0.4f, 0)));
        clip.Add("Contract/Name", Channel.Alpha, new AnimationCurve((Sign + 0.35f, 0), (Sign + 0.4f, 1)));
        clip.Add("Contract/Name", Channel.Scale, new AnimationCurve((Sign + 0.35f, 0.6f, Easing.OutBack), (Sign + 0.65f, 1)));
        clip.Add("Contract/Seal", Channel.Alpha, new AnimationCurve((Seal, 0), (Seal + 0.05f, 1)));
        clip.Add("Contract/Seal", Channel.Scale, new AnimationCurve((Seal, 2.2f, Easing.InQuad), (Seal + 0.14f, 0.9f, Easing.OutBack), (Seal + 0.3f, 1)));
        clip.Add((0.12f, nameof(BFD_Contract.PlayHandSFX)));
        clip.Add((Pen, nameof(BFD_Contract.PlayRaisePenSFX)));
        clip.Add((Sign, nameof(BFD_Contract.PlaySignSFX)));
        clip.Add((Seal + 0.1f, nameof(BFD_Contract.PlayChargeVFX)));
        clip.Add((Signed, nameof(BFD_Contract.StopChargeVFX)));
        clip.Add((Signed, nameof(BFD_Contract.PlayMergeSFX)));
        return clip;
    }

    /// <summary>The card turns up in front of everything, its idol's count hops, and all of it fades.</summary>
    private static AnimationClip Winning() => new()
    {
        { "Won", Channel.Alpha, new AnimationCurve((0, 0), (0.15f, 1)) },
        { "Won", Channel.Scale, new AnimationCurve((0, 0.2f, Easing.OutBack), (0.45f, 1, Easing.Hold), (2.6f, 1, Easing.InOutCubic), (3, 0.8f)) },
        { "Won", Channel.Angle, new AnimationCurve((0, -60, Easing.OutBack), (0.5f, 0)) },
        { "Buttons", Channel.Alpha, AnimationCurve.Between(1, 0, 0.15f) },
        { "", Channel.Alpha, new AnimationCurve((5.9f, 1), (6.3f, 0)) },
        (0, nameof(BFD_Contract.PlayRiroCardSequenceSFX)),
        (0.3f, nameof(BFD_Contract.PlayCardByAdsRevealVFX)),
        (3, nameof(BFD_Contract.RefreshRiroCardStats)),
        (5, nameof(BFD_Contract.StopCardByAdsRevealVFX)),
    };
}
