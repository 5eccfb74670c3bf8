using Encore.Engine;

namespace Encore.Game.DadaZererazo;

internal static class UpgradesScreen
{
    private const float RowHeight = 136, TallRowHeight = 184, TextLeft = 172, ButtonWidth = 256, BarWidth = 170;

    /// <summary>What the price button takes of a row's right end.</summary>
    private const float ButtonRoom = ButtonWidth + 32;

    public static SceneObject Declare()
    {
        var (entries, lasting) = (Rows(), Rows());
        var card = Kit.Card("@Hall_Checklist", 1160, 916,
            Kit.Close().Part(out Button close),
            Kit.Inset(
                Kit.Scroll(entries).Named("ThisStage").Part(out ScrollView scroll).With(AllBought(out var lastingLeft).As(out var allBought)).As(out var thisStage),
                Kit.Scroll(lasting).Named("Forever").With(new CheckListPermanentUpgrades { ContentList = lasting }).Off().As(out var forever))
                .At(Place.Fill(40, 168, 40, 52)),
            Kit.Tabs(null, ("stand", "@Upgrades_ThisStage"), ("sparkles", "@Upgrades_Forever")).At(Place.TopStrip(80, 96, 76, 76)).Part(out Choice tabs)).Tall(1500);
        var popup = new CheckListUpgradesPopup
        {
            _closeButton = close,
            ContentList = entries,
            CheckList = thisStage,
            PermanentList = forever,
            AllBought = allBought,
            LastingLeft = lastingLeft,
            ScrollRect = scroll,
            Tabs = tabs,
            ChecklistButton = Badge(tabs.Buttons[0].Object),
            PermanentButton = Badge(tabs.Buttons[1].Object),
        };
        return PopupFrame.Declare(CheckListUpgradesPopup.PopupName, popup, card);
    }

    public static SceneObject Row(UpgradeItem item)
    {
        var kind = item.UpgradeData;
        var picture = Picture(item.Store?.IconSprite ?? kind.Icon, kind.color);
        if (item.Store is not null) picture.Children.Add(Kit.Frame("effect-badge", Kit.Image(kind.Icon, 48, 48)).At(Place.BottomRight(-26, -6, 68, 68)));
        return Kit.Plate(picture, Words(kind.title, item.Description).At(Place.Fill(TextLeft, 0, ButtonRoom, 0)), Price(out var button, out var price))
            .At(Place.TopStrip(0, RowHeight))
            .With(new UpgradeItemUI { Item = item, Button = button, ButtonText = price });
    }

    public static SceneObject Row(PermanentUpgradeBaseData upgrade)
    {
        var complete = Complete();
        return Kit.Plate(
                Picture(upgrade.Icon, upgrade.color),
                Words(upgrade.title, Localization.GetFormat(upgrade.Description, upgrade.multiplier))
                    .At(Place.Fill(TextLeft - 20, 0, ButtonRoom + BarWidth + 24, 0), Place.Fill(TextLeft - 20, 0, ButtonRoom, TallRowHeight - RowHeight + 6)),
                Kit.Text("", TextStyles.Strong.Centered()).Part(out Label level)
                    .At(Place.TopRight(ButtonRoom + 8, 20, BarWidth, 40), Place.BottomLeft(TextLeft - 28, 26, 84, 40)),
                Kit.Bar("lavender", text: "0").Part(out ProgressBar fill).Part(out Label steps)
                    .At(Place.TopRight(ButtonRoom + 8, 64, BarWidth, 40), Place.BottomLeft(TextLeft + 64, 26, BarWidth, 40)),
                Price(out var button, out var price),
                complete.At(Place.Right(16, ButtonWidth, 80, 4)).Off())
            .At(Place.TopStrip(0, RowHeight), Place.TopStrip(0, TallRowHeight))
            .With(new PermanentUpgradeItem { UpgradeData = upgrade, LevelText = level, StepsText = steps, Fill = fill, Button = button, ButtonText = price, Complete = complete });
    }

    /// <summary>Stands where a button would sell what the player has all of.</summary>
    public static SceneObject Complete() =>
        Kit.Row(8, Kit.Icon("check", 52), Kit.Text("@Upgrades_Complete", TextStyles.Strong with { Size = 30, Color = Palette.DeepMint }));

    private static SceneObject Rows() => new("Rows") { Layout = Place.TopStrip(0, 0), Components = { new Column { Gap = 12, FitsHeight = true } } };

    private static SceneObject Picture(Picture? icon, Color color) => new("Picture")
    {
        Layout = Place.Left(16, 116, 104, 3),
        Components = { new Panel { Tint = color, CornerRadius = 22 } },
        Children = { Kit.Image(icon, 92, 92) },
    };

    private static SceneObject Words(string title, string line) => new SceneObject("Words").With(
        Kit.Text("@" + title, TextStyles.Heading).At(Place.TopStrip(20, 46)),
        Kit.Text(line).At(Place.TopStrip(68, 40)));

    private static SceneObject Price(out Button button, out Label price) =>
        Kit.Mint("0").Named("Buy").At(Place.Right(16, ButtonWidth, 108, 2)).Part(out button).Part(out price);

    private static SceneObject AllBought(out SceneObject lastingLeft) => new SceneObject("AllBought")
    {
        Layout = Place.Center(720, 340),
        Components = { new Column { Gap = 16, Pack = Pack.Center } },
    }.With(
        Kit.Icon("checklist", 180),
        Kit.Text("@Upgrades_AllBought", TextStyles.Heading.Centered()),
        Kit.Paragraph("@Upgrades_AllBought_More", TextStyles.Body.Centered()).As(out lastingLeft));

    private static ZTButton Badge(SceneObject tab)
    {
        var badge = new ZTButton { alert = Kit.Alert().At(Place.TopRight(-6, -14, 48, 48)).Off() };
        tab.With(badge.alert).With(badge);
        return badge;
    }
}
