using Encore.Engine;

namespace Encore.Game;

internal static partial class IdolScreen
{
    private static readonly TextStyle Caption = TextStyles.Quiet with { Size = 23 };

    /// <summary>Of coins, shards, fame and seconds, against that of the line's title.</summary>
    private static readonly float[] ColumnWidths = [1, 1, 1.4f, 1];

    /// <summary>What the next level needs and brings.</summary>
    private static SceneObject Training(RiroPopup popup)
    {
        var needs = Kit.Row(16,
            Need("@Stat_Training", Kit.Icon("training", 58), out popup.trainingSlider, out popup.trainingText, out popup.trainingComplated).As(out popup.normalFillTraing),
            Need("@Stat_Copies", Kit.Image(null, 64, 64).Part(out Image face), out popup.dupesSlider, out popup.dupesText, out popup.duplicatesCompleted).As(out popup.normalFillDupes));
        popup.dupesIcons = [face];
        var copies = Kit.Row(12,
            Kit.Image(null, 64, 64).Part(out popup.iconRepeated), Kit.Text("@Stat_Copies", TextStyles.Quiet), Kit.Text("", TextStyles.Strong).Part(out popup.repeatedIdols))
            .As(out popup.keptCopies);
        popup.maxLevelUp = Kit.Text("@RiroPopup_MaxLevel", TextStyles.Strong with { Color = Palette.DeepMint, Align = TextAlign.Right }).Off();
        var icons = Stats(Kit.Text("@Stat_PerShift", TextStyles.Strong with { Size = 24 }), Head(IdolIcons.Coins), Head(IdolIcons.Shards), Head(IdolIcons.Fame), Head(IdolIcons.Seconds));
        var now = Incomes(out popup.currentLevel, TextStyles.Body.Centered(), out popup.currentCoins, out popup.currentShards, out popup.currentFame, out popup.currentTime);
        var next = Incomes(out popup.nextLevelInfo, TextStyles.Strong.Centered(), out popup.nextCoins, out popup.nextShards, out popup.nextFame, out popup.nextTime);
        var last = Incomes(out _, TextStyles.Heading.Centered(), out popup.lastCoins, out popup.lastShards, out popup.lastFame, out popup.lastTime);
        popup.stuffStatsToDisable = [now, next];
        popup.lastStats = last.Off();
        return Kit.Inset(
            Kit.Row(24, needs.At(Place.Fill()).As(out popup.normalLevelUp), copies, popup.maxLevelUp.At(Place.Fill())).At(Place.TopStrip(12, 76, 20, 20)),
            icons.At(Place.TopStrip(104, 74, 20, 20)),
            now.At(Place.TopStrip(182, 44, 20, 20)),
            next.At(Place.TopStrip(228, 44, 20, 20)),
            last.At(Place.TopStrip(194, 60, 20, 20)));
    }

    private static SceneObject Head((string Icon, string Name) stat) => new SceneObject("Head").With(
        Kit.Icon(stat.Icon, 42).At(Place.Top(0, 42, 42)), Kit.Text(stat.Name, Caption.Centered()).At(Place.BottomStrip(0, 32)));

    private static SceneObject Need(string name, SceneObject sign, out ProgressBar bar, out Label text, out SceneObject done)
    {
        done = Kit.Icon("check", 46).At(Place.BottomRight(-6, -2, 46, 46));
        return new SceneObject("Need")
        {
            Layout = Place.Fill(),
            Children =
            {
                Kit.Text(name, Caption).At(Place.TopStrip(2, 32, 78)),
                Kit.Bar("sun", text: "0").At(Place.BottomStrip(0, 40, 68)).Part(out bar).Part(out text),
                sign.At(Place.Left(0, 64, 64)), done,
            },
        };
    }

    private static SceneObject Incomes(out Label title, TextStyle style, out Label coins, out Label shards, out Label fame, out Label time) => Stats(
        Kit.Text("", style with { Align = TextAlign.Left }).Part(out title), Kit.Text("", style).Part(out coins), Kit.Text("", style).Part(out shards),
        Kit.Text("", style).Part(out fame), Kit.Text("", style).Part(out time));

    /// <summary>A line of the table: a title, then one column for each kind of income.</summary>
    private static SceneObject Stats(SceneObject title, params ReadOnlySpan<SceneObject> columns)
    {
        var line = new SceneObject("Stats") { Components = { new Row { Gap = 4 } }, Children = { title.At(Place.Fill()) } };
        // The third one has a longer name than its neighbours, and all are of one size.
        foreach (var (i, width) in ColumnWidths.Index()) line.Children.Add(columns[i].At(new RectLayout { AnchorMin = default, AnchorMax = new(width, 1) }));
        return line;
    }

