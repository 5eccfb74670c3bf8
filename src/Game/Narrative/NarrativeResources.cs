using Encore.Engine;

namespace Encore.Game;

/// <summary>Declares conversations and lessons, and ties the story scenes to the save.</summary>
internal static class NarrativeResources
{
    public static void Declare()
    {
        TutorialResources.Declare();
        DialogueResources.Declare();
        StoryResources.Declare();
        SaveVariables.AddContent(SceneRecords);
        Scenes.OnFirstLoad(static () => SaveManager.OnDeserializeSave += Forget);
    }

    /// <summary>Each scene keeps what it remembers in a variable of its own.</summary>
    private static IEnumerable<(VariableRev, VarOwner)> SceneRecords() =>
        from scene in NActivityDatabase.Instance?.scenes ?? []
        select (new VariableRev($"Scene_{scene.IdString}", "{}", PersistentTypeData.TypeData.Null, "Activities", "", scene.runtimeData.Guid), VarOwner.System);

    /// <summary>What was kept in memory of another save must not be written into this one.</summary>
    private static void Forget()
    {
        NActivitiesAppearDates.Forget();
        foreach (var scene in NActivityDatabase.Instance?.scenes ?? []) scene.runtimeData.Forget();
    }
}
