/*
 * Checks the text editing behind a field without any screen: caret, selection, deletion and
 * limits. Lengths and caret positions count letters as a reader sees them, not UTF-16 code units.
 * Each test runs its edits on one editor, and every step starts from the caret and selection the
 * last one left.
 */
namespace Encore.Engine.Tests;

public sealed class TextEditorTests
{
    [Fact]
    public void Letters_of_several_code_units_are_moved_over_and_deleted_whole()
    {
        var editor = new TextEditor();
        // The emoji alone is five code units, two pairs and a joiner, but counts as one letter.
        editor.Insert("a👩‍🎤é");
        Assert.Equal(3, editor.Length);
        editor.Delete(forwards: false);
        editor.Move(forwards: false, word: false, select: false);
        Assert.Equal(1, editor.Caret);
        editor.Delete(forwards: true);
        Assert.Equal("a", editor.Text);
    }

    [Fact]
    public void A_typed_accent_joins_the_letter_before_it()
    {
        var editor = new TextEditor();
        editor.Insert("cafe!");
        editor.MoveTo(4);
        editor.Insert("\u0301");
        Assert.Equal("cafe\u0301!", editor.Text);
        // The accent becomes part of the e, so there are still four letters before the caret.
        Assert.Equal(4, editor.Caret);
    }

    [Fact]
    public void Words_are_selected_replaced_and_deleted()
    {
        var editor = new TextEditor();
        editor.Set("one two  three");
        editor.SelectWordAt(5);
        Assert.Equal("two", editor.SelectedText);
        editor.Insert("2");
        Assert.Equal("one 2  three", editor.Text);
        // With the caret after the 2, deleting a word forwards takes the two spaces and stops
        // where "three" begins.
        editor.Delete(forwards: true, word: true);
        Assert.Equal("one 2three", editor.Text);
        editor.Move(forwards: false, word: true, select: true);
        Assert.Equal("2", editor.SelectedText);
        editor.Move(forwards: true, word: false, select: false);
        Assert.Equal(5, editor.Caret);
    }

    [Fact]
    public void Only_what_fits_and_may_be_typed_goes_in()
    {
        var editor = new TextEditor { Limit = 4, Accepts = static letter => letter is [>= '0' and <= '9'] };
        // Letters that are not accepted are left out and the rest goes in, giving "123".
        Assert.True(editor.Insert("1a2\n3"));
        editor.MoveTo(1);
        // There is room for one more letter, so one 9 goes in. The result is true if anything was
        // taken, and false once the text is full.
        Assert.True(editor.Insert("99"));
        Assert.Equal("1923", editor.Text);
        Assert.False(editor.Insert("0"));
        editor.SelectAll();
        // The selection is removed before the room is counted, so four of the five letters fit.
        Assert.True(editor.Insert("55555"));
        Assert.Equal("5555", editor.Text);
    }
}
