/*
 * Builds the start popup from the song list and the idol inventory. Declare makes the portrait
 * first, because the popup requires its parts, then the popup, because each song and idol cell
 * binds to it and adds its button to the popup's lists. The card is put together last around these
 * pieces. The lists keep the order of the assets, and the popup's Init relies on it when it
 * selects the first song and the first owned idol.
 */
using Encore.Engine;
using Encore.Game.TapBeat;

namespace Encore.Game;

/// <summary>The start popup: whoever plays on the left, songs beside them, all idols below.</summary>
internal static class MinigameStartScreen
{
    /// <summary>
    /// Room for exactly three songs: 3 * 120 + 2 * 10 = 380. The portrait on the wide card has the
    /// same height, and the idol shelf is placed below by this sum, so a fourth song needs more
    /// than a longer list.
    /// </summary>
    private const float SongHeight = 120, SongGap = 10, Songs = 3 * SongHeight + 2 * SongGap;

    public static SceneObject Declare()
    {
        var portrait = Portrait(out var picture, out var squash, out var name);
        var popup = new MinigameStartPopup { selectedCharacterPortrait = picture, easterEggAnimator = squash, characterName = name, easterEggCharacterData = Bunny() };
        // Added only now, since the handler belongs to the popup, which itself needed the
        // portrait's parts.
        portrait.With(new Button { Clicked = popup.TapEasterEgg, Bounces = false });
        var songs = new SceneObject("Songs") { Components = { new Column { Gap = SongGap } } };
        // Each call also enters the song's button in popup.trackButtons.
        foreach (var song in Assets.Load<SongList>("Minigame/Songs").songs) songs.Children.Add(Song(popup, song));
        // With this gap the edge cuts a cell, wide and tall, so that one sees that more follow.
        var idols = new SceneObject("Idols") { Components = { new Row { Gap = 20, Pack = Pack.Center, Padding = new(20, 8, 20, 0) } } };
        // Every idol of the inventory gets a cell, owned or not; Init later hides those that are
        // not owned. Items of other types are skipped.
        foreach (var idol in Assets.Load<InventoryData>("Inventory/Idols").items.OfType<RiroInventoryItemData>())
            idols.Children.Add(Idol(popup, CharacterData.Of(idol)));
        // Second places belong to the tall card. The shelf starts at 92 + 380 + 12 = 484 and ends
        // at 676 on the wide card, 16 above the Play button, whose top is at 864 - 62 - 110 = 692.
        // On the tall card it runs from 984 to 1176, with the button's top at 1228.
        var card = Kit.Card("@Rhythm_Title", 1320, 864,
            Kit.Close().Part(out Button close),
            portrait.At(Place.TopLeft(48, 92, 330, Songs), Place.Top(92, 420, 470)),
            songs.At(Place.TopStrip(92, Songs, 396, 48), Place.TopStrip(586, Songs, 48, 48)),
            Kit.Inset(Kit.Shelf(idols)).Named("Free").At(Place.TopStrip(92 + Songs + 12, 192, 48, 48), Place.TopStrip(586 + Songs + 18, 192, 48, 48)),
            Kit.Round("info", popup.OpenInfoPopup).Named("Info").At(Place.BottomLeft(52, 64, 96, 104)),
            Kit.Mint("@Rhythm_Play", icon: "music").Named("Play").At(Place.Bottom(62, 480, 110)).Part(out Button play)).Tall(1400);
        (popup._closeButton, popup._acceptButton) = (close, play);
        return PopupFrame.Declare(MinigameStartPopup.PopupName, popup, card, "Songs", "Free");
    }

    /// <summary>
    /// The panel catches the pointer so that pats reach the button that Declare adds. The animator
    /// sits with the picture, so the squash leaves the panel and the name plate still.
    /// </summary>
    private static SceneObject Portrait(out Image picture, out Animator squash, out Label name) => new("Portrait")
    {
        Components = { new Panel { Tint = Color.Hex("#FFD3E2"), CornerRadius = 34, CatchesPointer = true } },
        Children =
        {
            Kit.Backlight(34),
            Kit.Image(null, 0, 0).At(Place.Fill(10, 14, 10, 40)).Part(out picture).With(squash = new Animator { Controller = Squash }),
            Kit.NamePlate("", 34, 230).At(Place.Bottom(-8, 0, 76)).Part(out name),
        },
    };

