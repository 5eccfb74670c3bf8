/*
 * Parses short texts and joins the result with | between fields and / between rows, so that each
 * expected string shows where the reader split, kept or dropped something. A quote left open runs
 * to the end of the text, line break included.
 */
namespace Encore.Game.Tests;

public sealed class CsvReaderTests
{
    [Theory]
    [InlineData("", "")]
    [InlineData("a,b\r\nc,d", "a|b/c|d")]
    [InlineData("a,\"b,c\",d", "a|b,c|d")]
    [InlineData("\"x\"\"y\"", "x\"y")]
    [InlineData("a,b,", "a|b|")]
    [InlineData("a,b\n", "a|b")]
    [InlineData("abc\n", "abc")]
    [InlineData("abc ", "abc ")]
    [InlineData("a\r\n   b", "a/b")]
    [InlineData("\"open, end\n", "open, end\n")]
    public void Reads_fields_and_rows_without_losing_text(string text, string expected) =>
        Assert.Equal(expected, string.Join('/', CsvReader.Parse(text).Select(row => string.Join('|', row))));
}
