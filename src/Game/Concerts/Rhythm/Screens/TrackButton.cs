/*
 * Fills a song's entry once, in OnStart, from the saved record of its track, and hands a selection
 * on to the popup. SetPopup must run before OnStart, which reads the save through the popup's
 * manager; Select does without a popup. The outline goes on only after SelectTrack returns, so it
 * stays lit even if the popup deselects entries in that call.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>A song on the start popup, with the player's best.</summary>
public class TrackButton : Component
{
    public required TrackData trackData;
    public MinigameStartPopup? popup;
    public required SceneObject selectedOutline;
    public required Image portrait;
    public required Label title, grade, bestNotes, bestCombo, shards;
    public required CanvasGroup shardGroup;

    public TrackData Data => trackData;

    public void SetPopup(MinigameStartPopup value) => popup = value;

    public void Select()
    {
        popup?.SelectTrack(this);
        selectedOutline.Active = true;
    }

    public void Deselect() => selectedOutline.Active = false;

    protected override void OnCreate() => selectedOutline.Active = false;

    protected override void OnStart()
    {
        var record = popup!.manager.MinigameUserSave.RetrieveData(trackData.id);
        grade.Text = record.played ? Scores.Of(record.score).ToString() : "";
        bestNotes.Text = Numbers.Percent(record.recordNotes * 100 / trackData.notesCount);
        bestCombo.Text = Numbers.Plain(record.maxCombo);
        // An available shard is one not yet taken, hence 0 of 1; once taken, the group is dimmed
        // as well.
        shards.Text = record.availableShard ? "0/1" : "1/1";
        if (!record.availableShard) shardGroup.Alpha = 0.75f;
        title.Text = "@" + trackData.titleKey;
        portrait.Picture = trackData.portraitSprite;
    }
}
