namespace Encore.Game;

public partial class NSceneController
{
    public static partial class RuntimeData
    {
        /// <summary>How the last selection went, stage by stage, for developer tools.</summary>
        public static class State
        {
            private static readonly Dictionary<FilterType, FilteredActivitiesResult> filterResults = [];

            public enum FilterType
            {
                Unlocked,
                Tutorial,
                PrioritizedByDate,
                ShowProbability,
                CharacterGroupType,
                Shuffle,
                SameCharacters,
                Showable,
                RequiredCharacters,
                FullResult,
            }

            /// <summary>The last change of scene loaded only forced activities, because of this object.</summary>
            public static bool RandomActivitiesExcluded { get; set; }

            public static NSceneObject? RandomActivitiesSceneObjectExcluder { get; set; }

            public static FilteredActivitiesResult? GetFilterResult(FilterType type) => filterResults.GetValueOrDefault(type);

            public static void SetFilterResult(FilterType type, List<NActivitiesFilter.Activity> candidates, List<NActivitiesFilter.Activity> removed) =>
                filterResults[type] = new FilteredActivitiesResult(candidates, removed);
        }

        /// <summary>What was left after a stage, and what it took out.</summary>
        public sealed record FilteredActivitiesResult(List<NActivitiesFilter.Activity> candidates, List<NActivitiesFilter.Activity> removed);
    }
}
