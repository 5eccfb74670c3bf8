using Encore.Engine;

namespace Encore.Game;

/// <summary>Puts the saved line-up of a venue on its stage.</summary>
public class ConcertStageController : Component
{
    private readonly List<RiroConcertSlot> riroSlots = [];

    public IReadOnlyList<RiroConcertSlot> RiroSlots => riroSlots;

    protected override void OnCreate() => riroSlots.AddRange(Object.GetAllInChildren<RiroConcertSlot>(includeInactive: true));

    /// <param name="venue">The venue.</param>
    /// <param name="newcomers">Who goes on stage if nobody is booked yet: an entry for each place.</param>
    public void LoadIdols(ConcertData venue, IReadOnlyList<RiroInventoryItemData?> newcomers)
    {
        var line = venue.ConcertSave.IdolsInConcert;
        if (line.Count > riroSlots.Count)
        {
            // The stage has become smaller since.
            foreach (var id in line) ZTGameManager.UserIdolsManager.GetUserRiroDataByInventoryID(id)?.MoveInConcert(false);
            line.Clear();
        }
        while (line.Count < riroSlots.Count) line.Add(0);
        var isFree = line.TrueForAll(static id => id == 0);
        for (var i = 0; i < riroSlots.Count; i++)
        {
            var id = isFree ? newcomers.ElementAtOrDefault(i)?.id ?? 0 : line[i];
            if (ZTGameManager.RiroDatabaseManager.GetRiroInventoryItemDataByID(id) is { } entry && ZTGameManager.UserIdolsManager.GetUserRiroDataByInventoryID(id) is { } idol)
                riroSlots[i].SetData(entry, idol, venue, i);
        }
        ZTGameManager.UserIdolsManager.SaveProgress();
        venue.SaveConcertProgression();
    }
}
