using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class TextBlockTests
{
    private static readonly TextStyle Style = new() { Size = 20, Color = Color.White };

    /// <summary>Its l is a bar with ink in the middle.</summary>
    private static readonly TextStyle Bars = new() { Size = 40, Weight = FontWeight.ExtraBold, Color = Color.White };

    public TextBlockTests() => TextTags.DefinePicture("Coin", "no/such/picture");

    [Theory]
    [InlineData("plain", "plain")]
    [InlineData("<b>bold</b> <I>italic</I> <color=red>red</color> <color=#12345678>x</color>", "bold italic red x")]
    [InlineData("<size=30>a<size=+4>b</size><size=50%>c</size></size>", "abc")]
    [InlineData("<wave>+5 <wave>", "+5 ")]
    [InlineData("<link=\"terms\">terms</link></color></size>", "terms")]
    [InlineData("<price>5</price> 1<2 a>b <> </ <none> <T> <color=nope> <size=big> <sprite name=Coin>", "<price>5</price> 1<2 a>b <> </ <none> <T> <color=nope> <size=big> <sprite name=Coin>")]
    public void Known_tags_act_and_everything_else_is_text(string text, string shown)
    {
        Assert.Equal(shown, new MarkedText(text, Style, true).Plain);
        Assert.Equal(text, new MarkedText(text, Style, false).Plain);
        Assert.Equal(text, new MarkedText(TextTags.Escape(text), Style, true).Plain.Replace("\u2060", ""));
    }

    [Fact]
    public void Nested_tags_give_back_what_was_before()
    {
        var marked = new MarkedText("a<color=red>b<size=40><color=white>c</color>d</size></color><wiggle>e<wiggle>f", Style, true);
        var red = TextTags.FindColor("red");
        (Color?, float, LetterEffects)[] expected =
        [
            (null, 20, 0), (red, 20, 0), (TextTags.FindColor("white"), 40, 0), (red, 40, 0), (null, 20, LetterEffects.Wiggle), (null, 20, 0),
        ];
        Assert.Equal(expected, marked.Spans.Select(s => (s.Format.Color, s.Format.Size, s.Format.Effects)));
    }

    [Theory]
    [InlineData("one two three four five six", "one two |three four |five six")]
    [InlineData("a\nb\r\n\nc", "a|b||c")]
    [InlineData("well-known co-operation 5-10", "well-known |co-|operation |5-10")]
    [InlineData("Здесь кто-то", "Здесь |кто-то")]
    [InlineData("Donaudampfschifffahrt", "Donaudam|pfschifffahr|t")]
    [InlineData("see /home/.local/share", "see |/home/|.local/share")]
    [InlineData("今日は「歌」、歌。", "今日は|「歌」、|歌。")]
    [InlineData("お花の水を取り出した。", "お花の|水を|取り出し|た。")]
    [InlineData("空へ引っ越し", "空へ|引っ越し")]
    [InlineData("スポットライト", "スポット|ライト")]
    [InlineData("你的歌和我的舞。", "你的歌和|我的舞。")]
    [InlineData("a\u200Bbbbbbbbbb", "a\u200B|bbbbbbbbb")]
    public void Lines_end_where_a_reader_expects(string text, string lines)
    {
        var shaped = new ShapedText(new MarkedText(text, Style, false), 0);
        // The width of Japanese letters depends on the fonts of the machine: there is room for four.
        var laidOut = new TextLines(shaped, Style, text[0] > 0x2000 ? shaped.Letters[0].Advance * 4.25f : 115);
        Assert.Equal(lines, string.Join('|', laidOut.Lines.Select(l => text[SourceOf(l.First)..SourceOf(l.End)].TrimStart('\r', '\n'))));

        int SourceOf(int letter) => letter < shaped.Letters.Length ? shaped.Letters[letter].Source : text.Length;
    }

    [Theory]
    [InlineData(TextAlign.Left, "The fans are getting tired. Fewer will come |now.")]
    [InlineData(TextAlign.Center, "The fans are getting tired. |Fewer will come now.")]
    public void In_the_middle_of_a_place_no_word_is_left_alone(TextAlign align, string lines)
    {
        var text = lines.Replace("|", "");
        var shaped = new ShapedText(new MarkedText(text, Style, false), 0);
        var laidOut = new TextLines(shaped, Style with { Align = align }, shaped.Letters.Sum(static letter => letter.Advance) - 10);
        Assert.Equal(lines, string.Join('|', laidOut.Lines.Select(line => text[line.First..line.End])));
    }

    [Theory]
    [InlineData("邮箱账号只存在这台电脑上。|想在两台上玩，用共享文件夹。", 20)]
    [InlineData("你已选择退出，|账号已关闭。", 9)]
    [InlineData("每场新演出都送一次免费升级。|这是你的！", 17)]
    [InlineData("房间可以免费升级，|升级后它能住两位偶像，|还能多放几件家具。", 12)]
    [InlineData("歌を聴いて、|お花に水をあげよう", 12)]
    public void In_the_middle_of_a_place_a_line_without_spaces_ends_at_a_pause_that_lies_near(string lines, int letters)
    {
        var text = lines.Replace("|", "");
        var shaped = new ShapedText(new MarkedText(text, Style, false), 0);
        var laidOut = new TextLines(shaped, Style with { Align = TextAlign.Center }, shaped.Letters[0].Advance * (letters + 0.25f));
        Assert.Equal(lines, string.Join('|', laidOut.Lines.Select(line => text[line.First..line.End])));
    }

    [Theory]
    [InlineData("Grüße, Привет!", true)]
    [InlineData("Grüße, \U000105C0!", false)]
    public void A_language_can_be_drawn_if_all_its_letters_are_there(string text, bool expected) => Assert.Equal(expected, Fonts.CanDraw(text, "de"));

    [Fact]
    public void Letters_that_languages_share_take_the_shapes_of_the_one_that_is_read()
    {
        // Few machines have fonts that tell the languages apart, and bare ones have none at all.
        if (SkiaSharp.SKFontManager.Default.MatchFamily("Noto Sans CJK TC") is not { FamilyName: "Noto Sans CJK TC" }) return;
        string[] languages = ["ja", "zh-Hans", "zh-Hant"];
        // One file holds the shapes of all three.
        var shapes = languages.Select(static language =>
        {
            Fonts.Language = language;
            return string.Join(' ', new ShapedText(new MarkedText("骨直今", Style, false), 0).Glyphs);
        }).ToHashSet();
        Fonts.Language = "";
        Assert.Equal(languages.Length, shapes.Count);
    }

    [Theory]
    [InlineData("ja", true)]
    [InlineData("ko", false)]
    public void Dots_are_as_wide_as_a_character_where_they_are_written_so(string language, bool areWide)
    {
        Fonts.Language = language;
        var letters = new ShapedText(new MarkedText("一…", Style, false), 0).Letters;
        Fonts.Language = "";
        if (Fonts.CanDraw("一", language)) Assert.Equal(areWide, letters[0].Advance == letters[1].Advance);
    }

    [Fact]
    public void The_caret_finds_its_way_back_from_every_letter()
    {
        // Marks and joined pictures are one letter with what they stand on.
        foreach (var text in new[] { "Hello, you", "añe\u0301o 👩‍🎤 xy", "two\nlines\n", "" })
        {
            using var block = new TextBlock(text, Style, richText: false);
            var caret = -1f;
            for (var i = 0; i <= text.Length; i++)
            {
                var place = block.CaretAt(i);
                var found = block.IndexAt(place.Center);
                Assert.InRange(found, i, i + 5);
                Assert.Equal(place, block.CaretAt(found));
                if (i > 0 && text[i - 1] == '\n') caret = -1;
                Assert.True(place.Left >= caret);
                caret = place.Left;
            }
        }
    }

    [Fact]
    public void Typing_reveals_letters_without_moving_them()
    {
        using var block = new TextBlock("lll<wave>l</wave>l", Bars);
        Assert.Equal(5, block.Length);
        Assert.True(block.IsAnimated);
        var step = block.Size.X / 5;
        for (var shown = 0; shown <= 5; shown++)
        {
            block.Revealed = shown;
            var shot = Sheet.Draw(80, 60, p => p.Draw(block, new Vector2(0, 60), Color.White));
            for (var i = 0; i < 5; i++) Assert.Equal(i < shown ? "white" : "black", shot.At((int)((i + 0.5f) * step), 30));
        }
    }

    [Fact]
    public void Links_are_found_under_the_pointer_and_can_be_recoloured()
    {
        using var block = new TextBlock("ll<link=terms>ll</link>ll<link=privacy>ll</link>", Bars);
        var letter = block.Size.X / 8;
        Assert.Equal(["terms", "privacy"], block.Links);
        Assert.Equal([-1, 0, -1, 1], new[] { 1, 3, 5, 7 }.Select(i => block.LinkIndexAt(new Vector2(i * letter, 30))));
        Assert.Equal(-1, block.LinkIndexAt(new Vector2(3 * letter, -5)));
        block.SetLinkColor(1, Sheet.Red);
        var shot = Sheet.Draw(120, 60, p => p.Draw(block, new Vector2(0, 60), Color.White));
        Assert.Equal("white red", $"{shot.At((int)(2.5f * letter), 30)} {shot.At((int)(7.5f * letter), 30)}");
    }

    [Fact]
    public void A_fading_outlined_text_fades_as_one()
    {
        using var block = new TextBlock("l", Bars with { Size = 80, Outline = Sheet.Red });
        var pixels = Sheet.Pixels(60, 110, p => p.Draw(block, new Vector2(10, 110), Color.White.WithAlpha(0.5f)));
        var inside = pixels[10 + (int)(block.Size.X / 2), 55];
        Assert.Equal(inside.R, inside.G, 0.02f);
        Assert.InRange(inside.R, 0.45f, 0.55f);
    }
}
