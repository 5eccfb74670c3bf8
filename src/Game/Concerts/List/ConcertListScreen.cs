using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Posters of the concerts in town, side by side, and the door to the stages below them.</summary>
internal static class ConcertListScreen
{
    private const float CardWidth = 360, TallWidth = 446, AloneWidth = 560, CardHeight = 548, PosterHeight = 220;

    /// <summary>Room for the four venues in town. In a narrower window they scroll.</summary>
    private const float Width = 4 * CardWidth + 3 * 20 + 88;

    public static SceneObject Declare()
    {
        var venues = new SceneObject("Venues") { Components = { new Grid { Gap = new(20), Padding = new(12, 0, 12, 0) }.As(out var grid) } };
        var shelf = new SceneObject("Shelf") { Components = { new ScrollView { Horizontal = true } }, Children = { venues } };
        var card = Kit.Card("@Concerts_Title", Width, 864,
            Kit.Close().Part(out Button close),
            shelf,
            StageDoor(out var stageName, out var stageNews).At(Place.BottomStrip(60, 132, 44, 44)).Part(out Button stages)).Tall(1430);
        var place = card.Get<CardPlace>()!;
        place.Widest = Width;
        var popup = new Concert_Popup2 { cardTemplate = new Template("Venue", Card), concertsUIContent = venues, stageButton = stages, stageName = stageName, stageNews = stageNews, _closeButton = close };
        stages.Clicked = popup.OpenStages;
        return PopupFrame.Declare("Concert_Popup", popup, card.With(new ByWindow { Changed = Arrange }), "Shelf", "Stage");

        void Arrange(bool tall)
        {
            // The lesson shows one venue, and no door to the stages.
            var isAlone = !ZTTutorialController.ConcertFinished;
            (grid.Columns, grid.CellSize) = isAlone ? (1, new Vector2(AloneWidth, CardHeight)) : (tall ? 2 : 0, new(tall ? TallWidth : CardWidth, CardHeight));
            shelf.Layout = Place.TopStrip(88, tall && !isAlone ? 2 * CardHeight + 30 : CardHeight + 20, 32, 32);
            if (!isAlone) return;
            (place.Width, place.Height, place.TallHeight) = (AloneWidth + 88, CardHeight + 150, 0);
            place.Fit();
        }
    }

    /// <summary>Shows the stages behind it: one for each game that is played there.</summary>
    private static SceneObject StageDoor(out Label name, out Label news)
    {
        var face = new SceneObject("Face") { Layout = Place.Fill(40, 8, 44, 18), Components = { new Row { Gap = 12 } } };
        foreach (var stage in Concert_Popup.Stages.DistinctBy(static stage => stage.gameKey))
        {
            face.With(Kit.Photo(out var picture).At(Place.Center(136, 92), Place.Center(92, 92)));
            picture.Picture = stage.ConcertIcon;
        }
        face.With(
            new SceneObject("Words") { Layout = Place.Fill() }.With(
                Kit.Text("@Concerts_Stage", TextStyles.Heading.Centered()).At(Place.TopStrip(10, 50)).Part(out name),
                Kit.Text("@Concerts_StageGames", TextStyles.Quiet.Centered()).At(Place.TopStrip(60, 38)).Part(out news)),
            Kit.Image(Kit.Piece("chevron"), 32, 48));
        return Kit.Pressable(Looks.Cream, face, label: name).Named("Stage");
    }

