using Encore.Engine;
using Encore.Game.DadaZererazo;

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
        _ = (SceneryArt.Current, FurnitureArt.Current, ShowArt.Current, HallArt.Current);
        foreach (var song in Directory.EnumerateFiles(Path.Combine(Assets.Folder, "audio", "charts"))) _ = SongChart.Read(Path.GetFileNameWithoutExtension(song));
        host.AssertNoErrors();
    }

    [Theory]
    [InlineData("\"laugh\"", "\"lauhg\"", "clips.Riro_", "there is no \"lauhg\"")]
    [InlineData("\"loop\": true", "\"loop\": true, \"loop\": true", "clips.Riro_", "loop")]
    public void A_slip_in_a_clip_is_refused_with_file_and_entry(string right, string wrong, params string[] named)
    {
        var (folder, copy) = (Assets.Folder, Directory.CreateTempSubdirectory("encore-").FullName);
        const string Table = CharacterFiles.Folder + "animations.json";
        new Storage(copy).WriteText(Table, File.ReadAllText(Path.Combine(folder, Table)).Replace(right, wrong, StringComparison.Ordinal));
        _ = (CharacterTable.Current, FigureRig.Current);
        try
        {
            Assets.Folder = copy;
            var error = Assert.ThrowsAny<Exception>(() => ClipTable.ReadClips()).Message;
            Assert.All(named.Prepend("art/characters/animations.json: "), part => Assert.Contains(part, error));
        }
        finally
        {
            Assets.Folder = folder;
            Directory.Delete(copy, recursive: true);
        }
    }

    [Fact]
    public void What_stands_somewhere_has_a_picture_and_who_sits_there_a_pose()
    {
        var missing = new List<string>();
        foreach (var (name, venue) in HallArt.Current.Venues)
            Check($"art/hall/hall.json: venues.{name}", venue.Behind.Concat(venue.Stands).Concat(venue.Decorations).Concat(venue.InFront).Select(static piece => piece.Picture), HallArt.PictureOf);
        foreach (var (name, academy) in SceneryArt.Current.Academies)
            Check($"art/world/scenery.json: academies.{name}", academy.Gardens.Append(academy.Around).Append(academy.Front).SelectMany(NamesOf).Concat(academy.Skirts), SceneryArt.PictureOf);
        foreach (var (name, venue) in ArtTable.Read<VenuePictures.VenueTable>("art/world/venues.json").Venues)
            Check($"art/world/venues.json: venues.{name}", NamesOf(venue.Shade).Concat(NamesOf(venue.Props)), SceneryArt.PictureOf);
        foreach (var (name, piece) in FurnitureArt.Current.Pieces)
            foreach (var seat in new[] { piece.Front, piece.Back, piece.Picture }.SelectMany(static side => side?.Seats ?? []))
                if (!FurnitureArt.Current.Poses.ContainsKey(seat.Pose)) missing.Add($"art/world/furniture.json: pieces.{name}: there is no pose \"{seat.Pose}\"");
        Assert.True(missing.Count == 0, string.Join(Environment.NewLine, missing));

        static IEnumerable<string> NamesOf(SceneryProp[] props) => props.Select(static prop => prop.Name);

        void Check(string place, IEnumerable<string> names, Func<string, Picture> find) =>
            missing.AddRange(names.Distinct().Where(name => find(name).Size.X == 0).Select(name => $"{place}: there is no picture \"{name}\""));
    }
}
