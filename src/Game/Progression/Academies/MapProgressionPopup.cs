using Encore.Engine;

namespace Encore.Game;

/// <summary>All academies side by side. It begins at the one that the player is in.</summary>
public class MapProgressionPopup : ModalWithClosePopup
{
    private const float ScrollDelay = 0.2f, ScrollSeconds = 0.3f;

    /// <summary>Where the cards go.</summary>
    public required SceneObject parentContent;
    public required Template cardTemplate;
    public required ScrollView scrollRect;

    /// <summary>The view is on its way to the current academy.</summary>
    public bool isMovingScroll;

    private readonly List<MapLocationUIItem> _mapLocationUiItems = [];

    public IReadOnlyList<MapLocationUIItem> MapLocationUiItems => _mapLocationUiItems;

    /// <summary>The HUD's button that opens the map.</summary>
    public ZTButton? MapButton => ZTGameManager.MainHud.TopLayoutController.Location;
    public SceneObject ParentContent => parentContent;

    protected override void OnCreate()
    {
        base.OnCreate();
        ZTGameManager.UserIdolsManager.onChangeIdolsHome += CountIdols;
    }

    protected override void OnDestroy()
    {
        ZTGameManager.Instance?.userIdolsManager.OrNone()?.onChangeIdolsHome -= CountIdols;
        base.OnDestroy();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        InitializaLocation();
    }

    public void InitializaLocation()
    {
        foreach (var card in _mapLocationUiItems) card.Object.Remove();
        _mapLocationUiItems.Clear();
        foreach (var academy in ZTGameManager.VizevazManager.AcademiesDatas)
        {
            var card = cardTemplate.Instantiate<MapLocationUIItem>(parentContent);
            card.SetData(academy, this);
            _mapLocationUiItems.Add(card);
        }
        if (_mapLocationUiItems.FindIndex(static card => card.IsCurrentVizevaz) is >= 0 and var current) StartRoutine(MoveScroll(current));
    }

    public IEnumerator<Wait> MoveScroll(int index)
    {
        yield return Wait.Seconds(ScrollDelay);
        isMovingScroll = true;
        scrollRect.Reveal(_mapLocationUiItems[index].Object);
        yield return Wait.Seconds(ScrollSeconds);
        isMovingScroll = false;
    }

    /// <summary>Lights the map's button until the player next presses it.</summary>
    public void SetAlert() => MapButton?.AlertUntilPressed();

    public void ClosePopup() => OnCloseButton();

    /// <summary>Places that were left free fill only after the map is back.</summary>
    private void CountIdols()
    {
        foreach (var card in _mapLocationUiItems) card.CountIdols();
    }
}
