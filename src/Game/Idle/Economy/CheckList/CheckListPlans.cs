using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The check lists of all venues. Saves know an entry by its place: never reorder them.</summary>
public class CheckListPlans : DataAsset
{
    /// <summary>The row of <see cref="InitialData"/> that all props share.</summary>
    public int propId;
    public List<CheckListUpgradeData> upgrades = [];

    /// <summary>A venue takes as many of these as it needs, from the first on.</summary>
    public List<Entry> row = [];

    /// <summary>Ends every list.</summary>
    public CheckListUpgradeData? showpiece;
    public SerializableDictionary<string, Plan> venues = [];

    public class Entry
    {
        public CheckListUpgradeData? upgrade;
        public float multiplier = 1;

        /// <summary>Counted from 1; 0 for none.</summary>
        public int stand;

        /// <summary>Comes with it, in a box. Decorations and stands always come in one.</summary>
        public string prop = "";

        public GameBalance.MultiplierType Type => upgrade!.UpgradeType;
    }

    public class Plan
    {
        /// <summary>The row of <see cref="InitialData"/> of its first stand; the others follow.</summary>
        public int firstStand;

        /// <summary>With the showpiece, which comes last.</summary>
        public int entries;
        public double initialCost = 1, coefficient = 1;

        /// <summary>In place of the common one.</summary>
        public List<Entry> row = [];
    }

    /// <summary>All but the showpiece.</summary>
    public List<Entry> EntriesOf(Plan plan) => (plan.row.Count > 0 ? plan.row : row)[..(plan.entries - 1)];
}
