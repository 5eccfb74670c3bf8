using Encore.Engine;

namespace Encore.Game;

/// <summary>Chooses who plays on a stage that the player can visit. Shows one of the open stages at a time.</summary>
public partial class Concert_Popup : LineUpPopup
{
    public const string PopupName = "Concert_LineUp_Popup";

    private const float HopPause = 0.14f;

    /// <summary>Leads to the running concert, and takes the reward of one that is over.</summary>
    public Button AutoConcertBtn = null!, ClaimConcert = null!;

    /// <summary>Lead to the previous and the next stage, each with a badge for a concert that runs there.</summary>
    public SceneObject[] ButtonsChangeConcert = [], alertArrows = [];

    /// <summary>Says which game is played at the venue.</summary>
    public Label gameTag = null!;

    /// <summary>Says which level the venue asks for, if beginners cannot play there.</summary>
    public Label levelTag = null!;

    private readonly List<LineUpRiroDrag> idolsInConcert = [];

    /// <summary>Those who have yet to hop to their places.</summary>
    private readonly Queue<(LineUpRiroDrag Idol, int Place)> coming = [];

    /// <summary>Who was to have which place on stages that the player has leafed on from.</summary>
    private readonly Dictionary<ConcertData, List<(LineUpRiroDrag Idol, int Place)>> chosen = [];
    private int concertIndex = -1;
    private Routine? hopping;

    public override bool CanPlace => currentConcert is { } venue && !venue.AutoConcertInProgress();

    /// <summary>Concerts in town have a popup of their own.</summary>
    public static List<ConcertData> Stages =>
        Concerts.ConcertDatas.FindAll(static venue => venue.concerType == ConcertData.ConcerType.Concert && venue.IsUnlocked);

    /// <summary>The stage whose show goes on just now.</summary>
    public static ConcertData? Playing => Stages.Find(static stage => stage.ConcertSave is { availableClaim: true, IsReady: false });

    /// <summary>Call it right after the popup was opened. It begins with the show that goes on, if there is one.</summary>
    public void SetLineUps(IReadOnlyList<RiroInventoryItemData> TotalIdols)
    {
        SetOnAccept(StartConcert);
        currentConcert = Playing ?? Stages[0];
        concertIndex = Stages.IndexOf(currentConcert) - 1;
        Offer(TotalIdols);
        ToggleConcert(right: true);
    }

    /// <summary>An arrow was pressed. What a note says of one stage is not true of the next.</summary>
    internal void Leaf(bool right)
    {
        ZTGameManager.MainHud.PopUpInfo.HidePopup();
        if (CanPlace) chosen[currentConcert!] = [.. LineUpIdols.Where(static idol => idol.MySlot is not null).Select(idol => (idol, riroSlots.IndexOf(idol.MySlot!))), .. coming];
        ToggleConcert(right);
    }

    public void ToggleConcert(bool right)
    {
        var stages = Stages;
        concertIndex = At(concertIndex + (right ? 1 : -1));
        currentConcert = ZTTutorialController.ConcertFinished ? stages[concertIndex] : Concerts.TutorialConcert;
        ShowConcertInfo();
        alertArrows[0].Active = stages[At(concertIndex - 1)].HasReward();
        alertArrows[1].Active = stages[At(concertIndex + 1)].HasReward();

        int At(int index) => (index + stages.Count) % stages.Count;
    }

    public override void ShowConcertInfo()
    {
        var venue = currentConcert!;
        gameTag.Text = "@" + venue.gameKey;
        levelTag.Text = Localization.GetFormat("Concert_FromLevel", venue.MinLeveRequired);
        levelTag.Object.Parent!.Active = venue.MinLeveRequired > 1;
        hopping?.Stop();
        coming.Clear();
        foreach (var idol in idolsInConcert)
        {
            // Back into its cell, which goes with it.
            idol.ResetPosition(doSFX: false);
            idol.Object.Parent!.Remove();
        }
        idolsInConcert.Clear();
        base.ShowConcertInfo();
        // Nobody joins a concert that runs: its free places would only invite it.
        for (var i = 0; i < riroSlots.Count && !CanPlace; i++) riroSlots[i].Object.Active &= venue.ConcertSave.IdolsInConcert.ElementAtOrDefault(i) != 0;
        Concerts.SaveConcertDatas();
        foreach (var arrow in ButtonsChangeConcert) arrow.Active = Stages.Count > 1;
        ShowState();
        hopping = StartRoutine(FillPlaces(venue));
    }

