using Encore.Engine;

namespace Encore.Game;

/// <summary>The store's page of banners: posters side by side, each with what can be drawn, how likely it is, and the price.</summary>
internal static class GachaPage
{
    public static SceneObject Declare(StorePopup popup, out GatchaStore banners)
    {
        var posters = Posters(tallTop: 130);
        var page = new SceneObject("Auditions")
        {
            Children =
            {
                new SceneObject("Shelf") { Layout = Place.Fill(0, 0, 0, 102), Children = { Kit.Scroll(posters) } },
                new SceneObject("Foot")
                {
                    Layout = Place.BottomStrip(0, 96),
                    Children =
                    {
                        Kit.Row(14, Kit.Icon("idols", 56), Kit.Text("").Part(out Label collected)).At(Place.Fill(), Place.Fill(0, 0, 330, 0)),
                        Kit.Row(10, Kit.Text("@Gacha_Points", TextStyles.Quiet), Kit.Icon("season-token", 56), Kit.Text("", TextStyles.Strong).Part(out Label points))
                            .At(Place.Right(10, 330, 96)),
                    },
                },
            },
        };
        banners = new GatchaStore
        {
            store = popup,
            plainOffer = new Template("Offer", static () => Plain(Looks.Pink)),
            freeOffer = new Template("FreeOffer", static () => Plain(Looks.Mint)),
            setOffer = new Template("SetOffer", Set),
            seasonOffer = new Template("SeasonOffer", static () => Season(GachaProduct.SeasonSet)),
            idolOffer = new Template("IdolOffer", static () => Season(GachaProduct.Contract)),
            parentGachas = posters,
            parentTutorial = Posters(),
            collected = collected,
            seasonPoints = points,
        };
        return page;
    }

    private static SceneObject Posters(float tallTop = 0) => new("Posters")
    {
        Layout = Place.TopStrip(0, 0),
        Components = { new Grid { Gap = new(20), Stretches = true, FitsHeight = true }, new PosterGrid { TallTop = tallTop } },
    };

    private static SceneObject Plain(ButtonLook look)
    {
        var offer = new GachaStoreItem();
        offer.disableAdButton = Kit.Button(look, "@Gacha_ComeBack", textSize: 30).Named("Later");
        offer.disableAdButton.Get<Button>()!.Interactable = false;
        var watch = Kit.Row(10, Kit.Icon("video", 50), Kit.Text("@Button_Watch", TextStyles.OnMint), Kit.Text("", TextStyles.OnMint).Part(out offer.textUses));
        return Offer(offer,
            Price(look, "coin", out offer.buttonBuy, out offer.textCost, out offer.iconCurrency),
            Kit.Pressable(Looks.Mint, watch.At(Place.Fill(20, 6, 20, 14))).Named("Watch").With(new VideoCap("AD_Gacha")).Part(out offer.buttonAd),
            offer.disableAdButton);
    }

    private static SceneObject Set()
    {
        var offer = new GachaSetStoreItem();
        var poster = Offer(offer,
            Price(Looks.Cream, "shard", out offer.buttonAd, out offer.textCost, out offer.iconCurrency).Named("One").With(Caption("").Part(out offer.pull1Text)),
            Price(Looks.Pink, "shard", out offer.buttonBuy, out offer.fullSetCostText, out _).Named("All").With(Caption("@Gacha_All")));
        poster.Find("Card")!.With(offer.usesObject = Kit.Count("").Part(out offer.textUses).At(Place.BottomLeft(12, 12, 0, 44)));
        return poster;
    }

    private static SceneObject Offer(GachaStoreItem offer, params ReadOnlySpan<SceneObject> buttons)
    {
        foreach (var pull in (Button[])[offer.buttonBuy, offer.buttonAd])
            pull.Object.With(Kit.Alert().At(Place.TopRight(-10, -14, 48, 48)).Off().As(out var badge)).With(new ZTButton { alert = badge });
        offer.timerObject = Timer(out offer.textTimer);
        offer.garanteeObj = Kit.Row(12, Kit.Image(null, 60, 60).Part(out offer.riroIcon), Kit.Text("", TextStyles.Small).Part(out offer.textGarantee)).Named("Guarantee");
        var poster = Poster(out offer.textPreview, out var preview, out offer.spriteCard, out offer.textTitle, buttons);
        preview.Clicked += offer.ShowPreview;
        poster.Find("Foot")!.With(
            offer.garanteeObj.At(Place.BottomStrip(128, 64, 16, 16)),
            Kit.Text("", TextStyles.Small.Centered()).Part(out offer.description).Named("More").At(Place.Fill(20, 56, 20, 140)));
        return poster.With(offer.timerObject).With(offer);
    }

