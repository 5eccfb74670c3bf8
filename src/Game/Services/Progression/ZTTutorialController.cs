using System.Numerics;
using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>The first lessons. Until they are written, the academy starts with all of them finished.</summary>
public class ZTTutorialController : Component
{
    private static readonly string[] FirstIdols = ["Inventory/Idols/Pia", "Inventory/Idols/Honey"];

    /// <summary>Seconds in which the academy is seen before it asks anything.</summary>
    private const float FirstGlance = 1;

    public enum HandsType { Select, Down }

    public Dictionary<TutorialKeys, Component> tutorialBlocks = [];
    public SceneObject? tutorialCanvas, background, avatarSpawnPos;

    private Routine? beginning;

    public static event Action? OnFinishTutorial;

    public static bool Finished => TutorialManager.Finished(TutorialKeys.End);
    public static bool RequestFinished => TutorialManager.Finished(TutorialKeys.Request);
    public static bool ConcertFinished => TutorialManager.Finished(TutorialKeys.Concert);
    public static bool DecorateFinished => TutorialManager.Finished(TutorialKeys.Decorate);
    public static bool GachaFinished => TutorialManager.Finished(TutorialKeys.Gacha);
    public static bool RepairFinished => TutorialManager.Finished(TutorialKeys.Repair);

    /// <summary>As <see cref="Finished"/>, asked of the controller itself.</summary>
    public bool AllRequestFinished => Finished;

    /// <summary>In place of the first lesson, new players say who they are, and are given two idols and something to feed them.</summary>
    public void Initialize()
    {
        beginning?.Stop();
        beginning = StartRoutine(Begin());
    }

    private static IEnumerator<Wait> Begin()
    {
        yield return Wait.Until(ZTGameManager.AreRoomsFurnished);
        if (ZTGameManager.UserIdolsManager.MyIdols.Count == 0) Welcome();
        yield return Wait.Until(static () => !ZTGameManager.MainHud.Transition.IsTransitioning);
        if (ZTGameManager.UserIdolsManager.PlayerAvatar?.AvatarData is not { myName: "" }) yield break;
        yield return Wait.Seconds(FirstGlance);
        yield return Wait.Until(static () => Zevra.PopUp?.IsAnyPopupOpen() != true);
        ZTGameManager.MainHud.OpenTutorialDressing();
    }

    private static void Welcome()
    {
        foreach (var food in ZTGameManager.ConsumablesDatabaseManager.ConsumablesInventory.Items.Take(6)) food.SetAmount(2);
        foreach (var idol in FirstIdols) ZTGameManager.UserIdolsManager.UnlockRiroByInventory(Assets.Load<RiroInventoryItemData>(idol));
        ZTGameManager.UserIdolsManager.SetIdolsInGroup();
        ZTGameManager.ProgressPassManager.AssignFirstDailyQuests();
        OnFinishTutorial?.Invoke();
    }

    public void UpdateCamera() { }

    public SceneObject? SetHand(HandsType hand, Vector3 position, bool background) => null;

    public void ResizeBackground(float width, float height) { }

    public void TurnOffHand() { }
}
