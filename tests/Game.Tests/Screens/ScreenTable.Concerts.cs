using Encore.Engine;
using Encore.Game.TapBeat;

namespace Encore.Game.Tests.Screens;

internal static partial class ScreenTable
{
    private static Screen[] Concerts =>
    [
        new("Concert_Popup", static _ => Hud.OpenConcert()),
        new("PopUp_Event", Steps(static () => Hud.OpenConcert(), static () => Find<ConcertUIItem>().startButton.Clicked!())),
        new("PopUp_Event, festival", Steps(static () => Hud.OpenConcert(), static () => Scenes.FindAll<ConcertUIItem>().Find(static card => card.Venue.ID == "Festival")!.startButton.Clicked!())),
        new(Concert_Popup.PopupName, Steps(static () => Hud.OpenConcert(), static () => Find<Concert_Popup2>().stageButton.Clicked!())),
        new(Concert_Popup.PopupName + ", full academy", Steps(FillAcademy, static () =>
        {
            ZTGameManager.RequestManager.currentRequest.Clear();
            Hud.OpenConcert();
        }, static () => Find<Concert_Popup2>().stageButton.Clicked!())),
        new(MinigameStartPopup.InfoName, EnterRhythmGame),
        new(MinigameStartPopup.PopupName, ChooseSong),
        new("Rhythm game", BeginSong),
        new(MinigamePausePopup.PopupName, static host =>
        {
            BeginSong(host);
            host.Press(Key.Escape);
        }),
        new(MinigameResultsPopup.PopupName, static host =>
        {
            BeginSong(host);
            host.RunUntil(static () => Scenes.Find<MinigameResultsPopup>() is not null, 120);
        }),
    ];

    /// <summary>Whoever goes on stage may lose the place at home.</summary>
    private static void FillAcademy()
    {
        ZTGameManager.VizevazManager.CurrentVizevazData.initialRiroLimit = 2;
        foreach (var name in (string[])["Vivienne", "Theodora", "Wren", "Rocco", "Ines"])
            ZTGameManager.UserIdolsManager.UnlockRiroByInventory(Assets.Load<RiroInventoryItemData>("Inventory/Idols/" + name));
    }

    private static void EnterRhythmGame(HeadlessHost host)
    {
        Hud.GoToMinigame();
        host.Run(4.5f);
    }

    private static void ChooseSong(HeadlessHost host)
    {
        EnterRhythmGame(host);
        Find<Information_Popup>().OnCloseButton();
        host.Run(1);
    }

    private static void BeginSong(HeadlessHost host)
    {
        ChooseSong(host);
        host.Click(Find<MinigameStartPopup>()._acceptButton!.Object);
        Assert.True(host.RunUntil(static () => MinigameManager.Instance!.BeatController.isPlaying));
        host.Run(4);
    }
}
