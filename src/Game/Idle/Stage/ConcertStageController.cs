using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>A venue as it stands in the hall: its places for idols and fans, and its check list.</summary>
public class ConcertStageController : Component
{
    public RiroConcertSlot[] RiroSlots { get; private set; } = [];

    /// <summary>Those nearest to the stage come first.</summary>
    public FanSlotController[] Fans { get; private set; } = [];
    public FanAdSlot[] FansAds { get; private set; } = [];

    public CheckListController? CheckListController => Get<CheckListController>();

    /// <summary>The venue that was current when the stage was put up.</summary>
    public ConcertData ConcertData { get => field ??= TheAcademy.Venue; private set; }

    protected override void OnCreate()
    {
        ConcertData = TheAcademy.Venue;
        Fans = [.. Object.GetAllInChildren<FanSlotController>().OrderByDescending(static place => place.Object.WorldPosition.Y)];
        RiroSlots = [.. Object.GetAllInChildren<RiroConcertSlot>(includeInactive: true)];
        FansAds = [.. Object.GetAllInChildren<FanAdSlot>()];
    }

    /// <summary>Puts the saved line-up on the stage; if nobody is booked, the one that the player has just chosen in the academy.</summary>
    public void LoadIdols()
    {
        var line = ConcertData.ConcertSave.IdolsInConcert;
        if (line.Count > RiroSlots.Length)
        {
            // The stage has become smaller since.
            foreach (var id in line) TheAcademy.Idols.GetUserRiroDataByInventoryID(id)?.MoveInConcert(false);
            line.Clear();
        }
        // The academy takes any entry for a running concert, so a stage without idols has none.
        if (line.TrueForAll(static id => id == 0)) line.Clear();
        int[] ids = line.Count > 0 ? [.. line] : [.. TheAcademy.Concerts.RiroOrders.Select(static idol => idol?.id ?? 0)];
        TheAcademy.Concerts.RiroOrders = [];
        foreach (var (id, place) in ids.Zip(RiroSlots))
        {
            if (id != 0 && TheAcademy.Idols.GetUserRiroDataByInventoryID(id) is { Entry: { } entry } idol) place.SetData(entry, idol);
        }
        ConcertData.SaveConcertProgression();
    }

    /// <summary>Writes an idol into the venue's line-up, which has an entry for each place from then on.</summary>
    internal void Book(int id, RiroConcertSlot place)
    {
        var line = ConcertData.ConcertSave.IdolsInConcert;
        while (line.Count < RiroSlots.Length) line.Add(0);
        if (!line.Contains(id)) ConcertData.AddIdolsInConcert(id, Array.IndexOf(RiroSlots, place));
    }
}
