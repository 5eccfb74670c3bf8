using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>One audition in the shop: what it costs, how often it was used, and when the uses count anew.</summary>
public class IdleGachaStoreItem : GachaCard
{
    private const float TickSeconds = 0.1f;

    public required Label textDescriptionA, textDescriptionB;

    /// <summary>Takes the buttons' place when every card is complete.</summary>
    public required SceneObject complete;
    public IdleGachaData gachaData = null!;
    public IdleGachaStore gachaStore = null!;

    /// <summary>Cards that a use brings: fewer than usual when no more are needed, and then for less.</summary>
    private int draws;

    private bool IsComplete => draws == 0;

    private int Cost => Math.Max(gachaData.cost, 0) * draws / gachaData.Contracts;

    protected override int TotalUses => gachaData.totalUses;

    private static GachalDatabaseManager Auditions => ZTGameManager.GachalDatabase;

    public void SetGacha(IdleGachaData gacha, IdleGachaStore page)
    {
        (gachaData, gachaStore, clock) = (gacha, page, default);
        TimersManager.ClearTimer(Tick);
        GachaSave = Auditions.GachaSave.gachas.Find(entry => entry.ID == gacha.id);
        if (GachaSave?.CorrectDate(TimeSpan.FromMinutes(gacha.minutesDuration)) == true) Auditions.SaveGacha();
        iconCurrency.Picture = Kit.IconPicture(gacha.typeCost == GachaCurrency.Shard ? HallMoney.GemIcon : HallMoney.CoinIcon);
        iconCurrency.Object.Active = gacha.cost > 0;
        (textTitle.Text, textDescriptionB.Text) = ("@" + gacha.TitleKey, "@" + gacha.DescriptionBKey);
        spriteCard.Picture = gacha.spriteCard;
        ShowDraws();
        if (gacha is not { totalUses: > 0, minutesDuration: > 0 }) return;
        TimersManager.SetLoopableTimer(this, TickSeconds, Tick);
        Tick();
    }

    /// <summary>How many cards it still brings, and for how much. Call it when the player has come by a card.</summary>
    internal void ShowDraws()
    {
        draws = ZTGameManager.IdolsManager.DrawsLeft(gachaData);
        textCost.Text = Prices.Text(Cost);
        textDescriptionA.Text = !IsComplete && draws < gachaData.Contracts ? Localization.GetFormat("Audition_LastCards", draws) : "@" + gachaData.DescriptionAKey;
        complete.Active = IsComplete;
        timerObject.Active = TotalUses > 0 && ZTTutorialController.Finished && !IsComplete;
        ShowUses();
    }

    public override void TryBuy()
    {
        if (IsUsedUp || IsComplete) return;
        var (purse, cost) = (ZTGameManager.CurrencyController, Cost);
        switch (gachaData.typeCost)
        {
            case GachaCurrency.Coins when purse.Coins >= cost: purse.Coins -= cost; break;
            case GachaCurrency.Shard when purse.Cash >= cost: purse.Cash -= cost; break;
            case GachaCurrency.Ad: break;
            default:
                buttonBuy.Refuse("SFX_Error");
                gachaStore.Store.LeadToPacks(gachaData.typeCost == GachaCurrency.Coins ? CurrencyController.CurrencyType.Coins : CurrencyController.CurrencyType.Cash);
                return;
        }
        UnlockRiroGacha();
    }

    public override void TryWatchAd()
    {
        if (IsUsedUp || IsComplete) return;
        // The uses may begin anew while the video runs. Then it takes none of them.
        var period = GachaSave?.DateReload;
        HallVideos.Show(this, "AD_Gacha", () =>
        {
            if (GachaSave?.DateReload == period) Count();
            Draw();
        });
    }

    public void UnlockRiroGacha()
    {
        Count();
        Draw();
    }

    private void Count()
    {
        if (GachaSave is null || TotalUses == 0) return;
        GachaSave.GachaUses++;
        Auditions.SaveGacha();
        ShowUses();
    }

    /// <summary>Draws, and reveals the last card in the shop's place.</summary>
    private void Draw()
    {
        var collection = ZTGameManager.IdolsManager;
        var owned = collection.MyIdols.ToHashSet();
        var drawn = new List<RiroIdleData>();
        for (var i = 0; i < draws; i++)
            if (collection.UnlockRiroByList(gachaData.idolsUnlockeables, Buy: false) is { } card) drawn.Add(card);
        gachaStore.onBuy?.Invoke();
        if (drawn is not [.. var others, var last] || BFD_Idle_Gacha.InPlaceOf(gachaStore.Store) is not { } reveal) return;
        // Of two copies in one draw only one is new.
        reveal.OpenBFD(last, isNew: owned.Add(last), gachaStore.onGacha);
        foreach (var card in others) reveal.ShowBeside(card, isNew: owned.Add(card));
    }

    /// <summary>A period follows the last one without drift; after one that was missed altogether it begins now.</summary>
    public void ResetUses()
    {
        if (GachaSave is not { } entry) return;
        var (now, period) = (NTimeManager.CurrentTime, TimeSpan.FromMinutes(gachaData.minutesDuration));
        entry.GachaUses = 0;
        entry.DateReload = (now - entry.DateReload >= period ? now : entry.DateReload) + period;
        Auditions.SaveGacha();
        ShowUses();
    }

    protected override void Tick()
    {
        if (GachaSave is not { } entry) return;
        if (TimeUtils.TimeHasPassed(entry.DateReload)) ResetUses();
        var left = TimeUtils.TimeUntil(entry.DateReload);
        if (clock.Moves(left)) textTimer.Text = Countdown.OfDays(left);
        // Videos come and go.
        ShowButtons();
    }

    private void ShowUses()
    {
        usesObject?.Active = GachaSave is not null && TotalUses > 0 && !IsComplete;
        textUses.Text = Localization.GetFormat("HallShop_Used", Localization.GetFormat("Gacha_Uses", GachaSave?.GachaUses ?? 0, TotalUses));
        ShowButtons();
    }

    private void ShowButtons()
    {
        var isForVideos = gachaData.typeCost == GachaCurrency.Ad && !IsComplete;
        var canWatch = isForVideos && TotalUses > 0 && !IsUsedUp && HallVideos.IsAvailable;
        buttonBuy.Object.Active = !isForVideos && !IsComplete;
        buttonBuy.Interactable = !IsUsedUp;
        buttonAd.Object.Active = canWatch;
        disableAdButton?.Active = isForVideos && !canWatch;
    }
}
