using Encore.Engine;

namespace Encore.Game;

/// <summary>The tasks: today's quests on the first page, the stage of the road to fame on the last one.</summary>
public class ProgressPassPopup : ModalWithClosePopup
{
    public required SceneObject sectionsParent;
    public required PageTurner pages;
    public required Choice tabs;
    public int sectionsCount;

    /// <summary>What flies up when new quests are paid for. The offer itself is gone by then.</summary>
    public ParticleEmitter[] spendEffects = [];

    /// <summary>Falls over the last words of the road to fame, when they are read for the first time.</summary>
    public required ParticleEmitter confetti;

    public bool isMovingScroll => pages.IsMoving;

    public override void Open()
    {
        base.Open();
        sectionsCount = sectionsParent.Children.Count;
        pages.Place = 0;
    }

    public void SwitchToTab(int tab) => SwitchTabFloat(tab);

    public void SwitchTabFloat(float tab) => pages.SlideTo(tab > 0 ? tab / (sectionsCount - 1) : 0);

    public void SwitchToEnd()
    {
        Log.Info("Should move");
        pages.SlideTo(1);
    }

    /// <summary>The player has come to the end of the road.</summary>
    public void Celebrate()
    {
        pages.Place = 1;
        confetti.Play();
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Level_Up_Unlock");
    }

    /// <summary>Offers new daily quests in place of today's.</summary>
    public void ShowRefreshOffer()
    {
        if (Zevra.PopUp is not { } stack || stack.GetPopup<AdRefreshMissionsPopup>(nameof(AdRefreshMissionsPopup)) is not { } offer) return;
        offer.spendEffects = spendEffects;
        offer.SetOnAccept(stack.PopPresentedNavigationItem);
        offer.SetonClose(() =>
        {
            Log.Info("Close popup ");
            stack.PopPresentedNavigationItem();
        });
        stack.PresentNavigationItem(offer);
    }

    public void ClosePopUp() => OnCloseButton();

    protected override void OnStart()
    {
        base.OnStart();
        pages.View.Scrolled += ShowTab;
        tabs.Changed = SwitchToTab;
    }

    private void ShowTab() => tabs.SetSilently((int)MathF.Round(pages.Place * (sectionsCount - 1)));
}
