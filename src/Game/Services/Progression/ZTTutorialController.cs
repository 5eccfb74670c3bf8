using System.Numerics;
using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>The first lessons. Until they are written, the academy starts with all of them finished.</summary>
public class ZTTutorialController : Component
{
    public enum HandsType { Select, Down }

    public Dictionary<TutorialKeys, Component> tutorialBlocks = [];
    public SceneObject? tutorialCanvas, background, avatarSpawnPos;

    public static event Action? OnFinishTutorial;

    public static bool Finished => true;
    public static bool RequestFinished => true;
    public static bool ConcertFinished => true;
    public static bool DecorateFinished => true;
    public static bool GachaFinished => true;
    public static bool RepairFinished => true;

    /// <summary>As <see cref="Finished"/>, asked of the controller itself.</summary>
    public bool AllRequestFinished => Finished;

    public void Initialize() => OnFinishTutorial?.Invoke();

    public void UpdateCamera() { }

    public SceneObject? SetHand(HandsType hand, Vector3 position, bool background) => null;

    public void ResizeBackground(float width, float height) { }

    public void TurnOffHand() { }
}
