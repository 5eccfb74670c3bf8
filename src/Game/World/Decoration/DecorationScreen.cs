/*
 * Builds the decoration menu as a tree of scene objects and fits it to the window. Declare makes
 * the DecorationPopup first; the helpers then add each button and cell to that menu's lists, so
 * the order of building is the order in which the menu addresses them. DecorationDrawer holds the
 * same menu and grids, and on creation and at each resize it sets their sizes and tells the menu
 * how many cells make a page.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The decoration menu as it lies at the left edge of the window, the world beside it in sight and in reach.</summary>
internal static class DecorationScreen
{
    internal const float CrossOverEdge = 34;

    /// <summary>
    /// Position is the only link here: entry i must mean the same choice as handler i in Declare
    /// and entry i of Tabs or Filters in DecorationPopup, or ShowChoices marks the wrong button.
    /// </summary>
    private static readonly string[] TabIcons = ["decorate", "wall-piece", "floor", "wallpaper"], FilterIcons = ["rest", "sleep", "bath", "training"];

    public static SceneObject Declare()
    {
        var menu = new DecorationPopup();
        Action[] openTab = [menu.TapOnFloorDecoButton, menu.TapOnWallDecoButton, menu.TapOnFloorButton, menu.TapOnWallButton];
        Action[] toggleFilter = [menu.ToggleFilterRest, menu.ToggleFilterSleep, menu.ToggleFilterClean, menu.ToggleFilterTraining];
        // Both grids go into the tree and to the DecorationDrawer, which gives them their cell
        // sizes, gaps and columns.
        var tabs = new Grid();
        var cells = new Grid();
        menu.drawer = new SceneObject("Drawer")
        {
            Layout = Place.Left(0, 0, 0),
            Components = { new Image { Picture = Kit.Piece("drawer"), CatchesPointer = true }, new DecorationDrawer { Menu = menu, Tabs = tabs, Cells = cells } },
            Children =
            {
                new SceneObject("Tabs") { Components = { tabs } }.At(Place.TopStrip(46, 96, 36, 60), Place.TopStrip(33, 208, 37, 61))
                    .With([.. openTab.Select((open, i) => Tab(TabIcons[i], open, menu))]),
                Kit.Inset(
                    new SceneObject("Filters") { Components = { new Row { Pack = Pack.Spread } } }.At(Place.Top(0, 384, 91), Place.Top(0, 322, 82))
                        .With([.. toggleFilter.Select((toggle, i) => Filter(FilterIcons[i], toggle, menu))]).As(out var filters),
                    Page(menu, cells),
                    EmptyNote().As(out var emptyNote)).At(Place.Fill(32, 138, 56, 164), Place.Fill(32, 248, 56, 164))
                    .With(new Column { Gap = 17, Padding = new(0, 20, 0, 0) }),
                Kit.Row(0,
                    Kit.Previous(() => menu.ChangePage(false)).At(Place.Center(88, 96)).Part(out Button previous),
                    Kit.Text("", TextStyles.Heading.Centered()).At(Place.Center(136, 60)).Part(out Label pageText),
                    Kit.Next(() => menu.ChangePage(true)).At(Place.Center(88, 96)).Part(out Button next)).At(Place.BottomStrip(60, 96, 32, 56)),
                Kit.Close().At(Place.TopRight(-CrossOverEdge, -14, 96, 104)).Part(out Button close),
            },
        };
        (menu.emptyNote, menu.filterPanel, menu.pageText) = (emptyNote, filters, pageText);
        (menu.previousButton, menu.nextButton, menu._closeButton) = (previous, next, close);
        // The menu's fields must be set by now: its OnCreate opens a tab, and Fill then uses the
        // filter panel, the note, the page text and both arrows without a null check.
        return new SceneObject("PopUp_Decoration")
        {
            Active = false,
            Layout = Place.Fill(),
            Components =
            {
                new CanvasGroup(),
                new Animator { RealTime = true, Controller = PopupMotion.Drawer("Drawer", static () => new NavItemOpenLink(), static () => new NavItemCloseLink()) },
                menu,
            },
            Children = { menu.drawer },
        };
    }

    private static SceneObject Tab(string icon, Action open, DecorationPopup menu)
    {
        var face = new SceneObject("Face") { Layout = Place.Fill(), Children = { Kit.Icon(icon).At(Place.Center(70, 70, 0, -8), Place.Center(68, 68, 0, 5)) } };
        // Starts with the look of a closed tab in a wide window; ShowChoices puts on the right
        // one.
        var tab = Kit.Pressable(Looks.TabOff, face, open).Named(icon).Part(out Button button);
        menu.buttonsTabs.Add(button);
        return tab;
    }

    private static SceneObject Filter(string icon, Action toggle, DecorationPopup menu)
    {
        var filter = Kit.Round(icon, toggle).Named(icon).At(Place.Center(84, 91), Place.Center(76, 82)).Part(out Button button);
        button.CountsOnce = true;
        menu.buttonsFilters.Add(button);
        return filter;
    }

    private static SceneObject Page(DecorationPopup menu, Grid cells)
    {
        var page = new SceneObject("Page")
        {
            Layout = Place.TopStrip(0, 0),
            Components = { new CanvasGroup(), cells, (menu.page = new Animator { RealTime = true, Controller = PopupMotion.Pages(40) }) },
        };
        // The cells are made once and reused for each page, and Fill hides those beyond the page
        // size. With fewer cells than the largest page size, the last items of a page would have
        // no cell to appear in.
        for (var i = 0; i < DecorationDrawer.MostCells; i++) page.Children.Add(Cell(menu));
        return page;
    }

    /// <summary>
    /// Puts the cell into the menu's list as well as the tree. Its place in that list decides which
    /// item of the page it gets.
    /// </summary>
    private static SceneObject Cell(DecorationPopup menu)
    {
        var cell = Kit.Cell(DecorationItemDisplay.Declare(118).Part(out DecorationItemDisplay display), "0").Part(out Label left);
        cell.Children.Add(Kit.Image(null, 44, 44).At(Place.TopLeft(0, 4, 44, 44)).Part(out Image type));
        var item = new DecorationItem { itemDisplay = display, amountLeft = left, iconType = type };
        menu.decorationContainers.Add(item);
        return cell.With(item);
    }

    private static SceneObject EmptyNote() => new SceneObject("Empty")
    {
        Layout = Kit.Floating(Place.Fill(40, 120, 40, 40)),
        Components = { new Column { Gap = 20, Pack = Pack.Center } },
        Children = { Kit.Icon("shop", 120), Kit.Paragraph("@Decoration_Empty", TextStyles.Body.Centered()) },
    };
}

/// <summary>Gives the menu as many lines of cells as the window has room for, and keeps the view clear of it.</summary>
internal sealed class DecorationDrawer : Component
{
    /// <summary>Cells that the largest window shows.</summary>
    public const int MostCells = 10;

    /// <summary>
    /// MostLines times TallColumns is 10, the same as MostCells, and WideCells stays below it.
    /// Raise MostCells along with these. LeastLines keeps the page size above zero, by which the
    /// menu divides.
    /// </summary>
    private const int WideCells = 9, TallColumns = 2, LeastLines = 2, MostLines = 5;
    /// <summary>
    /// TallLine is the height of a tall window's cell and the gap below it, 160 + 18, so it must
    /// change with the numbers in Fit.
    /// </summary>
    private const float TallLine = 178, AroundTallLines = 550, WindowMargin = 60;

    public required DecorationPopup Menu { get; init; }
    public required Grid Tabs { get; init; }
    public required Grid Cells { get; init; }

    protected override void OnCreate() => Fit();

    protected override void OnResize() => Fit();

    private void Fit()
    {
        // The cast drops a line that would fit only in part. A height of 1400 leaves 790, or 4.4
        // lines, so 4; the tall drawer is then 550 + 4 * 178 = 1262 high and a page has 8 cells. A
        // height of 700 gives 0, raised to 2.
        var lines = Math.Clamp((int)((Canvas.WindowSize.Y - WindowMargin - AroundTallLines) / TallLine), LeastLines, MostLines);
        if (ByWindow.IsTall)
        {
            Object.Layout!.Size = new(424, AroundTallLines + lines * TallLine);
            (Tabs.CellSize, Tabs.Gap, Tabs.Columns) = (new(158, 101), new(10, 6), TallColumns);
            (Cells.CellSize, Cells.Gap, Cells.Columns) = (new(152, 160), new(16, 18), TallColumns);
        }
        else
        {
            // Here the size is fixed and the line count is not used: nine cells in three columns
            // make three lines.
            Object.Layout!.Size = new(624, 1020);
            (Tabs.CellSize, Tabs.Gap, Tabs.Columns) = (new(126, 96), new(8, 0), 4);
            (Cells.CellSize, Cells.Gap, Cells.Columns) = (new(160, 168), new(16, 18), 3);
        }
        // A changed size makes the menu refill itself at the page that holds the item it began
        // with; an equal one does nothing.
        Menu.PageSize = ByWindow.IsTall ? lines * TallColumns : WideCells;
        // The looks of the buttons depend on the window's shape, so they are renewed even if the
        // page size stayed the same.
        Menu.ShowChoices();
        // Comes after the new size is set, because MakeRoom divides the drawer's width by the
        // window's: 624 of 1920 covers 0.325 of the view.
        Menu.MakeRoom();
    }
}