    private static SceneObject Season(GachaProduct product)
    {
        var isIdol = product == GachaProduct.Contract;
        var pack = Price(Looks.Pink, "shard", out var take, out var packCost, out _).Named("All").With(Caption(isIdol ? "" : "@Gacha_All").Part(out Label caption));
        var special = Kit.SaleBadge("").Part(out Label specialText);
        var poster = Poster(out _, out var preview, out var picture, out var title,
            Price(Looks.Cream, "season-token", out var pull, out var cost, out _).Named("One").With(Caption("").Part(out Label once)), pack).With(
            Timer(out var time),
            special.At(Place.TopRight(2, 70, 116, 116)));
        var banner = new SeasonBanner
        {
            imageBanner = picture,
            titleBanner = title,
            textTimer = time,
            special = special,
            especialOfferText = specialText,
            gachaButton = pull,
            textPull1 = once,
            textCost = cost,
            packButtons = { [product] = take },
            packCost = packCost,
            riroButton = isIdol ? caption : null,
        };
        preview.Clicked += banner.ShowPreview;
        return poster.With(banner);
    }

    /// <summary>The offer for new players.</summary>
    public static SceneObject Starter()
    {
        var poster = Poster(out _, out var preview, out var picture, out var title,
            Price(Looks.Pink, "shard", out var buy, out var price, out _).With(Caption("@Gacha_All"))).With(
            Timer(out var time),
            Kit.SaleBadge("@StarterPack_New").At(Place.TopRight(2, 70, 116, 116)));
        var banner = new StarterPackBanner { mainImage = picture, TitleText = title, leftTimer = time, buyButton = buy, price = price };
        preview.Clicked += banner.ShowPreview;
        return poster.With(banner);
    }

    /// <summary>A white plate with the banner's card, which opens a preview, and a foot with its title and its buttons side by side. <see cref="PosterGrid"/> gives both their places.</summary>
    private static SceneObject Poster(out Label preview, out Button open, out Image card, out Label title, params ReadOnlySpan<SceneObject> buttons)
    {
        var row = new SceneObject("Buttons") { Layout = Place.BottomStrip(24, 98, 14, 14), Components = { new Row { Gap = 10 } } };
        foreach (var button in buttons) row.Children.Add(button.At(Place.Fill()));
        return Kit.Plate(
            new SceneObject("Card")
            {
                Components = { new ClipArea { CornerRadius = 26 }, (open = new Button { Look = new ButtonLook { Depth = 0 }, Bounces = false }) },
                Children =
                {
                    new SceneObject("Picture") { Layout = Place.Fill(), Components = { (card = new Image { Covers = true, CatchesPointer = true }) } },
                    Kit.Count("@Gacha_Inside").Part(out preview).At(Place.TopRight(12, 10, 0, 44)),
                },
            },
            new SceneObject("Foot").With(Kit.Text("", TextStyles.Strong.Centered()).Part(out title).At(Place.TopStrip(4, 42, 20, 20)), row));
    }

    private static SceneObject Timer(out Label time) => Kit.Count("").Part(out time).Named("Timer").At(Place.TopLeft(24, 22, 0, 44));

    /// <summary>Over a button.</summary>
    private static SceneObject Caption(string text) => Kit.Text(text, TextStyles.Small.Centered()).Named("Caption").At(Place.TopStrip(-40, 36));

    private static SceneObject Price(ButtonLook look, string icon, out Button button, out Label price, out Image currency) =>
        Kit.Price(look, out price, Kit.Icon(icon, 50).Part(out currency)).Part(out button);
}
