namespace Encore.Game.Tests;

/// <summary>A few banners of each kind, and nothing from the game's own tables.</summary>
public abstract class GachaRun : AcademyRun
{
    protected GachaRun()
    {
        Banners.rewards = [Banner("video", GachaType.Ad), Banner("free", GachaType.Free), Banner("shards", GachaType.Shards), Banner("coins", GachaType.Coins)];
        Banners.extraFurnitureGachas = [Banner("chairs", GachaType.Coins, furnitures: 1)];
        Banners.idols = [];
        Game.seasonsManager!.decoPackCalendar = [];
    }

    protected GachalDatabaseManager Banners => Game.gachaDatabaseManager!;
    protected List<GachalDatabaseManager.GachaSaveData> Entries => Banners.GachaSave.gachas;

    protected string Shown => string.Join(" ", Entries.Select(static entry => entry.ID));

    protected static GachaData Banner(string id, GachaType type, int furnitures = 0) =>
        new() { id = id, type = type, Furnitures = furnitures, durationInMinutes = 60 };

    protected static GachaData Contract(string idol) => new() { id = idol, idolsUnlockeables = [Entry(idol)] };
}
