using Encore.Engine;
using Encore.Game.DadaZererazo;

namespace Encore.Game.Tests;

/// <summary>A player in the hall, on the way to its shop. The concert lasts for days, so that the clock can be put forward.</summary>
public abstract class ShopRun : HallRun
{
    protected ShopRun()
    {
        TheAcademy.Concerts.ConcertDatas.Single(static venue => venue.ID == "Hall").concertDuration = 5000;
        Enter();
    }

    protected static IdleStorePopup Shop => Scenes.Find<IdleStorePopup>()!;

    protected static IdolsManager Cards => DadaZererazo.ZTGameManager.IdolsManager;

    protected static BFD_Idle_Gacha Reveal => Scenes.Find<BFD_Idle_Gacha>()!;

    protected void Open(int page)
    {
        Press(Hud.Shop!);
        Press(Shop.Tabs.Buttons[page]);
    }

    protected void Close() => Press(Shop._closeButton!);

    protected void Press(Button button)
    {
        Host.Click(button.Object);
        Host.Run(0.5f);
    }

    /// <summary>Taps through a card's reveal, until the shop is back.</summary>
    protected void SkipReveal()
    {
        Host.Run(0.7f);
        Press(Reveal.ButtonSkip);
        Press(Reveal.ButtonSkip);
        Host.Run(0.6f);
        SkipEvolutions();
    }

    /// <summary>Taps through them, and answers whose cards have evolved.</summary>
    protected List<string> SkipEvolutions()
    {
        var shown = new List<string>();
        while (Zevra.PopUp!.Top is BFD_Idle_Evolve evolution)
        {
            shown.Add(evolution.Show.textName.Text);
            Assert.True(Host.RunUntil(() =>
            {
                evolution.TryClose();
                return Zevra.PopUp.Top != evolution;
            }, 10));
        }
        Host.Run(0.6f);
        return shown;
    }

    protected void Pass(TimeSpan time)
    {
        Host.LocalNow += time;
        Host.Run(0.6f);
    }
}
