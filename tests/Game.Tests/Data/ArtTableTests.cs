using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class ArtTableTests
{
    /// <summary>Those of the game refuse a slip by themselves, with file and entry.</summary>
    [Fact]
    public void Every_table_beside_the_art_loads_without_a_complaint()
    {
        using var host = new HeadlessHost(EncoreGame.Definition);
        EncoreGame.Definition.Declare();
        Pictures.CheckTables();
        _ = (CharacterTable.Current, Wardrobe.Current, FigureRig.Current, FigureClips.All, FigureClips.Carried("gift"));
        _ = (SceneryArt.Current, FurnitureArt.Current, ShowArt.Current, DadaZererazo.HallArt.Current);
        foreach (var song in Directory.EnumerateFiles(Path.Combine(Assets.Folder, "audio", "charts"))) _ = SongChart.Read(Path.GetFileNameWithoutExtension(song));
        host.AssertNoErrors();
    }
}
