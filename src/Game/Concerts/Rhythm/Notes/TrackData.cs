using Encore.Engine;

namespace Encore.Game;

/// <summary>A song that can be played. Its notes come from the chart that is named like its sound.</summary>
public sealed class TrackData : DataAsset
{
    /// <summary>The song's name in the player's record.</summary>
    public string id = "";
    public string titleKey = "", difficultyKey = "";
    public Picture? portraitSprite;
    public AudioClip? audioClip;

    private SongChart? chart;
    private Template? template;
    private int count, tempo;

    /// <summary>Hits that make a full clear.</summary>
    public int notesCount { get => count > 0 ? count : Chart.Hits; set => count = value; }

    public int bpm { get => tempo > 0 ? tempo : Chart.Bpm; set => tempo = value; }

    /// <summary>The second of the first beat.</summary>
    public float Offset => chart?.Offset ?? (tempo > 0 ? 0 : Chart.Offset);

    /// <summary>The row of notes.</summary>
    public Template TrackTemplate { get => template ??= new Template("Track", () => Track.Declare(Chart, audioClip!.Length)); set => template = value; }

    private SongChart Chart => chart ??= SongChart.Read(audioClip!.Name);
}

/// <summary>The songs in the order in which they are offered.</summary>
public sealed class SongList : DataAsset
{
    public List<TrackData> songs = [];
}
