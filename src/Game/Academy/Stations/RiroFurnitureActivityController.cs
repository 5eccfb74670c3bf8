using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol while it uses a piece of furniture.</summary>
public class RiroFurnitureActivityController : CharacterActivityController
{
    public RiroData? riroData;
    public InteractionFurniture? currentFurniture;

    public RiroData? RiroData => riroData;
    public RiroIdleRequest? Request => null;
    public InteractionFurniture? CurrentFurniture => currentFurniture;
    public InteractionTimer? Timer => null;
    public RiroInteractionController? RiroInteractionController => null;
    public PlaceableDecorationItemPivot? CurrentPivot => null;
    public DressCharacter? DressCharacter => characterDress;

    public void Init(RiroData idol, string activityName, InteractionFurniture? furniture, bool IsTutorial, bool fromRequest) { }

    public void SetCurrentPivot(PlaceableDecorationItemPivot pivot, bool front) { }

    public void RestCurrentFurniture() { }

    public void FinishStation(bool multiplyStation) { }

    public SceneObject? ReturnMainRiro(bool DestroyAndPlace, bool place) => null;

    public void ForceFreePivot(bool state) { }
}
