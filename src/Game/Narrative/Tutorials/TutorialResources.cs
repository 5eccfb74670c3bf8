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

    /// <summary>The scenes of the lessons are not part of the game yet, so that everybody starts with all of them finished.</summary>
    private static void FinishLessons()
    {
        foreach (var block in TutorialManager.Instance?.blocks ?? [])
            if (!block.Finished) block.Finished = true;
    }
}
