using Encore.Engine;

namespace Encore.Game;

/// <summary>Chooses who plays at a concert in town, and sends them there.</summary>
public class EventPopup : LineUpPopup
{
    /// <summary>By then the reveal covers the window.</summary>
    private const float RevealSeconds = 3;

    /// <summary>Runs once, when the reveal of the line-up has ended.</summary>
    public Action? callback;
    public bool wasConcertLaunched;

    /// <summary>Shows in place of the accept button until there are enough idols.</summary>
    public required SceneObject hint;

    private Action? onClose;

    public void SetBFDCallback(Action? callback) => this.callback = callback;

    /// <summary>Call it right after the popup was opened.</summary>
    /// <param name="TotalIdols">Who may be chosen.</param>
    /// <param name="concert">The venue.</param>
    /// <param name="onClose">Runs when the popup closes.</param>
    public void SetLineUps(IReadOnlyList<RiroInventoryItemData> TotalIdols, ConcertData concert, Action? onClose)
    {
        currentConcert = concert;
        this.onClose = onClose;
        if (concert.MinIdols > 1)
            hint.Get<Label>()!.Text = Localization.GetFormat(concert.MinLeveRequired > 1 ? "Concert_ChooseLevel" : "Concert_ChooseMore", concert.MinIdols, concert.MinLeveRequired);
        Offer(TotalIdols);
        ShowConcertInfo();
    }

    public override void UpdateIdolsSlots()
    {
        base.UpdateIdolsSlots();
        var isEnough = countIdols > 0 && countIdols >= currentConcert?.MinIdols;
        _acceptButton!.Object.Active = isEnough;
        hint.Active = !isEnough;
    }

    public override void OnAcceptButton()
    {
        if (wasConcertLaunched) return;
        wasConcertLaunched = true;
        StartRoutine(Launch());
    }

    public void ClosePopup() => OnCloseButton();

    public override void OnCloseButton()
    {
        // The show is on: the popup goes by itself.
        if (wasConcertLaunched) return;
        onClose?.Invoke();
        base.OnCloseButton();
    }

    private IEnumerator<Wait> Launch()
    {
        Concerts.LoadEvent(currentConcert!, [.. Placed], callback);
        foreach (var idol in LineUpIdols) idol.BonusVFX.Active = false;
        yield return Wait.NextFrame;
        yield return Wait.Seconds(RevealSeconds);
        ZTGameManager.BFDManager.BFD_Concert?.ShowSkip();
        base.OnAcceptButton();
        onClose?.Invoke();
    }
}