    /// <summary>
    /// The picture is pressed to 1.25 of its width and 0.7 of its height by 0.08, is back at 1 by
    /// 0.4, and returns to Still. The trigger's name must match the one that
    /// SwitchToEasterEggCharacter sets.
    /// </summary>
    private static AnimatorController Squash { get; } = new()
    {
        new AnimatorState("Still"),
        new AnimatorState("Squash", new AnimationClip
        {
            { "", Channel.ScaleX, new AnimationCurve((0, 1, Easing.OutCubic), (0.08f, 1.25f, Easing.OutBack), (0.4f, 1)) },
            { "", Channel.ScaleY, new AnimationCurve((0, 1, Easing.OutCubic), (0.08f, 0.7f, Easing.OutBack), (0.4f, 1)) },
        }) { Next = "Still" },
        Transition.On("Squash", "Squash"),
    };

    /// <summary>
    /// The difficulty is written here once; the labels and images that the button works with are
    /// handed to it below. The photo ends at 18 + 96 = 114, and the texts begin at 132 to leave a
    /// gap of 18.
    /// </summary>
    private static SceneObject Song(MinigameStartPopup popup, TrackData song)
    {
        var face = new SceneObject("Face")
        {
            Layout = Place.Fill(),
            Children =
            {
                Kit.Frame("row-selected").At(Place.Fill()).As(out var outline),
                Kit.Photo(out var portrait).At(Place.Left(18, 96, 96, 2)),
                Kit.Marquee("", TextStyles.Heading).At(Place.TopStrip(13, 46, 132, 290)).Part(out Label title),
                Kit.Text("@" + song.difficultyKey, TextStyles.Strong with { Color = Palette.DeepPink, Align = TextAlign.Right }).At(Place.TopRight(130, 13, 150, 46)),
                new SceneObject("Best")
                {
                    Layout = Place.BottomStrip(15, 50, 132, 130),
                    Components = { new Row { Gap = 28 } },
                }.With(
                    Record("@Rhythm_Notes", out var notes),
                    Record("@Rhythm_Combo", out var combo),
                    Record("@Stat_Shards", out var shards).With(new CanvasGroup().As(out var shardGroup))),
                Kit.Text("", TextStyles.Reveal with { Size = 72 }).Named("Grade").At(Place.Right(24, 96, 100)).Part(out Label grade),
            },
        };
        var button = new TrackButton
        {
            trackData = song,
            selectedOutline = outline,
            portrait = portrait,
            title = title,
            grade = grade,
            bestNotes = notes,
            bestCombo = combo,
            shards = shards,
            shardGroup = shardGroup,
        };
        // The popup finds the button through this list, while the With below puts the same button
        // on the scene object; it needs both.
        popup.trackButtons.Add(button);
        return Kit.Pressable(Looks.Row, face, button.Select).Named("Song").At(Place.TopStrip(0, SongHeight)).With(button);
    }

    /// <summary>
    /// The width of 0 is only a start: the row fits itself to the name and the value, so longer
    /// numbers push the next record along.
    /// </summary>
    private static SceneObject Record(string name, out Label value) => new("Record")
    {
        Layout = Place.Center(0, 50),
        Components = { new Row { Gap = 8, FitsWidth = true } },
        Children = { Kit.Text(name, TextStyles.Quiet), Kit.Text("", TextStyles.Strong).Part(out value) },
    };

    /// <summary>
    /// Outline and used icon are made here but switched by the button: the outline goes off in
    /// OnCreate, the icon is decided in OnStart.
    /// </summary>
    private static SceneObject Idol(MinigameStartPopup popup, CharacterData idol)
    {
        var face = new SceneObject("Face") { Layout = Place.Fill() }.With(
            Kit.Frame("cell-selected").At(Place.Fill()).As(out var outline),
            Kit.Image(null, 124, 124).At(Place.Top(14, 124, 124)).Part(out Image portrait),
            Kit.Icon("music", 44).At(Place.BottomRight(4, 14, 44, 44)).As(out var used));
        var button = new CharacterButton { characterData = idol, selectedOutline = outline, portrait = portrait, usedIcon = used };
        popup.characterButtons.Add(button);
        return Kit.Pressable(Looks.Cell, face, button.Select).Named("Idol").At(Place.Center(IdolCells.Size.X, IdolCells.Size.Y)).With(button);
    }

    /// <summary>Its name and id are those of the idol whose place it takes.</summary>
    private static CharacterData Bunny()
    {
        // One picture serves all four moods, so the results show the same face for every grade.
        var bunny = SceneryArt.PictureOf("plush_bunny_front");
        return new CharacterData { idleSprite = bunny, happySprite = bunny, embarrasedSprite = bunny, sadSprite = bunny };
    }
}
