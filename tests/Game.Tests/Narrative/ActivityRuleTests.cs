/*
 * Tries the rules that lock and unlock an activity by setting one kind of rule at a time on its
 * exclusions and asking IsUnlocked again. The constructor adds one visit to the story and sets the
 * clock to ten in the morning; the cases then move the clock, the number of tickets owned or the
 * saved variables, and read the same rules anew. Conditions on variables are also tried alone
 * through Validate. They rely on Declare, which registers a variable for each value of the type
 * enum, named after it, so that a type name in a case doubles as the name of a variable.
 */
namespace Encore.Game.Tests;

public sealed class ActivityRuleTests : StoryRun
{
    private readonly InventoryItemData ticket = new() { id = 7, topAmount = 9 };
    private readonly NCharacterActivityData visit;

    public ActivityRuleTests()
    {
        visit = Add(first, Ann);
        // Ten o'clock lies inside the hours 8 to 20 used below, so that case starts out unlocked.
        Host.LocalNow = new DateTime(2025, 6, 2, 10, 0, 0);
    }

    private NNarrativeActivityExclusions Rules => visit.exclusions;

    [Fact]
    public void Ids_lead_to_the_scene_of_their_thousands()
    {
        var database = NActivityDatabase.Instance!;
        Assert.Same(visit, database.GetActivityById(1001));
        Assert.Same(visit, database.GetActivityByName("Visit 1001"));
        // An id without an activity gives null and no exception, whether it lies below the first
        // thousand or in a thousand that has no such visit.
        Assert.Null(database.GetActivityById(999));
        Assert.Null(database.GetActivityById(12007));
    }

    [Fact]
    public void Hours_are_whole_and_none_at_all_lock_for_ever()
    {
        // The last hour counts in full: 20.99 hours is 20:59:24 and still open, while 21:00 sharp
        // is closed.
        Rules.timeInterval = new NTimeInterval([new NTimeIntervalElement(new IntRange(8, 20))]);
        Assert.True(Rules.IsUnlocked());
        Host.LocalNow = Host.LocalNow.Date.AddHours(20.99);
        Assert.True(Rules.IsUnlocked());
        Host.LocalNow = Host.LocalNow.Date.AddHours(21);
        Assert.False(Rules.IsUnlocked());
        // An interval without elements locks at any hour; it does not mean "no restriction". Only
        // forcing the activity opens it then, and that leaves the rules themselves untouched.
        Rules.timeInterval = new NTimeInterval();
        Assert.False(Rules.IsUnlocked());
        NActivityExclusionsManager.AddForcedActivity(visit);
        Assert.True(Rules.IsUnlocked());
    }

    [Fact]
    public void Blocks_join_into_intervals()
    {
        var hours = new NTimeInterval();
        // The blocks come unsorted on purpose: 9 and 3 stand alone, 8 then joins 9, and 10 extends
        // the pair, which leaves 3 to 3 and 8 to 10 with both ends included.
        foreach (var block in (int[])[9, 3, 8, 10]) hours.SetBlockState(block, true);
        Assert.Equal([(3, 3), (8, 10)], hours.intervals.Select(i => (i.executionRange.start, i.executionRange.end)));
        // Taking 9 out of the middle has to split 8 to 10 in two and keep both neighbours.
        hours.SetBlockState(9, false);
        Assert.Equal([3, 8, 10], hours.GetAllBlocks());
    }

    [Fact]
    public void Appear_dates_open_and_close_to_the_tick_and_survive_the_run()
    {
        // This mode stays locked for as long as no range of dates has been set.
        Rules.availabilityMode = NActivityExclusions.AvailabilityMode.WaitForAppearDateSet;
        Assert.False(Rules.IsUnlocked());
        var now = Host.LocalNow;
        // Both ends belong to the range: it is open at its very start and exactly two hours later,
        // and closed one tick after that.
        Rules.AppearDateRange = new NDateRange(now, now.AddHours(2));
        Assert.True(Rules.IsUnlocked());
        Assert.True(Rules.AppearDateRecentlyChanged);
        Host.LocalNow = now.AddHours(2);
        Assert.True(Rules.IsUnlocked());
        Host.LocalNow = now.AddHours(2).AddTicks(1);
        Assert.False(Rules.IsUnlocked());

        SaveManager.Serialize();
        // The backup is taken before the date is removed, so the start date and the mark of a
        // recent change, both checked at the end, can only come from the restored save.
        var save = SaveManager.MakeBackup();
        NActivitiesAppearDates.RemoveSetDate(visit.id, save: true);
        Assert.False(Rules.AppearDateSet);
        SaveManager.RestoreBackup(save);
        Assert.Equal(now, Rules.AppearDateRange.startDate);
        Assert.True(Rules.AppearDateRecentlyChanged);
    }

