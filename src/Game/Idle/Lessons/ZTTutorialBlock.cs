using Encore.Engine;
using static Encore.Game.ZiraReduvazo.ZTTutorialController.HandsType;

namespace Encore.Game.DadaZererazo;

/// <summary>
/// A step of the hall's lesson. Like the academy's it is over when its routine is, and it looks at how things stand instead of
/// waiting for events: one whose goal is met already just ends.
/// </summary>
public abstract class ZTTutorialBlock : Component
{
    /// <summary>So long a note is left to be read before the hand comes.</summary>
    private const float NoteSeconds = 0.5f;

    public Action? onTrigger, onFinish;

    // Bonus time begins with two hands of its own.
    private readonly Leader leader = new(static () => TheAcademy.Lessons, static () => Bonus.ShowsHands);
    private bool isTriggered;
    private double noteSince;

    public bool Finished { get; private set; }

    protected static MainHudController Hud => ZTGameManager.MainHudController;
    protected static StoresManager Stores => ZTGameManager.StoresManager;
    protected static BonusTimeLoveUI Bonus => ZTGameManager.BonusTimeLoveUI;
    protected static ConcertStageController Stage => ZTGameManager.ConcertManager.StageController;
    protected static StoreController FirstStand => Stores.Stores.OfType<StoreController>().First();
    protected static bool IsAnyPopupOpen => Zevra.PopUp?.IsAnyPopupOpen() == true;
    protected static bool IsAnybodyOnStage => Array.Exists(Stage.RiroSlots, static place => place.IsInUse);

    public virtual void OnTrigger()
    {
        if (isTriggered) return;
        isTriggered = true;
        ZTGameManager.TransitionController.OnReturnToVizevaz += Stop;
        onTrigger?.Invoke();
        StartRoutine(Run());
    }

    /// <summary>Only the first call counts.</summary>
    public virtual void OnFinish()
    {
        if (Finished) return;
        Finished = true;
        Stop();
        onFinish?.Invoke();
    }

    protected abstract IEnumerator<Wait> Teach();

    /// <summary>Stops listening and gives back what the block has kept from the player, however it ends.</summary>
    protected virtual void Restore()
    {
    }

    /// <inheritdoc cref="Leader.Lead"/>
    protected Routine Lead(Func<bool> isReached, Func<Hint?> next) => StartRoutine(leader.Lead(isReached, next));

    /// <summary>For something outside popups: whoever has strayed into one is led out first.</summary>
    protected static Hint? InHall(Hint? hint) => IsAnyPopupOpen ? Leader.WayOut() : hint;

    /// <summary>As <see cref="InHall"/>, but it can wait: bonus time is the player's.</summary>
    protected static Hint? OutsideBonus(Hint? hint) => InHall(Bonus.isDoingEffect ? null : hint);

    /// <summary>Of the HUD only the money and the heart meter.</summary>
    protected static void ShowOnlyEarnings()
    {
        Hud.EnableHUD(false);
        Hud.Currencies.Active = Hud.Bonus.Active = true;
    }

    /// <summary>Shows a note, which the next press closes.</summary>
    protected void ShowNote(string key)
    {
        Hud.InfoNoteTutorialController.ShowPopup(key, null);
        noteSince = Time.Now;
    }

    protected Hint? ToNote(bool shade) =>
        Time.Now - noteSince < NoteSeconds ? null : new Hint(Hud.InfoNoteTutorialController.tmpro!.Object.Parent!, Hand: Select, Shade: shade);

    /// <summary>Null while it is still in the air.</summary>
    protected static Hint? ToDrop(RewardTapper? drop, bool shade) =>
        drop is { isTappable: true, shadow.Active: true } ? new Hint(drop.area.Object, Hand: Select, Shade: shade) : null;

    /// <summary>The way to the next purchase: the main button, or a coin while it is too dear.</summary>
    protected static Hint? ToPurchase()
    {
        if (Stores.CanUpgrade) return new Hint(Stores.mainButton!.Button.Object, Hand: Select, Shade: false);
        var coins = Scenes.FindAll<RewardTapper>().FindAll(static drop => drop.Type == RewardType.Coins && drop.timeAlive < drop._lifetime && ToDrop(drop, false) is not null);
        return ToDrop(coins.MaxBy(static coin => coin.timeAlive), shade: false);
    }

    private IEnumerator<Wait> Run()
    {
        yield return StartRoutine(Teach());
        OnFinish();
    }

    private void Stop()
    {
        ZTGameManager.TransitionController.OnReturnToVizevaz -= Stop;
        StopAllRoutines();
        leader.PointAt(null);
        Restore();
    }
}
