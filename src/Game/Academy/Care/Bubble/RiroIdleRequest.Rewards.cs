using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// What fulfils a wish, and what the idol gives for it. These steps run on the manager, so that they end even if the idols are
// hidden meanwhile.
public partial class RiroIdleRequest
{
    /// <summary>The part of the window's height that a reveal takes is the same at any zoom.</summary>
    private const float RevealSize = 1.5f;

    /// <summary>From an idol's feet.</summary>
    internal static readonly Vector3 Mouth = new(0, 0.95f, 0);

    /// <summary>Until the number over the head has counted and been seen.</summary>
    private const float RevealSeconds = 1;

    private Routine? corutineBFDLove, eating;

    /// <summary>The idol eats or rejoices: its wish is about to count as fulfilled.</summary>
    internal bool IsServed => IsLoving || IsEating;

    private bool IsEating => eating is { IsRunning: true };

    private bool IsLoving => corutineBFDLove is { IsRunning: true };

    /// <summary>A quick player has the tray open again: the end of the last meal must neither speak nor turn the camera away.</summary>
    private static bool IsNextMealServed => Scenes.Find<Appetite>() is not null;

    /// <summary>The wish that shows is fulfilled.</summary>
    public void ComplateRequest(bool ignoreAnimationTrigger)
    {
        if (!ignoreAnimationTrigger) Exit();
        HideSoon();
        if (data?.Entry is not { } idol) Log.Info("Ruzu null");
        else if (!IsLesson && currentRequest is { } wish)
            ZTAnalytics.Send("Complete_Request", new() { ["Ruzu"] = idol.Name, ["RequestType"] = wish.request.Type.ToString() });
        ResetBubble();
        onFinishRequest?.Invoke();
    }

    /// <summary>Reports the wish that shows as fulfilled and goes on to the next one.</summary>
    public void ResetBubble()
    {
        canOpen = false;
        OnClickRequest = null;
        if (currentRequest is not { } wish) return;
        currentRequest = null;
        myRequests.Remove(wish);
        Manager.ComplatedRequest(wish.request, true);
        if (myRequests.Count > 0 && Object.ActiveInHierarchy) Delay(SetBubble, NextSeconds);
    }

    public void GiveRequestConsumable(int consumableID, Action? CallToEnd)
    {
        DesactiveRequest();
        eating = Manager.StartRoutine(EatCoroutine(consumableID, CallToEnd));
    }

    public void GiveRequestFurniture(int FurnitureID)
    {
        if (currentRequest?.request.Type != RequestTypes.Furniture || data is not { } idol) return;
        // The store has closed in this very frame, and nobody says thanks in the middle of a talk.
        Manager.ToggleRequestOpen(false);
        if (idol.GiveFurniture(FurnitureID) && !idol.IsFullyLoved)
        {
            var (count, required) = (idol.loveCount + 1, idol.GetLoveRequired());
            GiveLove(count, required, idol.GiveLove(1), 0.75f);
            return;
        }
        ComplateRequest(false);
        CallComplateDialog();
    }

    public void GiveLevelUp() => GiveEnvolve();

    public void GiveEnvolve()
    {
        ComplateRequest(false);
        CallComplateDialog();
    }

    /// <summary>Shows love that the idol has gained already.</summary>
    public void GiveLove(int loveCount, int loveRequired, bool LevelUp, float Wait)
    {
        if (!IsLoving) corutineBFDLove = Manager.StartRoutine(GiveLoveBFD(loveCount, loveRequired, LevelUp, Wait));
    }

    private IEnumerator<Wait> EatCoroutine(int consumableID, Action? CallToEnd)
    {
        // A meal is no ear for a story.
        var wish = currentRequest is { request.Type: not RequestTypes.Story } ? currentRequest : null;
        var isWish = wish is not null;
        try
        {
            yield return Wait.EndOfFrame;
            if (IsRemoved || data is not { } idol) yield break;
            ZTGameManager.ParticlesManager.PlayParticleInPos(VFXFood, Object.WorldPosition + Mouth);
            ZTAnalytics.Send("Riro_Fed");
            Act("Riro_Eat", 1.6f);
            var isFavorite = idol.GiveConsumable(consumableID);
            // The food is gone, and the idol or the program may be as well before the thanks.
            if (wish is not null) Manager.ComplatedRequest(wish.request, true);
            riroInteraction?.Flowchart?.SetBooleanVariable("FavoriteFood", isFavorite);
            // Whatever was wished for, the thanks are for food.
            riroInteraction?.Flowchart?.SetIntegerVariable("TypeChat", 2);
            if (isFavorite) ZTAnalytics.Send("Favorite_Riro_food_Given", new() { ["Ruzu"] = riroInventoryData?.Name ?? "", ["Consumable"] = consumableID });
            // At full love nothing rises: a favourite is thanked for like any other food.
            var addsLove = isFavorite && !idol.IsFullyLoved;
            if (addsLove) GiveFavorite(isWish, idol);
            if (IsLesson)
            {
                ComplateRequest(false);
                RequestLesson.Current?.LoveThatFoodDialog();
            }
            else if (!addsLove)
            {
                yield return Wait.Seconds(0.5f);
                if (IsRemoved) yield break;
                CallComplateDialog();
                yield return Wait.Seconds(0.5f);
                if (IsRemoved) yield break;
                if (isWish && currentRequest == wish) ComplateRequest(false);
                else if (currentRequest is not null) ReOpenRequestBubble();
                yield return Wait.Seconds(0.5f);
                if (isWish && riroInteraction.IsAlive()) Manager.CareCompleted(riroInteraction);
            }
            CallToEnd?.Invoke();
        }
        finally
        {
            if (!IsLoving) LookBack();
        }
    }

