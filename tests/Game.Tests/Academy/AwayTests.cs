/*
 * Checks which notifications are planned when the game is paused and how many songs pass between
 * advertisements. Both tests replace the platform side with a recorder, Planned or Pictures, which
 * is set on Zevra.Instance and added to the scene. Pausing the host then makes the game plan its
 * notes, and resuming clears them.
 */
namespace Encore.Game.Tests;

/// <summary>What the game plans for a player who is away, and how often it interrupts one who is not.</summary>
public sealed class AwayTests : AcademyRun
{
    private readonly Planned notes = new();

    public AwayTests()
    {
        // The recorder is in place before the manager that plans the notes joins the scene.
        Zevra.Instance!.notificationManager = notes;
        AddToScene(notes, new ZTNotificationManager());
    }

    /// <summary>
    /// Worked out anew on each read, as hours from the host's present time, in the order the notes
    /// were created and not by date.
    /// </summary>
    private List<string> When => notes.Notes.ConvertAll(note => $"{(note.Date - Host.LocalNow).TotalHours:0.#} {note.Title}");

    [Fact]
    public void Idols_write_while_the_player_is_away()
    {
        Host.Paused = true;
        Assert.Equal(["0.5 Encore Academy"], When);
        Host.Paused = false;
        Assert.Empty(notes.Notes);

        var pia = Own("Pia");
        foreach (var (id, hours) in new[] { ("A", 2), ("B", 3), ("C", -1) })
        {
            Game.concertManager!.concertDatas.Add(new ConcertData { ID = id });
            var save = Game.concertManager.ConcertSaveData.GetConcert(id);
            save.ConcertDate = Host.LocalNow.AddHours(hours);
            save.IdolsInConcert = [pia.id];
        }
        Host.Paused = true;
        // Pia sings in all three concerts, but only B, the latest, gives a note, at 3 hours. A
        // ends earlier and C is already an hour past. The reminders from 12 to 71 hours come with
        // having an idol, as the first pause had none of them.
        Assert.Equal(["3 Pia", "0.5 Encore Academy", "12 Pia", "23 Pia", "47 Pia", "71 Pia"], When);
        Assert.Equal(Localization.Get("Notification_concert"), notes.Notes[0].Message);
    }

    [Fact]
    public void Every_third_song_is_followed_by_an_advertisement()
    {
        var pictures = new Pictures();
        Zevra.Instance!.adsManager = pictures;
        var pacing = new InterstitialController { maxCount = 2 };
        AddToScene(pictures, pacing);
        // The query is lazy, so the six checks run only while the assertion reads it. Reading it
        // twice would carry on counting.
        var shown = Enumerable.Range(0, 6).Select(_ =>
        {
            pacing.CheckInterstitial();
            return pictures.Shown;
        });
        // With maxCount at 2, two checks pass and the third shows one, then the count starts over.
        Assert.Equal([0, 0, 1, 1, 1, 2], shown);
    }

    internal sealed class Planned : NotificationManager
    {
        public List<(DateTime Date, string Message, string Title)> Notes { get; } = [];

        public override void CreateNotification(DateTime fireDate, string? message, string title, string id, string soundName) => Notes.Add((fireDate, message!, title));

        public override void CancelNotifications() => Notes.Clear();
    }

    private sealed class Pictures : ToolAdsManager
    {
        public int Shown { get; private set; }

        /// <summary>
        /// Advertisements are ready at any time, so only the pacing decides whether one is shown.
        /// </summary>
        public override bool IsInterstitialReady() => true;

        public override void ShowInterstitial(Action<bool>? callback, string placement) => Shown++;
    }
}
