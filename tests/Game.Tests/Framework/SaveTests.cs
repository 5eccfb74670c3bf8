/*
 * Checks the save system from single values up to the written text: typed reading and writing,
 * delayed writing, backups, damaged and old saves, operations, search and the messages about
 * trouble. Declare adds a small collection named Test to the catalogue, with one variable of each
 * type the tests need. Values change in memory first and reach the stored text, read here through
 * Written, by Serialize, by a timer or when the player leaves. Tests that look at Written
 * therefore have to let time pass or force the writing.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class SaveTests : GameRun
{
    /// <summary>
    /// The defaults, such as 7 and hello, differ from what a type starts with and from what callers
    /// pass, so a result shows where it came from. Record has no simple type and holds an object as
    /// text.
    /// </summary>
    private static readonly (VariableRev, VarOwner)[] TestVariables =
    [
        Make("Int", PersistentTypeData.TypeData.Int, "7"),
        Make("Float", PersistentTypeData.TypeData.Float, "0.5"),
        Make("Double", PersistentTypeData.TypeData.Double, "0"),
        Make("Text", PersistentTypeData.TypeData.String, "hello"),
        Make("Flag", PersistentTypeData.TypeData.Bool, "False"),
        Make("Date", PersistentTypeData.TypeData.DateTime, ValueText.Write(DateTime.MinValue)),
        Make("Record", PersistentTypeData.TypeData.Null, ""),
    ];

    protected override void Declare() => SaveVariables.AddContent(() => TestVariables);

    /// <summary>
    /// The id follows from collection and name through IdOf, which is why the tests can also
    /// address a variable by its id.
    /// </summary>
    private static (VariableRev, VarOwner) Make(string name, PersistentTypeData.TypeData type, string defaultValue) =>
        (new VariableRev(name, defaultValue, type, "Test", "", Guid.Parse(SaveVariables.IdOf("Test", name))), VarOwner.SaveManagerGUI);

    /// <summary>
    /// The text as last written, which lags behind the values in memory.
    /// </summary>
    private string Written => SaveManager.CollectionPlayerPref;

    public sealed class Wardrobe
    {
        public int hat;
        public string name = "";
    }

    [Fact]
    public void Values_read_back_typed_by_every_address()
    {
        // The odd ticks make sure that all seven decimals of a second survive.
        var date = new DateTime(2024, 3, 1, 17, 5, 9).AddTicks(1234567);
        // The three calls use the three kinds of address: the path, the id, and collection with
        // name. Reading then mixes them on purpose.
        SaveManager.SetPersistentVariable("Test:Int", -12);
        SaveManager.SetPersistentVariable(SaveVariables.IdOf("Test", "Date"), date);
        SaveManager.SetPersistentVariable("Test", "Record", new Wardrobe { hat = 3, name = "Mia" });
        Assert.Equal(-12, SaveManager.GetPersistentVariable("Test", "Int", 0));
        Assert.Equal("-12", SaveManager.GetPersistentVariable<string>("Test:Int"));
        Assert.Equal(date, SaveManager.GetPersistentVariable<DateTime>("Test:Date"));
        Assert.Equal("2024-03-01 17:05:09.1234567", SaveManager.GetPersistentVariableBase("Test:Date")!.Value);
        Assert.Equal(3, SaveManager.GetPersistentVariable<Wardrobe>("Test:Record")!.hat);
    }

    [Fact]
    public void A_variable_that_was_never_set_gives_the_catalogues_default_and_an_unknown_one_the_callers()
    {
        // The catalogue's 7 wins over the caller's 99, and the flag tells that nothing was stored.
        Assert.Equal(7, SaveManager.GetPersistentVariable("Test:Int", out var isDefault, 99));
        Assert.True(isDefault);
        // No such variable is in the catalogue, so only the caller's value is left to give.
        Assert.Equal(99, SaveManager.GetPersistentVariable("Test:Nothing", 99));
        Assert.Null(SaveManager.GetPersistentVariable<Wardrobe>("Test:Record"));
    }

    [Fact]
    public void Values_of_other_types_are_stored_if_they_convert_and_never_break_a_read()
    {
        SaveManager.SetPersistentVariable("Test:Int", 2.5);
        // The number is kept as it was given; only reading it as an int turns it into 2.
        Assert.Equal("2.5", SaveManager.GetPersistentVariableBase("Test:Int")!.Value);
        Assert.Equal(2, SaveManager.GetPersistentVariable<int>("Test:Int"));

        SaveManager.SetPersistentVariable("Test:Int", "three");
        // A text that is no number is refused with a log entry, and the earlier 2.5 stays.
        Assert.Equal("2.5", SaveManager.GetPersistentVariableBase("Test:Int")!.Value);
        Assert.Contains(Host.Entries, e => e.Text == "Invalid Cast in Int!!!");

        SaveManager.SetPersistentVariable("Test:Text", new Wardrobe());
        Assert.Equal("hello", SaveManager.GetPersistentVariable<string>("Test:Text"));

        // Writes past the check, as a damaged save would. Reading must then fall back to the
        // default and not throw.
        SaveManager.GetPersistentVariableBase("Test:Int")!.Value = "rubbish";
        Assert.Equal(7, SaveManager.GetPersistentVariable<int>("Test:Int"));
    }

    [Fact]
    public void A_burst_is_written_once_three_seconds_after_its_last_change()
    {
        // Lets a write that is still due from the start go out, so that the text compared below
        // does not change by itself.
        Host.Run(4);
        var before = Written;
        for (var i = 0; i < 10; i++)
        {
            SaveManager.SetPersistentVariable("Test:Int", i);
            // One second is less than the three of quiet that a write waits for, so each change
            // puts it off again.
            Host.Run(1);
            Assert.Equal(before, Written);
        }
        // The loop already ran one second after the last change; with these 2.1 it makes 3.1, just
        // past the limit.
        Host.Run(2.1f);
        Assert.Contains("\"9\"", Written);
        Assert.False(SaveController.dirty);
    }

    [Fact]
    public void Steady_changes_wait_no_longer_than_a_quarter_of_a_minute()
    {
        Host.Run(5);
        // Sixteen changes a second apart never leave three quiet seconds, so only the upper limit
        // of 15 seconds can cause the write. Counted from the first change, it falls when 114 is
        // the latest value.
        for (var i = 100; i < 116; i++)
        {
            SaveManager.SetPersistentVariable("Test:Int", i);
            Host.Run(1);
        }
        Assert.Contains("\"114\"", Written);
    }

    /// <summary>Some claims are preferences of their own, but what they pay is in the save.</summary>
    [Theory]
    [InlineData(2.9f, false, false), InlineData(3.2f, false, true), InlineData(0.1f, true, true)]
    public void What_is_kept_beside_the_save_is_lost_or_there_together_with_it(float secondsUntilCrash, bool writesAtOnce, bool isThere)
    {
        // A computer of its own, because this test has to kill the game and start it again on the
        // same storage.
        using var computer = new Computer();
        var host = computer.Start();
        // Lets the writes of the start pass, so that the three seconds count from the changes
        // below.
        host.Run(10);
        Preferences.SetInt("Claim", 1);
        SaveManager.SetPersistentVariable(SaveVariables.Coins, 12345);
        // Flushing the preferences has to take the save along, or the claim would be marked as
        // made and its coins lost.
        if (writesAtOnce) Preferences.Flush();
        host.Run(secondsUntilCrash);
        computer.Stop(isKilled: true);
        computer.Start();
        // Both are compared as a pair, since one without the other would mean a reward paid twice
        // or not at all.
        Assert.Equal((isThere, isThere), (Preferences.Has("Claim"), SaveManager.GetPersistentVariable(SaveVariables.Coins, 0) == 12345));
    }

    [Fact]
    public void A_restored_backup_keeps_values_that_this_version_does_not_know_and_a_damaged_one_is_refused()
    {
        const string Unknown = "{\"value\":\"x\",\"IdVariable\":\"11111111-2222-3333-4444-555555555555\"}";
        SaveManager.SetPersistentVariable("Test:Int", 5);
        SaveManager.Serialize();
        Assert.False(SaveManager.RestoreBackup("[{\"value\":"));
        Assert.False(SaveManager.RestoreBackup(""));
        // A refused backup must leave the values in memory untouched.
        Assert.Equal(5, SaveManager.GetPersistentVariable<int>("Test:Int"));

        var restored = 0;
        SaveManager.OnSaveRestoreBackUp += () => restored++;
        // The backup spells the field with a small letter, the game writes it with a capital. Both
        // have to be understood when read.
        Assert.True(SaveManager.RestoreBackup("[" + Unknown.Replace("IdVariable", "idVariable", StringComparison.Ordinal) + "]"));
        Assert.Equal(1, restored);
        // A backup replaces everything and is not merged: the 5 is not in it, so the default 7
        // returns.
        Assert.Equal(7, SaveManager.GetPersistentVariable<int>("Test:Int"));
        SaveManager.Serialize();
        // The entry with the unknown id comes out again as it went in, so a trip through this
        // version loses nothing.
        Assert.Equal("[" + Unknown + "]", Written);
    }

    [Fact]
    public void A_damaged_save_is_kept_aside_and_the_game_starts()
    {
        SaveManager.CollectionPlayerPref = "not a save";
        SaveManager.RestartCollection();
        Assert.Equal(7, SaveManager.GetPersistentVariable<int>("Test:Int"));
        // The unreadable text is kept under a key of its own, because the next write would
        // overwrite it.
        Assert.Equal("not a save", Preferences.GetText("DamagedCollectionN"));
        Assert.Contains("could not be read", Assert.Single(Host.Messages));
    }

    [Fact]
    public void Four_vectors_and_matrices_come_back_as_they_were_written()
    {
        // The sine and cosine of 1 have long fractions, so the exact comparison fails if writing
        // drops digits.
        var matrix = System.Numerics.Matrix4x4.CreateRotationZ(1) with { M41 = 5 };
        var vector = new System.Numerics.Vector4(1, 2, 3, 0);
        Assert.True(ValueText.TryRead(ValueText.Write(matrix), matrix.GetType(), out var readMatrix));
        Assert.True(ValueText.TryRead(ValueText.Write(vector), vector.GetType(), out var readVector));
        Assert.Equal((matrix, vector), (readMatrix, readVector));
    }

    [Theory]
    [InlineData("Test", "Int", false)]
    [InlineData("Old", "Coins", true)]
    public void An_old_save_is_carried_over_and_written_before_its_source_goes(string oldCollection, string oldName, bool wasRenamed)
    {
        // Builds the old format, in which keys and values are two lists that belong together by
        // position.
        static OldSave.Database Database(string collection, string name, string value, string id) => new()
        {
            m_keys = [collection],
            m_values = [new() { Collection = new() { m_keys = [name], m_values = [new() { defaultData = value, idData = id }] } }],
        };
        // For a renamed variable the old catalogue supplies the link: it gives Old and Coins the
        // id that Test:Int has today. The save itself carries no id, so without this the 42 would
        // find no home.
        if (wasRenamed) Assets.Replace("SaveManager/Collections", () => new OldSave { DataBase = Database(oldCollection, oldName, "", SaveVariables.IdOf("Test", "Int")) });
        SaveManager.OldSavePlayerPref = System.Text.Json.JsonSerializer.Serialize(new OldSave { DataBase = Database(oldCollection, oldName, "42", "") });
        SaveManager.Deserialize();
        Assert.Equal(42, SaveManager.GetPersistentVariable<int>("Test:Int"));
        // The new save must already be written at this point, since the old one is no longer found
        // afterwards.
        Assert.Contains("\"42\"", Written);
        Assert.False(SaveManager.CheckCollection());
        // A copy of the old text remains, should the carrying over have missed something.
        Assert.Contains(oldName, SaveManager.OldSaveBackup);
    }

    /// <summary>
    /// A null as the expected value means that the operation is refused, as with division by zero,
    /// an operand that is no number, or adding to a flag. Whole numbers stay whole: 7 divided by 2
    /// gives 3, and 7 plus 0.6 gives 7. Floor is not a division rounded down, which would make 4 of
    /// 9 and 2.
    /// </summary>
    [Theory]
    [InlineData("Int", "7", VarOperations.Division, "2", "3")]
    [InlineData("Int", "7", VarOperations.Modulus, "4", "3")]
    [InlineData("Int", "7", VarOperations.Negation, "", "-7")]
    [InlineData("Int", "7", VarOperations.Addition, "0.6", "7")]
    [InlineData("Int", "9", VarOperations.Floor, "2", "3")]
    [InlineData("Int", "7", VarOperations.Division, "0", null)]
    [InlineData("Int", "7", VarOperations.Addition, "many", null)]
    [InlineData("Flag", "True", VarOperations.Negation, "", "False")]
    [InlineData("Flag", "True", VarOperations.Addition, "1", null)]
    [InlineData("Date", "x", VarOperations.Assign, "y", "y")]
    [InlineData("Text", "x", VarOperations.Reset, "", "hello")]
    public void Operations_change_a_variable_in_its_own_type_or_not_at_all(
        string name, string value, VarOperations operation, string operand, string? expected)
    {
        var variable = SaveManager.GetPersistentVariableBase("Test", name)!;
        // Sets the raw text without a check of its type, which is how a date can hold x here.
        variable.Value = value;
        var done = SaveManager.ApplyOperation(variable, new() { operation = operation, value = operand });
        Assert.Equal(expected is not null, done);
        // After a refusal the variable must still hold what it held before.
        Assert.Equal(expected ?? value, variable.Value);
    }

    [Fact]
    public void Search_finds_by_collection_and_by_parts_of_names()
    {
        // A text that ends with the colon matches the whole collection, and case does not count.
        Assert.Equal(TestVariables.Length, SaveManager.GetPersistentVariableMatchWith("TEST:").Count);
        Assert.Equal(["Test:Date"], SaveManager.GetPersistentVariableMatchWith("test:da"));
        Assert.Equal(TestVariables.Length, SaveManager.GetPersistentVariableMatchWith("tes", CoincideOnlyAtStart: true).Count);
        // The type narrows the result: Flag is the only bool in the collection.
        Assert.Equal(["Test:Flag"], SaveManager.GetPersistentVariableMatchWith("Test", type: typeof(bool)));
    }

    [Fact]
    public void Leaving_the_program_saves_only_what_changed()
    {
        // Writing on leaving is the work of this component, so it must stand in the scene and have
        // run a frame before the focus goes.
        AddToScene(new Zevra());
        Host.Step();
        SaveManager.SetPersistentVariable("Test:Int", 1234);
        // No time passes after the change, so the write cannot come from the three-second timer.
        Host.Focused = false;
        Assert.Contains("1234", Written);
    }

    /// <summary>
    /// A regional locale such as es-MX uses the words of its language, and one without a
    /// translation, such as sv-SE, shows the notice's own text. The last case shows the detail
    /// added in brackets.
    /// </summary>
    [Theory]
    [InlineData(SaveTrouble.AlreadyRunning, "es-MX", "El juego ya")]
    [InlineData(SaveTrouble.NewerVersion, "es", "Tu partida")]
    [InlineData(SaveTrouble.NewerVersion, "zh-TW", "你的存檔")]
    [InlineData(SaveTrouble.NewerVersion, "sv-SE", "English")]
    [InlineData(SaveTrouble.CannotPutAside, "en-US", "Your save is damaged and cannot be put aside. So that nothing is lost, the game does not start. (a detail)")]
    public void What_keeps_the_game_from_starting_is_told_in_the_machines_language(SaveTrouble trouble, string locale, string start) =>
        Assert.StartsWith(start, EncoreGame.Definition.WordRefusal(new SaveNotice(trouble, "English", "a detail"), locale));

    [Theory]
    [InlineData(SaveTrouble.Restored)]
    [InlineData(SaveTrouble.Lost)]
    [InlineData(SaveTrouble.CannotSave)]
    public void Trouble_is_told_in_the_players_language(SaveTrouble trouble)
    {
        // Once the game runs, the language chosen in it decides, not that of the machine.
        Localization.Instance.SelectLanguage("es");
        Preferences.Tell(new SaveNotice(trouble, "English", "a detail"));
        var message = Assert.Single(Host.Messages);
        Assert.StartsWith("Partida guardada: ", message);
        Assert.Contains("a detail", message);
        // The notice's own text is only for want of a translation and must not be shown beside
        // one.
        Assert.DoesNotContain("English", message);
    }
}
