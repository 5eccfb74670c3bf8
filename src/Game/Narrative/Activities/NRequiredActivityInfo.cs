/*
 * Links the kinds of activities with the classes that describe them. Initialize finds the classes
 * by reflection, creates one of each and asks it for its RequiredSubclassInfo. The look-ups know
 * only what that run collected, so it has to come first.
 */
using System.Reflection;

namespace Encore.Game;

/// <summary>Which class describes the activities of a kind.</summary>
public sealed class NRequiredActivityInfo(Type systemType, NActivityType activityType)
{
    public Type SystemType { get; } = systemType;
    public NActivityType ActivityType { get; } = activityType;
}

/// <summary>All kinds of activities with their classes, for tools.</summary>
public static class NActivityUtility
{
    private static readonly Dictionary<NActivityType, NRequiredActivityInfo> requiredInfos = [];

    public static void Initialize()
    {
        requiredInfos.Clear();
        // Each concrete class needs a constructor without parameters, or CreateInstance throws.
        foreach (var kind in Assembly.GetExecutingAssembly().GetTypes().Where(t => !t.IsAbstract && t.IsAssignableTo(typeof(NActivityData))))
        {
            var info = ((NActivityData)Activator.CreateInstance(kind)!).RequiredSubclassInfo;
            // When two classes name the same kind, the later one replaces the earlier.
            requiredInfos[info.ActivityType] = info;
        }
    }

    public static NRequiredActivityInfo? GetRequiredActivityInfoByType(NActivityType type) => requiredInfos.GetValueOrDefault(type);

    public static NActivityType? GetActivityTypeFromSystemType(Type type) =>
        requiredInfos.Values.FirstOrDefault(i => i.SystemType == type)?.ActivityType;

    /// <summary>
    /// A kind that was not collected throws here, while the look-ups above answer null.
    /// </summary>
    public static List<Type> GetSystemTypesFromActivityTypes(IEnumerable<NActivityType> types) => [.. types.Select(t => requiredInfos[t].SystemType)];
}
