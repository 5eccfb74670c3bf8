using System.Diagnostics.CodeAnalysis;
using Encore.Engine;

namespace Encore.Game;

public static partial class ZevraRandom
{
    /// <summary>One stream: a seed that lasts for some time, and the number of draws made with it.</summary>
    public partial class Block
    {
        /// <summary>Far more than an hour can bring. A damaged save that tells of billions would hold the game up for minutes.</summary>
        private const int MostSteps = 1_000_000;

        private SeededGenerator randomGenerator;
        private SavedData? savedData;

        public Block(string key, TimeSpan timeBetweenRegeneration, out bool regenerationDateReached, bool checkForRegenerationEveryStep)
        {
            Key = key;
            Initialize(timeBetweenRegeneration, out regenerationDateReached, checkForRegenerationEveryStep);
        }

        /// <summary>The time a seed lasts follows from the date on which it was drawn.</summary>
        public Block(string key, Func<DateTime, TimeSpan> onTimeBetweenRegeneration, out bool regenerationDateReached, bool checkForRegenerationEveryStep)
        {
            Key = key;
            Initialize(onTimeBetweenRegeneration(LastRegenerationDate), out regenerationDateReached, checkForRegenerationEveryStep);
        }

        public Block(string key, DateTime dateForRegeneration, out bool regenerationDateReached, bool checkForRegenerationEveryStep)
        {
            Key = key;
            Initialize(dateForRegeneration - LastRegenerationDate, out regenerationDateReached, checkForRegenerationEveryStep);
        }

        public string Key { get; }
        public TimeSpan TimeBetweenRegeneration { get; private set; }
        public bool CheckForRegenerationEveryStep { get; private set; }

        public SavedData Data => savedData ??= SavedData.Load(Key);

        public int Seed
        {
            get => Data.Seed;
            set => Data.Seed = value;
        }

        /// <summary>How many draws were made since the seed was drawn.</summary>
        public int LastStep
        {
            get => Data.LastStep;
            set => Data.LastStep = value;
        }

        public DateTime LastRegenerationDate
        {
            get => ValueText.TryRead(Data.LastRegenerationDate, typeof(DateTime), out var date) ? (DateTime)date! : DateTime.MinValue;
            set => Data.LastRegenerationDate = ValueText.Write(value);
        }

        /// <summary>Zero when a new seed is due, also when the clock was set back.</summary>
        public TimeSpan LeftTimeForRegeneration
        {
            get
            {
                var (drawn, now) = (LastRegenerationDate, NTimeManager.CurrentTime);
                if (drawn == DateTime.MinValue || drawn > now) return TimeSpan.Zero;
                var left = TimeBetweenRegeneration - (now - drawn);
                return left > TimeSpan.Zero ? left : TimeSpan.Zero;
            }
        }

        /// <summary>The generator begins anew, whatever the saved step: only <see cref="SetSeedStep"/> brings the two together.</summary>
        [MemberNotNull(nameof(randomGenerator))]
        public void Initialize(TimeSpan timeBetweenRegeneration, out bool regenerationDateReached, bool checkForRegenerationEveryStep)
        {
            TimeBetweenRegeneration = timeBetweenRegeneration;
            CheckForRegenerationEveryStep = checkForRegenerationEveryStep;
            regenerationDateReached = LeftTimeForRegeneration == TimeSpan.Zero;
            CheckForRegeneration();
            randomGenerator = new SeededGenerator(Seed);
        }

        /// <summary>Draws a new seed of nine digits when it is time. The generator keeps its sequence until the stream is wound or made anew.</summary>
        public void CheckForRegeneration()
        {
            if (LeftTimeForRegeneration != TimeSpan.Zero) return;
            var seed = Chance.Range(1, 10);
            for (var i = 0; i < 8; i++) seed = seed * 10 + Chance.Range(0, 10);
            Seed = seed;
            LastStep = 0;
            LastRegenerationDate = NTimeManager.CurrentTime;
        }

        /// <summary>Winds the stream to a step, after which it repeats what it gave from there.</summary>
        public void SetSeedStep(int step)
        {
            randomGenerator = new SeededGenerator(Seed);
            LastStep = Math.Clamp(step, 0, MostSteps);
            for (var i = 0; i < LastStep; i++) randomGenerator.Next();
        }

        public int Next()
        {
            Advance();
            return randomGenerator.Next();
        }

        /// <summary>From 0 up to, but never, <paramref name="maxValue"/>.</summary>
        public int Next(int maxValue)
        {
            Advance();
            ArgumentOutOfRangeException.ThrowIfNegative(maxValue);
            return (int)(randomGenerator.NextDouble() * maxValue);
        }

        /// <summary>From 0 up to, but never, 1.</summary>
        public double Value()
        {
            Advance();
            return randomGenerator.NextDouble();
        }

        public int Range(int min, int max) => min + Next(max - min);

        private void Advance()
        {
            LastStep++;
            if (CheckForRegenerationEveryStep) CheckForRegeneration();
        }
    }
}
