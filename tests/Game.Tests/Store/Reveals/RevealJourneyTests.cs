/*
 * Plays reveals inside the running main scene, from the purchase or finished stage that causes
 * them to what the player owns and sees afterwards. The constructor loads the scene and waits
 * until the player could act; the tests then go through the real managers, popups and buttons.
 * Many of them are about order: which reveal comes first, which popup has to wait, and what is
 * already given while the show still runs. Time passes only through Host, so conditions that take
 * a varying time are awaited with RunUntil and a limit.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>Reveals as the player meets them in the academy.</summary>
public sealed class RevealJourneyTests : GameRun
{
    public RevealJourneyTests()
    {
        Scenes.Load("main");
        Host.Step();
        // The tests start only when the HUD is free and both idols stand in the scene. An earlier
        // click could meet a HUD that is still busy.
        Host.RunUntil(static () => ZTGameManager.MainHud.IsFree && ZTGameManager.UserIdolsManager.UserIdolsGameObjects.Count == 2);
    }

    private static int Foods => ZTGameManager.ConsumablesDatabaseManager.ConsumablesInventory.Items.Sum(static food => food.GetAmount());

    [Fact]
    public void The_studios_audition_has_its_own_reveal_and_the_copy_for_a_video_is_saved()
    {
        var banner = Assets.Load<GachaData>("Gachas/Auditions/StudioAudition");
        // With Pia as the only chance left, the draw has a certain result and the amounts below
        // can be exact.
        banner.idolsGachaUnlockeables.RemoveAll(static chance => chance.riro!.dataName != "Pia");
        banner.gachaInventory!.SetAmount(1);
        ZTGameManager.GachalDatabaseManager.GiveSecondRiroBase = true;
        ZTGameManager.GachalDatabaseManager.FindGachaPack(banner);
        ZTGameManager.CurrencyController.Coins = 800;
        // Both are taken before the purchase: the count of foods is the base for the comparison,
        // and the first idol of the roster is the one who gets the copy.
        var (foods, pia) = (Foods, ZTGameManager.UserIdolsManager.MyIdols[0]);
        ZTGameManager.MainHud.OpenStorePopup();
        Host.Run(1);
        Scenes.Find<GatchaStore>()!.gachaItems.Find(offer => offer.gachaData == banner)!.ButtonBuy.Click();
        Host.Run(1);
        var reveal = ZTGameManager.BFDManager.BFD_GatchaRiro!;
        // Two snacks and the photo card.
        Assert.Equal((true, 3, foods + 2, 1), (reveal.container.Active, reveal.gridConsumables.Children.Count, Foods, pia.photocardsUnlocked.Count));

        Host.RunUntil(() => reveal.ButtonHooray.Active, 30);
        Host.Click(reveal.ButtonHooray);
        // The popup must have finished its way in before its button is clicked.
        Host.RunUntil(static () => Scenes.Find<Popup_DoubleRiro>() is { animating: false }, 5);
        Host.Click(Scenes.Find<Popup_DoubleRiro>()!.AdButton.Object);
        Host.WatchCommercial();
        // UserData is the roster's saved text, so the copy from the video has to be written there
        // and not just counted on the live idol.
        Assert.Contains("\"duplicates\":2", ZTGameManager.UserIdolsManager.UserData);
        Host.AssertNoErrors();
    }

    [Fact]
    public void Who_signs_with_a_full_academy_is_shown_waiting_outside()
    {
        var roster = ZTGameManager.UserIdolsManager;
        var offered = ZTGameManager.GachalDatabaseManager;
        offered.GiveSecondRiroBase = true;
        // Only Lulu's contract may be drawn, and the saved offers are cleared first, so
        // GeneratePremiumRiro has to put up hers.
        offered.idols = [Assets.Load<GachaData>("Gachas/Contracts/Lulu")];
        offered.GachaPremiumSave.gachas.Clear();
        offered.GeneratePremiumRiro(null);
        // Dante takes the last free place, so the idol signed next finds the academy full.
        roster.UnlockRiroList([Assets.Load<RiroInventoryItemData>("Inventory/Idols/Dante")]);
        ZTGameManager.MainHud.OpenStorePopup();
        Host.Run(1);
        Scenes.FindAll<SeasonBanner>().First(static banner => banner.gachaData.product == GachaProduct.Contract).BuyFullSet();
        Host.Run(1);
        ZTGameManager.BFDManager.BFD_Contract!.Close();
        Host.Run(1);
        // The warning appears after the contract reveal is closed, not on top of it.
        Assert.Equal("@" + roster.RiroLimitInHomeWarning, ZTGameManager.MainHud.PopUpInfo.tmpro!.Text);
    }

    [Fact]
    public void In_the_month_after_the_launch_the_early_ones_get_their_presents()
    {
        Host.LocalNow = new DateTime(2024, 8, 15, 12, 0, 0);
        // Nothing here opens the popup. It has to come by itself once the clock stands in the
        // right month.
        Host.RunUntil(static () => Scenes.Find<PreRegisterRewardsPopup>() is { animating: false }, 20);
        // The list is fetched before Escape closes the popup, because it is needed for the counts
        // afterwards.
        var presents = Scenes.Find<PreRegisterRewardsPopup>()!.items;
        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.True(ZTGameManager.BFDManager.BFD_Items!.IsPlaying);
        Assert.Equal(17, presents.Count(static piece => piece.GetAmount() == 1));
        // The six garments have consecutive inventory ids that begin at FirstPresent.
        var clothes = Enumerable.Range(WardrobePlan.FirstPresent, 6).Select(static id => DressDatabase.GetDressByInventoryID(id)!.inventoryItemData!).ToList();
        Assert.All(clothes, static dress => Assert.Equal(1, dress.GetAmount()));
        // None of the presents or garments may also be on sale in the catalogue.
        Assert.Empty(TradingManager.tradingObject!.Products.Select(static product => product.GetInventoryItem()).Intersect(presents.Concat(clothes)));
        Host.AssertNoErrors();
    }

    [Fact]
    public void The_question_for_a_review_waits_for_all_that_a_stage_brought()
    {
        ServiceSettings.Current.rateAddress = "https://example.org/rate";
        var (pass, reveals) = (ZTGameManager.ProgressPassManager, ZTGameManager.BFDManager);
        pass.PassLevel = 3;
        // The stage's idol is known already, and comes as a photo card.
        ZTGameManager.UserIdolsManager.UnlockRiroByInventory(StageRewards.ItemsOf(pass.CurrentLevelData).OfType<RiroInventoryItemData>().Single());
        pass.FinishProgressStage();
        Host.Run(1.5f);
        Host.Press(Key.Escape);
        Host.Run(5);
        // The card reveal goes first. The level star is held back, and no popup may open
        // meanwhile.
        Assert.Equal((true, false, false), (reveals.BFD_RiroCard!.container.Active, reveals.BFD_LevelUp!.container.Active, Zevra.PopUp!.IsAnyPopupOpen()));
        reveals.BFD_RiroCard.Exit(false);
        Host.Run(2);
        // Leaving the card lets the star start. The question still has to wait until that has gone
        // too.
        Assert.Equal((true, false), (reveals.BFD_LevelUp.container.Active, Zevra.PopUp.IsAnyPopupOpen()));
        Assert.True(Host.RunUntil(static () => Zevra.PopUp!.Top is RateMeUI, 10));
    }

    [Fact]
    public void After_the_last_stage_the_end_of_the_road_is_told_before_anything_is_asked()
    {
        ServiceSettings.Current.rateAddress = "https://example.org/rate";
        var pass = ZTGameManager.ProgressPassManager;
        // One below MaxLevel is the last stage that can be finished.
        pass.PassLevel = pass.MaxLevel - 1;
        pass.FinishProgressStage();
        // Escape clears whatever the stage puts up until the pass popup is on top. The limit of 30
        // rounds, about 21 seconds, turns a popup that doesn't come into a failed check instead of
        // an endless loop.
        for (var i = 0; i < 30 && Zevra.PopUp!.Top is not ProgressPassPopup; i++)
        {
            Host.Press(Key.Escape);
            Host.Run(0.7f);
        }
        Assert.True(Scenes.Find<ProgressQuests>()!.endOfRoad.ActiveInHierarchy);
        Host.Run(2);
        Host.Press(Key.Escape);
        Assert.True(Host.RunUntil(static () => Zevra.PopUp!.Top is RateMeUI, 5));
        Host.AssertNoErrors();
    }

    [Fact]
    public void The_end_of_the_road_waits_for_who_has_already_turned_to_something_else()
    {
        var pass = ZTGameManager.ProgressPassManager;
        pass.PassLevel = pass.MaxLevel - 1;
        pass.FinishProgressStage();
        // The short steps of 0.2 seconds matter: the loop must stop in the gap after the last
        // reveal, before the pass popup opens by itself, so that the video can start first.
        do
        {
            Host.Press(Key.Escape);
            Host.Run(0.2f);
        }
        while (Zevra.PopUp!.Top is not null || RevealShow.Showing > 0);
        Zevra.Ads!.ShowVideoAd(null, "AD_FanMail");
        Host.Run(2);
        // The popup stays away while the video runs. It may come only after LeaveCommercial, and
        // then within 2 seconds.
        Assert.Null(Zevra.PopUp.Top);
        Host.LeaveCommercial();
        Assert.True(Host.RunUntil(static () => Zevra.PopUp!.Top is ProgressPassPopup, 2));
    }

    [Fact]
    public void A_new_room_shows_some_of_its_furniture_and_brings_its_gifts_once()
    {
        var studio = Assets.Load<RoomInventoryData>("Inventory/Rooms/Room3003");
        var closed = 0;
        // The room is shown twice. The callback must run both times, but the gifts may be given
        // only the first time.
        for (var i = 0; i < 2; i++)
        {
            var reveal = ZTGameManager.MainHud.CallModalPopupWithName<UnlockRoomBfdPopup>("RoomUnlock_Popup")!;
            reveal.SetData(studio, () => closed++);
            Host.Run(0.8f);
            Assert.Equal(reveal.maxItemsToShow, reveal.contentRewards.Children.Count);
            Host.Click(reveal.CloseButton!.Object);
            Host.Run(0.5f);
        }
        // Two closings, then one of each of the two gifts: a second giving would turn 2, 1, 1 into
        // 2, 2, 2.
        Assert.Equal([2, 1, 1], [closed, .. studio.unloackeablesInv.Select(static gift => gift.GetAmount())]);
        Assert.Contains(Assets.Load<GachaData>("Gachas/Auditions/StudioAudition"), ZTGameManager.GachalDatabaseManager.CurrentGachas);
    }

    [Fact]
    public void A_sets_preview_shows_as_much_as_fits_and_its_money()
    {
        var set = Assets.Load<GachaData>("StarterPack");
        var closed = 0;
        Zevra.PopUp!.PresentPopup<SetPreviewPopup>(SetPreviewPopup.PopupName, preview =>
        {
            // The limit is set before SetData, so it already holds when the cards are laid out,
            // and three of them appear.
            preview.maxItemsToShow = 3;
            preview.SetData(set, () => closed++);
        });
        Host.Run(0.5f);
        var shown = Scenes.Find<SetPreviewPopup>()!;
        Assert.Equal((3, 65f, false), (shown.Object.GetAllInChildren<ItemCard>().Count, shown.grid.Gap.X, shown.stage.Active));
        Assert.Equal("x300", shown.Object.GetInChildren<CurrencyItemController>()!.currencyValue.Text);
        Host.Click(shown.CloseButton!.Object);
        // No time passes between the click and this check, so the popup has to close and call back
        // at once.
        Assert.Equal((1, false), (closed, Zevra.PopUp.IsAnyPopupOpen()));
    }

    [Fact]
    public void A_stage_that_brings_a_pack_shows_its_idols_and_puts_up_its_banner()
    {
        var pass = ZTGameManager.ProgressPassManager;
        // PassLevel is an index into passLevelDatas, so the position of the first stage with a
        // pack can be used as the level.
        pass.PassLevel = pass.passLevelDatas.FindIndex(static stage => StageRewards.ItemsOf(stage).Any(static item => item is GachaInventoryData));
        var banner = StageRewards.ItemsOf(pass.CurrentLevelData).OfType<GachaInventoryData>().Single().gachaData!;
        pass.FinishProgressStage();
        Host.Run(1.5f);
        // Only visible images are compared, and in order, so a missing, extra or swapped idol
        // fails.
        Assert.Equal(
            banner.idolsUnlockeables.Select(static idol => idol.bodyImage),
            Scenes.Find<ProgressPass_BFD>()!.idolsIMG.Where(static image => image.Object.ActiveInHierarchy).Select(static image => image.Picture));
        Assert.Contains(banner, ZTGameManager.GachalDatabaseManager.CurrentGachas);
    }
}
