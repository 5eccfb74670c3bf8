using Encore.Engine;

namespace Encore.Game;

/// <summary>How a quest looks in a list.</summary>
internal static class QuestRow
{
    private const int MostItems = 3;

    public static SceneObject Declare()
    {
        var row = new QuestDisplay();
        var claim = new SceneObject("Face")
        {
            Layout = Place.Fill(16, 8, 16, 18),
            Children =
            {
                Kit.Text("@Quest_Collect", TextStyles.OnMint).At(Place.Fill()).As(out row.claimText),
                Kit.Icon("search", 60).As(out row.previewFace),
            },
        };
        return Kit.Plate(
            new SceneObject("Season") { Layout = Place.Fill(0, 0, 0, 8), Components = { new Panel { Tint = Color.Lerp(Color.White, Palette.Pink, 0.14f), CornerRadius = 32 } } }
                .Off().As(out row.backgroundEvent),
            Kit.Frame("row-selected").At(Place.Fill()).As(out row.completedOverlay),
            Kit.Icon("quests", 80).At(Place.Left(22, 80, 80, 4)).Part(out row.questIcon),
            Kit.Text("", TextStyles.Strong).At(Place.Fill(120, 16, 230, 66)).Part(out row.questTitle),
            new SceneObject("Progress")
            {
                Layout = Place.BottomStrip(26, 40, 120, 230),
                Components = { new Row { Gap = 16 } },
                Children =
                {
                    Kit.Bar("mint", text: " ").At(Place.Fill()).Part(out row.progressSlider).Part(out row.questProgress),
                    Money(row), Items(row),
                },
            },
            Collected(row),
            Kit.Round("arrow", row.GoToComplete).At(Place.Right(62, 96, 104)).As(out row.goButton),
            Kit.Pressable(Looks.Mint, claim, label: row.claimText.Get<Label>()).Named("Claim").At(Place.Right(16, 196, 104)),
            Kit.Badge("@Quests_Season").At(Place.TopRight(-4, -16, 0, 48)).Off().As(out row.eventLabel)).Named("Quest").With(row);
    }

    private static SceneObject Money(QuestDisplay row) => Reward(
        Kit.Icon("coin", 44).Part(out row.rewardImage),
        Kit.Text("", TextStyles.Strong).Part(out row.rewardAmount),
        new SceneObject("Fame")
        {
            Components = { new Row { Gap = 6, FitsWidth = true } },
            Children = { Kit.Icon("fame", 44), Kit.Text("", TextStyles.Strong).Part(out row.fameAmount) },
        }).As(out row.normalReward);

    private static SceneObject Items(QuestDisplay row)
    {
        var items = Reward().As(out row.bigReward);
        row.rewardIcons = new Image[MostItems];
        for (var i = 0; i < MostItems; i++) items.Children.Add(Kit.Icon("gift", 60).Part(out row.rewardIcons[i]));
        return items;
    }

    private static SceneObject Reward(params ReadOnlySpan<SceneObject> parts) =>
        new SceneObject("Reward") { Components = { new Row { Gap = 6, FitsWidth = true } } }.With(parts);

    /// <summary>Takes the colour out of what is done.</summary>
    private static SceneObject Collected(QuestDisplay row) => new SceneObject("Collected")
    {
        Layout = Place.Fill(),
        Children =
        {
            new SceneObject("Mist") { Layout = Place.Fill(0, 0, 0, 8), Components = { new Panel { Tint = Palette.Cream.WithAlpha(0.6f), CornerRadius = 32 } } },
            Kit.Text("", TextStyles.Strong with { Color = Palette.Dusk }).At(Place.Fill(120, 0, 230, 8)).Part(out row.redeemedTitle),
            Kit.Icon("check", 72).At(Place.Right(78, 72, 72, 4)),
        },
    }.As(out row.redeemedOverlay);
}
