using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>What a stand costs and earns and how long it takes to serve, by its id.</summary>
public class InitialData : KeyedTable<int, InitialDataDefinition>;

public class InitialDataDefinition
{
    [Serialized] private string name = "";
    [Serialized] private string business = "";
    [Serialized] private float initialCost;
    [Serialized] private float coefficient;
    [Serialized] private float initialTime;
    [Serialized] private string initialRevenue = "";
    [Serialized] private string managerCost = "";
    [Serialized] private string costReduction = "";

    public string Name => name;
    public string Business => business;
    public float InitialCost => initialCost;
    public float Coefficient => coefficient;
    public float InitialTime => initialTime;
    public string InitialRevenue => initialRevenue;
    public string ManagerCost => managerCost;
    public string CostReduction => costReduction;
}
