using Encore.Engine;

namespace Encore.Game;

/// <summary>What a banner holds, shown over the store before anything is paid.</summary>
internal static class PreviewScreens
{
    /// <summary>How many idols of equal chances stand side by side.</summary>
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
        var popup = new SetRiroPreviewPopup { riroRow = new Template("Idol", Idol), column = new Template("Column", Column) };
        popup.contentRewards = Kit.Grid(new(300, OddsRow), 4).At(Place.Fill(12, 20, 12, 12)).Part(out Grid grid);
        (grid.Columns, grid.Stretches) = (OddsColumns, true);
        popup.contentRewards.With(new ByWindow { Changed = tall => grid.CellSize = new(300, tall ? TallOddsRow : OddsRow) });
        popup.contentRewardsColumns = new SceneObject("Columns") { Layout = Place.Fill(12, 20, 12, 12), Components = { new Row() } };
        return Frame(SetRiroPreviewPopup.PopupName, popup, 840, "@Gacha_OneMore", Kit.Inset(popup.contentRewards, popup.contentRewardsColumns).At(Place.Fill(48, 96, 48, 120)));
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
        var column = new CoulmnItemProbController { stars = Kit.Row(0), idols = Kit.Column(4).At(Place.Fill(0, OddsHead)) };
        for (var i = 0; i < 4; i++) column.stars.Children.Add(Kit.Icon("fame", 44).Off());
        return new SceneObject("Column")
        {
            Layout = Place.Fill(),
            Components = { column },
            Children =
            {
                column.stars.At(Place.TopStrip(0, 48)),
                Kit.Text("", TextStyles.Heading.Centered()).Part(out column.title).At(Place.TopStrip(50, 46, 8, 8)),
                column.idols,
                (column.line = new SceneObject("Line") { Layout = Place.RightStrip(-2, 4, 12, 24), Components = { new Panel { Tint = Palette.Ink.WithAlpha(0.12f), CornerRadius = 2 } } }),
            },
        };
    }

    private static SceneObject Idol()
    {
        var row = new RiroItemProbController();
        var plate = new SceneObject("Plate")
        {
            Layout = Place.Fill(10, 3, 10, 3),
            Components = { new Panel { Tint = Color.White, CornerRadius = 24 } },
            Children =
            {
                Kit.Image(null, 0, 0).Part(out row.riroIcon).At(Place.Left(6, 86, 86), Place.Top(4, 108, 108)),
                Kit.Text("", TextStyles.Strong.Centered()).Part(out row.riroName).At(Place.Fill(92, 6, 10, 44), Place.BottomStrip(38, 36, 6, 6)),
                Kit.Text("", TextStyles.Strong.Centered() with { Color = Palette.DeepMint }).Part(out row.riroProb).At(Place.Fill(92, 44, 10, 6), Place.BottomStrip(6, 34, 6, 6)),
            },
        };
        return new SceneObject("Idol").With(plate).With(row).At(Place.TopStrip(0, OddsRow), Place.TopStrip(0, TallOddsRow));
    }

    private static SceneObject Set()
    {
        var popup = new SetPreviewPopup { furnitureCell = new Template("Piece", static () => ItemCard.DeclareSmall()), currencyRow = new Template("Money", Money) };
        popup.contentRewards = Kit.Grid(new(200, 232), 20).Part(out popup.grid);
        popup.stage = Stage(out popup.dressCharacter);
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
        var popup = new SetSeasonPreviewPopup { furnitureCell = new Template("Piece", static () => ItemCard.DeclareSmall(20)), currencyRow = new Template("Money", Money) };
        popup.contentRewards = Kit.Grid(new(240, 232), 0).Part(out popup.grid);
        popup.currencyContentReward = Kit.Row(20);
        var outfit = Kit.Image(null, 400, 460).Part(out popup.characterOutfit);
        outfit.Components.Add(new ByWindow { Changed = tall => outfit.Layout!.Size = new(tall ? 240 : 400, 460) });
        var story = Kit.Text("", TextStyles.Body with { Size = 32, LineHeight = 46 }).Part(out popup.story).At(Place.Center(460, 400));
        popup.story.Wraps = true;
        popup.stage = Stage(out popup.character).With(Kit.NamePlate("").Part(out popup.riroName).At(Place.Bottom(0, 0, 84)));
        return Frame(SetSeasonPreviewPopup.PopupName, popup, 790, "@Gacha_AnyPiece",
            Kit.Inset(new SceneObject("Things")
            {
                Layout = Place.Fill(20, 24, 20, 24),
                Components = { new Row { Gap = 20, Pack = Pack.Center } },
                Children =
                {
                    popup.contentRewards.At(Place.Fill()),
                    outfit,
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

    private static SceneObject Money()
    {
        var row = new CurrencyItemController();
        return Kit.Row(8, Kit.Image(null, 60, 60).Part(out row.currencyImage), Kit.Text("", TextStyles.Heading).Part(out row.currencyValue)).With(row);
    }

    private static SceneObject Stage(out DressCharacter character)
    {
        var figure = DressedFigure.Idol();
        figure.Scale = new(250);
        character = figure.Get<DressCharacter>()!;
        return new SceneObject("Stage")
        {
            Layout = Place.Center(340, 480),
            Children = { new SceneObject("Spot") { Layout = Place.Bottom(60, 0, 0), Children = { figure } } },
        };
    }
}
