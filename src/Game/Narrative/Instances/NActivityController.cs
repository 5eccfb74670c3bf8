using Encore.Engine;

namespace Encore.Game;

/// <summary>An activity as it stands in the scene.</summary>
public class NActivityController : Component
{
    public NActivityData? data;
    public NInteractionControllerBase? interactionController;
    public bool useAutoSorting = true;

    /// <summary>Moves the activity nearer to the viewer, as far as sorting goes.</summary>
    public float fakeOffset;

    /// <summary>Lessons put their visitors in order themselves.</summary>
    public bool isTutorial;

    public int Id => data?.id ?? 0;
    public NActivityData? Data => data;
    public NInteractionControllerBase? InteractionController => interactionController;

    protected override void OnCreate()
    {
        Sort();
        interactionController ??= Get<NInteractionControllerBase>();
        interactionController?.Init();
    }

    /// <summary>
    /// Makes an instance of the controller's activity. What the activity uses up is taken once in each period of its scene,
    /// however often the activity appears.
    /// </summary>
    public NActivityController? GenerateInstance(SceneObject? parent)
    {
        var instance = data?.ControllerTemplate?.Instantiate<NActivityController>(parent);
        if (instance is not null && data!.exclusions.HasConsumableItems) Consume(data);
        return instance;
    }

    /// <summary>Goes while the scene stays.</summary>
    public virtual void Depart() => Object.Remove();

    /// <summary>What stands nearer draws on top.</summary>
    public void Sort()
    {
        if (isTutorial || !useAutoSorting) return;
        foreach (var group in Object.GetAllInChildren<SortingGroup>())
        {
            var depth = Object.WorldPosition.Z + (group.Object == Object ? 0 : group.Object.Position.Z);
            group.SortingOrder = (int)((fakeOffset - depth) * 10);
        }
    }

    public void SetAutoSorting(bool value) => useAutoSorting = value;

    private static void Consume(NActivityData data)
    {
        foreach (var used in data.exclusions.ConsumableItems)
        {
            if (used.ItemData is not { } item || data.Scene?.RuntimeData is not { } period || period.UsedItems.Contains(item.id)) continue;
            item.ChangeAmount(-1);
            period.AddUsedItem(item.id);
        }
    }
}
