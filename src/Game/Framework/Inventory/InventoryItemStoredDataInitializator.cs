namespace Encore.Game;

/// <summary>Ties the inventory to the save: its variables, its first read, and new reads after a restore.</summary>
public static class InventoryItemStoredDataInitializator
{
    public static IEnumerable<(VariableRev, VarOwner)> Variables()
    {
        foreach (var item in InventoryDatabase.GetAllItems())
        {
            yield return (item.StoredData.GetStoredDataSMVariableForReview(out var oldAmount), VarOwner.InventoryManager);
            if (oldAmount is not null) yield return (oldAmount, VarOwner.InventoryManager);
        }
    }

    /// <summary>Runs once after the first scene has loaded.</summary>
    public static void Initialize()
    {
        foreach (var item in InventoryDatabase.GetAllItems()) item.InitializeStoredData();
        SaveManager.OnDeserializeSave += static () =>
        {
            foreach (var item in InventoryDatabase.GetAllItems()) item.StoredData.Forget();
        };
    }
}
