using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class DataTableTests : IDisposable
{
    private readonly HeadlessHost host = new(new GameDefinition { Title = "Test", SaveFolder = "test", Declare = () => { } });
    private readonly TestFolder folder = new();
    private readonly string assets = Assets.Folder;

    public DataTableTests() => Assets.Folder = folder.Path;

    public void Dispose()
    {
        Assets.Folder = assets;
        folder.Dispose();
        host.Dispose();
    }

    private enum Slot { Head, Feet = 3 }

    private sealed class Shop : DataAsset
    {
        public List<Ware> wares = [];
        public SerializableDictionary<Slot, Ware> best = [];
        public Offer offer;
        public Ware[] extra = [];
    }

    private abstract class Ware : DataAsset
    {
        [Serialized] private int price = 5;
        public Ware? upgrade;
        public Picture? icon;

        public int Price => price;
    }

    private sealed class Hat : Ware
    {
        public Slot slot;
        public Color color = Color.White;
        public Vector2 place;
    }

    private sealed class Cake : Ware;

    private struct Offer
    {
        public Ware? ware;
        public int amount;
    }

    private void Write(string path, string json) => new Storage(folder.Path).WriteText($"data/{path}.json", json);

    [Fact]
    public void Assets_refer_to_each_other_by_path_in_circles_and_across_files()
    {
        Write("Shops/Main", """
            {
              "$kind": "Shop",
              // Defined in place, and found under the path of the table.
              "wares": [
                { "$kind": "Hat", "$name": "Red", "price": 9, "slot": "feet", "color": "#FF0000", "upgrade": "Shops/Main/Gold" },
                { "$kind": "Hat", "$name": "Gold", "upgrade": "Cakes/Big" },
              ],
              "best": { "Feet": "Shops/Main/Red", "0": "Cakes/Big" },
              "offer": { "ware": "Cakes/Big", "amount": 2 },
              "extra": ["Shops/Main/Gold"],
            }
            """);
        Write("Cakes/Big", """{ "$kind": "Cake", "upgrade": "Shops/Main/Red" }""");

        var red = Assets.Load<Hat>("shops/main/red");
        var shop = Assets.Load<Shop>("Shops/Main");
        var cake = Assets.Load<Cake>("Cakes/Big");
        Assert.Equal(("Red", 9, Slot.Feet, new Color(1, 0, 0)), (red.Name, red.Price, red.slot, red.color));
        Assert.Same(red, shop.wares[0]);
        Assert.Same(red, cake.upgrade);
        Assert.Same(cake, red.upgrade!.upgrade);
        Assert.Equal([Slot.Feet, Slot.Head], shop.best.Keys);
        Assert.Same(red, shop.best[Slot.Feet]);
        Assert.Same(cake, shop.offer.ware);
        Assert.Equal(2, shop.offer.amount);
        Assert.Same(red.upgrade, shop.extra[0]);
        Assert.Equal([cake, red.upgrade, red], Assets.All<Ware>(""));
        Assert.Equal([red.upgrade, red], Assets.All<Ware>("Shops"));
        Assert.Null(Assets.Find<Cake>("Shops/Main"));
        Assert.Null(Assets.Find<Cake>("Shops/Other"));
        host.AssertNoErrors();
    }

    [Theory]
    [InlineData("""{ "$kind": "Shop", "wares": [{ "$kind": "Hat", "$name": "Red", "price": "much" }] }""", "wares[0 \"Red\"].price: wants a whole number")]
    [InlineData("""{ "$kind": "Shop", "wares": [{ "$kind": "Hat", "prise": 1 }] }""", "wares[0].prise: Hat has no such field")]
    [InlineData("""{ "$kind": "Shop", "wares": [{ "$kind": "Hat", "$nmae": "Red" }] }""", "wares[0].$nmae: Hat has no such field")]
    [InlineData("""{ "$kind": "Hat", "place": { "x": 1, "u": 2 } }""", "place: wants numbers named x, y")]
    [InlineData("""{ "$kind": "Shop", "offer": { "ware": "Cakes/None" } }""", "offer.ware: there is no Ware \"Cakes/None\"")]
    [InlineData("""{ "$kind": "Cake", "icon": "art/none" }""", "icon: there is no Picture \"art/none\"")]
    [InlineData("""{ "$kind": "Shop", "wares": ["Broken"] }""", "wares[0]: \"Broken\" is a Shop, not a Ware")]
    [InlineData("""{ "$kind": "Shop", "wares": [{ "price": 1 }] }""", "wares[0]: needs a \"$kind\"")]
    [InlineData("""{ "$kind": "Shop", "best": { "Hand": null } }""", "best.Hand: is no Slot")]
    [InlineData("""{ "$kind": "Ship" }""", "there is no DataAsset called \"Ship\"")]
    [InlineData("""{ "$kind": "Shop", """, "LineNumber")]
    [InlineData("""{ "$kind": "Shop", "wares": [], "wares": [] }""", "'wares'")]
    public void A_broken_table_is_reported_with_file_entry_and_field(string json, string problem)
    {
        Write("Broken", json);
        Assets.Find<Shop>("Broken");
        var error = Assert.Single(host.Errors);
        Assert.StartsWith("data/Broken.json: ", error);
        Assert.Contains(problem, error);
    }
}
