namespace Encore.Game;

/// <summary>A song's notes, as they lie beside its sound.</summary>
/// <param name="Bpm">Beats a minute.</param>
/// <param name="Offset">The second of the first beat.</param>
/// <param name="Notes">In the order in which they come.</param>
internal sealed record SongChart(int Bpm, float Offset, ChartNote[] Notes)
{
    /// <summary>A held note counts twice: when it is taken, and when it is let go.</summary>
    public int Hits => Notes.Length + Notes.Count(static note => note.Hold > 0);

    public static SongChart Read(string song) => ArtTable.Read<SongChart>($"audio/charts/{song}.json");
}

/// <summary>A note, in beats.</summary>
internal sealed record ChartNote(float Beat, NoteFinger Finger, float Hold);
