using System.Globalization;
using Encore.Engine;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game;

/// <summary>The end of a concert game: a video adds to the reward, and the way leads home.</summary>
public class PopupEndConcert : Component
{
    public required Label textReward, textRewartType;
    public required Button AdButton, ExitButton;
    public required Animator anim;

    /// <summary>What was collected, each in a row of its own.</summary>
    public required Label wonCoins, wonShards, wonFame;

    /// <summary>Lies on the shards when the present has brought one.</summary>
    public required SceneObject present;

    /// <summary>Says when it is paid, or how to collect something.</summary>
    public required Label note;

    /// <summary>Shows only while there are videos.</summary>
    public required SceneObject offer;

    /// <summary>Falls for whoever has collected something.</summary>
    public required SceneObject confetti;

    /// <summary>What a video adds, in per cent of the reward.</summary>
    public int extraPercent = 1;

    private int currentReward, extraReward;

    protected override void OnCreate()
    {
        AdButton.Clicked += AdClick;
        ExitButton.Clicked += ExitConcert;
    }

    protected override void OnUpdate()
    {
        if (Input.BackPressed && ExitButton.Interactable) ExitConcert();
    }

    public void ShowWinnings(ConcertEarnings won, bool withPresent)
    {
        (wonCoins.Text, wonShards.Text, wonFame.Text) = ("+" + Numbers.Plain(won.Coins), "+" + Numbers.Plain(won.Shards), "+" + Numbers.Plain(won.Fame));
        wonShards.Object.Parent!.Active = won.Shards > 0;
        present.Active = withPresent;
        confetti.Active = won != default;
        note.Text = won == default ? "@Concert_WinningsNone" : "@Concert_WinningsNote";
    }

    public void Init(int reward, CurrencyType type)
    {
        Object.Active = true;
        (currentReward, extraReward) = (reward, reward * extraPercent / 100);
        var (label, picture) = type switch
        {
            CurrencyType.Coins => ("Currency_Coins", "<sprite name=Coin>"),
            CurrencyType.Cash => ("Currency_Shards", "<sprite name=Diamons>"),
            CurrencyType.Exp => ("Label_Fame", "<sprite name=Star>"),
            _ => ("", ""),
        };
        if (label.Length > 0) textRewartType.Text = Localization.GetFormat("Concert_Extra", Localization.Get(label));
        textReward.Text = string.Create(CultureInfo.InvariantCulture, $"+{extraReward} {picture}");
        // Nobody sits through a video for nothing.
        offer.Active = extraReward > 0 && Zevra.Ads?.IsAdAvaible() == true;
        anim.Play("open");
        StrayTaps.KeepOff(Get<CanvasGroup>()!);
    }

    public void AdClick() => Zevra.Ads?.ShowVideoAd(WatchAd, "AD_ConcertReward");

    public void WatchAd(PlacementReward placement, bool value)
    {
        if (!value || !AdButton.Interactable) return;
        currentReward += extraReward;
        Scenes.Find<IConcertGame>()?.SetNewReward(currentReward);
        ExitConcert();
    }

    public void ExitConcert()
    {
        anim.Play("close");
        AdButton.Interactable = ExitButton.Interactable = false;
        Scenes.Find<IConcertGame>()?.ReturnToVizevaz();
    }
}