    /// <summary>Whoever is on stage now or was chosen before, else a first proposal, takes a place one after the other.</summary>
    private IEnumerator<Wait> FillPlaces(ConcertData venue)
    {
        if (CanPlace && chosen.Remove(venue, out var line) && line.Count > 0) line.ForEach(coming.Enqueue);
        else if (CanPlace && !IsResting(venue))
            foreach (var (place, idol) in LineUpIdols.Where(static idol => !idol.IsLocked).Take(venue.MaxIdols).Index()) coming.Enqueue((idol, place));
        yield return Wait.NextFrame;
        yield return Wait.While(() => animating);
        if (!CanPlace) ShowOnStage(venue);
        while (coming.Count > 0)
        {
            SeatNext();
            yield return Wait.Seconds(HopPause);
        }
    }

    /// <summary>Unless the player has moved the idol or taken the place meanwhile.</summary>
    private void SeatNext()
    {
        var (idol, place) = coming.Dequeue();
        if (idol.MySlot is null && riroSlots[place].CurrentRiro is null) idol.HopTo(riroSlots[place]);
    }

    private void ShowOnStage(ConcertData venue)
    {
        var line = venue.ConcertSave.IdolsInConcert;
        for (var i = 0; i < Math.Min(line.Count, venue.MaxIdols); i++)
        {
            if (line[i] == 0 || ZTGameManager.RiroDatabaseManager.GetRiroInventoryItemDataByID(line[i]) is not { } entry) continue;
            var idol = riroBase.Instantiate<LineUpRiroDrag>(idolsParent);
            idol.SetRiro(entry, this);
            idolsInConcert.Add(idol);
            coming.Enqueue((idol, i));
        }
    }

    public override void UpdateIdolsSlots()
    {
        base.UpdateIdolsSlots();
        // Nobody leaves while the stage rests.
        if (currentConcert is { } venue && IsResting(venue)) warning.Text = "";
        // It can still be pressed, and then says what is missing.
        _acceptButton!.Look = countIdols >= currentConcert?.MinIdols ? Looks.Mint : Looks.Cream;
    }

    protected override int Expect(int earnings) => CanPlace ? earnings
        : (int)MathF.Round(earnings * Concerts.ConcertSetting.PercentRewardAutoConcert, MidpointRounding.ToEven);

    /// <summary>The line-up: an entry for each place, null for an empty one.</summary>
    public RiroInventoryItemData?[] GetIdolsOrder() =>
        [.. riroSlots.Take(currentConcert!.MaxIdols).Select(static slot => slot.CurrentRiro?.RiroInvData)];

    public override void OnAcceptButton()
    {
        if (animating) return;
        // Whoever is quicker than the hops means the whole line-up.
        while (coming.Count > 0) SeatNext();
        if (countIdols >= currentConcert!.MinIdols) base.OnAcceptButton();
        else ConcertManager.AskForMore(currentConcert);
    }

    public void StartConcert()
    {
        Concerts.RiroOrders = GetIdolsOrder();
        Zevra.PopUp!.CloseAll();
        Concerts.LoadShow(currentConcert!);
    }

    /// <summary>Goes to the concert that runs already.</summary>
    public void WatchConcert()
    {
        Concerts.SetSelectedIndex(currentConcert!);
        Zevra.PopUp!.CloseAll();
        Concerts.Travel();
    }

    public void ClaimAutoConcertReward()
    {
        if (currentConcert is not { ConcertSave.IsReady: true } venue) return;
        ClosePopUp();
        Concerts.ConcertFinish(venue);
    }

    public void ClosePopUp() => OnCloseButton();
}
