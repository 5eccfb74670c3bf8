using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The store as it stands in the window. Its pages lie in a well that they pass through when they are turned.</summary>
internal static class StoreScreen
{
    /// <summary>One for each card of a page.</summary>
    private static readonly Color[] Colors = [Palette.Sun, Palette.Pink, Palette.Mint, Palette.Lavender, Palette.Coral, Palette.Sky];

    public static SceneObject Declare()
    {
        var popup = new StorePopup();
        var clothes = new StoreDress
        {
            storePopup = popup, adItemKey = "AD_FreeDressing", adReloadKey = "AD_ReloadDressingStore",
            storeItemsDataVar = SaveVariables.ClothesDeals, reloadItemsDateVar = SaveVariables.ClothesReload, freeItemDateVar = SaveVariables.ClothesGift,
        };
        var furniture = new StoreFurniture
        {
            storePopup = popup, adItemKey = "AD_FreeFurniture", adReloadKey = "AD_ReloadFurnitureStore",
            storeItemsDataVar = SaveVariables.FurnitureDeals, reloadItemsDateVar = SaveVariables.FurnitureReload, freeItemDateVar = SaveVariables.FurnitureGift,
        };
        var food = new StoreConsumables
        {
            storePopup = popup, adItemKey = "AD_FreeConsumable", adReloadKey = "AD_ReloadConsumablesStore",
            storeItemsDataVar = SaveVariables.FoodDeals, reloadItemsDateVar = SaveVariables.FoodReload, freeItemDateVar = SaveVariables.FoodGift,
        };
        popup.dressingStore = Page(clothes, DressCard, Clothes().Part(out clothes.dressingDisplay)).With(clothes);
        var pieces = Page(furniture, PieceCard, DecorationItemDisplay.Declare(130).Part(out furniture.adProductDisplay));
        var foods = Page(food, FoodCard, Kit.Image(null, 130, 130).Part(out food.adProductIcon));

        popup.contentPanel = new SceneObject("Pages") { Children = { popup.dressingStore, pieces, foods } };
        popup.contentTutorial = new SceneObject("Lesson") { Layout = Place.Fill() };
        var row = new SceneObject("Tabs") { Components = { new Row { Gap = 12 } } };
        var clothesTab = Tab(row, "dress", "@Store_Clothes", popup.dressingStore);
        var furnitureTab = Tab(row, "decorate", "@Store_Furniture", pieces);
        var foodTab = Tab(row, "food-noodles", "@Store_Food", foods);
        // Packs of coins have no page yet.
        popup.tabs = [new(), clothesTab, foodTab, furnitureTab];

        var card = Kit.Card("@Store_Title", 1320, 836,
            Kit.Close().Part(out Button close),
            Kit.Inset().At(Place.Fill(40, 166, 40, 122)),
            row.At(Place.TopStrip(82, 96, 72, 72)),
            new SceneObject("View")
            {
                Layout = Place.Fill(40, 166, 40, 20),
                Components = { (popup.scrollRect = new ScrollView { Horizontal = true, Vertical = false, Pages = true, Overhang = new(16, 30, 16, 0) }) },
                Children = { popup.contentPanel, popup.contentTutorial },
            },
            popup.fadeBackground = Kit.Overlay().Named("Fade").Off(),
            Effect(popup, Effects.Coins), Effect(popup, Effects.Shards)).Tall(1232);
        popup._closeButton = close;
        return PopupFrame.Declare("Store_popup", popup, card).With(food, furniture);
    }

    private static StorePopup.StoreTab Tab(SceneObject row, string icon, string text, SceneObject page)
    {
        var selector = Kit.Icon(icon, 46);
        var face = new SceneObject("Face")
        {
            Layout = Place.Fill(14, 4, 14, 4),
            Components = { new Row { Gap = 14, Pack = Pack.Center } },
            Children = { selector, Kit.Text(text, TextStyles.Strong.Centered()).Part(out Label label) },
        };
        row.Children.Add(Kit.Pressable(Looks.TabOff, face, label: label).Named(icon).At(Place.Fill()).Part(out Button button));
        return new StorePopup.StoreTab { tabContent = page, tabSelector = selector, button = button };
    }

