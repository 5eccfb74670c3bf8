using Encore.Engine;

namespace Encore.Game.Tests.Screens;

internal static partial class ScreenTable
{
    private static Screen[] TapConcerts =>
    [
        new(Concert_Popup.PopupName + ", club", Steps(static () => Hud.OpenConcert(), static () => Find<Concert_Popup2>().OpenStages(), static () => TurnTo("Club"))),
        new("Heart Garden, at first", static host => PlayAt(host, "Garden", seconds: 0)),
        new("Heart Garden", static host => PlayAt(host, "Garden", seconds: 4)),
        new("Neon Club", static host => PlayAt(host, "Club", seconds: 14)),
        new("Neon Club, end", static host =>
        {
            PlayAt(host, "Club", seconds: 10);
            Find<ConcertGame>().FinishGame();
            host.Run(1);
        }),
        new("Academy, running show", static _ =>
        {
            var show = Shows.Venue("Club").ConcertSave;
            (show.availableClaim, show.ConcertDate) = (true, NTimeManager.CurrentTime.AddMinutes(3));
        }),
    ];

    private static void TurnTo(string venue)
    {
        var popup = Find<Concert_Popup>();
        while (popup.CurrentConcert!.ID != venue) popup.ToggleConcert(right: true);
    }

    private static void PlayAt(HeadlessHost host, string venue, float seconds)
    {
        host.Enter(Shows.Venue(venue), [.. ZTGameManager.UserIdolsManager.MyIdols.Select(static idol => idol.Entry)]);
        host.Play(seconds);
    }
}