    private void GiveFavorite(bool isWish, RiroData idol)
    {
        if (isWish) ComplateRequest(false);
        var (count, required) = (idol.loveCount + 1, idol.GetLoveRequired());
        var rises = idol.GiveLove(1);
        if (isWish && !rises) onFinishLoveBfd = () => Manager.CareCompleted(riroInteraction!);
        GiveLove(count, required, rises, 0);
    }

    private IEnumerator<Wait> GiveLoveBFD(int loveCount, int loveRequired, bool LevelUp, float pause)
    {
        // By the end another wish may show, which nobody has fulfilled.
        var wish = currentRequest;
        var level = data!.loveLevel - (LevelUp ? 1 : 0);
        // A screen that closes hands the HUD back.
        yield return Wait.Until(static () => Zevra.IsSceneInView);
        ZTGameManager.MainHud.DisableInteraction();
        Exit();
        yield return Wait.Seconds(pause);
        if (!IsRemoved)
        {
            var reveal = Reveal("GiveCurrencyBFD")?.Get<GiveCurrencyBFD>();
            if (reveal is not null)
            {
                reveal.LoveLevel.Text = Numbers.Plain(level);
                reveal.SetLoveReward(loveCount, loveRequired);
                ZTGameManager.CameraController.Visit((Object.WorldPosition + reveal.Object.WorldPosition) / 2);
                ZTGameManager.ParticlesManager.PlayParticleInPos("VFX_Love", Object.WorldPosition + 2.2f * Mouth);
            }
            yield return Wait.Seconds(RevealSeconds / 2);
            Act("Riro_Cheer", 2);
            yield return Wait.Seconds(RevealSeconds / 2);
            if (LevelUp)
            {
                Zevra.AudioManager?.PlaySoundOneShotByName(SFX_LoveUp);
                // The badge takes its place.
                reveal?.Rise(speed: 10);
                Reveal("VFX_LoveUp");
                Zevra.AudioManager?.PlaySoundOneShotByName("SFX_SpeedUp3");
                yield return Wait.Seconds(1);
            }
        }
        if (!IsLesson && !IsRemoved)
        {
            CallComplateDialog();
            yield return Wait.Seconds(0.5f);
        }
        ZTGameManager.MainHud.EnableInteraction();
        LookBack();
        corutineBFDLove = null;
        if (!IsRemoved) EndReveal(wish);
    }

    private void EndReveal(RiroRequest? wish)
    {
        if (IsLesson)
        {
            HideSoon();
            return;
        }
        if (wish is { request.Type: not RequestTypes.Story } && wish == currentRequest) ComplateRequest(false);
        GenerateRequests();
        var finished = onFinishLoveBfd;
        onFinishLoveBfd = null;
        finished?.Invoke();
    }

    /// <summary>The idol rises as far as it can. Somebody who has risen elsewhere meanwhile has nothing to celebrate again.</summary>
    private IEnumerator<Wait> LevelUpEnumerator()
    {
        ComplateRequest(true);
        if (data is not { } idol || !idol.CanLevelUp()) yield break;
        Zevra.AudioManager?.PlaySFXByName("01-bfd-lvlup-bubblepop");
        yield return Wait.Seconds(0.35f);
        Zevra.AudioManager?.PlaySFXByName("02-bfd-lvlup-star-up");
        yield return Wait.Seconds(0.65f);
        yield return Wait.Until(static () => ZTGameManager.MainHud.IsInView);
        // A trip to a stage has read the records anew.
        data = ZTGameManager.UserIdolsManager.GetUserRiroDataByInventoryID(idol.id);
        if (data?.CanLevelUp() == true) RequestEndCaller.Rise(this);
    }

    /// <summary>Shows something over hair and hats, with room for the bar that may hang below it.</summary>
    internal SceneObject? Reveal(string tag)
    {
        const float HeadHeight = 1.95f, BarBelow = 1.25f;
        var scale = RevealSize * ScreenSized.UnitsPerPixel / WorldReveal.Unit;
        return ZTGameManager.ParticlesManager.PlaceBDF(tag, Object.WorldPosition + new Vector3(0, HeadHeight + BarBelow * scale, 0), scale);
    }

    private static void LookBack()
    {
        if (!IsNextMealServed) ZTGameManager.CameraController.LookBack();
    }

    private void HideSoon()
    {
        CancelDelayed(DesactiveRequest);
        if (Object.ActiveInHierarchy) Delay(DesactiveRequest, HideSeconds);
    }

    private void Act(string clip, float seconds) => (riroInteraction?.CharacterActivityController as RiroActivityController)?.Act(clip, seconds);
}
