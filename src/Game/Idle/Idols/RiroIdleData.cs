namespace Encore.Game.DadaZererazo;

/// <summary>A card of the player's collection. It is saved field by field, in this order.</summary>
public sealed class RiroIdleData
{
    public int id;
    public int level = 1;

    /// <summary>Copies towards the next level.</summary>
    public int duplicates;
    public int trainingLevel;
    public bool usedConcert;
    public bool isInConcert;

    public RiroIdleData()
    {
    }

    public RiroIdleData(InventoryItemData card) => id = card.id;

    public int Id => id;
    public int Level => level;
    public int Duplicates => duplicates;
    public bool UsedConcert => usedConcert;
    public bool IsInConcert => isInConcert;

    /// <summary>Null for a card that the catalogue has no more.</summary>
    public RiroInventoryItemData? Entry => ZTGameManager.IdolsDatabase.GetRiroInventoryItemDataByID(id);

    public bool IsAtMaxLevel => level >= GetMaxLevel();

    /// <summary>At its highest level, or with all copies for the way there: one more would be of no use.</summary>
    public bool IsComplete => CopiesLeft == 0;

    /// <summary>The copies that are still of use.</summary>
    public int CopiesLeft
    {
        get
        {
            var left = -Math.Max(duplicates, 0);
            for (var step = level; step < GetMaxLevel(); step++) left += CopiesToLeave(step);
            return Math.Max(left, 0);
        }
    }

    private RiroIdleStatsDefinition Stats => ZTGameManager.GameBalance.riroStats[Math.Max(level, 1)];

    public int GetMaxLevel() => Entry is { } entry ? ZTGameManager.GameBalance.idleRarityCap[(int)entry.rarity].MaxEvoLevel : level;

    /// <summary>The copies that it takes to leave this level.</summary>
    public int GetDuplicates() => CopiesToLeave(level);

    /// <summary>Levels beyond the table take what its nearest row says.</summary>
    public static int CopiesToLeave(int level)
    {
        var rows = ZTGameManager.GameBalance.idleEvolutionLv.Data;
        return rows[Math.Clamp(level - 1, 0, rows.Length - 1)].DupesRequired;
    }

    /// <summary>Spends copies on one level, if there are enough and the rarity allows it.</summary>
    public bool LevelUp()
    {
        var needed = GetDuplicates();
        if (duplicates < needed || IsAtMaxLevel) return false;
        level++;
        duplicates -= needed;
        return true;
    }

    public void ClampLevel() => level = Math.Max(0, Math.Min(level, GetMaxLevel()));

    public void AddDuplicates() => duplicates++;

    public void MoveInConcert(bool flag)
    {
        isInConcert = flag;
        usedConcert |= flag;
    }

    public int GetCoins() => Stats.Coins;

    public int GetShards() => Stats.Shards;

    public int GetFame() => Stats.Fame;

    public int GetLove() => Stats.Love;
}