    private static SceneObject Page(StoreTab tab, Func<Color, SceneObject> card, SceneObject gift)
    {
        var grid = new Grid { CellSize = new(340, 237), Gap = new(20), Stretches = true };
        tab.contentItems = new SceneObject("Cards") { Components = { grid, new ByWindow { Changed = tall => grid.CellSize = new(340, tall ? 285 : 237) } } };
        foreach (var color in Colors) tab.contentItems.Children.Add(card(color));
        tab.giftPlace = tab.contentItems.Children[^1];
        tab.giftCard = Gift(tab, gift);
        tab.contentItems.Children.Add(tab.giftCard);
        return new SceneObject(tab.GetType().Name)
        {
            Children =
            {
                new SceneObject("Shelf") { Layout = Place.Fill(0, 0, 0, 102), Children = { Kit.Scroll(tab.contentItems) } },
                Kit.Row(14,
                    Kit.Icon("clock", 46),
                    Kit.Text("@Store_NewDeals"),
                    Kit.Text("", TextStyles.Strong).Part(out tab.timerRefreshText),
                    Kit.Round("video").At(Place.Center(72, 78)).Part(out tab.refreshButton)).At(Place.BottomStrip(0, 96)),
            },
        };
    }

    private static SceneObject FoodCard(Color color)
    {
        var food = new StoreConsumablesItem();
        return Card(food, color, Kit.Image(null, 130, 130).Part(out food.image));
    }

    private static SceneObject DressCard(Color color)
    {
        var item = new StoreItem();
        return Card(item, color, Clothes().Part(out item.dressDisplay));
    }

    private static SceneObject Clothes()
    {
        var preview = ClothesPreview.Declare();
        preview.Scale = new(1.3f);
        return preview;
    }

    private static SceneObject PieceCard(Color color)
    {
        var item = new StoreItem();
        var card = Card(item, color, DecorationItemDisplay.Declare(130).Part(out item.itemDisplay));
        var badge = Kit.Frame("cell", Kit.Image(null, 44, 44).Part(out Image mark)).Named("Use").At(Place.TopLeft(8, 8, 60, 60));
        item.typeIcon = mark;
        return card.With(badge);
    }

    private static SceneObject Card(StoreCard card, Color color, SceneObject thing)
    {
        var face = Kit.Row(10,
            (card.CurrencyCoins = Kit.Icon("coin", 50)), (card.CurrencyShards = Kit.Icon("shard", 50)),
            Kit.Text("", TextStyles.OnPink).Part(out card.price)).Named("Face").At(Place.Fill(20, 6, 20, 14));
        card.soldTag = Kit.Button(Looks.Pink, "@Store_Sold", textSize: 30).Named("Sold").At(ButtonPlace);
        card.soldTag.Get<Button>()!.Interactable = false;
        return Plate(color, thing, Kit.Text("").Part(out card.title),
            Kit.Pressable(Looks.Pink, face, label: card.price).Named("Buy").At(ButtonPlace).Part(out card.buyButton),
            card.soldTag).With(card);
    }

    private static SceneObject Gift(StoreTab tab, SceneObject thing) => Plate(Palette.Mint, thing, Kit.Text("@Store_Gift"),
        Kit.Mint("@Store_Watch", icon: "video").At(ButtonPlace).Part(out tab.adButton),
        Kit.Text("", TextStyles.Heading.Centered()).At(ButtonPlace).Part(out tab.timerFreeItemText),
        Kit.SaleBadge("@Button_Free").With(new ScallingAnim()).At(Place.TopLeft(-18, -18, 108, 108))).Named("Gift").Off();

    private static RectLayout ButtonPlace => new() { AnchorMin = new(0.42f, 0), AnchorMax = new(1, 0), Pivot = new(0.5f, 0), Size = new(-20, 98), Position = new(0, 22) };

    /// <summary>A white plate with the thing on the left, its name on the right, and whatever else belongs to it.</summary>
    private static SceneObject Plate(Color color, SceneObject thing, SceneObject name, params ReadOnlySpan<SceneObject> more)
    {
        name.Get<Label>()!.Style = TextStyles.Strong.Centered();
        return Kit.Plate(
            Kit.Artwork(color, thing).At(new RectLayout { AnchorMin = default, AnchorMax = new(0.4f, 1), Size = new(-20, -38), Position = new(6, 3) }),
            name.At(new RectLayout { AnchorMin = new(0.42f, 0), AnchorMax = new(1), Size = new(-48, -146), Position = new(-2, 50) })).With(more);
    }

    /// <summary>What is paid flies up from the button.</summary>
    private static SceneObject Effect(StorePopup popup, ParticleStyle style)
    {
        var effect = new ParticleEmitter { Style = style, PlaysAtOnce = false };
        popup.spendEffects.Add(effect);
        return new SceneObject("Spent") { Layout = Kit.Floating(Place.Center(0, 0)), Scale = new(200), Components = { effect } };
    }
}
