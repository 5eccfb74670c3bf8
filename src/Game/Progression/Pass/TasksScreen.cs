using Encore.Engine;

namespace Encore.Game;

/// <summary>The popup of the pass. Its two pages lie in a well that they pass through when they are turned.</summary>
internal static class TasksScreen
{
    private const int DailyRows = 4;
    private const float Gap = 12, RowHeight = 120, ClaimWidth = 480;

    private static RectLayout PagePlace => Place.Fill(20, 20, 20, 126);

    /// <summary>The line below the well.</summary>
    private static RectLayout FootPlace => Place.BottomStrip(14, 96);

    public static SceneObject Declare()
    {
        var view = new ScrollView { Horizontal = true, Vertical = false, Pages = true };
        var pages = new SceneObject("Pages") { Layout = new RectLayout { AnchorMax = new(2, 1), AnchorMin = default, Pivot = new(0, 0.5f) } };
        var card = Kit.Card("@Hud_Tasks", 1320, 864,
            Kit.Close().Part(out Button close),
            Kit.Inset().At(Place.Fill(40, 166, 40, 144)),
            Kit.Tabs(null, ("clock", "@DailyQuests"), ("fame", "@Quests_RoadToFame")).At(Place.TopStrip(78, 96, 72, 72)).Part(out Choice tabs),
            new SceneObject("View") { Layout = Place.Fill(40, 166, 40, 34), Components = { view }, Children = { pages } },
            Kit.Burst(Effects.Coins).Part(out ParticleEmitter coins), Kit.Burst(Effects.Shards).Part(out ParticleEmitter shards),
            Kit.Burst(Effects.Confetti).Part(out ParticleEmitter confetti)).Tall(1134);
        var popup = new ProgressPassPopup
        {
            sectionsParent = pages,
            pages = new PageTurner { View = view },
            tabs = tabs,
            spendEffects = [coins, shards],
            confetti = confetti,
            _closeButton = close,
        };
        pages.With(
            Daily(popup).At(new RectLayout { AnchorMin = default, AnchorMax = new(0.5f, 1) }),
            Stage(popup).At(new RectLayout { AnchorMin = new(0.5f, 0), AnchorMax = new(1) }));
        return PopupFrame.Declare("ProgressPass_Popup", popup, card).With(popup.pages);
    }

    private static SceneObject Daily(ProgressPassPopup popup)
    {
        var quests = new QuestDisplay[DailyRows];
        var rows = new SceneObject("Quests") { Layout = PagePlace, Components = { new Column { Gap = Gap } } };
        for (var i = 0; i < DailyRows; i++) rows.Children.Add(QuestRow.Declare().At(Place.Fill()).Part(out quests[i]));
        return new SceneObject("Daily")
        {
            Children =
            {
                rows,
                Kit.Row(14,
                    Kit.Row(14, Kit.Icon("clock", 46), Kit.Text("").Part(out Label timer)).As(out var announcement),
                    Kit.Text("@Quests_Refresh").As(out var invitation),
                    Kit.Round("rotate", popup.ShowRefreshOffer).At(Place.Center(84, 91))).At(FootPlace),
            },
            Components = { new DailyQuests { popup = popup, questDisplays = quests, nextQuestTimer = timer, announcement = announcement, invitation = invitation } },
        };
    }

    private static SceneObject Stage(ProgressPassPopup popup)
    {
        var quests = new SceneObject("Quests") { Layout = Place.Fill(), Components = { new Column { Gap = Gap, FitsHeight = true } } };
        var page = new SceneObject("Stage")
        {
            Children =
            {
                Kit.Scroll(new SceneObject("Road") { Components = { new RowOrColumn { Gap = 20 } }, Children = { StageCard.Declare(out var preview), quests } })
                    .At(PagePlace),
                Kit.Row(10,
                    Kit.Text("@Quests_AtTheEnd").At(Place.Center(0, 0), null),
                    Kit.Icon("coin", 46), Kit.Text("", TextStyles.Strong).Part(out Label coins),
                    Kit.Icon("shard", 46), Kit.Text("", TextStyles.Strong).Part(out Label shards),
                    Kit.Icon("fame", 46), Kit.Text("", TextStyles.Strong).Part(out Label fame)).At(Place.BottomStrip(14, 96, 0, ClaimWidth + 20)).As(out var rewards),
                ProgressPassClaim.Declare().At(Place.BottomRight(20, 20, ClaimWidth, 86)).Part(out ProgressPassClaim claim),
                Kit.Column(24,
                    new SceneObject("Star").At(Place.Center(220, 220)).With(Kit.Glow().At(Place.Center(400, 400)), Kit.Icon("rarity-star", 220)),
                    Kit.Paragraph("@Quests_EndOfRoad", TextStyles.Heading.Centered()),
                    Kit.Paragraph("@Quests_AfterRoad", TextStyles.Body.Centered())).At(Place.Center(800, 440, 0, 40)).As(out var end),
            },
        };
        return page.With(new ProgressQuests
        {
            popup = popup,
            questTemplate = new Template("Quest", static () => QuestRow.Declare().At(Place.TopStrip(0, RowHeight))),
            questsContainer = quests,
            preview = preview,
            claim = claim,
            rewards = rewards,
            coinsReward = coins,
            gemsReward = shards,
            fameReward = fame,
            endOfRoad = end,
        });
    }
}
