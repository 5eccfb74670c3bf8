using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>What a stand costs and earns and how long it takes to serve, by its id.</summary>
public class InitialData : KeyedTable<int, InitialDataDefinition>;

public class InitialDataDefinition
{
    /// <summary>Of the designers' sheets; the game has no managers.</summary>
    public string managerCost = "", costReduction = "";

    [Serialized] private string name = "";
    [Serialized] private string business = "";
    [Serialized] private float initialCost;
    [Serialized] private float coefficient;
    [Serialized] private float initialTime;
    [Serialized] private string initialRevenue = "";

    public string Name => name;
    public string Business => business;
    public float InitialCost => initialCost;
    public float Coefficient => coefficient;
    public float InitialTime => initialTime;
    public string InitialRevenue => initialRevenue;
}
