using Encore.Engine;

namespace Encore.Game;

/// <summary>The lock of a room that is not open yet: asks for fame, then for a repair, and makes room for the room itself.</summary>
public partial class UnlockRoomController : Component
{
    public bool isDebugEnabled;
    public string fameGuid = SaveVariables.Fame;
    public required RoomInventoryData room;

    /// <summary>Sells the repair.</summary>
    public required NStoreObject store;
    public ProductObject? product;
    public RoomsManager.RoomData? roomData;

    /// <summary>What the sign shows, one at a time; the alert lies on the repair.</summary>
    public required SceneObject alert, locked, repair, timer, ad, done;
    public required Label fameRequiredText, costText, timerText;
    public required SceneObject costIcon;
    public required Button repairButton;
    public required Image fillTimer;

    /// <summary>The number of the room's activity.</summary>
    public int roomIdReference;
    public PopupUnlockRoomPurchase? popupUnlockRoomPurchase;

    public int CurrentFame => SaveManager.GetPersistentVariable(fameGuid, 0);
    public RoomInventoryData Room => room;
    public NStoreObject Store => store;
    public RoomsManager.RoomData? RoomData => roomData;
    public SceneObject LockedGameObject => locked;
    public SceneObject RepairGameObject => repair;
    public Button RepairButton => repairButton;
    public SceneObject TimerGameObject => timer;
    public SceneObject DoneGameObject => done;
    public SceneObject Ad => ad;

    private static RoomsManager Rooms => ZTGameManager.RoomsManager;

    protected override void OnEnable()
    {
        Trace("Enabled this " + Name);
        SetActiveObjects(false, false, false, false);
        // Stories also show the grounds without an academy on them.
        if (ZTGameManager.Instance is not { currencyController: { } purse }) return;
        purse.onLevelUp += CheckStatusOfRoom;
        ZTTutorialController.OnFinishTutorial += CheckStatusOfRoom;
        product = GetProduct();
        StartRoutine(WaitForRooms());
    }

    protected override void OnStart() => DecorationManager.Instance?.SwitchEditMode += SwitchEditMove;

    protected override void OnDisable()
    {
        Trace("Removed this " + Name);
        ZTTutorialController.OnFinishTutorial -= CheckStatusOfRoom;
        if (ZTGameManager.Instance is not { } game) return;
        game.currencyController?.onLevelUp -= CheckStatusOfRoom;
        game.decorationManager?.SwitchEditMode -= SwitchEditMove;
        game.roomsManager?.RemoveRoom(this);
    }

    private IEnumerator<Wait> WaitForRooms()
    {
        yield return Wait.Until(static () => Rooms.DataLoaded);
        Trace($"Add room {Name} to roomsManager");
        roomData = Rooms.EnableRoom(this, room);
        CheckStatusOfRoom();
    }

    /// <summary>Shows what the room needs next. An open room takes the place of its lock.</summary>
    public void CheckStatusOfRoom()
    {
        if (!this.IsAlive() || roomData is null) return;
        alert.Active = false;
        if (!roomData.IsUnlocked)
        {
            // A lesson may have taken the repair back.
            countdown?.Stop();
            if (ZTTutorialController.Finished) ShowWhatIsNeeded();
            else SetActiveObjects(false, false, false, false);
        }
        else if (roomData.IsCompleted)
        {
            Trace($"Room completed {room.id} {room.GetAmount()}");
            // The room outlives a change of its grounds.
            if (!ZTGameManager.DecorationManager.RoomsInHouse.Exists(r => r.Activity?.Id == roomIdReference)) InstantiateRoom(roomIdReference);
            Object.Remove();
        }
        else if (roomData.IsRepaired)
        {
            Rooms.RemoveRoom(this);
            RepairRoom();
        }
        else
        {
            StartRepair();
        }
    }

    /// <summary>As <see cref="CheckStatusOfRoom"/>, for the lesson that repairs the room.</summary>
    public void ChangeStatusFromTutorial()
    {
        if (roomData is not { } data) return;
        if (!data.IsUnlocked)
        {
            ShowWhatIsNeeded();
        }
        else if (!data.IsRepaired)
        {
            StartRepair();
        }
        else
        {
            Rooms.RemoveRoom(this);
            Trace("Destroyed");
            Object.Remove();
        }
    }

    private void ShowWhatIsNeeded()
    {
        var hasFame = CurrentFame >= room.fameRequired;
        alert.Active = hasFame;
        SetActiveObjects(!hasFame, hasFame, false, false);
    }

    public void SetActiveObjects(bool locked, bool repair, bool timer, bool done)
    {
        this.locked.Active = locked;
        this.repair.Active = repair;
        this.timer.Active = timer;
        this.done.Active = done;
        SetLabels(locked, repair);
    }

    public void SetLabels(bool locked, bool repair)
    {
        if (locked) fameRequiredText.Text = Numbers.Plain(room.fameRequired);
        if (!repair) return;
        costText.Text = Prices.Text(Cost);
        costIcon.Active = Cost > 0;
    }

    /// <summary>Brings the room itself to life.</summary>
    public SceneObject InstantiateRoom(int id)
    {
        ActivitiesLoader.GenerateRoom(id, out var generated);
        return generated;
    }

    public ProductObject? GetProduct() =>
        room.parentInventory is { } inventory ? store.GetProductByInventoryID(inventory.id, room.id, out _) : null;

    private int Cost => product?.costAmmount ?? 0;

    /// <summary>The player has the fame and the coins for it.</summary>
    internal bool CanBeRepaired => repair.Active && Cost <= ZTGameManager.CurrencyController.Coins;

    /// <summary>No signs while the player decorates.</summary>
    private void SwitchEditMove(bool isDecorating) => locked.Parent!.Active = !isDecorating;

    private void Trace(string message)
    {
        if (isDebugEnabled) Log.Info(message);
    }
}
