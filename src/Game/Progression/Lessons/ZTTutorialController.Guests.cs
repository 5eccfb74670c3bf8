using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

// Players for whom the lessons count as finished from the start.
public partial class ZTTutorialController
{
    private static readonly string[] FirstIdols = ["Inventory/Idols/Pia", "Inventory/Idols/Honey"];

    /// <summary>Seconds in which the academy is seen before it asks anything.</summary>
    private const float FirstGlance = 1;

    private Routine? beginning;

    /// <summary>They still say who they are, and are given two idols and something to feed them.</summary>
    internal void WelcomeWithoutLessons()
    {
        beginning?.Stop();
        beginning = StartRoutine(Begin());
    }

    private static IEnumerator<Wait> Begin()
    {
        yield return Wait.Until(ZTGameManager.AreRoomsFurnished);
        if (!Finished) yield break;
        if (ZTGameManager.UserIdolsManager.MyIdols.Count == 0) Welcome();
        yield return Wait.Until(static () => !ZTGameManager.MainHud.Transition.IsTransitioning);
        if (ZTGameManager.UserIdolsManager.PlayerAvatar?.AvatarData is not { myName: "" }) yield break;
        yield return Wait.Seconds(FirstGlance);
        yield return Wait.Until(static () => ZTGameManager.MainHud.IsFree);
        ZTGameManager.MainHud.OpenTutorialDressing();
    }

    private static void Welcome()
    {
        foreach (var food in ZTGameManager.ConsumablesDatabaseManager.ConsumablesInventory.Items.Take(6)) food.SetAmount(2);
        foreach (var idol in FirstIdols) ZTGameManager.UserIdolsManager.UnlockRiroByInventory(Assets.Load<RiroInventoryItemData>(idol));
        ZTGameManager.UserIdolsManager.SetIdolsInGroup();
        ZTGameManager.ProgressPassManager.AssignFirstDailyQuests();
        RaiseFinished();
    }
}
