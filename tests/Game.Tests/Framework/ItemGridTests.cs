using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class ItemGridTests : GameRun
{
    private sealed class Slot : ItemLogCore
    {
        /// <summary>
        /// Starts at -2, so that a slot nobody touched differs from one that was emptied, which
        /// shows -1.
        /// </summary>
        public int Shown = -2;

        public override void Configure(int i, int startIndex) => Shown = startIndex + i;

        public override void DisableSlot() => Shown = -1;
    }

    private sealed class Page : ItemLogPageCore<Window, Slot>
    {
        /// <summary>
        /// Index of the last page: 14 items in six slots take pages 0, 1 and 2.
        /// </summary>
        public override int PageLimit => 2;
        public override int TotalItems => 14;
    }

    private sealed class Window : ItemLogGridWindow<Window, Slot, Page>
    {
        public override int TotalOrderedItems => 14;
    }

    [Fact]
    public void Arrows_turn_pages_round_and_the_last_page_leaves_slots_empty()
    {
        var slots = Enumerable.Range(0, 6).Select(_ => new Slot()).ToArray();
        var parent = new SceneObject("Slots") { Children = { slots.Select(s => new SceneObject("Slot") { Components = { s } }) } };
        var page = new Page { SlotsParent = parent };
        var window = new Window { pages = [page] };
        Scenes.Current.Add(new SceneObject("Window") { Components = { window }, Children = { new SceneObject("Page") { Components = { page }, Children = { parent } } } });

        window.OnLeftArrow();
        // Left from page 0 leads to page 2, which starts at item 12. Two items remain, and the
        // other four slots are disabled.
        Assert.Equal([12, 13, -1, -1, -1, -1], slots.Select(s => s.Shown));
        window.OnRightArrow();
        Assert.Equal([0, 1, 2, 3, 4, 5], slots.Select(s => s.Shown));
    }
}
