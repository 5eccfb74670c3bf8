using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

public partial class RoomsManager
{
    /// <summary>All rooms that have ever been seen, in that order.</summary>
    public class UserRoomsData
    {
        public List<RoomData> rooms = [];

        public List<RoomData> Rooms => rooms;
        public int UnlockedRooms => rooms.Count(static room => room.isCompleted);

        public RoomData? GetRoom(int id) => rooms.Find(room => room.roomInventoryId == id);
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

        /// <summary>A repair that starts only later began while the clock was ahead. It begins anew, as long as before.</summary>
        private RoomData InTime()
        {
            var (start, end) = (DateText.Read(startDateUnlock), DateText.Read(dateToUnlock));
            if (SavedDate.Excess(start - Device.LocalNow, TimeSpan.Zero) is not { Ticks: > 0 } excess) return this;
            SetDateToUnlock(start - excess, end - excess);
            ZTGameManager.RoomsManager.SaveProgress();
            return this;
        }
    }
}
