using Encore.Engine;

namespace Encore.Game.Kestrow.DecorationFramework;

/// <summary>Pieces that belong together and are sold or won together.</summary>
public class DecorationSetData : DataAsset
{
    public enum DateModifierMode
    {
        Instance = 0,
        Preset = 1,
    }

    public int id;
    public List<DecorationItemData> items = [];

    /// <summary>The season that the set was made for, for the designers: its own, or a shared one.</summary>
    public DateModifierMode dateModifierMode;
    public NDateModifierPreset? dateModifierPreset;
    public NDateModifier dateModifier = new();

    public int ID => id;
    public string UniqueID => Path;
    public string DataName => Name;
    public IReadOnlyList<DecorationItemData> Items => items;
    public InventoryData? InventoryData => InventoryDatabase.GetInventoryByID(DecorationInventories.IdOf(id));
    public DateModifierMode DateModifierModeType => dateModifierMode;
    public NDateModifierPreset? DateModifierPreset => dateModifierPreset;
    public NDateModifier DateModifier => dateModifier;
    public string ItemPrefabsFolderPath => DecorationItemsPaths.SetPrefabsPathFormatInResources.With(ValueText.Write(id)).PathInResources;
}
