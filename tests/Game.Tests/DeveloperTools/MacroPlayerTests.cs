/*
 * Plays macro texts and checks the taps, drags, field texts, window sizes and toasts that come of
 * them. Play sees a replay through to its end; tests that look into the middle of one call
 * StartReadingFile and move the host on themselves. Pad collects clicks and drags, and Toasts
 * tells how the replay began and ended.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class MacroPlayerTests : MacroRun
{
    /// <summary>"|" parts the lines, and a digit alone stands for a tap at that x.</summary>
    private static string Lines(string macro) => string.Join('\n', macro.Split('|').Select(static line => line is [>= '1' and <= '9'] ? $"Tap {line} 5" : line));

    /// <summary>
    /// Joins the x of each click, so taps at 1 and then 2 read as "12".
    /// </summary>
    private string Tapped => string.Concat(Pad.Clicks.Select(static click => click.X));

    /// <summary>
    /// The number after While counts repeats, so "While 2" plays its lines three times; a missing
    /// or negative one plays them once. A blank line ends the replay, and an End without a loop is
    /// passed over. While and End count only as the first word of a line. A comma serves as a
    /// decimal point. In the row "12234" the End after 3 does not lead back to the first While.
    /// </summary>
    [Theory]
    [InlineData("1|2", "12")]
    [InlineData("1|2|", "12")]
    [InlineData("1||2", "1")]
    [InlineData("Tap 1 5\r|\tTap 2,0 +5e0\r|\r", "12")]
    [InlineData("1|End|End|2", "12")]
    [InlineData("1|While 2|2|End", "1222")]
    [InlineData("While|1|End|2", "12")]
    [InlineData("While -3|1|End|2", "12")]
    [InlineData("While 1|1|End|While 1|2|End|3", "11223")]
    [InlineData("While 1|1|End|2||3", "112")]
    [InlineData("While 1|Field The End|1|Field While|End|2|", "112")]
    [InlineData("While 1|While 2|1|End|2", "111" + "2" + "111" + "2")]
    [InlineData("While 1|1|While 1|2|End|3|End|4", "12234")]
    [InlineData("While 1|1|While 1|2|End|3|End|4|End|5", "12234" + "12234")]
    public void Lines_and_loops_are_played_in_their_order_and_the_end_is_told_once(string macro, string tapped)
    {
        Play(Lines(macro));
        Assert.Equal(tapped, Tapped);
        Assert.Equal(["Replay is playing", Ended], Toasts);
    }

    [Theory]
    [InlineData("1|tap 2 5|3", "2: \"tap\" is no command")]
    [InlineData("1|Tap 2|3", "2: a number is missing")]
    [InlineData("1|Wait soon|3", "2: \"soon\" is no number")]
    [InlineData("1|Wait -1|3", "2: a wait cannot be negative")]
    [InlineData("1|Swipe 1 1 NaN 1", "2: \"NaN\" is no number")]
    [InlineData("1|Pinch 1 1 2 2 3 3 4 1e99", "2: \"1e99\" is no number")]
    [InlineData("1|Resolution 0 x 720", "2: a size is from 1 to 16384")]
    [InlineData("1|Resolution 1280 x 16385", "2: a size is from 1 to 16384")]
    [InlineData("1|While 2|2", "2: \"While\" has no \"End\"")]
    [InlineData("1|While 1|2|End|While often|3|End", "5: \"often\" is no whole number")]
    [InlineData("While 2|1||End", "3: it begins with no command")]
    [InlineData("While|1|End|Wait 0|Hop", "5: \"Hop\" is no command")]
    public void A_bad_line_ends_the_replay_and_is_named(string macro, string complaint)
    {
        Play(Lines(macro));
        // The complaint comes after the toast that tells the end, so a little more time is given.
        Host.Run(0.1f);
        Assert.Equal("1", Tapped);
        Assert.Equal(["Replay is playing", Ended, "Macro line " + complaint], Toasts);
        Assert.Empty(Input.Touches);
    }

    [Fact]
    public void Points_are_scaled_and_only_another_shape_resizes_the_window_until_the_end()
    {
        // 960 x 540 has the shape of the 1920 x 1080 screen, so the point is doubled to 200, 100
        // and the window stays. 600 x 800 has another shape: the window takes that size and the
        // point is used as written.
        Play("Resolution 960 x 540 @ 60Hz\nTap 100 50");
        Play("Tap 100 50");
        Player.StartReadingFile("Resolution 600 x 800 @ 60Hz\nTap 30 40\nWait 1");
        Host.Run(0.5f);
        Assert.Equal(new Vector2(600, 800), Host.ScreenSize);
        Host.Run(1);
        Assert.Equal(new Vector2(1920, 1080), Host.ScreenSize);
        Assert.Equal([new(200, 100), new(100, 50), new(30, 40)], Pad.Clicks);
    }

    [Fact]
    public void A_tap_takes_two_frames_and_a_wait_counts_game_time()
    {
        Player.StartReadingFile("Tap 1 5\nTap 2 5\nWait 1\nTap 3 5");
        for (var i = 0; i < 4; i++) Host.Step();
        Assert.Equal("12", Tapped);
        Time.Scale = 0.5f;
        // At half speed one second of game time takes two: 1.9 is just short of it, and the
        // further 0.2 passes it.
        Host.Run(1.9f);
        Assert.Equal("12", Tapped);
        Host.Run(0.2f);
        Assert.Equal("123", Tapped);
    }

    [Fact]
    public void A_long_loop_of_instant_lines_is_spread_over_frames()
    {
        // 100000 passes of a line that takes no time of its own. The replay must hand frames back
        // meanwhile, and yet be done within 1.8 seconds.
        Player.StartReadingFile("While 99999\nField x\nEnd");
        Host.Run(1.5f);
        Assert.True(Player.IsReading);
        Host.Run(0.3f);
        Assert.False(Player.IsReading);
    }

    [Fact]
    public void Text_goes_into_the_field_of_the_last_tap_and_its_listeners_hear_of_it()
    {
        var heard = new List<string>();
        Field.Changed = heard.Add;
        // "early" comes before any field was tapped and "late" after a tap beside it, so both go
        // nowhere. The written \n becomes a line break and the two spaces are kept.
        Player.StartReadingFile("Field early\nTap 1100 150\nField a\\nb  c\nWait 1\nTap 5 5\nField late\nWait 1");
        Host.Run(0.5f);
        Assert.True(Field.HidesSystemKeyboard);
        Host.Run(1);
        Assert.False(Field.HidesSystemKeyboard);
        Assert.Equal(["a\nb  c"], heard);
    }

    [Fact]
    public void A_swipe_drags_and_a_pinch_zooms_within_the_bounds()
    {
        var camera = new Camera();
        Scenes.Current.Add(new SceneObject("Camera") { Tag = Camera.MainTag }.With(camera, new PanZoom()));
        Play("Swipe 100 100 700 100");
        Assert.Equal(700, Pad.Drags[^1].X, 0.5f);
        Assert.Empty(Pad.Clicks);

        // Each finger is given as start and end. Here they part from 100 to 300, which zooms in to
        // 3; below they close from 1900 to 100, and the size stops at 8.
        Play("Pinch 400 500 300 500 500 500 600 500\nTap 1 5");
        Assert.Equal(3, camera.OrthographicSize, 0.01f);
        Assert.Equal("1", Tapped);
        Play("Pinch 0 500 900 500 1900 500 1000 500");
        Assert.Equal(8, camera.OrthographicSize);
    }

    [Theory]
    [InlineData("Wait 1|2")]
    [InlineData("Pinch 1 5 1 5 2 5 2 5|2")]
    public void A_new_replay_ends_the_running_one_with_its_waits_and_fingers(string running)
    {
        Player.StartReadingFile(Lines(running));
        Host.Run(0.5f);
        // Waits past the end of the first replay's own wait, so a tap at 2 left over from it would
        // show up.
        Play("Tap 1100 150\nField new\nWait 2\nTap 3 5");
        Assert.Equal(("3", "new"), (Tapped, Field.Text));
        Assert.Equal(["Replay is playing", Ended, "Replay is playing", Ended], Toasts);
    }

    [Fact]
    public void Escape_ends_it_even_while_something_else_has_the_keys()
    {
        AddToScene(new InputClaim());
        Player.StartReadingFile("Swipe 1 5 1 5\nTap 2 5");
        Host.Run(0.5f);
        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.False(Player.IsReading);
        Assert.Equal((0, 0, ""), (Input.Touches.Count, VirtualTouch.TouchCount, Tapped));
    }

    [Fact]
    public void The_keyboard_on_the_screen_types_into_a_field_when_it_goes()
    {
        var keyboard = VirtualKeyBoard.Instance;
        Host.Click(Field.Object);
        keyboard.ShowKeyBoard();
        // Shift stays on until it is struck again, which gives "Hi" and not "HI". Delete does
        // nothing on empty text. "123", "#+=" and "ABC" change the page and type nothing.
        foreach (var key in "Delete Shift h Shift i x Delete Space 123 @ 7 #+= < ABC ñ".Split(' ')) Strike(key);
        // The field gets the text only with Enter; until then it is held by the keyboard.
        Assert.Equal("", Field.Text);
        Strike("Enter");
        Assert.Equal("Hi @7<ñ", Field.Text);
        Assert.False(keyboard.VkCanvas.Object.Active || Field.HidesSystemKeyboard);

        keyboard.ShowKeyBoard(Password);
        Strike("a");
        Assert.Equal("•", keyboard.InputFieldDisplay.ShownText);

        void Strike(string name)
        {
            Host.Step();
            Host.Click(keyboard.Object.GetAllInChildren<KeyboardButtonKey>().First(key => key.Name == name).Object);
        }
    }
}
