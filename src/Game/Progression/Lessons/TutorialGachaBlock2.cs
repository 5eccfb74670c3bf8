/*
 * Empties the roster and leads the player to draw a first idol from the planned banner. The
 * clearing has to come before Lead, whose goal is simply that the roster is no longer empty.
 * Afterwards Teach waits for the reveal to close, centres the camera on the newcomer and starts
 * the talk.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The player draws the first idol.</summary>
public sealed class TutorialGachaBlock2 : ZTTutorialBlock
{
    /// <summary>The only banner in the store meanwhile.</summary>
    public GachaData gachaTutorial => Plan.gachaTutorial!;

    private bool isIntroduced;

    protected override IEnumerator<Wait> Teach()
    {
        tutorialController.CleanInventory();
        foreach (var idol in Roster.MyIdols.ToList()) Roster.DestroyRiro(idol.id);
        Roster.CleanUserData();
        ZTGameManager.GachalDatabaseManager.gachaCount = 0;
        // Reset before the draw, since OpenDialogue may be called as soon as the idol is revealed.
        isIntroduced = false;
        yield return StartRoutine(Lead(static () => Roster.MyIdols.Count > 0, Next));
        // A missing or inactive contract screen also lets the lesson go on, so it cannot hang on a
        // call that does not come.
        yield return Wait.Until(() => isIntroduced || ZTGameManager.BFDManager.BFD_Contract is not { container.Active: true });
        FaceToFaceIdols();
        if (FirstIdol is { } newcomer) ZTGameManager.CameraController.Center(newcomer.Object.WorldPosition);
        yield return StartRoutine(Talk("Met"));
        Roster.SaveProgress();
        ZTAnalytics.Send("T_EndGacha");
    }

    /// <summary>The reveal of the new idol has closed.</summary>
    public void OpenDialogue(RiroInventoryItemData idol) => isIntroduced = true;

    private Hint? Next()
    {
        if (Scenes.Find<GatchaStore>() is not { } store) return IsAnyPopupOpen ? WayOut() : new Hint(Hud.BottomLayoutController.Shop.Object, "T_TapOnStoreButton");
        // Runs only while the store shows something other than this single banner.
        if (store.gachaItems is not [{ } only] || only.gachaData != gachaTutorial) store.InitOffert(gachaTutorial);
        return store.ButtonBuy is { } buy ? new Hint(buy.Object, "T_TapOnGacha") : null;
    }
}
