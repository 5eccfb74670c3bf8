using Encore.Engine;

namespace Encore.Game;

/// <summary>Lists the concerts in town, with a door to the stages that the player can visit.</summary>
public class Concert_Popup2 : ModalWithClosePopup
{
    private const float CheckPause = 0.1f, NewsPause = 0.5f;

    /// <summary>Holds the cards.</summary>
    public required SceneObject concertsUIContent;
    public required Template cardTemplate;

    /// <summary>Leads to the stages.</summary>
    public required Button stageButton;
    public required Label stageName, stageNews;
    public List<ConcertUIItem> itemsConcert = [];

    /// <summary>Runs once, when the list has gone.</summary>
    public Action? Closed;

    public Button? CloseButton => _closeButton;
    public SceneObject ConcertsUIContent => concertsUIContent;

    private static ConcertManager Concerts => ZTGameManager.ConcertManager;

    private static BFD_Concert? Reveal => ZTGameManager.BFDManager.BFD_Concert;

    protected override void OnCreate()
    {
        base.OnCreate();
        stageButton.Object.Active = ZTTutorialController.ConcertFinished && Concert_Popup.Stages.Count > 0;
        if (!ZTTutorialController.ConcertFinished)
        {
            // The lesson looks after its one card itself.
            if (Concerts.TutorialConcert is { } first) AddCard(first);
            return;
        }
        foreach (var venue in Concerts.ConcertDatas)
            if (venue.concerType == ConcertData.ConcerType.Event) itemsConcert.Add(AddCard(venue));
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        StartRoutine(CheckSoon());
        StartRoutine(KeepNews());
    }

    protected override void OnDisable()
    {
        if (ZTGameManager.Instance?.concertManager is { IsAConcertSongPlaying: true } concerts && Reveal is not { IsPlaying: true }) concerts.PlayMainMusic();
        base.OnDisable();
    }

    protected override void OnDestroy()
    {
        var closed = Closed;
        Closed = null;
        closed?.Invoke();
    }

    /// <summary>Brings all cards up to date. While a concert runs, one hears it here.</summary>
    public void CheckAllStates()
    {
        foreach (var card in itemsConcert)
        {
            // Who has just left for one venue is missed at the others.
            card.SetInfo();
            card.CheckState();
        }
        if (Reveal is { IsPlaying: true }) return;
        var isOn = itemsConcert.Exists(static card => card.IsOnTimer);
        // A song that plays already, as after the line-up's reveal, goes on.
        if (isOn == Concerts.IsAConcertSongPlaying) return;
        if (isOn) Concerts.PlayRandomConcertSong();
        else Concerts.PlayMainMusic();
    }

    public void ClosePopup() => OnCloseButton();

    /// <summary>Chooses a line-up for a stage, or looks who is on it.</summary>
    public void OpenStages() =>
        ZTGameManager.MainHud.CallModalPopupWithName<Concert_Popup>(Concert_Popup.PopupName)?.SetLineUps(ConcertUIItem.FreeEntries());

    private ConcertUIItem AddCard(ConcertData venue)
    {
        var card = cardTemplate.Instantiate<ConcertUIItem>(concertsUIContent);
        card.Object.Name = "ConcertItem " + venue.Name;
        card.SetData(venue, this);
        return card;
    }

    /// <summary>The door names the stage whose show goes on, which is the way back to it.</summary>
    private IEnumerator<Wait> KeepNews()
    {
        while (true)
        {
            var playing = Concert_Popup.Playing;
            stageName.Text = "@" + (playing?.ConcertTitleKey ?? "Concerts_Stage");
            stageNews.Text = playing is null ? "@Concerts_StageGames" : Localization.GetFormat("Map_Playing", Countdown.Of(playing.ConcertSave.ConcertDate - NTimeManager.CurrentTime));
            yield return Wait.Seconds(NewsPause);
        }
    }

    private IEnumerator<Wait> CheckSoon()
    {
        do yield return Wait.Seconds(CheckPause);
        while (itemsConcert.Count == 0);
        CheckAllStates();
    }
}
