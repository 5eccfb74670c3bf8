using Encore.Engine;
using static Encore.Game.GachalDatabaseManager;

namespace Encore.Game;

/// <summary>One banner in the store: what it offers, what a pull costs, and when another banner comes.</summary>
public partial class GachaStoreItem : GachaCard
{
    public SceneObject garanteeObj = null!;
    public Image riroIcon = null!;
    public Label textGarantee = null!;

    /// <summary>Stands in the place of the guarantee where there is none.</summary>
    public Label description = null!;

    /// <summary>Says what the preview tells.</summary>
    public Label textPreview = null!;

    public GachaData gachaData = null!;
    public GatchaStore gachaStore = null!;

    /// <summary>When this banner took the place of another.</summary>
    protected double ShownSince { get; private set; }

    protected static GachalDatabaseManager Banners => ZTGameManager.GachalDatabaseManager;

    protected override int TotalUses => gachaData.totalUses;

    /// <summary>Each idol has a chance of its own. Things are all equally likely.</summary>
    private bool HasOdds => gachaData.idolsGachaUnlockeables.Count > 0;

    public virtual void SetGacha(GachaData gacha, GatchaStore gachaStore)
    {
        if (gachaData != gacha) ShownSince = Time.Now;
        (gachaData, this.gachaStore) = (gacha, gachaStore);
        TimersManager.ClearTimer(Tick);
        FindEntry();
        ShowOffer();
        timerObject.Active = gacha.durationInMinutes > 0 && (ZTTutorialController.Finished || gacha.pullBlocker);
        ShowGuarantee();
        ShowButtons();
        StartTimer();
    }

    /// <summary>Shows what may come from the banner, and how likely it is.</summary>
    public void ShowPreview()
    {
        if (HasOdds)
            Zevra.PopUp?.PresentPopup<SetRiroPreviewPopup>(SetRiroPreviewPopup.PopupName, preview => preview.SetData(gachaData, null));
        else Zevra.PopUp?.PresentPopup<SetPreviewPopup>(SetPreviewPopup.PopupName, preview => preview.SetData(gachaData, null));
    }

    protected void FindEntry() => GachaSave = Banners.CountersOf(gachaData);

    protected void ShowOffer()
    {
        textCost.Text = Prices.Text(gachaData.cost);
        iconCurrency.Object.Active = gachaData.cost > 0;
        iconCurrency.Picture = Kit.IconPicture(gachaData.type == GachaType.Shards ? "shard" : "coin");
        textTitle.Text = gachaData.Title;
        textUses.Text = Numbers.OutOf(GachaSave?.GachaUses ?? 0, GachaSave is null ? 1 : gachaData.totalUses);
        textPreview.Text = HasOdds ? "@Gacha_Odds" : "@Gacha_Inside";
        // The lessons let nobody look inside.
        textPreview.Object.Parent!.Active = ZTTutorialController.Finished;
        spriteCard.Picture = gachaData.spriteCard;
    }

    /// <summary>Says who comes at the latest when. An idol that is promised by name is chosen once and stays, unless she gets everything meanwhile.</summary>
    protected void ShowGuarantee()
    {
        var isByName = gachaData is { fromList: false, idolsUnlockeables.Count: 0 };
        var promised = gachaData.PromisedBy(GachaSave);
        if (isByName && promised.Count > 0 && GachaSave is { Announced: null } entry)
        {
            promised = [Chance.Pick(promised)];
            entry.SetGuaranteeRiro(promised[0].id);
            Banners.SaveGacha();
        }
        // Where nobody else may come, there is nothing to wait for.
        var isCertain = gachaData.Candidates is { Count: > 0 } idols && idols.TrueForAll(idol => promised.Contains(idol.riro!));
        garanteeObj.Active = promised.Count > 0 && !isCertain;
        description.Text = !garanteeObj.Active && gachaData.DescriptionAKey.Length > 0 ? Localization.Get(gachaData.DescriptionAKey) : "";
        if (!garanteeObj.Active) return;
        var pulls = Math.Max(1, gachaData.usesGarantee - (GachaSave?.TotalUses ?? 0));
        var idol = isByName || gachaData.fromList
            ? promised[0]
            : gachaData.idolsUnlockeables.Find(idol => idol.rarity == gachaData.rarityType);
        riroIcon.Picture = idol?.icon;
        textGarantee.Text = gachaData.fromList
            ? $"{Localization.Get("Garantee_Riro")} {pulls}"
            : Localization.GetFormat("Garantee_Rarity", isByName ? Localization.Get(idol!.name) : Localization.Get($"Rarity_{gachaData.rarityType}"), pulls);
    }

    protected virtual void ShowButtons()
    {
        var isForVideos = gachaData.pullBlocker ? GachaSave?.FreeUse > 0 : gachaData.type == GachaType.Ad;
        // What is free harms nobody.
        var isOfUse = gachaData.IsOfUse || !isForVideos && gachaData.cost <= 0;
        var canWatch = isForVideos && !IsUsedUp && VideoOffers.Exist && isOfUse;
        buttonBuy.Object.Active = !isForVideos && isOfUse;
        buttonAd.Object.Active = canWatch;
        disableAdButton?.Active = !buttonBuy.Object.Active && !canWatch;
        disableAdButton?.Get<Button>()!.Label!.Text = isOfUse ? "@Gacha_ComeBack" : "@Gacha_Enough";
    }

    protected void StartTimer()
    {
        if (!timerObject.Active) return;
        clock = default;
        TimersManager.SetLoopableTimer(this, 0.1f, Tick);
        Tick();
    }

    protected override void Tick()
    {
        if (GachaSave is not { } entry) return;
        var left = TimeUtils.TimeUntil(entry.DateReload);
        if (left <= TimeSpan.Zero) Reload(entry);
        else if (clock.Moves(left)) textTimer.Text = Localization.GetFormat("Refresh_Timer", Countdown.OfDays(left));
    }

    /// <summary>Shows the next banner of this kind, or the same one with new counters.</summary>
    private void Reload(GachaSaveData entry)
    {
        TimersManager.ClearTimer(Tick);
        var next = Banners.RotateGachaType(gachaData);
        if (next is null)
        {
            (entry.GachaUses, entry.FreeUse) = (0, 0);
            entry.DateReload = After(entry.DateReload, TimeSpan.FromMinutes(gachaData.durationInMinutes));
            Banners.SaveGacha();
        }
        gachaStore.Renew(this, next ?? gachaData);
    }

    /// <summary>The first date that is still to come, in whole steps.</summary>
    private static DateTime After(DateTime due, TimeSpan step) =>
        step > TimeSpan.Zero ? due + step * (1 + Math.Max(0, (NTimeManager.CurrentTime - due).Ticks / step.Ticks)) : due;
}
