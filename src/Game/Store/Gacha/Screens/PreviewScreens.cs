using Encore.Engine;

namespace Encore.Game;

/// <summary>What a banner holds, shown over the store before anything is paid.</summary>
internal static class PreviewScreens
{
    /// <summary>How many idols of one rarity stand side by side.</summary>
    public const int OddsColumns = 3;

    private const float OddsRow = 96, TallOddsRow = 190, OddsHead = 108;

    public static void Declare()
    {
        Assets.Declare("Popups/" + SetRiroPreviewPopup.PopupName, Odds);
        Assets.Declare("Popups/" + SetPreviewPopup.PopupName, Set);
        Assets.Declare("Popups/" + SetSeasonPreviewPopup.PopupName, Season);
    }

    private static SceneObject Odds()
    {
        var list = Kit.Grid(new(300, OddsRow), 4).At(Place.Fill(12, 20, 12, 12)).Part(out Grid grid);
        (grid.Columns, grid.Stretches, grid.CentersLastLine) = (OddsColumns, true, true);
        list.With(new ByWindow { Changed = tall => grid.CellSize = new(300, tall ? TallOddsRow : OddsRow) });
        var columns = new SceneObject("Columns") { Layout = Place.Fill(12, 20, 12, 12), Components = { new Row() } };
        var popup = new SetRiroPreviewPopup { riroRow = new Template("Idol", Idol), column = new Template("Column", Column), contentRewards = list, contentRewardsColumns = columns };
        return Frame(SetRiroPreviewPopup.PopupName, popup, 840, "@Gacha_OneMore", Kit.Inset(list, columns).At(Place.Fill(48, 96, 48, 120)));
    }

    /// <summary>Makes the card of the odds as large as its list.</summary>
    public static void FitOdds(SceneObject screen, int columns, int rows, bool hasHeads)
    {
        var around = 248 + (hasHeads ? OddsHead : 0);
        var place = screen.Find("Card")!.Tall(around + rows * (TallOddsRow + 4)).Get<CardPlace>()!;
        (place.Width, place.Height) = (Math.Max(860, 120 + 300 * columns), around + rows * (OddsRow + 4));
        place.Fit();
    }

    /// <summary>Stars and name of a rarity, and its idols below them.</summary>
    private static SceneObject Column()
    {
        var stars = Kit.Row(0).At(Place.TopStrip(0, 48));
        for (var i = 0; i < 4; i++) stars.Children.Add(Kit.Icon("fame", 44).Off());
        return new SceneObject("Column")
        {
            Layout = Place.Fill(),
            Children =
            {
                stars,
                Kit.Text("", TextStyles.Heading.Centered()).Part(out Label title).At(Place.TopStrip(50, 46, 8, 8)),
                Kit.Column(4).At(Place.Fill(0, OddsHead)).As(out var idols),
                new SceneObject("Line") { Layout = Place.RightStrip(-2, 4, 12, 24), Components = { new Panel { Tint = Palette.Ink.WithAlpha(0.12f), CornerRadius = 2 } } }.As(out var line),
            },
            Components = { new CoulmnItemProbController { stars = stars, title = title, idols = idols, line = line } },
        };
    }

    private static SceneObject Idol()
    {
        var plate = new SceneObject("Plate")
        {
            Layout = Place.Fill(10, 3, 10, 3),
            Components = { new Panel { Tint = Color.White, CornerRadius = 24 } },
            Children =
            {
                Kit.Image(null, 0, 0).Part(out Image face).At(Place.Left(6, 86, 86), Place.Top(4, 108, 108)),
                Kit.Text("", TextStyles.Strong.Centered()).Part(out Label name).At(Place.Fill(92, 6, 10, 44), Place.BottomStrip(38, 36, 6, 6)),
                Kit.Text("", TextStyles.Strong.Centered() with { Color = Palette.DeepMint }).Part(out Label chance).At(Place.Fill(92, 44, 10, 6), Place.BottomStrip(6, 34, 6, 6)),
            },
        };
        var row = new RiroItemProbController { riroIcon = face, riroName = name, riroProb = chance };
        return new SceneObject("Idol").With(plate).With(row).At(Place.TopStrip(0, OddsRow), Place.TopStrip(0, TallOddsRow));
    }

