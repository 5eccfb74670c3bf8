using Encore.Engine;

namespace Encore.Game;

/// <summary>One of the few values by which the player tells two saves apart.</summary>
public sealed class CloudItemsData
{
    /// <summary>The saved variable, and its text at the last refresh.</summary>
    public string? itemGUID, value;

    /// <summary>One of the kit's icons and the key of a name. Those of a download are never shown.</summary>
    public string? icon, lingwellID;

    public override string ToString() => $"itemGUID: {itemGUID}, value: {value}, icon: {icon}, lingwellID: {lingwellID}";
}

/// <summary>The headline values of the save on this device.</summary>
public sealed class LocalData : LastingSingleton<LocalData>
{
    public List<CloudItemsData> localDatas =
    [
        new() { itemGUID = SaveVariables.Coins, icon = "coin", lingwellID = "Cloud_Coins" },
        new() { itemGUID = SaveVariables.Shards, icon = "shard", lingwellID = "Cloud_Shards" },
        new() { itemGUID = SaveVariables.Fame, icon = "fame", lingwellID = "Cloud_Fame" },
        new() { itemGUID = SaveVariables.IdolCount, icon = "idols", lingwellID = "Cloud_Idols" },
    ];

    public void ReloadData()
    {
        var idols = PlainRecord.Read<UserIdolsManager.UserIdolsData>(TextOf(SaveVariables.Idols)).idols.Count;
        if (SaveManager.GetPersistentVariable(SaveVariables.IdolCount, 0) != idols) SaveManager.SetPersistentVariable(SaveVariables.IdolCount, idols);
        foreach (var item in localDatas) item.value = TextOf(item.itemGUID);
    }

    /// <summary>A saved value of any type as text; null if the save does not know the variable.</summary>
    internal static string? TextOf(string? variable) => SaveManager.GetPersistentVariableBase(variable ?? "")?.Value;

    protected override void OnEnable() => ReloadData();

    protected override void OnDisable() => ReloadData();
}
