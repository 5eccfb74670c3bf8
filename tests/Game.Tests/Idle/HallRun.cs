using Encore.Engine;
using Encore.Game.Tests.Screens;

namespace Encore.Game.Tests;

/// <summary>A player past the lessons in the academy, about to <see cref="Enter"/> the hall. Chance is the same in every run.</summary>
public abstract class HallRun : GameRun
{
    protected HallRun() => ScreenTable.EnterAcademy(Host);

    protected static DadaZererazo.ConcertManager Stage => DadaZererazo.ZTGameManager.ConcertManager;

    protected static DadaZererazo.MainHudController Hud => DadaZererazo.ZTGameManager.MainHudController;

    protected static DadaZererazo.CurrencyController Purse => DadaZererazo.ZTGameManager.CurrencyController;

    protected static ConcertData Venue => DadaZererazo.TheAcademy.Venue;

    /// <inheritdoc cref="HallTrip.Enter"/>
    protected void Enter(string id = "Hall", int idols = 2, int level = 0) => HallTrip.Enter(Host, id, idols, level);

    /// <summary>Nobody asks for anything from now on, unless the test says so.</summary>
    protected static void StopRequests()
    {
        DadaZererazo.ZTGameManager.SessionManager.StopSession();
        Stage.StopGeneratingRequest();
    }

    /// <summary>Moves the game's clock without frames, and gives the hall a moment to notice.</summary>
    protected void Skip(double minutes)
    {
        Host.LocalNow = Host.LocalNow.AddMinutes(minutes);
        Host.Run(1);
    }

    /// <summary>The pixel at which a place of the hall shows.</summary>
    protected static System.Numerics.Vector2 PixelOf(float x, float y) => Camera.Main!.WorldToScreen(new(x, y, 0));
}