    private static SceneObject Card()
    {
        var card = Kit.Plate(
            Panel("Reward", Kit.Glow().At(Place.Center(250, 250)), Kit.Mint("@Concerts_Claim", icon: "gift").At(Place.Fill()).Part(out Button claim)).As(out var reward),
            Kit.Photo(out var poster).At(Place.TopStrip(12, PosterHeight, 12, 12))
                .With(Faces(out var faces), LineUpScreen.Tag(Place.Top(14, 0, 54), Kit.Text("@Concerts_TooFew", TextStyles.Number)).As(out var tooFew)),
            Locked(out var why).Part(out Button padlock).As(out var locked),
            Kit.NamePlate("", 32, 230, longestName: 280).At(Place.Top(194, 0, 76)).Part(out Image banner).Part(out Label title),
            // A time can be long.
            Kit.Row(6, Fact("@Concerts_Time", out var duration), Fact("@Concerts_Places", out var places).At(Place.Center(82, 68)), Fact("@RiroPopup_Level", out var levels).At(Place.Center(86, 68)))
                .At(Place.TopStrip(282, 68, 14, 14)),
            Kit.Row(12, Reward("coin", out var coins), Reward("shard", out var shards), Reward("fame", out var fame)).At(Place.TopStrip(360, 48, 12, 12)),
            Panel("Ready", Kit.Mint("@Concerts_Start", icon: "idols").At(Place.Fill()).Part(out Button start)).As(out var ready),
            Panel("Playing",
                new SceneObject("Time") { Layout = Place.Fill() }.With(
                    Kit.Bar("pink", text: " ").At(Place.BottomStrip(32, 44)).Part(out ProgressBar progress).Part(out Label time)),
                Kit.Round("video", look: Looks.RoundPink).With(new VideoCap("AD_CompleteConcert")).At(Place.Center(96, 104)).Part(out Button skip)
                    .With(Kit.Text("@Concerts_EndNow", TextStyles.Number).At(Place.Bottom(-8, 120, 34)))).With(new Row { Gap = 10, Padding = new(4, 0, 10, 0) }).As(out var playing),
            Kit.Effect(Effects.Sparkles, playsAtOnce: false).At(Place.Top(120, 0, 0)).Part(out ParticleEmitter sparkles),
            Kit.Effect(Effects.Confetti, playsAtOnce: false).At(Place.Top(120, 0, 0)).Part(out ParticleEmitter confetti),
            Bubble(out var show).As(out var bubble));
        var item = new ConcertUIItem
        {
            title = title,
            bannerTitle = banner,
            iconImg = poster,
            faces = faces,
            notConcertAvailable = tooFew,
            durationText = duration,
            idolsRequired = places,
            fameRequired = levels,
            coinsReward = coins,
            shardsReward = shards,
            fameReward = fame,
            lockedPanel = locked,
            lockedInfo = why,
            bubbleLocked = bubble,
            availablePanel = ready,
            startButton = start,
            inProgressPanel = playing,
            TimerProgress = progress,
            timerText = time,
            adSkipButton = skip,
            claimPanel = reward,
            claimButton = claim,
            particles = sparkles,
            afterBFDParticles = confetti,
        };
        why.VerticalAlign = VerticalAlign.Middle;
        (start.Clicked, skip.Clicked, claim.Clicked) = (item.LoadConcert, item.OpenAd, item.Claim);
        (padlock.Clicked, show.Clicked) = (item.BubleLockInfo, item.GoButtonInformation);
        return card.At(Place.Center(CardWidth, CardHeight)).With(item);
    }

    private static SceneObject Panel(string name, params ReadOnlySpan<SceneObject> content) =>
        new SceneObject(name) { Layout = Place.BottomStrip(26, 104, 14, 14) }.With(content);

    private static SceneObject Fact(string name, out Label value) => new("Fact")
    {
        Layout = Place.Fill(),
        Components = { new Panel { Tint = Palette.Peach, CornerRadius = 18 } },
        Children =
        {
            Kit.Text(name, TextStyles.Quiet.Centered() with { Size = 22 }).At(Place.TopStrip(3, 28, 4, 4)),
            Kit.Text("", TextStyles.Strong.Centered() with { Size = 26 }).At(Place.BottomStrip(4, 34, 4, 4)).Part(out value),
        },
    };

    private static SceneObject Reward(string icon, out Label amount) =>
        new SceneObject(icon) { Components = { new Row { Gap = 4, FitsWidth = true } } }.With(Kit.Icon(icon, 44), Kit.Text("", TextStyles.Strong).Part(out amount)).At(Place.Center(0, 48));

    /// <summary>Who is on stage.</summary>
    private static SceneObject Faces(out Image[] faces)
    {
        var row = new SceneObject("Faces") { Layout = Place.TopStrip(10, 64, 10, 10), Components = { new Row { Gap = -12, Pack = Pack.Center } } };
        faces = new Image[LineUpPopup.MostPlaces];
        for (var i = 0; i < faces.Length; i++)
        {
            row.Children.Add(new SceneObject("Face")
            {
                Layout = Place.Center(62, 62),
                Components = { new Panel { Tint = Color.White, CornerRadius = 31 } },
                Children = { Kit.Image(null, 58, 58).Part(out faces[i]) },
            });
        }
        return row;
    }

    private static SceneObject Locked(out Label why) => new("Locked")
    {
        Layout = Place.Fill(),
        Components = { new Panel { Tint = Color.Clear, CatchesPointer = true }, new Button { Bounces = false } },
        Children =
        {
            new SceneObject("Shade") { Layout = Place.TopStrip(12, PosterHeight, 12, 12), Components = { new Panel { Tint = Palette.Night.WithAlpha(0.6f), CornerRadius = 34 } } },
            Kit.Icon("lock", 110).At(Place.Top(52, 110, 110)),
            Kit.Paragraph("", TextStyles.Strong.Centered() with { Size = 26 }).At(Place.BottomStrip(26, 104, 14, 14)).Part(out why),
        },
    };

    private static SceneObject Bubble(out Button show) => Kit.Bubble(Kit.Column(12,
        Kit.Paragraph("@Concerts_HowToOpen", TextStyles.Body.Centered()),
        Kit.Mint("@Concerts_Show").At(Place.Center(220, 104)).Part(out show)), 360).At(Place.Center(0, 0, 0, 30)).Off();
}
