namespace Encore.Game;

public partial class NSceneController
{
    /// <summary>What selections of all scenes have in common: one seed for each hour of the clock.</summary>
    public static partial class RuntimeData
    {
        public static bool Initialized { get; private set; }

        /// <summary>Whether the last change of scene began a new seed.</summary>
        public static bool SeedChangedInLastLoad { get; private set; }

        public static int GenerationSeed => Stream.Seed;

        public static TimeSpan LeftTimeForGeneration => Stream.LeftTimeForRegeneration;

        internal static ZevraRandom.Block Stream
        {
            get
            {
                if (ZevraRandom.GetBlock(ActivitiesRandomBlockKey) is null) Initialize();
                return ZevraRandom.GetBlock(ActivitiesRandomBlockKey)!;
            }
        }

        public static void Initialize()
        {
            Initialized = true;
            CheckForSeedRegeneration(forceReload: false);
        }

        /// <summary>With a new seed the scenes forget what they were told within the old one's time.</summary>
        public static void CheckForSeedRegeneration(bool forceReload)
        {
            ZevraRandom.SetBlock(new ZevraRandom.Block(
                ActivitiesRandomBlockKey, drawn => forceReload ? TimeSpan.Zero : FullHour.TimeAfter(drawn), out var isNew, checkForRegenerationEveryStep: false));
            SeedChangedInLastLoad = isNew;
            if (!isNew) return;
            // A stream counts how long its seed lasts from the date that it finds saved, which was the old seed's.
            ZevraRandom.SetBlock(new ZevraRandom.Block(ActivitiesRandomBlockKey, FullHour.TimeAfter, out _, checkForRegenerationEveryStep: false));
            foreach (var scene in NActivityDatabase.Instance?.scenes ?? []) scene.runtimeData.ResetData(forceReload);
        }

        public static void RegenerateSeed() => CheckForSeedRegeneration(forceReload: true);
    }
}
