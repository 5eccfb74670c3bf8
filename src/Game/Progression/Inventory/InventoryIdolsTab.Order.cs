/*
 * Gives the idols tab its drop-down, which either sorts or filters, depending on orderingIdols.
 * Sorting rebuilds riroItems and moves the cards to match, while filtering only hides cards and
 * leaves the order alone. In both modes the blank cards of idols not yet met show only with the
 * first choice.
 */
using Encore.Engine;

namespace Encore.Game;

// What the player wants to see, and in which order.
public partial class InventoryIdolsTab
{
    public required DropDown dropDownFilter;

    /// <summary>Keys of the choices: to filter, and to sort.</summary>
    public string[] idolsFilterKeys = [], idolsFilterKeys1 = [];

    /// <summary>The choices sort; else they filter.</summary>
    public bool orderingIdols;

    public void SetDropDown()
    {
        dropDownFilter.Options = [.. (orderingIdols ? idolsFilterKeys1 : idolsFilterKeys).Select(static key => Localization.Get(key))];
        dropDownFilter.Changed = _ =>
        {
            if (orderingIdols) OnIdolsDropDownChanged1(dropDownFilter);
            else OnIdolsDropDownChanged(dropDownFilter);
        };
        // Sorts once at the start in either mode, so the cards have a defined order before the
        // player chooses.
        OnIdolsDropDownChanged1(dropDownFilter);
    }

    /// <summary>Sorts. Only the first choice shows idols still to be met.</summary>
    public void OnIdolsDropDownChanged1(DropDown dropdown)
    {
        // OrderBy is stable, so equal cards keep the order of the sort before. In the default case
        // false comes before true, which puts idols at home first.
        riroItems = [.. dropdown.Chosen switch
        {
            2 => riroItems.OrderBy(static card => card.InventoryRiroData.Personality),
            3 => riroItems.OrderBy(static card => card.InventoryRiroData.Rarity),
            _ => riroItems.OrderBy(static card => card.UserRiroData is not { isAtHome: true }),
        }];
        for (var i = 0; i < riroItems.Count; i++)
        {
            // Counting from 0 puts the owned cards at the front of the container, ahead of the
            // blank ones.
            riroItems[i].Object.SiblingIndex = i;
            riroItems[i].Object.Active = true;
        }
        ShowLocked(dropdown.Chosen == 0);
    }

    public void OnIdolsDropDownChanged(DropDown dropdown)
    {
        foreach (var card in riroItems) card.Object.Active = Fits(card, dropdown.Chosen);
        ShowLocked(dropdown.Chosen == 0);
    }

    /// <summary>
    /// Choices 8 to 11 stand for the rarity values 0 to 3, so choice 10 fits rarity 2. The numbers
    /// follow the order of idolsFilterKeys.
    /// </summary>
    private static bool Fits(InventoryRiroItemUI card, int choice) => choice switch
    {
        0 => true,
        1 => card.UserRiroData is { isAtHome: true },
        2 => card.InventoryRiroData.Personality == Personality.Sweet,
        3 => card.InventoryRiroData.Personality == Personality.Sport,
        4 => card.InventoryRiroData.Personality == Personality.Smart,
        5 => card.InventoryRiroData.Personality == Personality.Sexy,
        6 => card.InventoryRiroData.Personality == Personality.Sad,
        7 => card.InventoryRiroData.Personality == Personality.Sassy,
        >= 8 and <= 11 => (int)card.InventoryRiroData.Rarity == choice - 8,
        _ => false,
    };

    private void ShowLocked(bool value)
    {
        foreach (var card in lockedRiroItems) card.Object.Active = value;
    }
}
