using Encore.Engine;

namespace Encore.Game;

// Tabs, filters and pages.
public partial class DecorationPopup
{
    /// <summary>The tabs in the order of their buttons.</summary>
    private static readonly MenuOption[] Tabs = [MenuOption.FloorDeco, MenuOption.WallDeco, MenuOption.Floor, MenuOption.Wall];

    private static readonly FilterFurniture[] Filters = [FilterFurniture.Rest, FilterFurniture.Sleep, FilterFurniture.Clean, FilterFurniture.Training];

    private int pageSize;

    /// <summary>The cells, in order. Small windows leave the last ones out.</summary>
    public List<DecorationItem> decorationContainers = [];

    /// <summary>Lists also what is used up.</summary>
    public bool showZero;

    public List<Button> buttonsTabs = [], buttonsFilters = [];
    public SceneObject? filterPanel;

    /// <summary>Said where there is nothing to list.</summary>
    public SceneObject? emptyNote;
    public Label? pageText;
    public Button? previousButton, nextButton;

    /// <summary>Slides in with each page.</summary>
    public Animator? page;

    /// <summary>The filled cells of the page.</summary>
    public List<DecorationItem> currentItems = [];

    public MenuOption currentMenu;
    public FilterFurniture filterFurniture;
    public int currentPage = 1, totalPage = 1;

    public List<DecorationItem> CurrentItems => currentItems;

    /// <summary>How many cells there are room for. What the page began with stays in sight when it changes.</summary>
    public int PageSize
    {
        get => pageSize > 0 ? pageSize : decorationContainers.Count;
        set
        {
            if (pageSize == value) return;
            var first = (currentPage - 1) * PageSize;
            pageSize = value;
            if (HasObject) Fill(first / value + 1);
        }
    }

    private static bool IsPointerBusy => Input.Touches.Count > 1 || Input.PointerHeld;

    public void TapOnFloorDecoButton() => TapOnTab(MenuOption.FloorDeco);

    public void TapOnWallDecoButton() => TapOnTab(MenuOption.WallDeco);

    public void TapOnFloorButton() => TapOnTab(MenuOption.Floor);

    public void TapOnWallButton() => TapOnTab(MenuOption.Wall);

    /// <summary>Goes to the furniture, whatever the pointer does.</summary>
    public void ForceSetData()
    {
        if (currentMenu != MenuOption.FloorDeco) OpenTab(MenuOption.FloorDeco);
    }

    /// <summary>Turns to the next page, without a filter.</summary>
    internal void ShowAll()
    {
        filterFurniture = FilterFurniture.None;
        ShowChoices();
        Fill(currentPage % totalPage + 1);
    }

    public void ToggleFilterRest() => ToggleFilter(FilterFurniture.Rest);

    public void ToggleFilterSleep() => ToggleFilter(FilterFurniture.Sleep);

    public void ToggleFilterClean() => ToggleFilter(FilterFurniture.Clean);

    public void ToggleFilterTraining() => ToggleFilter(FilterFurniture.Training);

    public void ChangePage(bool forward)
    {
        if (IsPointerBusy) return;
        var last = currentItems.LastOrDefault()?.data;
        // What is used up has left the page, and what follows has moved up: nothing may be skipped.
        Fill(forward ? currentPage + currentItems.Count / PageSize : currentPage - 1);
        if (currentItems.LastOrDefault()?.data != last) page?.Play(forward ? "FromRight" : "FromLeft");
    }

    /// <summary>Shows tabs and filters as they are; windows of another shape have other looks for them.</summary>
    internal void ShowChoices()
    {
        var (on, off) = ByWindow.IsTall ? (Looks.Mint, Looks.Cream) : (Looks.TabOn, Looks.TabOff);
        for (var i = 0; i < buttonsTabs.Count; i++) buttonsTabs[i].Look = Tabs[i] == currentMenu ? on : off;
        for (var i = 0; i < buttonsFilters.Count; i++) buttonsFilters[i].Look = Filters[i] == filterFurniture ? Looks.RoundMint : Looks.RoundCream;
    }

