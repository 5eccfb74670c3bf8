using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

internal static class InventoryScreen
{
    private const float CardWidth = 176, CardHeight = 228, Foot = 164;

    public static SceneObject Declare()
    {
        SceneObject[] pages = [Idols(), Foods().Off(), Furniture().Off(), AlbumScreen.Cards(Foot).Off()];
        var card = Kit.Card("@Inventory_Title", 1320, 864,
            Kit.Close().Part(out Button close),
            Kit.Inset().At(Place.Fill(40, 168, 40, 144)),
            Kit.Tabs(null, ("idols", "@Button_Idols"), ("food", "@Store_Food"), ("decorate", "@Button_Furniture"), ("photo-card", "@Photos_Cards"))
                .At(Place.TopStrip(80, 96, 72, 72)).Part(out Choice tabs)).With(pages).Tall(1124);
        return PopupFrame.Declare(PopupInventory.PopupName, new PopupInventory
        {
            headerTabs = tabs,
            ribbon = card.Find("Ribbon/Title")!.Get<Label>()!,
            scrollContent = pages,
            _closeButton = close,
        }, card);
    }

    private static SceneObject Idols()
    {
        var cards = new SceneObject("Cards") { Components = { new Grid { CellSize = new(CardWidth, CardHeight), Gap = new(20, 24), Padding = new(0, 10, 0, 14) } } };
        return Page("Idols", cards, out var count, out var choices).With(new InventoryIdolsTab
        {
            idolsContainer = cards,
            idolsCount = count,
            dropDownFilter = choices,
            orderingIdols = true,
            idolsFilterKeys1 = ["Inventory_Everybody", "Inventory_Mine", "Inventory_ByCharacter", "Inventory_ByRarity"],
            idolsFilterKeys =
            [
                "Inventory_Everybody", "Inventory_AtHome", "Type_Sweet", "Type_Sport", "Type_Smart", "Type_Sexy", "Type_Sad", "Type_Sassy",
                "Rarity_Common", "Rarity_Rare", "Rarity_Celeb", "Rarity_Star",
            ],
            cardTemplates = [new Template("Unknown", Unknown), .. Enum.GetValues<Rarity>().Select(static rarity => new Template($"{rarity}", () => Idol(rarity)))],
        });
    }

    private static SceneObject Foods() => Page("Foods", Cells().As(out var cells), out var count).With(
        new InventoryConsumablesTab { cardTemplate = new Template("Food", Food), consumablesContainer = cells, consumablesCount = count });

    private static SceneObject Furniture() => Page("Furniture", Cells().As(out var cells), out var count, out var choices).With(new InventoryFurnitureTab
    {
        cardTemplate = new Template("Piece", Piece),
        furnitureContainer = cells,
        furnitureCount = count,
        dropDownFilter = choices,
        furnitureFilterKeys = ["Inventory_Everything", "Inventory_OnFloor", "Inventory_OnWall", "Inventory_Carpets", "Inventory_Materials"],
    });

    private static SceneObject Cells() => Kit.Grid(new(178, 208), 16).With(new EmptyCells());

    /// <summary>Fills the card below the tabs, with a line under it.</summary>
    private static SceneObject Page(string name, SceneObject content, out Label count) => new(name)
    {
        Layout = Place.Fill(),
        Children =
        {
            Kit.Scroll(content).At(Place.Fill(60, 194, 60, Foot)),
            Kit.Text("", TextStyles.Strong).At(Place.BottomLeft(72, 66, 460, 52)).Part(out count),
        },
    };

    private static SceneObject Page(string name, SceneObject content, out Label count, out DropDown choices) =>
        Page(name, content, out count).With(Kit.DropDown([], 0).Part(out choices).At(Place.BottomRight(56, 47, 400, 88)));

    /// <summary>Somebody still to be met.</summary>
    private static SceneObject Unknown() => Kit.Frame("photo-back", Kit.Text("?", TextStyles.Reveal with { Size = 96 }).At(Place.Fill()).Part(out Label title))
        .With(new Button { Clicked = static () => Toast.Show("idols", "@Inventory_Unknown"), Sound = "SFX_Tap" }, new InventoryRiroItemUI { titleName = title });

    private static SceneObject Idol(Rarity rarity)
    {
        const float RimScale = 0.66f;
        var portrait = Kit.Portrait(Kit.NameOf(rarity), "", Kit.RarityLight(rarity), Kit.Image(null, 154, 154).At(Place.Top(12, 154, 154)).Part(out Image face));
        portrait.Get<Image>()!.SliceScale = portrait.Find("Rim")!.Get<Image>()!.SliceScale = RimScale;
        portrait.Find("Name")!.At(Place.BottomStrip(17, 46, 54, 14)).Part(out Label name);
        name.Style = name.Style with { Size = 25 };
        // Each sign has a corner of its own, within the card's width.
        portrait.Find("Image")!.Layout = Place.BottomLeft(13, 23, 34, 34);
        portrait.With(
            EvolutionStars.Declare(42, out var stars).At(Place.BottomLeft(8, 60, 80, 42)),
            Small(Kit.Count("@Inventory_Away"), 0.85f).At(Place.Bottom(-14, 0, 44)).As(out var away),
            Kit.Icon("microphone", 50).At(Place.TopLeft(4, 56, 50, 50)).As(out var onStage),
            Small(Kit.Badge("@Badge_New"), 0.75f).At(Place.TopLeft(-2, -10, 0, 48)).As(out var isNew),
            Small(Kit.CareBubble("heart"), 0.46f).At(Place.TopRight(-4, -12, 132, 146)).As(out var wish),
            Small(Kit.Round("door").Part(out Button home), 0.56f).At(Place.BottomRight(2, 60, 96, 104)));
        stars.Get<Row>()!.Pack = Pack.Start;
        home.CountsOnce = true;
        return portrait.With(new Button { Sound = "SFX_Tap" }.As(out var button), new InventoryRiroItemUI
        {
            titleName = name,
            iconImage = face,
            stars = stars,
            noInhomeTag = away,
            inConcert = onStage,
            newTag = isNew,
            RequestBubble = wish,
            IconRequest = wish.Find("Image")!.Get<Image>(),
            button = button,
            homeButton = home,
            homeIcon = home.Face!.Children[0].Get<Image>(),
        });
    }

    private static SceneObject Small(SceneObject piece, float scale)
    {
        piece.Scale = new Vector2(scale);
        return piece;
    }

    private static SceneObject Food() => Cell(Kit.Icon("food", 110).Part(out Image icon), out var title, out var count)
        .With(new InventoryConsumableItemUI { iconImage = icon, titleName = title, counter = count });

    private static SceneObject Piece() =>
        Cell(new SceneObject("Thing") { Children = { DecorationItemDisplay.Declare(112).Part(out DecorationItemDisplay display) } }, out var title, out var count)
            .With(new InventoryItemUI { decorationItemDisplay = display, titleName = title, counter = count });

    private static SceneObject Cell(SceneObject thing, out Label title, out Label count) => Kit.Frame("cell",
        thing.At(Place.Top(14, 112, 112)),
        Title().At(Place.BottomStrip(20, 60, 4, 4)).Part(out title),
        Kit.Count("").At(Place.TopRight(-6, -8, 0, 44)).Part(out count));

    private static SceneObject Title()
    {
        var title = Kit.Paragraph("", TextStyles.Small.Centered() with { Size = 23, LineHeight = 27 }).Part(out Label label);
        label.VerticalAlign = VerticalAlign.Middle;
        return title;
    }
}
