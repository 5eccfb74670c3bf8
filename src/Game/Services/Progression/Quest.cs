namespace Encore.Game;

/// <summary>What quests can ask for.</summary>
public enum Quest
{
    FullfillRequests,
    RiroLevel,
    CleanTrash,
    CleanRoom,
    PurchaseLocation,
    RoomsUnlocked,
    IdolsUnlocked,
    FameLevel,
    EvolvedIdols,
}
