using Encore.Engine;

namespace Encore.Game;

/// <summary>How a quest looks in a list.</summary>
internal static class QuestRow
{
    private const int MostItems = 3;

    /// <summary>Room for the usual ones, so that the bars of all rows end in one line.</summary>
    private const float Rewards = 204;

    /// <summary>Where a button with an icon stands, and one with a word.</summary>
    public static RectLayout RoundButton => Place.Right(62, 96, 104);
    public static RectLayout WideButton => Place.Right(16, 196, 104);

    public static SceneObject Declare()
    {
        var claim = new SceneObject("Face")
        {
            Layout = Place.Fill(16, 8, 16, 18),
            Children = { Kit.Text("@Quest_Collect", TextStyles.OnMint).At(Place.Fill()).Part(out Label collect), Kit.Icon("search", 60).As(out var preview) },
        };
        var plate = Kit.Plate(
            new SceneObject("Season") { Layout = Place.Fill(0, 0, 0, 8), Components = { new Panel { Tint = Color.Lerp(Color.White, Palette.Pink, 0.14f), CornerRadius = 32 } } }
                .Off().As(out var seasonGround),
            Kit.Frame("row-selected").At(Place.Fill()).As(out var waiting),
            Kit.Icon("quests", 80).At(Place.Left(22, 80, 80, 4)).Part(out Image icon),
            Kit.Text("", TextStyles.Strong).At(Place.Fill(120, 16, 230, 66)).Part(out Label title),
            new SceneObject("Progress")
            {
                Layout = Place.BottomStrip(26, 40, 120, 230),
                Components = { new Row { Gap = 16 } },
                Children =
                {
                    Kit.Bar("mint", text: " ").At(Place.Fill()).Part(out ProgressBar bar).Part(out Label count),
                    Money(out var currency, out var amount, out var fame).As(out var money),
                    Items(out var itemIcons).As(out var items),
                },
            },
            Collected(out var collectedTitle).As(out var collected),
            Kit.Round("arrow").At(RoundButton).Part(out Button go),
            Kit.Pressable(Looks.Mint, claim, label: collect).Named("Claim").At(WideButton),
            Kit.Badge("@Quests_Season").At(Place.TopRight(228, 12, 0, 44), Place.TopRight(-4, -16, 0, 48)).Off().As(out var seasonBadge));
        var row = new QuestDisplay
        {
            questIcon = icon,
            questTitle = title,
            progressSlider = bar,
            questProgress = count,
            normalReward = money,
            rewardImage = currency,
            rewardAmount = amount,
            fameAmount = fame,
            bigReward = items,
            rewardIcons = itemIcons,
            completedOverlay = waiting,
            redeemedOverlay = collected,
            redeemedTitle = collectedTitle,
            claimText = collect.Object,
            previewFace = preview,
            goButton = go.Object,
            backgroundEvent = seasonGround,
            eventLabel = seasonBadge,
        };
        go.Clicked = row.GoToComplete;
        return plate.Named("Quest").With(row);
    }

    private static SceneObject Money(out Image currency, out Label amount, out Label fame) => Reward(
        Kit.Icon("coin", 44).Part(out currency),
        Kit.Text("", TextStyles.Strong).Part(out amount),
        new SceneObject("Fame")
        {
            Components = { new Row { Gap = 6, FitsWidth = true } },
            Children = { Kit.Icon("fame", 44), Kit.Text("", TextStyles.Strong).Part(out fame) },
        });

    private static SceneObject Items(out Image[] icons)
    {
        var items = Reward();
        icons = new Image[MostItems];
        for (var i = 0; i < MostItems; i++) items.Children.Add(Kit.Icon("gift", 60).Part(out icons[i]));
        return items;
    }

    private static SceneObject Reward(params ReadOnlySpan<SceneObject> parts) =>
        new SceneObject("Reward") { Components = { new Row { Gap = 6, FitsWidth = true, Smallest = new(Rewards, 0) } } }.With(parts);

    /// <summary>Takes the colour out of what is done.</summary>
    private static SceneObject Collected(out Label title) => new("Collected")
    {
        Layout = Place.Fill(),
        Children =
        {
            new SceneObject("Mist") { Layout = Place.Fill(0, 0, 0, 8), Components = { new Panel { Tint = Palette.Cream.WithAlpha(0.6f), CornerRadius = 32 } } },
            Kit.Text("", TextStyles.Strong with { Color = Palette.Dusk }).At(Place.Fill(120, 0, 230, 8)).Part(out title),
            Kit.Icon("check", 72).At(Place.Right(78, 72, 72, 4)),
        },
    };
}
