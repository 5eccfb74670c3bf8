using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class PictureTests
{
    private const string Svg = """<svg xmlns="http://www.w3.org/2000/svg" width="200" height="100"><circle r="9"/></svg>""";

    [Fact]
    public void Tables_beside_the_art_describe_it()
    {
        using var folder = new ArtFolder();
        foreach (var name in new[] { "card", "tree", "tree_over", "plain" }) folder.Add(name + ".svg", Svg);
        folder.Add("kit.json", """{"$kind": "PictureList", "px_per_unit": 200, "pictures": {"card": {"file": "card.svg", "size": [200, 100], "slice": [1, 2, 3, 4], "content": [5, 6, 7, 8]}}}""");
        folder.Add("world.json", """{"trees": [{"look": {"file": "tree.svg", "over": "tree_over.svg", "pivot": [50, 100], "px_per_unit": 50}}]}""");

        var card = Pictures.Load(folder.Path("card"));
        Assert.Equal(new Vector2(200, 100), card.Size);
        Assert.Equal(new Margins(1, 2, 3, 4), card.Slices);
        Assert.Equal(new Margins(5, 6, 7, 8), card.Content);
        foreach (var name in new[] { "tree", "tree_over" })
        {
            var tree = Pictures.Load(folder.Path(name));
            Assert.Equal(new Vector2(0.25f, 0), tree.Pivot);
            Assert.Equal(50, tree.PixelsPerUnit);
        }
        Assert.Equal(200, Pictures.Load(folder.Path("plain")).PixelsPerUnit);
        Assert.Same(card, Pictures.Load(folder.Path("card")));
    }

    [Theory]
    [InlineData("""{"$kind": "PictureList", "pictures": {"card": {"file": "card.svg", "slcie": [1, 2, 3, 4]}}}""", "pictures.card.slcie: PictureNote has no such field")]
    [InlineData("""{"$kind": "PictureList", "pictures": {"card": {"file": "card.svg", "slice": [1, 2, 3]}}}""", "pictures.card: 3 numbers stand where 4 belong")]
    [InlineData("""{"$kind": "PictureList", "pictures": {"card": {"file": "card.svg", "size": [200, 90]}}}""", "pictures.card: the size is 200 x 100")]
    [InlineData("""{"$kind": "PictureList", "pictures": {"card": {"file": "crad.svg"}}}""", "pictures.card: there is no \"crad.svg\"")]
    [InlineData("""{"halls": {"dome": {"file": "card.svg", "over": "crad.svg"}}}""", "dome: there is no \"crad.svg\"")]
    [InlineData("""{"halls": {"dome": {"file": "card.svg", "pivot": [1]}}}""", "dome: 1 numbers stand where 2 belong")]
    [InlineData("""{"pictures": {"card": {"file": "card.svg", "slice": [1, 2, 3, 4]}}}""", "card: only a table with the \"$kind\" PictureList has slices")]
    [InlineData("""{"halls": """, "")]
    public void A_slip_in_a_table_is_told_with_file_and_entry(string table, string complaint)
    {
        using var folder = new ArtFolder();
        folder.Add("card.svg", Svg);
        folder.Add("kit.json", table);
        var errors = new List<string>();
        void Note(LogEntry entry) => errors.Add(entry.Text);
        Log.Written += Note;
        Assert.Equal(new Vector2(200, 100), Pictures.Load(folder.Path("card")).Size);
        Log.Written -= Note;
        Assert.StartsWith(folder.Path("kit.json: ") + complaint, Assert.Single(errors));
    }

    [Fact]
    public void A_missing_picture_is_reported_once()
    {
        var errors = new List<string>();
        void Note(LogEntry entry) => errors.Add(entry.Text);
        Log.Written += Note;
        Assert.Same(Pictures.Load("art/none"), Pictures.Load("art/none"));
        Log.Written -= Note;
        Assert.Equal("There is no picture \"art/none\".", Assert.Single(errors));
    }

    [Fact]
    public void Pixels_survive_a_png_and_damaged_data_is_refused()
    {
        var pixels = new Pixels(3, 2) { [0, 0] = Sheet.Red, [2, 1] = new Color(0, 0.2f, 1, 0.4f) };
        var png = pixels.ToPng();
        Assert.Equal(pixels.Bytes, Pixels.Decode(png)!.Bytes);
        Assert.Equal([255, 0, 0, 255], pixels.Cut(0, 0, 1, 1, 2, 2).Bytes[12..].ToArray());
        Assert.Null(Pictures.Decode(png.AsMemory(0, png.Length / 2), "half"));
        Assert.Null(Pictures.Decode("no picture"u8.ToArray(), "text"));
        Assert.Null(Pictures.Decode(default, "empty"));
    }
}