    /// <summary>
    /// The rule names no quantity and the cases fit an asked amount of 1: Equals fails with 2
    /// owned, GreaterThan fails with 1 and passes with 2, SmallerThan passes with 0. Default needs
    /// at least that one.
    /// </summary>
    [Theory]
    [InlineData(NActivityRequiredInventoryItem.Mode.Default, 1, true)]
    [InlineData(NActivityRequiredInventoryItem.Mode.Default, 0, false)]
    [InlineData(NActivityRequiredInventoryItem.Mode.Equals, 2, false)]
    [InlineData(NActivityRequiredInventoryItem.Mode.GreaterThan, 1, false)]
    [InlineData(NActivityRequiredInventoryItem.Mode.GreaterThan, 2, true)]
    [InlineData(NActivityRequiredInventoryItem.Mode.SmallerThan, 0, true)]
    public void Items_are_asked_for_by_amount(NActivityRequiredInventoryItem.Mode mode, int owned, bool isOpen)
    {
        ticket.SetAmount(owned);
        Rules.requiredItems.Add(new NActivityRequiredInventoryItem { itemData = ticket, mode = mode });
        Assert.Equal(isOpen, Rules.IsUnlocked());
    }

    [Fact]
    public void An_item_can_also_lock()
    {
        // No amount is given here either, so the first ticket owned is enough to lock.
        Rules.excludedItems.Add(new NActivityInventoryItem(ticket));
        Assert.True(Rules.IsUnlocked());
        ticket.SetAmount(1);
        Assert.False(Rules.IsUnlocked());
    }

    /// <summary>
    /// Both sides are text and are read by the type of the variable. Strings heed upper and lower
    /// case, booleans do not. Dates may be written day first, and one without a time means
    /// midnight, so one second past it is greater. A date that cannot be read, like "soon", fails
    /// even NotEquals.
    /// </summary>
    [Theory]
    [InlineData("Int", "5", VariableCompareOperator.GreaterThan, "4", true)]
    [InlineData("Int", "5", VariableCompareOperator.LessThanOrEquals, "4", false)]
    [InlineData("String", "abc", VariableCompareOperator.Equals, "abc", true)]
    [InlineData("String", "abc", VariableCompareOperator.NotEquals, "Abc", true)]
    [InlineData("Bool", "True", VariableCompareOperator.LessThan, "False", false)]
    [InlineData("Bool", "True", VariableCompareOperator.LessThanOrEquals, "true", true)]
    [InlineData("DateTime", "2024-12-25 00:00:01", VariableCompareOperator.GreaterThan, "25/12/2024", true)]
    [InlineData("DateTime", "2024-12-25 13:30:00", VariableCompareOperator.Equals, "25/12/2024 13:30:00", true)]
    [InlineData("DateTime", "2024-12-25 13:30:00", VariableCompareOperator.NotEquals, "soon", false)]
    [InlineData("Double", "1", VariableCompareOperator.NotEquals, "1", true)]
    [InlineData("Missing", "1", VariableCompareOperator.NotEquals, "2", false)]
    public void Conditions_compare_saved_variables(string type, string value, VariableCompareOperator compares, string with, bool holds)
    {
        // No variable called Missing is declared; where the lookup gives null the assignment is
        // skipped, and the condition must then fail although it asks for NotEquals.
        SaveManager.GetPersistentVariableBase("Conditions", type)?.Value = value;
        var condition = new NActivitySMVariable { variableGUID = "Conditions:" + type, compareOperator = compares, comparedValue = with };
        Assert.Equal(holds, condition.Validate());
    }

    [Fact]
    public void Conditions_know_a_variable_by_its_id_however_that_is_written()
    {
        SaveManager.SetPersistentVariable("Conditions", "Int", 2);
        // The id is turned to upper case to show that its letters may be written either way; the
        // other cases address the same variable as group, colon and name.
        var id = SaveVariables.IdOf("Conditions", "Int").ToUpperInvariant();
        Assert.True(new NActivitySMVariable { variableGUID = id, comparedValue = "2" }.Validate());
    }

    [Fact]
    public void One_optional_condition_is_enough()
    {
        // No operator is given, so the default one applies, which has to act as equality: with 2
        // saved, Is("1") fails and Is("2") holds.
        static NActivitySMVariable Is(string value) => new() { variableGUID = "Conditions:Int", comparedValue = value };
        SaveManager.SetPersistentVariable("Conditions", "Int", 2);
        Rules.optionalSMVariables.AddRange([Is("1"), Is("2")]);
        Assert.True(Rules.IsUnlocked());
        // Required conditions must all hold. The failing Is("1") locks the activity even though
        // the optional pair is still satisfied.
        Rules.requiredSMVariables.AddRange([Is("2"), Is("1")]);
        Assert.False(Rules.IsUnlocked());
    }

    protected override void Declare()
    {
        base.Declare();
        // The Guid is made from the id that IdOf gives for the same group and name, so a lookup by
        // name and one by id meet at the same variable.
        SaveVariables.AddContent(static () => Enum.GetValues<PersistentTypeData.TypeData>().Select(static t =>
            (new VariableRev(t.ToString(), "", t, "Conditions", "", Guid.Parse(SaveVariables.IdOf("Conditions", t.ToString()))), VarOwner.System)));
    }
}