    private void TapOnTab(MenuOption tab)
    {
        if (IsPointerBusy || currentMenu == tab) return;
        var isRight = Array.IndexOf(Tabs, tab) > Array.IndexOf(Tabs, currentMenu);
        OpenTab(tab);
        page?.Play(isRight ? "FromRight" : "FromLeft");
    }

    private void OpenTab(MenuOption tab)
    {
        currentMenu = tab;
        filterFurniture = FilterFurniture.None;
        ShowChoices();
        Fill(1);
    }

    private void ToggleFilter(FilterFurniture filter)
    {
        if (IsPointerBusy) return;
        filterFurniture = filterFurniture == filter ? FilterFurniture.None : filter;
        ShowChoices();
        Fill(1);
    }

    private void Fill(int wantedPage)
    {
        var items = Listed();
        totalPage = Math.Max(1, (items.Count + PageSize - 1) / PageSize);
        currentPage = Math.Clamp(wantedPage, 1, totalPage);
        currentItems.Clear();
        for (var i = 0; i < decorationContainers.Count; i++)
        {
            var cell = decorationContainers[i];
            var index = (currentPage - 1) * PageSize + i;
            cell.Object.SiblingIndex = i;
            cell.Object.Active = i < PageSize && index < items.Count;
            if (!cell.Object.Active) continue;
            cell.SetAsDecoItem(items[index], this);
            currentItems.Add(cell);
        }
        SortCurrentItems();
        filterPanel!.Active = currentMenu == MenuOption.FloorDeco;
        emptyNote!.Active = items.Count == 0;
        pageText!.Text = Numbers.OutOf(currentPage, totalPage);
        Allow(previousButton!, currentPage > 1);
        Allow(nextButton!, currentPage < totalPage);
        ShowSelection();
    }

    private void UpdatePage() => Fill(currentPage);

    private void SortCurrentItems()
    {
        foreach (var cell in currentItems) cell.Sort();
    }

    private static void Allow(Button arrow, bool allowed)
    {
        arrow.Interactable = allowed;
        arrow.Get<Image>()!.Tint = new Color(1, 1, 1, allowed ? 1 : 0.35f);
    }

    private DecorationItem? CellOf(DecorationItemData item) => currentItems.Find(cell => cell.data == item);

    /// <summary>Something came back from a room.</summary>
    private void OnItemRemoved(DecorationItemData? item)
    {
        if (showZero || item is null || TabOf(item) != currentMenu || DecorationItem.LeftOf(item) <= 0) return;
        // A wallpaper is tapped once for each wall: what it takes off the first one must not come between it and the second tap.
        var (used, place) = (CurrentDecorationItem?.Get<DecorationItem>()?.data, CurrentDecorationItem?.SiblingIndex ?? 0);
        if (CellOf(item) is null) UpdatePage();
        CellOf(item)?.Object.MoveToBack();
        if (used is not null) CellOf(used)?.Object.SiblingIndex = place;
    }

    private void OnSpawnItem(DecorationItemData item)
    {
        if (showZero || DecorationItem.LeftOf(item) > 0 || CellOf(item) is not { } cell) return;
        currentItems.Remove(cell);
        ShowSelection();
    }

    /// <summary>The cell of the piece in the player's hand is marked, and stays until then even if nothing is left in it.</summary>
    private void ShowSelection()
    {
        var held = House.selectedPlaceable.OrNone()?.itemData;
        var isEmpty = true;
        foreach (var cell in decorationContainers)
        {
            if (!cell.Object.Active) continue;
            var isHeld = held is not null && cell.data == held;
            cell.ShowSelected(isHeld);
            cell.Object.Active = isHeld || currentItems.Contains(cell);
            isEmpty &= !cell.Object.Active;
        }
        if (isEmpty && !emptyNote!.Active) UpdatePage();
    }
}
