using Encore.Engine;

namespace Encore.Game;

/// <summary>Says which idols live in an academy. Nothing changes until the popup closes.</summary>
public class EditVizevazPopup : PopupDragRiroBase
{
    /// <summary>More idols than this need the larger list.</summary>
    private const int FewIdols = 5;

    /// <summary>Of the popup's card, and how much lower it is with the small list.</summary>
    internal const float CardHeight = 864, FewLower = 148;

    public required ScrollView scrollLargeAlt;
    public required SceneObject idolsParentLargeAlt;
    public required Label vizevazTitle;
    public required Image vizevazPreview;
    public required CardPlace card;

    /// <summary>Stands in the list while every idol has a place.</summary>
    public required SceneObject emptyList;

    private VizevazData? currentVizevaz;
    private Routine? placing;

    public VizevazData? CurrentVizevaz => currentVizevaz;

    private static UserIdolsManager Roster => ZTGameManager.UserIdolsManager;

    /// <summary>Call it right after the popup was opened.</summary>
    public void SetVizevaz(VizevazData newVizevaz)
    {
        currentVizevaz = newVizevaz;
        vizevazPreview.Picture = newVizevaz.spriteCard;
        vizevazTitle.Text = "@" + newVizevaz.TitleKey;
        var isLarge = Roster.MyIdols.Count > FewIdols;
        (isLarge ? scroll : scrollLargeAlt).Object.Parent!.Active = false;
        if (isLarge) (scroll, idolsParent) = (scrollLargeAlt, idolsParentLargeAlt);
        else ShrinkCard();
        Init(newVizevaz.CurrentLimitIdols, Roster.MyIdols);
        placing = StartRoutine(PlaceInhabitants());
    }

    /// <summary>Whatever closes the popup, what lies in the places then holds.</summary>
    public override void Close()
    {
        Arrange();
        base.Close();
    }

    /// <summary>Whoever closes the window closes the popup as well.</summary>
    protected override void OnQuit() => Arrange();

    public override void UpdateIdolsSlots()
    {
        emptyList.Active = riroSlots.Count(static slot => slot.CurrentRiro is not null) == dragIdols.Count;
        base.UpdateIdolsSlots();
    }

    private void Arrange()
    {
        // Not before everybody who lives here has got a place.
        if (currentVizevaz is { } academy && placing is not { IsRunning: true })
            Roster.Arrange(academy, [.. riroSlots.Select(static slot => slot.CurrentRiro?.RiroData).OfType<RiroData>()]);
    }

    private void ShrinkCard()
    {
        card.Height -= FewLower;
        card.TallHeight -= FewLower;
        card.Fit();
    }

    private IEnumerator<Wait> PlaceInhabitants()
    {
        yield return Wait.NextFrame;
        foreach (var icon in dragIdols)
        {
            if (icon.riroData?.vizevazID != currentVizevaz!.id || icon.MySlot is not null) continue;
            if (GetFreeSlot() is not { } free) yield break;
            icon.SetSlot(free);
            yield return Wait.NextFrame;
        }
    }
}
