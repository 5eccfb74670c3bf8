using Encore.Engine;

namespace Encore.Game;

/// <summary>One thing that a level of the progress pass brings.</summary>
public class ProgressPassBFD_Card : Component
{
    public required Label titleText;
    public required Image imgIcon;
    public ProgressPass_BFD? bfdPopUp;

    private Picture? secret;

    /// <summary>Shows the item, or nothing if a card cannot tell what it is.</summary>
    public void SetInfo(InventoryItemData itemData, ProgressPass_BFD bfd, bool randomRiro)
    {
        bfdPopUp = bfd;
        secret ??= imgIcon.Picture;
        Object.Active = Describe(itemData, randomRiro) is var (icon, title) && title.Length > 0;
        if (!Object.Active) return;
        imgIcon.Picture = icon;
        // The views of places and banners are wide: whole, they would be a strip.
        imgIcon.Covers = icon?.Size.X > 1.2f * icon?.Size.Y;
        imgIcon.Object.Active = true;
        if (itemData is GachaInventoryData { gachaData.idolsUnlockeables.Count: > 0 } pack) ShowIdols(pack);
        titleText.Text = title;
    }

    /// <summary>The reveal has one group of idols, which goes to the card of the pack.</summary>
    private void ShowIdols(GachaInventoryData pack)
    {
        imgIcon.Object.Active = false;
        bfdPopUp!.idolsGroup.Parent = imgIcon.Object.Parent;
        bfdPopUp.ShowIdols(pack);
    }

    private (Picture? Icon, string Title) Describe(InventoryItemData item, bool randomRiro)
    {
        switch (item)
        {
            case DecoPackInventoryData:
                var banners = ZTGameManager.GachalDatabaseManager;
                var banner = banners.rewards.Concat(banners.extraFurnitureGachas).FirstOrDefault(gacha => gacha.gachaInventory == item);
                return (banner?.spriteCard ?? item.icon, Localization.Get("Deco_Unlock"));
            case GachaInventoryData pack:
                return (pack.gachaData?.spriteCard, Localization.Get("Riro_Unlock"));
            case RiroInventoryItemData idol:
                bfdPopUp!.riroUnlocked = idol;
                Log.Info($"IS RANDOM RIRO? {randomRiro}");
                if (randomRiro) return (secret, Localization.Get("RandomRiro"));
                var isCopy = ZTGameManager.UserIdolsManager.GetUserRiroDataByInventoryID(idol.id) is { } known && (bfdPopUp.isPreview || known.duplicates > 0);
                return (idol.bodyImage, Localization.GetFormat(isCopy ? "Riro_Copy" : "Riro_Joins", Localization.Get(idol.name)));
        }
        if (ZTGameManager.VizevazManager.academiesDatas.FirstOrDefault(a => a.vizevazInventory == item) is { } academy)
        {
            bfdPopUp!.SetVizevaz(academy);
            Log.Info($"Location_Unlock {titleText.Name} {Localization.Get("Location_Unlock")}");
            return (academy.spriteCard, Localization.Get("Location_Unlock"));
        }
        if (ZTGameManager.ConcertManager.concertDatas.FirstOrDefault(venue => venue.concertInventoryItem == item) is { } stage)
            return (stage.ConcertIcon, Localization.Get("Event_Unlock"));
        return (null, "");
    }
}
