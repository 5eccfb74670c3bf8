/*
 * Checks how labels shrink, wrap, translate and reveal their text, and that a screen at rest
 * hardly allocates. Each test hands its objects to a Screen, whose constructor steps the host
 * once, so sizes can be read straight after it. Leaving the test disposes the Screen, which also
 * asserts that the host met no errors.
 */
namespace Encore.Engine.Tests;

public sealed class LabelTests
{
    [Fact]
    public void Long_lines_shrink_then_wrap_and_never_leave_their_place()
    {
        var style = new TextStyle { Size = 40 };
        Label[] labels = [.. new[] { "Buy", "Buy everything", "Donaudampfschifffahrtsgesellschaft", "Buy one of everything that there is in this store" }
            .Select(text => new Label { Text = text, Style = style })];
        using var screen = new Screen(labels.Select(label => new SceneObject { Layout = Place.Center(260, 80), Components = { label } }));
        foreach (var label in labels)
        {
            Assert.InRange(label.TextSize.X, 1, 260.5f);
            Assert.InRange(label.TextSize.Y, 1, 80);
        }
        // "Buy" fits as it is, so its height is still the preferred one. "Buy everything" comes
        // out lower than that, which shows it shrank on one line, since a second line at full size
        // would have made it taller.
        Assert.Equal(labels[0].PreferredSize.Y, MathF.Ceiling(labels[0].TextSize.Y));
        Assert.True(labels[1].TextSize.Y < labels[0].TextSize.Y);
    }

    [Fact]
    public void A_word_too_long_for_a_wrapping_label_shrinks_the_text()
    {
        var label = new Label { Text = "Die Donaudampfschifffahrt", Style = new TextStyle { Size = 40 }, Wraps = true };
        using var screen = new Screen(new SceneObject { Layout = Place.Center(300, 200), Components = { label } });
        Assert.False(label.CutsWords);
        // The lower bound matters too: the long word should shrink only until it fits the 300
        // units, not further.
        Assert.InRange(label.TextSize.X, 240, 300);
        Assert.Equal(label.PreferredSize.Y, MathF.Ceiling(label.TextSize.Y));
    }

    [Fact]
    public void A_players_name_is_neither_a_key_nor_a_tag()
    {
        Label.Translate = static key => $"translation of {key}";
        var name = TextTags.Escape("@<b>");
        using var screen = new Screen(new SceneObject { Layout = Place.Center(600, 80), Components = { new Label { Text = name }.As(out var label) } });
        // The escaped name counts in full. Read as a key it would have the length of a
        // translation, and read as a tag it would lose letters.
        Assert.Equal(name.Length, label.Length);
        label.Text = "@Menu";
        Assert.Equal("translation of Menu".Length, label.Length);
        // Translate is static and would otherwise reach the labels of later tests.
        Label.Translate = null;
    }

    [Fact]
    public void A_row_around_a_label_follows_its_text()
    {
        var row = new SceneObject
        {
            Layout = Place.Center(0, 50),
            Components = { new Row { FitsWidth = true, Padding = new Margins(10) } },
            Children = { new SceneObject { Components = { new Label { Text = "1" }.As(out var label) } } },
        };
        using var screen = new Screen(row);
        var before = row.Size.X;
        label.Text = "1,000,000";
        screen.Host.Step();
        // The label's width plus a padding of 10 on both sides. The layout asks for a width of 0,
        // so the width comes from FitsWidth alone.
        Assert.Equal(label.PreferredSize.X + 20, row.Size.X);
        Assert.True(row.Size.X > before * 2);
    }

    [Fact]
    public void Text_types_itself_and_can_be_skipped()
    {
        var finished = 0;
        var o = new SceneObject
        {
            Layout = Place.Center(600, 50),
            Components = { new Label { Text = "Hello there, star!" }.As(out var label), new Typewriter { LettersPerSecond = 10, Finished = () => finished++ }.As(out var typewriter) },
        };
        using var screen = new Screen(o);
        typewriter.Type();
        // 0.55 s at 10 letters a second is 5.5 letters, of which 5 are whole. The half letter
        // keeps the count clear of rounding in the frame times.
        screen.Host.Run(0.55f);
        Assert.Equal(5, label.Revealed);
        typewriter.Skip();
        Assert.Equal(1, finished);
        typewriter.Type();
        // Typing starts over, and the 18 letters need 1.8 s, so 2 s reach the end and call
        // Finished a second time.
        screen.Host.Run(2);
        Assert.Equal(2, finished);
        Assert.False(typewriter.IsTyping);
    }

    [Fact]
    public void A_resting_screen_allocates_nothing()
    {
        var o = new SceneObject
        {
            Layout = Place.Fill(),
            Components = { new Column { Gap = 10 } },
            Children =
            {
                new SceneObject { Layout = Place.Center(300, 80), Components = { new Button(), new Label { Text = "Buy" } } },
                new SceneObject { Layout = Place.Center(300, 80), Components = { new TextField { Text = "Robin" } } },
                new SceneObject { Layout = Place.Fill(), Components = { new ScrollView() }, Children = { new SceneObject { Components = { new Column() } } } },
            },
        };
        using var screen = new Screen(o);
        // What is allocated once, while the screen settles, must be over before the count starts.
        screen.Host.Run(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) screen.Host.Step();
        // 1000 bytes over 100 steps is 10 a step. Even one small object per frame would exceed
        // that.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);
    }
}
