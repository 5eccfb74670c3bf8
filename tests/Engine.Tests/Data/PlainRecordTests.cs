using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class PlainRecordTests : IDisposable
{
    private readonly HeadlessHost host = new(new GameDefinition { Title = "Test", SaveFolder = "test", Declare = () => { } });

    public void Dispose() => host.Dispose();

    private enum Mood { Calm, Happy = 4 }

    private class Base
    {
        public int id = 7;
    }

    private sealed class Idol : Base
    {
        public string? name;
        public Mood mood = Mood.Happy;
        public float energy = 0.1f;
        public Vector2 place = new(1.5f, -2);
        public List<int>? seen;
        public Offer? offer;
        public Offer[] offers = [new() { product = 3 }];
        public SerializableDictionary<Mood, int> moods = new() { [Mood.Happy] = 2, [Mood.Calm] = 1 };
        [Serialized] private long secret = 1L << 40;
        [NonSerialized] public int cache = 5;
        public DateTime firstSeen;
        public Action? changed;
        private int hidden = 6;

        public int Sum => cache + hidden + (int)(secret >> 40);
    }

    private sealed class Offer
    {
        public int product;
        public bool isSold;
    }

    private sealed class Venue(string name)
    {
        public string name = name;
        public List<Offer> offers = [];
    }

    private sealed class Venues
    {
        public List<Venue> venues = [];
    }

    private const string Written =
        """{"id":7,"name":"","mood":4,"energy":0.1,"place":{"x":1.5,"y":-2},"seen":[],"offer":{"product":0,"isSold":false},"offers":[{"product":3,"isSold":false}],"moods":{"4":2,"0":1},"secret":1099511627776}""";

    [Theory, InlineData(""), InlineData("tr-TR"), InlineData("de-DE"), InlineData("ar-SA")]
    public void Fields_are_written_in_declared_order_and_read_back_under_any_culture(string culture)
    {
        using var _ = new Culture(culture);
        Assert.Equal(Written, PlainRecord.Write(new Idol()));
        Assert.Equal(Written, PlainRecord.Write(PlainRecord.Read<Idol>(Written)));
        Assert.Equal(12, PlainRecord.Read<Idol>(Written).Sum);
        host.AssertNoErrors();
    }

    [Theory]
    [InlineData(null, 0)]
    [InlineData("", 0)]
    [InlineData("{}", 0)]
    [InlineData("""{"offer":null,"mood":4,"unknown":[1]}""", 0)]
    [InlineData("""{"mood":""", 1)]
    [InlineData("[1]", 1)]
    [InlineData("""{"energy":"much","id":7,"seen":{},"offers":[{"product":3.0}]}""", 2)]
    public void What_a_text_does_not_say_or_says_wrongly_keeps_its_default(string? text, int errors)
    {
        Assert.Equal(Written, PlainRecord.Write(PlainRecord.Read<Idol>(text)));
        Assert.Equal(errors, host.Errors.Count());
    }

    [Fact]
    public void An_existing_record_keeps_what_the_text_does_not_name()
    {
        var idol = new Idol { name = "Mia", seen = [1, 2], offer = new Offer { product = 9, isSold = true } };
        PlainRecord.ReadInto("""{"seen":[3],"offer":{"isSold":false}}""", idol);
        Assert.Equal("Mia", idol.name);
        Assert.Equal([3], idol.seen);
        Assert.Equal((9, false), (idol.offer!.product, idol.offer.isSold));
    }

    [Fact]
    public void Records_without_an_empty_constructor_and_texts_of_any_script_survive()
    {
        var venues = new Venues { venues = { new Venue("Café \"東京\" 🎤\n"), new Venue("b") } };
        var text = PlainRecord.Write(venues);
        Assert.Equal(text, PlainRecord.Write(PlainRecord.Read<Venues>(text)));
        Assert.Equal("""{"venues":[{"name":"","offers":[]}]}""", PlainRecord.Write(PlainRecord.Read<Venues>("""{"venues":[{}]}""")));
    }

    [Fact]
    public void Numbers_that_json_does_not_know_never_reach_a_save() =>
        Assert.Contains("\"energy\":0,\"place\":{\"x\":0,\"y\":1}", PlainRecord.Write(new Idol { energy = float.NaN, place = new(float.PositiveInfinity, 1) }));
}