    private static SceneObject Friendship(RiroPopup popup)
    {
        var foods = Line(14);
        popup.favoriteFoods = new Image[2];
        for (var i = 0; i < popup.favoriteFoods.Length; i++)
            foods.Children.Add(Kit.Frame("cell-empty", Kit.Icon("unknown", 84).At(Place.Center(84, 84, 0, 4)).Part(out popup.favoriteFoods[i])).At(Place.Center(120, 120)));
        var friend = Line(14,
            Kit.Frame("cell-empty", Kit.Image(Kit.IconPicture("unknown"), 96, 96).At(Place.Center(96, 96, 0, 4)).Part(out popup.bffIcon)).At(Place.Center(120, 120)),
            Kit.Text("", TextStyles.Strong).Part(out popup.bffName));
        var page = new SceneObject("Friendship")
        {
            Layout = Place.Fill(),
            Components = { new Column { Gap = 14 } },
            Children =
            {
                Kit.Row(20,
                    Titled("@RiroPopup_Favourites", foods), Titled("@RiroPopup_BestFriend", friend)).At(Place.TopStrip(0, 176)),
                Heading("@RiroPopup_Stories"),
            },
        };
        foreach (var (i, love) in LoveStories.Levels.Index()) page.Children.Add(Story(popup, i + 1, love));
        return page;
    }

    private static SceneObject Titled(string title, SceneObject content) => new("Titled")
    {
        Layout = Place.Fill(),
        Children = { Heading(title), content.At(Place.Fill(0, 50)) },
    };

    private static SceneObject Heading(string text) => Kit.Text(text, TextStyles.Strong).At(Place.TopStrip(0, 44));

    /// <summary>Says how much love it takes until the idol is ready to tell.</summary>
    private static SceneObject Story(RiroPopup popup, int number, int love)
    {
        var face = new SceneObject("Face")
        {
            Layout = Place.Fill(20, 10, 28, 20),
            Components = { new Row { Gap = 16 } },
            Children = { Kit.Icon("chat", 72), Kit.Text($"@RiroPopup_Story{number}", TextStyles.Strong).At(Place.Fill()), Kit.Image(Kit.Piece("chevron"), 30, 44) },
        };
        var cover = Kit.Frame("row",
            Kit.Icon("lock", 68).At(Place.Left(22, 68, 68, 5)),
            Kit.Text("@RiroPopup_StoryLocked", TextStyles.Quiet).At(Place.Fill(108, 10, 130, 20)),
            Kit.Icon("heart", 72).At(Place.Right(28, 72, 72, 5)).With(Kit.Text($"{love}", TextStyles.Number).At(Place.Fill(0, 0, 0, 6)))).At(Place.Fill());
        cover.Get<Image>()!.CatchesPointer = true;
        var slot = new LoveSlot { loveCh = love, lockedPanel = cover };
        popup.loveSlots.Add(slot);
        return Kit.Pressable(Looks.Row, face, slot.OpenStory).At(Place.TopStrip(0, 128)).With(cover).With(slot);
    }

    private static SceneObject Profile(RiroPopup popup) => new("Profile")
    {
        Layout = Place.Fill(),
        Components = { new Column { Gap = 18 } },
        Children =
        {
            Kit.Paragraph("").At(Place.TopStrip(0, 160)).Part(out popup.descr),
            Kit.Row(16,
                Fact("@RiroPopup_Birthday", out popup.birth), Fact("@RiroPopup_Height", out popup.height), Fact("@RiroPopup_Blood", out popup.blood)).At(Place.TopStrip(0, 112)),
            Heading("@RiroPopup_Cards"),
            Kit.Row(14).As(out popup.cardsContainer).At(Place.TopStrip(0, 250)),
        },
    };

    private static SceneObject Fact(string title, out Label value) => new("Fact")
    {
        Layout = Place.Fill(),
        Components = { new Panel { Tint = Palette.Peach, CornerRadius = 28 } },
        Children =
        {
            Kit.Text(title, TextStyles.Quiet.Centered()).At(Place.TopStrip(12, 38, 8, 8)),
            Kit.Text("", TextStyles.Heading.Centered()).At(Place.BottomStrip(12, 46, 8, 8)).Part(out value),
        },
    };
}
