/*
 * Gives the recorder mouse, finger and keyboard input and checks the macro lines it writes.
 * Written splits the saved text into lines; Gestures leaves out the first, the resolution, and the
 * waits. Record starts a recording and lets its lead time pass, after which Touch or the host
 * supplies the gestures. Some tests play the result back to show that both sides agree.
 */
using System.Globalization;
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class MacroRecorderTests : MacroRun
{
    private static WriteReplayInputs Recorder => WriteReplayInputs.Instance;

    private static string[] Written => SaveReplayInputs.Instance.GetReplayAsString.Split('\n', StringSplitOptions.RemoveEmptyEntries);

    private static IEnumerable<string> Gestures => Written.Skip(1).Where(static line => !line.StartsWith("Wait"));

    /// <summary>
    /// Recording really begins about a second after StartRecording, so gestures made sooner are
    /// lost.
    /// </summary>
    private void Record()
    {
        Recorder.StartRecording();
        Host.Run(1.05f);
    }

    /// <summary>Puts fingers down together, moves them, and lifts them one after the other.</summary>
    private void Touch(params (Vector2 From, Vector2 To)[] ways)
    {
        for (var i = 0; i < ways.Length; i++) Host.PressTouch(i, ways[i].From);
        Host.Step();
        for (var i = 0; i < ways.Length; i++)
        {
            Host.MoveTouch(i, ways[i].To);
            Host.Step();
        }
        for (var i = 0; i < ways.Length; i++)
        {
            Host.ReleaseTouch(i, ways[i].To);
            Host.Run(0.05f);
        }
    }

    [Fact]
    public void The_mouse_is_written_with_the_time_before_each_gesture()
    {
        Recorder.StartRecording();
        // Falls within the lead second and is not written. The first wait is therefore about 2.1
        // seconds and not 3.
        Host.Click(new Vector2(9, 9));
        Host.Run(3);
        Host.Click(new Vector2(10.5f, 20));
        Host.Run(60);
        // Both ends are equally far from the corner.
        Host.Drag(new Vector2(300, 400), new Vector2(400, 300));
        // A way of only 30 is written as a tap at the point where it ends.
        Host.Drag(new Vector2(300, 400), new Vector2(330, 400));

        Assert.Equal("Resolution 1920 x 1080 @ 60Hz", Written[0]);
        Assert.Equal(["Tap 10.5 20", "Swipe 300 400 400 300", "Tap 330 400"], Gestures);
        Assert.Equal([2.1, 60.2, 0.2], Written.Where(static line => line.StartsWith("Wait")).Select(static line => Math.Round(double.Parse(line[5..], CultureInfo.InvariantCulture), 1)));
        // The waits add up to 2.1 + 60.2 + 0.2 = 62.5 seconds.
        Assert.Equal("1:02", Recorder.GetActualTimer());
    }

    [Fact]
    public void Of_several_fingers_only_a_pinch_is_written_and_virtual_ones_never()
    {
        Record();
        Touch((new(300, 400), new(400, 300)), (new(500, 500), new(600, 500)));
        // One finger moves by only 10, so this is no pinch; nor are the three fingers below.
        // Neither leaves a line.
        Touch((new(300, 400), new(310, 400)), (new(500, 500), new(600, 500)));
        Touch((new(100, 100), new(200, 200)), (new(300, 300), new(400, 400)), (new(500, 500), new(600, 600)));
        Play("Tap 1 1\nSwipe 1 1 500 500");
        Touch((new(7, 7), new(8, 8)));
        Assert.Equal(["Pinch 300 400 400 300 500 500 600 500", "Tap 8 8"], Gestures);
    }

    [Fact]
    public void A_field_is_written_once_when_it_is_left_and_a_password_never()
    {
        var left = 0;
        Field.Left += () => left++;
        Record();
        Host.Click(Field.Object);
        Host.Click(Field.Object);
        Field.Text = "two\nlines";
        Host.Click(Password.Object);
        Host.Type("secret");
        // A key of the keyboard on the screen would give the password away, so its click is not
        // written either.
        VirtualKeyBoard.Instance.ShowKeyBoard();
        Host.Step();
        Host.Click(VirtualKeyBoard.Instance.Object.FindDeep("s")!);
        Host.Press(Key.Escape);
        Host.Click(new Vector2(5, 5));
        Recorder.StopRecording();
        Assert.Equal(["Tap 1200 150", "Tap 1200 150", @"Field two\nlines", "Tap 1200 350", "Tap 5 5"], Gestures);

        Field.Text = "";
        Play(SaveReplayInputs.Instance.GetCurrentMacro());
        // The field is left once while recording and once in the replay, which also brings its
        // text back.
        Assert.Equal(("two\nlines", 2), (Field.Text, left));
    }

    [Fact]
    public void The_last_macro_is_held_until_another_recording_really_starts()
    {
        Assert.Equal("Macro is Empty", Assert.Throws<InvalidOperationException>(Player.ReadCurrentMacro).Message);
        Record();
        Host.Click(new Vector2(1, 1));
        Recorder.StopRecording();
        // Stopped within the lead second, this recording never begins, so the macro before it is
        // kept.
        Recorder.StartRecording();
        Recorder.StopRecording();
        Host.Run(2);
        Host.Click(new Vector2(2, 2));
        Assert.Equal(["Tap 1 1"], Gestures);

        Record();
        Host.Click(new Vector2(3, 3));
        // A new size while recording is written before the next gesture, whose point belongs to
        // that size.
        Host.ScreenSize = new(800, 600);
        Host.Click(new Vector2(4, 4));
        Assert.Equal(["Tap 3 3", "Resolution 800 x 600 @ 60Hz", "Tap 4 4"], Gestures);
    }
}
