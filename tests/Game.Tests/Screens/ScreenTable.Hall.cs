using Encore.Game.DadaZererazo;

namespace Encore.Game.Tests.Screens;

internal static partial class ScreenTable
{
    private static Screen[] Hall =>
    [
        new("Hall, empty", static host => HallTrip.Enter(host, idols: 0)),
        new("Hall, Park", static host => HallTrip.Enter(host, "Park")),
        new("Hall, Deck", static host => HallTrip.Enter(host, "Deck")),
        new("Hall, Dome", static host => HallTrip.Enter(host, "Dome", idols: 5)),
        InHall(ComplateStage_Popup.PopupName, static () =>
        {
            // The end waits until a note has been read.
            DadaZererazo.ZTGameManager.MainHudController.InfoNoteController.HidePopup();
            DadaZererazo.ZTGameManager.ConcertManager.StageComplate();
        }),
        new(TourFinale.PopupName, static host =>
        {
            HallTrip.Enter(host, "Dome", idols: 5, level: 12);
            DadaZererazo.ZTGameManager.MainHudController.CallModalPopupWithName(TourFinale.PopupName);
            host.Run(2);
        }),
        InHall(MapPopup.PopupName, static () => DadaZererazo.ZTGameManager.MainHudController.OpenMap()),
    ];

    /// <summary>A screen to which some steps lead from Encore Hall, where two idols play.</summary>
    private static Screen InHall(string name, params Action[] steps) => new(name, host =>
    {
        HallTrip.Enter(host);
        Steps(steps)(host);
    });
}
