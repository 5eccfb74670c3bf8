using Encore.Engine;

namespace Encore.Game;

public partial class NSceneController
{
    public static partial class RuntimeData
    {
        /// <summary>An activity that replaces every scene until its time is over and the game has ended it.</summary>
        public static class OverwrittenWaitActivity
        {
            /// <summary>What is saved.</summary>
            public class Data
            {
                public int id;

                /// <summary>The game has ended the wait.</summary>
                public bool end;
            }

            public static string OverwrittenWaitActivityData
            {
                get => SaveManager.GetPersistentVariable(SaveVariables.OverwrittenWaitActivity, "") ?? "";
                set => SaveManager.SetPersistentVariable(SaveVariables.OverwrittenWaitActivity, value);
            }

            public static Data? SavedData
            {
                get => OverwrittenWaitActivityData is { Length: > 0 } text ? PlainRecord.Read<Data>(text) : null;
                set
                {
                    if (value is not null) OverwrittenWaitActivityData = PlainRecord.Write(value);
                }
            }

            /// <summary>The activity that is being waited for, or null.</summary>
            public static NActivityData? ActivityData =>
                SavedData is { } saved && NActivityDatabase.Instance?.GetActivityById(saved.id) is { } activity
                && (!saved.end || activity.exclusions.AppearDateRange.endDate > NTimeManager.CurrentTime) ? activity : null;

            public static TimeSpan LeftWaitTime =>
                ActivityData is { } activity ? TimeUtils.TimeLeft(activity.exclusions.AppearDateRange.endDate) : TimeSpan.Zero;

            public static bool Overwrite(int id, TimeSpan durationFromNow)
            {
                var now = NTimeManager.CurrentTime;
                return Overwrite(id, now, now + durationFromNow);
            }

            /// <summary>False for an activity that may not replace all others.</summary>
            public static bool Overwrite(int id, DateTime startDate, DateTime endDate)
            {
                if (NActivityDatabase.Instance?.GetActivityById(id) is not { exclusions: { appearMode: ActivityAppearMode.OnlyShowThis } rules })
                {
                    Log.Error($"Activity {id} doesn't has AppearMode set to OnlyShowThis, set first them for overwrite as wait activity.");
                    return false;
                }
                rules.AppearDateRange = new NDateRange(startDate, endDate);
                SavedData = new Data { id = id };
                return true;
            }

            public static void EndOverwrite()
            {
                if (ActivityData is { } activity) SavedData = new Data { id = activity.id, end = true };
            }

            public static void ResetData() => OverwrittenWaitActivityData = "";
        }
    }
}
