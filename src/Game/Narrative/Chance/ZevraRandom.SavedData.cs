/*
 * Keeps the seed, step and date of one random stream as a text record in the preferences. Load
 * fetches the record by key, and from then on each property setter writes it back whole, so every
 * draw that raises LastStep costs a write. A change made directly to a field is stored only with
 * the next Write.
 */
using Encore.Engine;

namespace Encore.Game;

public static partial class ZevraRandom
{
    public partial class Block
    {
        /// <summary>What is kept of a stream. Each change is written at once.</summary>
        public class SavedData
        {
            private const string KeyStart = "RandomBlock_";

            public string key = "";
            public int seed;
            public int lastStep;
            /// <summary>
            /// Block takes this minimum to mean that no seed was drawn yet, and draws one at once.
            /// </summary>
            public string lastRegenerationDate = ValueText.Write(DateTime.MinValue);

            public string Key => KeyStart + key;

            public int Seed
            {
                get => seed;
                set
                {
                    seed = value;
                    Write();
                }
            }

            public int LastStep
            {
                get => lastStep;
                set
                {
                    lastStep = value;
                    Write();
                }
            }

            public string LastRegenerationDate
            {
                get => lastRegenerationDate;
                set
                {
                    lastRegenerationDate = value;
                    Write();
                }
            }

            public static SavedData Load(string key)
            {
                var data = PlainRecord.Read<SavedData>(Preferences.GetText(KeyStart + key));
                // Later writes build the name of their entry from this key.
                data.key = key;
                return data;
            }

            public void Write() => Preferences.SetText(Key, PlainRecord.Write(this));
        }
    }
}
