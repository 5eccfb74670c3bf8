using Encore.Engine;

namespace Encore.Game;

/// <summary>House commercials as rewarded videos. One is always at hand, but a placement may have had enough for today.</summary>
internal sealed class HouseVideos(HouseMediation house) : IRewardedVideos
{
    private static readonly AdError Capped = new(1, "The placement has reached its cap for today");
    private static readonly AdError Busy = new(2, "Another advertisement is showing");

    public event Action? Opened, Closed;
    public event Action<AdPlacement>? Rewarded;
    public event Action<AdError>? ShowFailed;
    public event Action<string>? Available;

    /// <summary>How many the player has watched to the end, in the whole life of the save.</summary>
    public static int Finished
    {
        get => SaveManager.GetPersistentVariable(SaveVariables.VideosFinished, 0);
        private set => SaveManager.SetPersistentVariable(SaveVariables.VideosFinished, value);
    }

    public bool IsAvailable => house.Offers(AdFormat.Rewarded);

    public void Load()
    {
        if (IsAvailable) Available?.Invoke(HouseMediation.Network);
    }

    public bool IsCapped(string placement) => PlacementTable.Current.Find(placement)?.LeftToday == 0;

    public AdPlacement? Find(string placement) => PlacementTable.Current.Find(placement)?.Placement;

    public void Show(string placement)
    {
        var entry = PlacementTable.Current.Find(placement) ?? PlacementTable.Current.Find(AdPlacement.Default)!;
        if (entry.LeftToday == 0)
        {
            Toast.Show("video", Localization.GetFormat("Commercial_Capped", entry.cap));
            ShowFailed?.Invoke(Capped);
            return;
        }
        if (CommercialScreen.IsPlaying)
        {
            ShowFailed?.Invoke(Busy);
            return;
        }
        var screen = house.Broadcast(placement, entry);
        screen.Ended = () => Rewarded?.Invoke(entry.Placement);
        screen.Closed = wasSeen =>
        {
            // Only now: if the game is killed at the end card, nothing is gained and nothing lost.
            if (wasSeen) Count(entry);
            Closed?.Invoke();
            Load();
        };
        Opened?.Invoke();
    }

    private static void Count(PlacementTable.Entry watched)
    {
        Finished++;
        if (watched.LeftToday is not null) VideosOfToday.Add(watched.name);
    }
}
