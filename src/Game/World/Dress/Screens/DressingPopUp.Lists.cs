using Encore.Engine;

namespace Encore.Game;

// What there is to wear, and how many copies of it are free.
public partial class DressingPopUp
{
    /// <summary>Buttons made so far. They serve one list after the other.</summary>
    private readonly List<DressingItem> cacheItemsLeft = [], cacheItemsRigth = [], cacheItemsColor = [];

    /// <summary>The buttons listed now, by the full ids of what they show.</summary>
    private readonly Dictionary<int, DressingItem> displayItemsL = [], displayItemsR = [];
    private readonly List<DressingRiroItem> idolItems = [];

    private static DressingDatabaseManager Owned => ZTGameManager.DressingDatabaseManager;

    private IEnumerable<DressingItem> Listed => displayItemsL.Values.Concat(displayItemsR.Values).Concat(displaySkins);

    /// <summary>Lists a category on one side. An idol's face is its own: only clothes are offered for it.</summary>
    public virtual void SetContent(int Index, bool left)
    {
        Log.Info(string.Create(SaveCulture.Instance, $"SET CONTENT {Index} IS LEFT? {left}"));
        if (left && IsDressingIdol) return;
        var (shown, categories) = left ? (displayItemsL, displaysLeft) : (displayItemsR, displaysRigth);
        foreach (var item in shown.Values) item.DesactiveDisplay();
        shown.Clear();
        SwitchSelected(Index, left);
        if (Index >= categories.Length) return;

        var isSkin = categories[Index].mask == DressZone.Skin.Mask();
        if (left)
        {
            foreach (var skin in displaySkins) skin.Object.Active = isSkin && skin.IsActive;
            // They dye hair, and the other categories take their room.
            colors!.Active = categories[Index].mask == DressZone.Hair.Mask();
            if (colors.Active) foreach (var color in categories.Where(static category => category.isColor)) List(color, shown, cacheItemsColor, dressingColor!, colors);
            colors.Parent!.Get<Column>()!.Rebuild();
        }
        var container = (left ? contentItemsLefts : contentItemsRigth)!;
        if (!isSkin) List(categories[Index], shown, left ? cacheItemsLeft : cacheItemsRigth, dressingItem!, container);
        container.Get<EmptyCells>()?.FillUp();
        ShowFrom(container, container.Children.FirstOrDefault(static o => o.Active && o.Get<DressingItem>() is { IsWorn: true }));
    }

    /// <summary>A list begins at its top, or as far below as it takes to see what is worn.</summary>
    private static void ShowFrom(SceneObject container, SceneObject? worn)
    {
        if (container.GetInParents<ScrollView>() is not { } view) return;
        view.Offset = default;
        if (worn is null) return;
        view.Reveal(worn, atOnce: true);
        // Whole lines only.
        var line = container.Get<Grid>()!.CellSize.Y + container.Get<Grid>()!.Gap.Y;
        view.Offset = new(0, MathF.Ceiling(view.Offset.Y / line) * line);
    }

    public virtual void SwitchSelected(int Index, bool left) => (left ? categoriesLeft : categoriesRight)?.SetSilently(Index);

    /// <summary>Takes all things to wear out of their cells.</summary>
    public virtual void DisableButtons()
    {
        foreach (var item in Listed) item.DesactiveDisplay();
        contentItemsLefts?.Get<EmptyCells>()?.FillUp();
        contentItemsRigth?.Get<EmptyCells>()?.FillUp();
    }

    private void Turn(int index, bool left)
    {
        SetContent(index, left);
        (left ? contentItemsLefts : contentItemsRigth)!.GetInParents<Animator>()?.Play("FromRight");
    }

    private void List(DressDataDisplayType category, Dictionary<int, DressingItem> shown, List<DressingItem> pool, Template template, SceneObject container)
    {
        var owned = Owned.GetMyDressings(category.mask);
        var own = IsDressingIdol ? riroInventory?.visualData?.GetDressDatasByTargetMask(category.mask) ?? [] : [];
        // What the idol came in may look like something of the player's: to the eye these are two copies of one thing.
        foreach (var copies in own.Union(owned).GroupBy(static dress => dress.RuleReferences[0]))
        {
            var item = pool.Find(static item => !item.IsActive);
            if (item is null) pool.Add(item = template.Instantiate<DressingItem>(container));
            var dress = copies.First();
            var free = copies.Sum(FreeCopies);
            Log.Info(string.Create(SaveCulture.Instance, $"{free} dressing count"));
            item.SetDressing(dress, Model);
            item.SetCount(free);
            item.SetSFX(SFX_ChangeCloth);
            item.onRemoveDress = onRemoveDress;
            item.onApplyDress = OnApplyDress;
            foreach (var copy in copies) shown.Add(copy.FullID, item);
            Log.Info("Added : " + dress.Name);
        }
    }

    /// <summary>Copies that nobody wears. What is listed without being owned came with the idol: there is one.</summary>
    private int FreeCopies(DressData dress) => Math.Max(dress.InventoryItemData?.GetAmount() ?? 0, 1)
        - Roster.GetDressingUsed(dress.FullID, riroData?.id ?? 0)
        - (Model.DressPersonalization.Contains(dress) ? 1 : 0);

    /// <summary>Gives a copy back that was taken off.</summary>
    public void onRemoveDress(int ID)
    {
        Log.Info(string.Create(SaveCulture.Instance, $"ON REMOVE DRESS {ID}"));
        if (displayItemsL.TryGetValue(ID, out var left)) left.AddCount();
        else Log.Info(string.Create(SaveCulture.Instance, $"DISPLAY ITEMS NOT COINTAIS {ID}"));
        if (displayItemsR.TryGetValue(ID, out var right)) right.AddCount();
    }

    public void OnApplyDress(int ID)
    {
        ShowWorn();
        mirror?.Cheer();
    }

    private void ShowWorn()
    {
        foreach (var item in Listed) item.ShowWearer();
        contentItemsRigth?.Get<EmptyCells>()?.FillUp();
    }

    public void SetSkins()
    {
        foreach (var (item, skin) in displaySkins.Zip(Owned.GetMyDressings(DressZone.Skin.Mask())))
        {
            item.SetDressing(skin, characterDisplay!);
            item.SetSFX(SFX_ChangeCloth);
            item.onApplyDress = OnApplyDress;
        }
    }

    private void ListIdols()
    {
        foreach (var item in idolItems) item.Object.Remove();
        idolItems.Clear();
        foreach (var idol in Roster.MyIdols)
        {
            if (idol.Entry is not { } entry) continue;
            var item = riroItem!.Instantiate<DressingRiroItem>(contentItemsIdols);
            item.SetData(entry);
            item.Button.Clicked += () => LoadRiro(idol);
            idolItems.Add(item);
        }
        contentItemsIdols?.Get<EmptyCells>()?.FillUp();
    }
}
