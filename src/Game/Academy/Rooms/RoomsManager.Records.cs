using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

public partial class RoomsManager
{
    /// <summary>All rooms that have ever been seen, in that order.</summary>
    public class UserRoomsData : ICheckedRecord
    {
        public List<RoomData> rooms = [];

        public List<RoomData> Rooms => rooms;
        public int UnlockedRooms => rooms.Count(static room => room.isCompleted);

        internal int FinishedRooms
        {
            get
            {
                var finished = 0;
                foreach (var room in rooms)
                    if (room.IsFinished) finished++;
                return finished;
            }
        }

        public RoomData? GetRoom(int id) => rooms.Find(room => room.roomInventoryId == id);

        /// <summary>No repair takes longer than the longest.</summary>
        public bool PutRight()
        {
            var longest = ZTGameManager.BalanceManager.RoomsTier.Data.Max(static tier => tier.Time) + 1;
            foreach (var room in rooms)
                if ((DateText.Read(room.dateToUnlock) - DateText.Read(room.startDateUnlock)).TotalSeconds > longest) room.dateToUnlock = room.startDateUnlock;
            return true;
        }
    }

    /// <summary>One room's saved state.</summary>
    public class RoomData
    {
        public int roomInventoryId;

        /// <summary>The repair has been paid.</summary>
        public bool isUnlocked;

        /// <summary>The repair has ended.</summary>
        public bool isRepaired;

        /// <summary>The player has opened the room.</summary>
        public bool isCompleted;

        /// <summary>End and start of the repair, by the machine's clock; "" reads as the earliest date.</summary>
        public string dateToUnlock = "", startDateUnlock = "";

        public int RoomInventoryID => roomInventoryId;
        public bool IsUnlocked => isUnlocked;
        public bool IsRepaired => isRepaired;
        public bool IsCompleted => isCompleted;
        public DateTime DateToUnlock => DateText.Read(InTime().dateToUnlock);
        public DateTime StartDateUnlock => DateText.Read(InTime().startDateUnlock);

        /// <summary>The player has only to open it, also where nobody saw the repair end.</summary>
        internal bool IsFinished => isUnlocked && !isCompleted && (isRepaired || DateToUnlock <= Device.LocalNow) && RoomInventory is not null;

        /// <summary>The player has the fame and the coins for it.</summary>
        internal bool CanBeRepaired => !isUnlocked && RoomInventory is { parentInventory: { } inventory } room
            && room.fameRequired <= ZTGameManager.CurrencyController.Fame
            && TradingManager.tradingObject?.GetProductByInventoryID(inventory.id, room.id)?.costAmmount <= ZTGameManager.CurrencyController.Coins;

        public RoomInventoryData? RoomInventory => InventoryDatabase.GetItemByID(roomInventoryId) as RoomInventoryData;

        public void SetUnlocked() => isUnlocked = true;

        public void SetRepaired() => isRepaired = true;

        public void SetCompleted() => isCompleted = true;

        public void SetDateToUnlock(DateTime start, DateTime finish)
        {
            dateToUnlock = finish.ToString(CultureInfo.CurrentCulture);
            startDateUnlock = start.ToString(CultureInfo.CurrentCulture);
        }

        public void ResetData()
        {
            isUnlocked = isRepaired = false;
            dateToUnlock = startDateUnlock = "";
        }

        private RoomData InTime()
        {
            var (start, end) = (DateText.Read(startDateUnlock), DateText.Read(dateToUnlock));
            if (!SavedDate.CorrectStay(ref start, ref end, Device.LocalNow)) return this;
            SetDateToUnlock(start, end);
            ZTGameManager.RoomsManager.SaveProgress();
            return this;
        }
    }
}
