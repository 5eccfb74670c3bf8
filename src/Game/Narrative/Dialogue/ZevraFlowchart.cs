using Encore.Engine;

namespace Encore.Game;

/// <summary>A conversation of the game. Activities may bring parts of their own as children.</summary>
public class ZevraFlowchart : Flowchart
{
    public List<Flowchart> childFlowcharts = [];
    public NInteractionControllerBase? ownerController;

    /// <summary>What the flowchart consists of, unless code puts it together.</summary>
    public DialogueScript? Script { get; init; }

    public List<Flowchart> ChildFlowcharts { get => childFlowcharts; set => childFlowcharts = value; }

    public NInteractionControllerBase? OwnerController => ownerController;

    public void SetInteractionController(NInteractionControllerBase owner) => ownerController = owner;

    /// <summary>Runs the part of an activity from its block "Init".</summary>
    public Flowchart? ExecuteFlowchartById(int id)
    {
        var child = childFlowcharts.Find(f => f.Name == $"Flowchart_{id}");
        if (child is not null && child.HasBlock("Init")) child.ExecuteBlock("Init");
        return child;
    }

    public override void StopAllBlocks()
    {
        base.StopAllBlocks();
        foreach (var child in childFlowcharts) child.StopAllBlocks();
    }

    protected override void OnCreate()
    {
        if (Script is null) return;
        foreach (var problem in Script.Build(this, DialogueResources.Language)) Log.Error($"dialogues/{Script.Name}: {problem}");
    }
}
