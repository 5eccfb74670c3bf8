/*
 * Tests the cheat section that edits saved variables. Edits are first kept as pending in the
 * editor; Save writes them to the save and Cancel drops them, so the tests compare the text in a
 * row with the value that Saved reads. Find reaches a row by typing the variable's full path into
 * the filter, which changes what the list shows. The other tests cover text that does not fit its
 * type, dates made up of several fields, and the limits of the list.
 */
using Encore.Engine;
using Encore.Game.Tests.Screens;

namespace Encore.Game.Tests;

public sealed class VariableEditorTests : ToolRun
{
    private readonly GodModeVarsCheatsUISection editor;

    public VariableEditorTests()
    {
        ScreenTable.EnterAcademy(Host);
        editor = ScreenTable.OpenSection<GodModeVarsCheatsUISection>(Host);
    }

    /// <summary>
    /// The list holds cells only for part of its items, so this gives the rows that exist now,
    /// sorted by their item index.
    /// </summary>
    private List<VariableUIElement> Rows => [.. editor.variablesContent.Cells.OrderBy(static cell => cell.Index).Select(static cell => cell.Cell.Get<VariableUIElement>()!)];

    private static string Saved(string id) => SaveManager.GetPersistentVariableBase(id)!.Value;

    [Fact]
    public void Edits_wait_for_Save_which_writes_only_those_of_the_open_collection()
    {
        var coins = Saved(SaveVariables.Coins);
        SaveManager.SetPersistentVariable(SaveVariables.MailboxTutorialDone, false);
        Type(Find(SaveVariables.Coins).NoBoolValue, "-55");
        Type(Find(SaveVariables.TestDays).NoBoolValue, "7");
        Press(Find(SaveVariables.MailboxTutorialDone).BoolValue);
        Assert.Equal("0", Saved(SaveVariables.TestDays));

        Press(editor.filterClear);
        // With a collection open, Save is limited to it: TestDays and MailboxTutorialDone are
        // written, while the edit of the coins stays pending and keeps the foot buttons visible.
        editor.Open(SaveManager.GetPersistentVariableBase(SaveVariables.TestDays)!.Collection!);
        Press("Save");
        Assert.Equal(("7", "True", coins), (Saved(SaveVariables.TestDays), Saved(SaveVariables.MailboxTutorialDone), Saved(SaveVariables.Coins)));
        Assert.Equal((true, true), (editor.collectionsPage.Active, editor.FootButtons.Active));

        var row = Find(SaveVariables.Coins);
        // The row is looked up again after the filter and page changed, and still shows the
        // pending text with its box checked.
        Assert.Equal(("-55", true), (row.NoBoolValue.Text, row.selected.On));
        Press("Cancel");
        Assert.Equal((coins, false), (Saved(SaveVariables.Coins), editor.FootButtons.Active));
    }

    [Fact]
    public void Unchecking_a_row_takes_its_edit_back()
    {
        var row = Find(SaveVariables.TestDays);
        Type(row.NoBoolValue, "7");
        Press(row.selected);
        // The saved 0 is back in the field, and with no edit pending the box cannot be used and
        // the foot buttons are hidden.
        Assert.Equal(("0", false, false), (row.NoBoolValue.Text, row.selected.Interactable, editor.FootButtons.Active));
    }

    [Theory]
    [InlineData("1-2")]
    [InlineData("99999999999")]
    [InlineData("-")]
    public void A_text_that_is_not_of_its_type_stays_pending_and_is_named(string text)
    {
        Type(Find(SaveVariables.TestName).NoBoolValue, "<b>Kim");
        // The cases are digits with a sign in the middle, a number above the int maximum of
        // 2147483647, and a sign without digits.
        Type(Find(SaveVariables.TestDays).NoBoolValue, text);
        Press("Save");
        // The valid edit is saved, markup included, although the other one fails; the failed text
        // stays in its row.
        Assert.Equal(("<b>Kim", "0", text), (Saved(SaveVariables.TestName), Saved(SaveVariables.TestDays), Rows[0].NoBoolValue.Text));
        Assert.Contains("pending: User:Days", Words);
    }

    [Theory]
    [InlineData(null, "0001-01-01 00:00:00.007")]
    [InlineData("no date", "0001-01-01 00:00:00.007")]
    [InlineData("2031-03-04 05:06:09.5", "2031-03-04 05:06:09.007")]
    public void A_date_is_put_together_from_its_fields(string? pasted, string saved)
    {
        var row = Find(SaveVariables.TestDate);
        if (pasted is not null)
        {
            Host.Clipboard = pasted;
            Host.Click(row.title.Object);
            Press("Paste");
        }
        // Only the milliseconds are replaced: a pasted 09.5 seconds becomes 09.007. Without a
        // readable date the other parts are those of the earliest date, 0001-01-01.
        Type(row.milliseconds, "7");
        Press("Save");
        Assert.Equal(DateText.Read(saved), SaveManager.GetPersistentVariable<DateTime>(SaveVariables.TestDate));
    }

    [Fact]
    public void The_pickers_change_day_and_time_and_keep_the_seconds()
    {
        SaveManager.SetPersistentVariable(SaveVariables.TestDate, new DateTime(2030, 1, 2, 3, 4, 5, 60));
        var row = Find(SaveVariables.TestDate);
        // The first field of each picker is the year or the hour. Only that one is typed, so
        // month, day, minute, second and the 60 milliseconds have to survive.
        foreach (var (button, first) in ((Button, string)[])[(row.dateButton, "2041"), (row.timeButton, "22")])
        {
            Press(button);
            Type(Front.GetInChildren<TextField>()!, first);
            Press("OK");
        }
        Press("Save");
        Assert.Equal(new DateTime(2041, 1, 2, 22, 4, 5, 60), SaveManager.GetPersistentVariable<DateTime>(SaveVariables.TestDate));
    }

    [Fact]
    public void A_search_is_limited_a_long_collection_is_not_and_a_broken_variable_has_no_row()
    {
        Type(editor.filterText, "e");
        Assert.Equal(15, editor.variablesContent.Items.Count);

        var longest = SaveManager.SaveScritableFile.Collections.Collections.MaxBy(static collection => collection.Vars.Count)!;
        editor.Open(longest);
        Host.Run(0.1f);
        Assert.Equal(longest.Vars.Count, editor.variablesContent.Items.Count);
        // All items of the collection are in the list, but only a few of them have a row at a
        // time.
        Assert.InRange(Rows.Count, 1, 12);

        // This text is no date, so the variable gets no row, although the search for "user:da"
        // would match "User:Date" as it matches "User:Days".
        SaveManager.GetPersistentVariableBase(SaveVariables.TestDate)!.Value = "never";
        Press(editor.returnFromCollection);
        Type(editor.filterText, "user:da");
        Assert.Contains(Rows, static row => row.title.Shown == "User:Days (0)");
        Assert.DoesNotContain(Rows, static row => row.title.Shown == "User:Date");
    }

    /// <summary>
    /// Replaces the filter text, so a row found earlier should be looked up again. A title reads
    /// "User:Days (0)"; the part before the first space must equal the path, which leaves out
    /// longer paths that the filter also matches.
    /// </summary>
    private VariableUIElement Find(string id)
    {
        var path = SaveManager.GetPersistentVariableBase(id)!.FullPath;
        Type(editor.filterText, path);
        return Rows.Single(row => row.title.Shown.Split(' ')[0] == path);
    }
}
