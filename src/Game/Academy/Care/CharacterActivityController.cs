using System.Numerics;

namespace Encore.Game;

/// <summary>A live character of the academy: its facing, its movement and what it wears.</summary>
public class CharacterActivityController : NActivityController
{
    public DressCharacter? characterDress;
    public List<DressData> dressPersonalization = [];
    public DressVisualPersonalization? dataPersonalization;
    public RiroOrientation currentOrientation;
    public RiroInteractionController? riroInteraction;

    public bool ShouldAuotInteract { get; private set; } = true;

    public virtual void Init() { }

    public void SetOrientation(RiroOrientation orientation) => currentOrientation = orientation;

    public void CycleCharacterOrientation() { }

    public void FaceToRiro(Vector3 other) { }

    public void ResetAutoInteract() => ShouldAuotInteract = true;

    public void SetAnimation(string name) { }

    public void LoadVisualConfiguration(DressVisualData outfit) { }

    public void LoadPersonalization(string json) { }

    public void AddDressPersonalization(DressData item) { }

    public void SavePersonalization(RiroData idol) { }
}
