/*
 * Checks small values and helpers that need no scene: enumerations made of objects, ranges,
 * shuffled collections, names and durations. A test that needs a certain draw puts its own
 * function into the static Chance.Source. Dispose sets the shared random source again after each
 * test, so a fixed draw does not leak into the next one.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class ValueTests : IDisposable
{
    public void Dispose() => Chance.Source = Random.Shared.NextDouble;

    /// <summary>
    /// Apple comes first although its number is higher, which lets a test tell the order of
    /// declaration from the order of numbers.
    /// </summary>
    private sealed class Fruit(int id, string? name) : Enumeration(id, name)
    {
        public static readonly Fruit Apple = new(3, "Apple");
        public static readonly Fruit Pear = new(1, "Pear");
        public override System.Type Type => typeof(Fruit);
    }

    /// <summary>
    /// Saw has the same number as Apple, to show that equal numbers of different classes are not
    /// equal members.
    /// </summary>
    private sealed class Tool(int id, string? name) : Enumeration(id, name)
    {
        public static readonly Tool Saw = new(3, "Saw");
        public override System.Type Type => typeof(Tool);
    }

    private sealed class Basket
    {
        /// <summary>
        /// The field starts with the shared Apple, so a reader that filled the existing object in
        /// place would change Apple for everyone.
        /// </summary>
        public Fruit fruit = Fruit.Apple;
    }

    [Fact]
    public void Members_are_told_apart_by_class_and_number()
    {
        Assert.True(Fruit.Apple == new Fruit(3, "Other"));
        Assert.False(Fruit.Apple.Equals(Tool.Saw));
        Assert.True(Fruit.Apple != null);
        Assert.Equal([Fruit.Apple, Fruit.Pear], Enumeration.GetMerbersOf<Fruit>());
        Assert.Same(Fruit.Pear, Enumeration.GetMemberByID<Fruit>(1));
        Assert.Same(Fruit.Pear, Enumeration.GetMemberByName<Fruit>("Pear"));
        Assert.Null(Enumeration.GetMemberByName<Fruit>("pear"));
        // Without a name, the number is looked up among the declared members: 3 finds Apple, while
        // 9 finds nothing and gives an empty text.
        Assert.Equal("Apple", new Fruit(3, null).Name);
        Assert.Equal("", new Fruit(9, null).Name);
    }

    [Fact]
    public void A_member_read_from_data_leaves_the_shared_one_as_it_is()
    {
        var basket = PlainRecord.Read<Basket>("""{"fruit":{"id":1}}""");
        Assert.Equal(Fruit.Pear, basket.fruit);
        Assert.Equal("Pear", basket.fruit.Name);
        Assert.Equal(3, Fruit.Apple.ID);
    }

    [Fact]
    public void Whole_ranges_never_draw_their_end_but_contain_it()
    {
        var range = new IntRange(2, 5);
        Chance.Source = () => 0;
        Assert.Equal(2, range.GetRandomValue());
        // Random.NextDouble stays below 1, so a draw of exactly 1 is the extreme; even then a
        // whole range of 2 to 5 gives 4, while the float range below reaches its 5.
        Chance.Source = () => 1;
        Assert.Equal(4, range.GetRandomValue());
        Assert.True(range.InRange(5));
        Assert.Equal(3, range.Lenght);
        Assert.Equal(5, new FloatRange(2, 5).GetRandomValue());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(5)]
    public void A_shuffled_collection_hands_out_all_before_any_repeats(int count)
    {
        var source = Enumerable.Range(0, count).ToArray();
        var deck = new ShuffledCollection<int>(source, preventShuffleStartsWithLastElement: true);
        var last = -1;
        for (var cycle = 0; cycle < 50; cycle++)
        {
            var drawn = source.Select(_ => deck.GetNextElement()).ToArray();
            Assert.Equal(source, drawn.Order());
            Assert.Equal(0, deck.LeftElements);
            // A single element has to follow itself, so the rule against repeating across two
            // cycles is checked only from two elements on.
            if (count > 1) Assert.NotEqual(last, drawn[0]);
            last = drawn[^1];
        }
    }

    [Fact]
    public void A_shuffled_collection_follows_its_list_from_the_next_cycle_on()
    {
        var list = new List<string>();
        var deck = new ShuffledCollection<string>(list, false);
        // An empty list gives null and does not fail. The collection keeps looking at the list
        // itself, so "a" turns up in the next cycle and is gone again after Clear.
        Assert.Null(deck.GetNextElement());
        list.Add("a");
        Assert.Equal("a", deck.GetNextElement());
        list.Clear();
        Assert.Null(deck.GetNextElement());
    }

    /// <summary>
    /// Counting goes on from the 3 although 1 and 2 are free, and a name nobody uses stays as it
    /// is.
    /// </summary>
    [Theory]
    [InlineData("Item", "Item (4)", "Item (3)", "Item")]
    [InlineData("Item", "Item (1)", "Item")]
    [InlineData("Item", "Item", "Other")]
    [InlineData(" ", "Unnamed")]
    public void New_names_count_on(string name, string expected, params string[] existing)
    {
        var made = new AssetCreationArgs(name, 0);
        made.ValidateName(existing);
        Assert.Equal(expected, made.Name);
    }

    [Fact]
    public void Names_of_code_become_readable()
    {
        Assert.Equal("Hello World", "HelloWorld".SplitByCapital());
        Assert.Equal("Level One", "levelOne".ToTitleCase());
        Assert.Equal("Stage 2 Boss", "stage2Boss".ToTitleCase());
        Assert.Equal("level  2", "level2".ToTitleLowerCase());
        Assert.Equal("HelloBigWorld", "hello big world".ToPascalCase());
        Assert.Equal("helloWorld", "HelloWorld".ToCamelCase());
    }

    [Fact]
    public void An_amount_of_time_is_a_duration()
    {
        // The assignment relies on an implicit conversion to TimeSpan.
        TimeSpan time = new TimeObject(1.5, TimeObjectType.Hours);
        Assert.Equal(TimeSpan.FromMinutes(90), time);
    }
}
