/*
 * Checks a text field as a player uses it, with clicks, typing, keys, clipboard and an input
 * method. Field builds the object and records what the game would hear; the tests then drive the
 * host and compare the field's text and that record. The pauses between clicks matter, because
 * clicks in quick succession select a word instead of placing the caret.
 */
using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class TextFieldTests
{
    /// <summary>
    /// xUnit creates a new instance for each test and each row of data, so the list starts empty.
    /// </summary>
    private readonly List<string> heard = [];

    /// <summary>
    /// Logs changes as the bare text and submissions with an exclamation mark, so one list shows
    /// their order. It replaces any Changed and Submitted set before.
    /// </summary>
    private SceneObject Field(TextField field, out TextField named)
    {
        field.Changed = text => heard.Add(text);
        field.Submitted = text => heard.Add($"{text}!");
        named = field;
        return new SceneObject("Field") { Layout = Place.BottomLeft(100, 100, 400, 88), Components = { field } };
    }

    [Fact]
    public void A_click_gives_the_keyboard_and_typing_reaches_the_game()
    {
        var o = Field(new TextField { Limit = 5 }, out var field);
        using var screen = new Screen(o);
        screen.Host.Type("x");
        Assert.Equal("", field.Text);

        screen.Host.Click(o);
        screen.Host.Type("Robin");
        // The field is full with five letters, so this one is dropped, and Changed is not called
        // for it.
        screen.Host.Type("a");
        screen.Host.Press(Key.Backspace);
        screen.Host.Press(Key.Enter);
        Assert.Equal(["Robin", "Robi", "Robi!"], heard);
        // Enter submits the text and also gives up the keyboard.
        Assert.Null(KeyboardFocus.Current);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_suggested_text_is_typed_over_unless_the_player_aims_at_a_letter(bool byKeyboard)
    {
        var o = Field(new TextField(), out var field);
        using var screen = new Screen(o);
        // A suggested text is replaced by the first typing after the field gets the keyboard,
        // whether that came from a click or from code.
        field.Suggest("Robin");
        // Whoever only looks in finds it the same way the next time.
        screen.Host.Click(o);
        KeyboardFocus.Clear();
        screen.Host.Run(1);
        if (byKeyboard) KeyboardFocus.Set(o);
        else screen.Host.Click(o);
        screen.Host.Type("Mi");
        screen.Host.Run(1);
        // "Mi" is the player's own text and no longer a suggestion. The click lands to the right
        // of it and puts the caret at its end, so the a is added.
        screen.Host.Click(o);
        screen.Host.Type("a");
        Assert.Equal("Mia", field.Text);

        field.Suggest("Robin");
        KeyboardFocus.Clear();
        // The first click gives the keyboard, the second one aims at a letter. That ends the offer
        // to type over the text, so the a follows "Robin".
        for (var i = 0; i < 2; i++)
        {
            screen.Host.Run(1);
            screen.Host.Click(o);
        }
        screen.Host.Type("a");
        Assert.Equal("Robina", field.Text);
    }

    [Theory]
    [InlineData(TextContent.Digits, "152")]
    [InlineData(TextContent.Integer, "-152")]
    [InlineData(TextContent.Decimal, "-1.5e2")]
    public void A_field_for_numbers_takes_only_their_letters(TextContent content, string taken)
    {
        var o = Field(new TextField { Content = content }, out var field);
        using var screen = new Screen(o);
        screen.Host.Click(o);
        // Digits drops all but 1, 5 and 2, Integer also keeps the leading minus, and Decimal the
        // point and exponent too. The space and the unit are refused in each case.
        screen.Host.Type("-1.5e2 kg");
        Assert.Equal(taken, field.Text);
    }

    [Fact]
    public void Text_is_selected_with_mouse_and_keys_and_goes_through_the_clipboard()
    {
        var o = Field(new TextField { Text = "hello world" }, out var field);
        using var screen = new Screen(o);
        // Starts at the first letter and ends far outside the field, which reaches only to x =
        // 500. The selection must still run to the end of the text.
        screen.Host.Drag(new Vector2(129, 144), new Vector2(900, 144));
        Assert.Equal("hello world", field.Editor.SelectedText);

        screen.Host.Click(new Vector2(150, 144));
        // Keeps the first click apart from the next two, which together count as a double click
        // and select the word.
        screen.Host.Run(1);
        screen.Host.Click(new Vector2(150, 144));
        screen.Host.Click(new Vector2(150, 144));
        Assert.Equal("hello", field.Editor.SelectedText);
        screen.Host.Press(Key.X, Key.Control);
        screen.Host.Press(Key.End);
        screen.Host.Press(Key.V, Key.Control);
        Assert.Equal(" worldhello", field.Text);
        Assert.Equal("hello", screen.Host.Clipboard);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(0.5f, true)]
    public void A_long_text_shrinks_as_far_as_it_may_before_it_scrolls(float smallest, bool isWhole)
    {
        var o = Field(new TextField { Text = "A name too long for it", SmallestShrink = smallest, Style = new() { Size = 40 } }, out var field);
        using var screen = new Screen(o);
        // The caret is at the end, and with it what shows.
        screen.Host.Click(new Vector2(129, 144));
        // If the text shrank to fit, the first letter is under the click and the caret goes to 0.
        // If it may not shrink, it has scrolled to its end, and the click meets a later letter.
        Assert.Equal(isWhole, field.Editor.Caret == 0);
    }

    [Fact]
    public void Unfinished_text_of_an_input_method_is_shown_but_not_taken()
    {
        var o = Field(new TextField { Text = "a" }, out var field);
        using var screen = new Screen(o);
        screen.Host.Click(o);
        screen.Host.Compose("に", 1);
        // Draws a frame while the unfinished text is showing. An error in doing so would come out
        // when the Screen is disposed.
        screen.Host.Capture();
        Assert.Equal("a", field.Text);
        screen.Host.Type("日");
        Assert.Equal("a日", field.Text);
        Assert.Equal(["a日"], heard);
    }
}
