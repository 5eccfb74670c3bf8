using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>A place on the stage. A tap opens the selector; whoever is put here joins the venue's line-up, and dances and sings.</summary>
public class RiroConcertSlot : Component, IPointerClick
{
    private const string Resting = "Riro_Idle";
    private const float GainScale = 0.6f, GainRise = 0.25f;

    /// <summary>What an idol brings shows over its head.</summary>
    private const float GainHeight = 2.2f;

    /// <summary>The sign of a free place, the ring under a card that hovers, and where the figure goes.</summary>
    public required SceneObject iconFreeSlot, particleSelect, riroParent;
    public string[] riroAnimations = ["Riro_Dance", "Riro_DanceBooty", "Riro_Sing", "Riro_DanceHands"];
    public string SFX_Tap = "SFX_Tap", SFX_PlaceRiro = "SFX_Item_Place";

    private StageIdol? figure;
    private Routine? dancing, feedback;
    private SceneObject? risingGain;
    private bool hasEnded;

    public event Action? OnTapSlot;

    /// <summary>An idol has been placed.</summary>
    public event Action? OnChooseRiro;

    public RiroData? CurrentRiro { get; private set; }

    /// <summary>The idol's id, or 0.</summary>
    public int RiroID => CurrentRiro?.id ?? 0;
    public bool IsInUse => CurrentRiro is not null;

    private static ConcertManager Stage => ZTGameManager.ConcertManager;

    private static ConcertData Venue => Stage.StageController.ConcertData;

    protected override void OnCreate()
    {
        ZTGameManager.BonusTimeLoveUI.onStarBonus += DisableInteraction;
        ZTGameManager.BonusTimeLoveUI.onEndBonus += EnableInteraction;
    }

    protected override void OnDestroy()
    {
        ZTGameManager.BonusTimeLoveUI.onStarBonus -= DisableInteraction;
        ZTGameManager.BonusTimeLoveUI.onEndBonus -= EnableInteraction;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (ZTGameManager.BonusTimeLoveUI.isDoingEffect) return;
        OnTapSlot?.Invoke();
        SelectRiro();
    }

    /// <summary>Opens the selector for this place. One that is open already, and leaves the stage in view, turns to it.</summary>
    public void SelectRiro()
    {
        var selector = Zevra.PopUp!.IsAnyPopupOpen() ? Zevra.PopUp.Top as RiroSelectorPopup
            : ZTGameManager.MainHudController.CallModalPopupWithName<RiroSelectorPopup>("RiroSelector_popup_Incremental");
        Celebrate(SFX_Tap);
        selector?.SetCurrentSlot(this);
    }

    /// <summary>The player's choice: it takes the place of whoever stands here, and leaves its own if it had one.</summary>
    public void SelectRiro(ZiraReduvazo.RiroInventoryItemData newRiro, RiroData newRiroData)
    {
        // The selector may still have been open when the time ran out.
        if (hasEnded) return;
        // All places share the pool: one that went on counting would take the new idol's pop-up for its own.
        foreach (var place in Stage.StageController.RiroSlots) place.StopGains();
        ZTGameManager.ParticlesManager.StopBFDByTag(GiveCurrencyBFD.Tag);
        feedback = StartRoutine(ShowGains(newRiroData));
        if (CurrentRiro is { } old)
        {
            Withdraw(old);
            TheAcademy.Idols.TryMoveAtHomeData(old);
        }
        if (newRiroData.isInConcert) Withdraw(newRiroData);
        ZiraReduvazo.ZTGameManager.RequestManager.ComplateRequestByID(newRiroData.id, RequestTypes.Concert);

        Celebrate(SFX_PlaceRiro);
        SetData(newRiro, newRiroData);
        ToggleIsInSelect(false);
        OnChooseRiro?.Invoke();
        QXAnalyticsAdapter.SendEvent("Riro_Selected", new() { ["Name"] = newRiro.name });
        Stage.SaveProgress(fromInit: false);
    }

    /// <summary>Puts an idol on the place and books it for the venue's concert.</summary>
    public void SetData(ZiraReduvazo.RiroInventoryItemData data, RiroData userRiro)
    {
        riroParent.Active = true;
        figure ??= StageIdol.Put(userRiro, riroParent);
        figure.Get<DressCharacter>()!.WearIdol(data, userRiro.PersonalizationData);
        ResetPose();
        dancing?.Stop();
        dancing = StartRoutine(Dance());
        iconFreeSlot.Active = false;

        userRiro.MoveInConcert(Venue.ID, true);
        Stage.StageController.Book(userRiro.id, this);
        Venue.SaveConcertProgression();
        TheAcademy.Idols.SaveProgress();
        CurrentRiro = userRiro;
    }

    public void ClearSlot()
    {
        dancing?.Stop();
        iconFreeSlot.Active = true;
        riroParent.Active = false;
        CurrentRiro = null;
    }

    /// <summary>The music has ended.</summary>
    public void EndConcert()
    {
        if (!Object.ActiveInHierarchy) return;
        hasEnded = true;
        DisableInteraction();
        iconFreeSlot.Active = false;
        dancing?.Stop();
        ResetPose();
    }

    /// <summary>A card of the selector hovers over the place, or no longer does.</summary>
    public void ToggleIsInSelect(bool flag) => particleSelect.Active = flag;

    public void DisableInteraction() => Get<Collider>()!.Enabled = false;

    public void EnableInteraction() => Get<Collider>()!.Enabled = !hasEnded;

    public void ResetPose()
    {
        figure?.SetAnimation(Resting);
        figure?.Get<Animator>()!.Step(0);
    }

    private static void Withdraw(RiroData idol)
    {
        Venue.RemoveRiroInConcert(idol.id);
        Stage.RemoveRiroFromSlot(idol);
    }

    private void StopGains()
    {
        feedback?.Stop();
        risingGain?.StopTweens();
    }

    private void Celebrate(string sound)
    {
        Zevra.AudioManager?.PlaySFXByName(sound);
        ZTGameManager.ParticlesManager.PlayParticleNotPlaying(HallEffects.Tap, Object.WorldPosition);
    }

    private IEnumerator<Wait> Dance()
    {
        yield return Wait.EndOfFrame;
        while (true)
        {
            figure!.SetAnimation(Chance.Pick(riroAnimations));
            yield return Wait.Seconds(Chance.Range(5f, 9f));
        }
    }

    /// <summary>What the idol brings, one thing after the other: fans, coins, love and gems.</summary>
    private IEnumerator<Wait> ShowGains(RiroData idol)
    {
        GiveCurrencyBFD? gain = null;
        foreach (var (amount, type) in ((int, RewardType?)[])[(Stage.FansPerRiro(idol.GetFame()), null),
            (idol.GetCoins(), RewardType.Coins), (idol.GetLove(), RewardType.Love), (idol.GetShards(), RewardType.Shards)])
        {
            if (amount == 0) continue;
            if (gain is not null)
            {
                yield return Wait.Seconds(1);
                risingGain = gain.Object;
                risingGain.MoveInWorldTo(Object.WorldPosition + (GainHeight + 1) * Vector3.UnitY, GainRise, Easing.Linear);
                yield return Wait.Seconds(GainRise);
            }
            gain = GiveCurrencyBFD.Show(Object.WorldPosition + GainHeight * Vector3.UnitY, GainScale);
            if (type is { } currency) gain?.SetCurrencyReward(amount, currency);
            else gain?.SetFansFeedback(amount);
        }
    }
}
