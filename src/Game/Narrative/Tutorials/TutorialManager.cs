using Encore.Engine;

namespace Encore.Game;

/// <summary>The one place that knows which lessons there are, which one runs and which are done.</summary>
public class TutorialManager : DataAsset
{
    public const string Collection = "Tutorial";

    private const string ResourcePath = "Others/TutorialManager";

    /// <summary>Every lesson, in the order of their numbers.</summary>
    private static readonly TutorialKeys[] Keys = [.. Enum.GetValues<TutorialKeys>().Where(static k => k != TutorialKeys.None).Order()];

    /// <summary>Whether players who come now are shown around.</summary>
    public static bool TeachesNewPlayers = true;

    private static TutorialManager? instance;

    /// <summary>Names for authors.</summary>
    public List<string> keys = [];
    public List<TutorialBlock> blocks = [];

    private Dictionary<TutorialKeys, TutorialBlock>? byKey;

    public static TutorialManager? Instance => GetInstance();

    public static IReadOnlyDictionary<TutorialKeys, TutorialBlock> Blocks =>
        GetInstance() is { } manager ? manager.byKey ??= manager.blocks.ToDictionary(static b => b.key) : new Dictionary<TutorialKeys, TutorialBlock>();

    /// <summary>The lesson finished last in this run.</summary>
    public static TutorialBlock? LastFinishedBlock { get; private set; }

    public static TutorialManager? GetInstance()
    {
        if (instance is not null) return instance;
        instance = Assets.Find<TutorialManager>(ResourcePath);
        if (instance is null)
        {
            Log.Error($"Tutorial Manager didn't found in {ResourcePath}");
            return null;
        }
        // What ran when the last run ended begins anew.
        foreach (var block in instance.blocks)
            if (block.Triggered) block.Triggered = false;
        TutorialManagerController.CreateInstance();
        return instance;
    }

    /// <summary>Starts a lesson, or lets it wait for the end of the one that runs; true when it has started.</summary>
    public static bool Trigger(TutorialKeys key, Action? onTrigger = null)
    {
        var wanted = Blocks[key];
        foreach (var block in Instance!.blocks)
        {
            if (!block.Triggered) continue;
            block.onFinish.Add(() => wanted.Trigger(onTrigger));
            return false;
        }
        return wanted.Trigger(onTrigger);
    }

    public static bool Triggered(TutorialKeys key) => Blocks[key].Triggered;

    public static bool Finished(TutorialKeys key) => Blocks[key].Finished;

    public static bool CanTrigger(TutorialKeys key) => Blocks[key].CanTrigger;

    public static bool CanFinish(TutorialKeys key) => Blocks[key].CanFinish;

    public static bool Finish(TutorialKeys key) => Blocks[key].Finish();

    public static bool ForceFinish(TutorialKeys key) => Blocks[key].Finish(force: true);

    /// <summary>Makes a lesson new again; nobody is told.</summary>
    public static void Reset(TutorialKeys key)
    {
        SetState(key, TutorialBlockStateType.Triggered, false);
        SetState(key, TutorialBlockStateType.Finished, false);
    }

    public static bool GetState(TutorialKeys key, TutorialBlockStateType type) =>
        type == TutorialBlockStateType.Triggered ? Blocks[key].Triggered : Blocks[key].Finished;

    public static void SetState(TutorialKeys key, TutorialBlockStateType type, bool value)
    {
        if (type == TutorialBlockStateType.Triggered) Blocks[key].Triggered = value;
        else Blocks[key].Finished = value;
    }

    public static bool AnyTriggered() => Keys.Any(Triggered);

    public static bool CancelAnyTriggered()
    {
        foreach (var key in Keys)
        {
            if (!Triggered(key)) continue;
            SetState(key, TutorialBlockStateType.Triggered, false);
            return true;
        }
        return false;
    }

    public static bool AnyFinished() => Keys.Any(Finished);

    public static bool AreAllStepsFinished() => Instance?.blocks.TrueForAll(static b => b.Finished) ?? true;

    public static void UpdateLastFinishedBlock(TutorialBlock block) => LastFinishedBlock = block;
}
