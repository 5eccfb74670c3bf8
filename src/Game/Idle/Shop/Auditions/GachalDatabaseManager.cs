using Encore.Engine;
using static Encore.Game.GachalDatabaseManager;

namespace Encore.Game.DadaZererazo;

/// <summary>Which auditions the shop offers, and how often each was used. They are chosen once and stay.</summary>
public class GachalDatabaseManager : Component
{
    public string gachaSaveDataVar = SaveVariables.HallAuditions;
    public int maxGachasInStore = 4;
    public IdleGachaData[] allGachas = [.. Assets.All<IdleGachaData>("Idle/Auditions")];
    public UserGachaSaveData gachaSaveData = new();

    public IdleGachaData[] Gachas => allGachas;

    public UserGachaSaveData GachaSave
    {
        get => gachaSaveData;
        set
        {
            gachaSaveData = value;
            SaveGacha();
        }
    }

    /// <summary>In the order in which they were chosen, without those that exist no more.</summary>
    public List<IdleGachaData> CurrentGachas =>
        [.. gachaSaveData.gachas.Select(entry => Array.Find(allGachas, gacha => gacha.id == entry.ID)).OfType<IdleGachaData>()];

    protected override void OnCreate() => gachaSaveData = KeptRecord.Read<UserGachaSaveData>(gachaSaveDataVar);

    public void RotateGacha()
    {
        var candidates = allGachas.ToList();
        candidates.Shuffle();
        gachaSaveData.gachas = [.. candidates.Take(maxGachasInStore).Select(static gacha => new GachaSaveData(gacha.id, uses: 0))];
        SaveGacha();
    }

    public void SaveGacha() => SaveManager.SetPersistentVariable(gachaSaveDataVar, PlainRecord.Write(gachaSaveData));
}
