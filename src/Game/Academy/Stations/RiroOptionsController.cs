using Encore.Engine;

namespace Encore.Game;

/// <summary>The menus over an idol in the academy.</summary>
public class RiroOptionsController : Component
{
    public static Action? onOpenOption;

    public delegate void OpenOptionsEvent();

    public delegate void MoveToStationEvent();

    public event OpenOptionsEvent? OnOpenOptions;
    public event MoveToStationEvent? OnMoveToStation;

    public bool AreOptionsOpen => false;
    public SceneObject? OptionsMenu => null;
    public RiroInteractionController? RiroInteractionController => null;

    public void OpenOptions() => OnOpenOptions?.Invoke();

    public void OpenMoveMenu() { }

    public void CloseOptions() { }

    public void CloseOptionsHard() { }

    public void CloseMoveMenu() { }

    public void DisableCloseOptions(bool disable) { }

    public void OpenRiroStats() { }

    public void OpenWorkStation() { }

    public void OpenTrainStation() { }

    public void OpenDressingMenu() { }

    public void OpenDressingMenuAvatar() { }

    public void RotateRiro() { }

    public void OpenStore() { }

    public void StoreIdole() { }

    public bool GoToStation(StationType type)
    {
        OnMoveToStation?.Invoke();
        return false;
    }

    public InteractionFurniture? MoveToFurniture(ActivityTag tag) => null;

    public void OpenQuickDisplayConsumables() { }
}
