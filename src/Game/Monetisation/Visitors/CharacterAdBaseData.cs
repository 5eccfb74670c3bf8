using Encore.Engine;

namespace Encore.Game;

[Flags]
public enum DayAvailables { None = 0, Monday = 1, Tuesday = 2, Wednesday = 4, Thursday = 8, Friday = 16, Saturday = 32, Sunday = 64 }

/// <summary>A fan who comes to the academy at set times and offers something for a video.</summary>
public class CharacterAdBaseData : DataAsset
{
    /// <summary>The debug switch makes the times pass that much sooner.</summary>
    private const float DebugSpeed = 5;

    public Picture? icon;

    /// <summary>What it says: a key, or else a text, which may be "@" and a key as well.</summary>
    public string localizedKey = "", simpleText = "";
    public string placementAd = "";

    /// <summary>The colour of what it says; clear leaves the bubble's own.</summary>
    public Color textMat = Color.Clear;
    public DayAvailables daysAvailable;

    /// <summary>Between which <see cref="AdCharactersManager.SecondsHere"/> it may be seen.</summary>
    public int secondsApper, secondsDesappear;

    /// <summary>Videos for each start of the academy; 0: any number.</summary>
    public int uses;
    public int minStageLv;
    public List<DressVisualData> dressVisualDatas = [];

    /// <summary>What it holds in its hand, or "".</summary>
    public string carries = "";

    private Action<bool>? onComplateAd;
    private int currentUses;

    protected string SimpleText => simpleText.StartsWith(Label.KeyMark) ? Localization.Get(simpleText[1..]) : simpleText;

    private static DayAvailables Today => (DayAvailables)(1 << ((int)NTimeManager.CurrentTime.DayOfWeek + 6) % 7);

    /// <summary>Asked in every frame, so the cheap tests come first.</summary>
    public virtual bool IsAvailable()
    {
        var seconds = AdCharactersManager.SecondsHere * (ZTGameManager.Instance?.adCharactersManager is { ActiveDebug: true } ? DebugSpeed : 1);
        return seconds >= secondsApper && seconds <= secondsDesappear
            && (uses <= 0 || currentUses < uses)
            && (daysAvailable & Today) != 0
            && ZTTutorialController.Finished
            && (minStageLv <= 0 || ZTGameManager.ProgressPassManager.PassLevel >= minStageLv);
    }

    public virtual void GiveReward() { }

    public virtual string GetText() => localizedKey.Length > 0 ? Localization.Get(localizedKey) : SimpleText;

    public virtual void ResetValues() => currentUses = 0;

    public DressVisualData? GetRandomVisualData() => dressVisualDatas.Count > 0 ? Chance.Pick(dressVisualDatas) : null;

    public void WatchAdReward(Action<bool> onComplated)
    {
        onComplateAd = onComplated;
        Zevra.Ads?.ShowVideoAd(WatchedAd, placementAd);
    }

    /// <summary>A video that has failed counts as a use too; one that was left early never gets here.</summary>
    public void WatchedAd(PlacementReward reward, bool completed)
    {
        currentUses++;
        var finish = onComplateAd;
        onComplateAd = null;
        finish?.Invoke(completed);
        if (completed) GiveReward();
    }
}
