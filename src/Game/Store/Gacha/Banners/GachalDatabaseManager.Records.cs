namespace Encore.Game;

// What is saved of the banners on show.
public partial class GachalDatabaseManager
{
    /// <summary>How long an offer of a season or an idol stays.</summary>
    private const int ReloadTimeForIdols = 2;

    /// <summary>A saved list of banners.</summary>
    public class UserGachaSaveData
    {
        public List<GachaSaveData> gachas = [];
    }

    /// <summary>The counters of one banner.</summary>
    public class GachaSaveData
    {
        public string ID = "";

        /// <summary>Pulls until the banner changes.</summary>
        public int GachaUses;

        /// <summary>Pulls since the last guarantee.</summary>
        public int TotalUses;

        /// <summary>Pulls by its main button.</summary>
        public int CountUses;

        /// <summary>1 once the free pull has been taken.</summary>
        public int FreeUse;
        public PremiumType premiumType;

        /// <summary>The idol that the guarantee announces, or 0.</summary>
        public int GuaranteeRiro;
        public string _DateReload = "";

        public enum PremiumType
        {
            None,
            Season,
            Ruzu,
        }

        public GachaSaveData() { }

        /// <summary>A new entry is due.</summary>
        public GachaSaveData(string id, int uses)
        {
            ID = id;
            GachaUses = uses;
            DateReload = NTimeManager.CurrentTime;
        }

        public GachaSaveData(string id, PremiumType kind)
        {
            ID = id;
            premiumType = kind;
            DateReload = NTimeManager.CurrentTime.AddHours(ReloadTimeForIdols);
        }

        /// <summary>When another banner comes. A date that cannot be read is long past.</summary>
        public DateTime DateReload
        {
            get => DateText.Read(_DateReload);
            set => _DateReload = DateText.Write(value);
        }

        /// <summary>The idol that is promised by name, unless she has everything meanwhile.</summary>
        internal RiroInventoryItemData? Announced =>
            ZTGameManager.RiroDatabaseManager.GetRiroInventoryItemDataByID(GuaranteeRiro) is { IsComplete: false } idol ? idol : null;

        /// <summary>Whether the date had to move, because the clock was ahead when the banner came.</summary>
        internal bool CorrectDate(TimeSpan period)
        {
            var date = DateReload;
            if (!SavedDate.Correct(ref date, period)) return false;
            DateReload = date;
            return true;
        }

        public void SetGuaranteeRiro(int id) => GuaranteeRiro = id;
    }
}