    private static SceneObject Set()
    {
        var popup = new SetPreviewPopup
        {
            furnitureCell = new Template("Piece", ItemCard.DeclareSmall),
            currencyRow = new Template("Money", Money),
            contentRewards = Kit.Grid(new(200, 232), 20).Part(out Grid grid),
            grid = grid,
            stage = Stage(out var idol),
            dressCharacter = idol,
        };
        return Frame(SetPreviewPopup.PopupName, popup, 790, "@Gacha_AnyPiece",
            Kit.Inset(new SceneObject("Things")
            {
                Layout = Place.Fill(20, 24, 20, 24),
                Components = { new Row { Gap = 20 } },
                Children = { popup.contentRewards.At(Place.Fill()), popup.stage },
            }).At(Place.Fill(48, 96, 48, 120)));
    }

    private static SceneObject Season()
    {
        var outfit = Kit.Frame("cell",
            Kit.Artwork(Palette.Sun, Kit.Image(null, 0, 0).Part(out Image clothes).At(Place.Fill(8, 8, 8, 8))).At(Place.Fill(10, 10, 10, 68)),
            Kit.Text("@Gacha_Outfit", TextStyles.Small.Centered()).At(Place.BottomStrip(16, 50, 8, 8)));
        var story = Kit.Text("", TextStyles.Body.Centered() with { Size = 32, LineHeight = 46 }).Part(out Label about).At(Place.Center(460, 400));
        about.Wraps = true;
        var popup = new SetSeasonPreviewPopup
        {
            furnitureCell = new Template("Piece", ItemCard.DeclareSmall),
            currencyRow = new Template("Money", Money),
            contentRewards = Kit.Grid(new(200, 232), 40).Part(out Grid grid),
            grid = grid,
            currencyContentReward = Kit.Row(20),
            characterOutfit = clothes,
            outfitCard = outfit,
            story = about,
            stage = Stage(out var idol, floor: 92).With(Kit.NamePlate("").Part(out Label name).At(Place.Bottom(0, 0, 84))),
            character = idol,
            riroName = name,
        };
        return Frame(SetSeasonPreviewPopup.PopupName, popup, 790, "@Gacha_AnyPiece",
            Kit.Inset(new SceneObject("Things")
            {
                Layout = Place.Fill(50, 35, 50, 35),
                Components = { new Row { Gap = 20, Pack = Pack.Center } },
                Children =
                {
                    popup.contentRewards,
                    outfit.At(Place.Center(340, 504), Place.Center(240, 504)),
                    popup.stage,
                    story,
                },
            }).At(Place.Fill(48, 96, 48, 120)),
            popup.currencyContentReward.At(Place.BottomStrip(40, 70)));
    }

    private static SceneObject Frame(string name, ModalWithClosePopup popup, float height, string note, params ReadOnlySpan<SceneObject> content)
    {
        var card = Kit.Card("", 1180, height,
            Kit.Ribbon("").Part(out Label title),
            Kit.Close().Part(out Button close)).With(content).With(
            Kit.Text(note, TextStyles.Body.Centered()).Part(out Label odds).At(Place.BottomStrip(56, 44, 60, 60)));
        (popup._title, popup._message, popup._closeButton) = (title, odds, close);
        return PopupFrame.Declare(name, popup, card);
    }

    private static SceneObject Money() => Kit.Row(8, Kit.Image(null, 60, 60).Part(out Image icon), Kit.Text("", TextStyles.Heading).Part(out Label amount))
        .With(new CurrencyItemController { currencyImage = icon, currencyValue = amount });

    /// <param name="character">Stands on it, as large as there is room.</param>
    /// <param name="floor">How far above the stage's foot.</param>
    private static SceneObject Stage(out DressCharacter character, float floor = 24)
    {
        const float Height = 480, ScalePerUnit = 0.55f;
        var figure = DressedFigure.Idol();
        figure.Scale = new((Height - floor) * ScalePerUnit);
        character = figure.Get<DressCharacter>()!;
        return new SceneObject("Stage")
        {
            Layout = Place.Center(340, Height),
            Children = { new SceneObject("Spot") { Layout = Place.Bottom(floor, 0, 0), Children = { figure } } },
        };
    }
}
