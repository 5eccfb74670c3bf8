using Encore.Engine;

namespace Encore.Game;

/// <summary>The ways in which a player can be shown around.</summary>
public sealed class LessonCatalogue : DataAsset
{
    /// <summary>The name of the set that players get who come now.</summary>
    public string newPlayers = "";
    public List<LessonSet> sets = [];

    public static LessonCatalogue Instance => Assets.Load<LessonCatalogue>("Lessons");

    public LessonSet? Find(string name) => sets.Find(set => set.Name == name);
}

/// <summary>Lessons in their order. A player stays with the set that they began.</summary>
public sealed class LessonSet : DataAsset
{
    /// <summary>Where the first concert takes place.</summary>
    public ConcertData? tutorialConcert;
    public List<LessonPlan> lessons = [];
}
