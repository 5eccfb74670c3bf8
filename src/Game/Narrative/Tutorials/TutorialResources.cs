using Encore.Engine;

namespace Encore.Game;

/// <summary>The table of lessons, and their variables in the save.</summary>
internal static class TutorialResources
{
    /// <summary>The order in which players meet the lessons: the academy's, then those of its concerts.</summary>
    private static readonly TutorialKeys[] Order =
    [
        TutorialKeys.Start, TutorialKeys.Gacha, TutorialKeys.Repair, TutorialKeys.Concert, TutorialKeys.Decorate, TutorialKeys.Request,
        TutorialKeys.End, TutorialKeys.NewLocation, TutorialKeys.PlaceRiro, TutorialKeys.Progress, TutorialKeys.Upgrades, TutorialKeys.FreeAd,
        TutorialKeys.BonusTimeUpgrade,
    ];

    public static void Declare()
    {
        Assets.Declare("Others/TutorialManager", () => Make([]));
        SaveVariables.AddContent(static () =>
        {
            var entries = new List<VariableRev>();
            Make(entries);
            return entries.Select(static e => (e, VarOwner.System));
        });
        Scenes.OnFirstLoad(FinishLessons);
    }

    /// <summary>Another save is in place: its lessons are taken up as at a start.</summary>
    public static void BeginAnew()
    {
        while (TutorialManager.CancelAnyTriggered()) Log.Info("A lesson that was under way begins anew.");
        FinishLessons();
    }

    private static TutorialManager Make(List<VariableRev> entries)
    {
        var manager = new TutorialManager();
        foreach (var key in Order)
        {
            var block = new TutorialBlock { id = (int)key, name = key.ToString() };
            block.ValidateKey();
            block.Initialize(manager.blocks.Count, entries);
            manager.blocks.Add(block);
            manager.keys.Add(block.name);
        }
        return manager;
    }

    /// <summary>Only those are shown around who were new when they came. For everybody else the lessons count as finished.</summary>
    private static void FinishLessons()
    {
        var isNew = SaveManager.GetPersistentVariable(SaveVariables.Academies, "") is not { Length: > 0 };
        if (SaveManager.GetPersistentVariable(SaveVariables.IsShownAround, false)) return;
        if (isNew && TutorialManager.TeachesNewPlayers)
        {
            SaveManager.SetPersistentVariable(SaveVariables.IsShownAround, true);
            return;
        }
        foreach (var block in TutorialManager.Instance?.blocks ?? [])
            if (!block.Finished) block.Finished = true;
    }
}
