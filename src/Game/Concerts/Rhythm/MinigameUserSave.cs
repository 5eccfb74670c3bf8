using Encore.Engine;

namespace Encore.Game;

/// <summary>What the player has reached in one song.</summary>
public class SongData
{
    public string id = "";

    /// <summary>The best <see cref="Score"/>.</summary>
    public int score;
    public int maxCombo, recordNotes;

    /// <summary>The song can still pay its shards today.</summary>
    public bool availableShard = true;
    public string lastDateRewarded = "";
    public bool played;

    /// <summary>How often the song was played to its end.</summary>
    public int count;

    public SongData()
    {
    }

    public SongData(string id) => this.id = id;

    public void SetRewarded()
    {
        lastDateRewarded = DateText.Write(Device.LocalNow);
        availableShard = false;
    }

    /// <summary>A new day brings the shards back, also for who was paid while the clock was ahead.</summary>
    internal void CheckDay()
    {
        var rewarded = DateText.Read(lastDateRewarded);
        if (SavedDate.Correct(ref rewarded, TimeSpan.Zero, Device.LocalNow)) lastDateRewarded = DateText.Write(rewarded);
        if (Device.LocalNow.Date > rewarded.Date) availableShard = true;
    }

    public void PlayedSong()
    {
        played = true;
        count++;
    }
}

public class UserTapBeatData
{
    public List<SongData> SongDatas = [];
}

/// <summary>Keeps the records of the rhythm game.</summary>
public class MinigameUserSave : Component
{
    public string tapBeatUserVar = SaveVariables.TapBeatSongs, firstTimeVar = SaveVariables.TapBeatFirstTime;
    public UserTapBeatData userSongsData = new();

    public string UserData
    {
        get => SaveManager.GetPersistentVariable(tapBeatUserVar, "") ?? "";
        set => SaveManager.SetPersistentVariable(tapBeatUserVar, value);
    }

    public bool FirstTime
    {
        get => SaveManager.GetPersistentVariable(firstTimeVar, true);
        set => SaveManager.SetPersistentVariable(firstTimeVar, value);
    }

    public void SaveProgress() => UserData = PlainRecord.Write(userSongsData);

    public UserTapBeatData LoadProgress() => KeptRecord.Read<UserTapBeatData>(tapBeatUserVar);

    /// <summary>The record of a song, made if there is none.</summary>
    public SongData RetrieveData(string id)
    {
        if (userSongsData.SongDatas.Find(song => song.id == id) is { } known)
        {
            known.CheckDay();
            return known;
        }
        var added = new SongData(id);
        userSongsData.SongDatas.Add(added);
        SaveProgress();
        return added;
    }

    protected override void OnCreate() => userSongsData = LoadProgress();
}
