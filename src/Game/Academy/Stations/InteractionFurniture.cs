using Encore.Engine;

namespace Encore.Game;

/// <summary>Furniture that idols use: to train, to work, or to rest on.</summary>
public class InteractionFurniture : Component
{
    public StationType type = StationType.None;
    public PlaceableDecorationItemController? placeableDeco;
    public List<RiroFurnitureActivityController> currentIdolsActivities = [];
    public Action? onFinishFurniture;

    public delegate void FinishCare(RiroInteractionController idol);

    /// <summary>Raised when a plain stay finishes, then cleared.</summary>
    public FinishCare? OnFinishCare;

    public bool IsBussy => false;
    public bool IsAvailable => false;
    public bool IsFront => true;
    public SceneObject? PlacePosition => null;
    public List<RiroFurnitureActivityController> CurrentIdolsActivity => currentIdolsActivities;
    public StationType Type => type;
    public PlaceableDecorationItemController? PlaceableDeco => placeableDeco;
    public EditableRoom? CurrentRoom => null;

    public void TakePlace() { }

    public SceneObject? GenerateActivity(RiroData idol, bool fromRequest, bool IsTutorial, int tutorialDuration) => null;

    public void InitStation(bool Initial, RiroFurnitureActivityController riroActivity, bool IsTutorial, bool IsRequest) { }

    public PlaceableDecorationItemPivot? GetFreePivot(SceneObject idol) => null;

    public void InitFurniture(DressCharacter character) { }

    public void FinishInteraction() { }

    public void FinishInteractionNoneType() { }

    public void ExitFurniture(RiroFurnitureActivityController activity) { }

    public void InteractWithRiro() { }

    public void StopInteractionAnim() { }

    public void ChangeType(StationType newType) => type = newType;
}
