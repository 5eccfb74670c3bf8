namespace Encore.Game;

/// <summary>What an idol does at a station. The numbers are saved.</summary>
public enum ActivityTag
{
    None = 0,
    RiroPhotoShoot = 5414,
    RiroYoga = 1251,
    RiroSit = 5713,
    RiroSleep = 3796,
    RiroRun = 4316,
    RiroCycle = 9182,
    RiroBars = 2877,
    Riro_Desk = 4334,
    RiroSpa = 9086,
    RiroDance = 4283,
    RiroToilet = 7215,
}

public static class ActivityTagsUtility
{
    /// <summary>All activities with at least one of the tags, in the database's order.</summary>
    public static List<CharacterActorActivityData> FindActivitiesWithTags(List<ActivityTag> tags) =>
        [.. Tagged().Where(a => a.tags.Exists(tags.Contains))];

    public static CharacterActorActivityData? FindActivityWithTag(ActivityTag tag) => Tagged().FirstOrDefault(a => a.tags.Contains(tag));

    private static IEnumerable<CharacterActorActivityData> Tagged() =>
        NActivityDatabase.Instance?.GetAllActivities().OfType<CharacterActorActivityData>() ?? [];
}
