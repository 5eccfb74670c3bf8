using System.Globalization;
using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>The older form of a room, as an entry of a table. What the player has of a room is in <see cref="RoomsManager.RoomData"/>.</summary>
public class RoomData : DataAsset
{
    public int itemInventoryID, fameRequired;
    public bool isUnlocked, isRepaired;
    public string dateToUnlock = "";

    public int ItemInventoryID => itemInventoryID;
    public int FameRequired => fameRequired;
    public bool IsUnlocked => isUnlocked;
    public bool IsRepaired => isRepaired;

    /// <summary>The earliest date while there is none.</summary>
    public DateTime DateToUnlock
    {
        get
        {
            Log.Info($"{Name} {dateToUnlock}");
            return DateText.Read(dateToUnlock);
        }
        set => dateToUnlock = value.ToString(CultureInfo.CurrentCulture);
    }
}
