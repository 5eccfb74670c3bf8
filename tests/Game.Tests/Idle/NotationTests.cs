/*
 * Pins down how amounts, level prices and durations are written, by comparing whole strings from
 * the static helpers in Extensions and HallMoney. The language is shared state in
 * Localization.Instance, so a test that needs another one selects it before it formats anything.
 */
using Encore.Game.DadaZererazo;

namespace Encore.Game.Tests.Idle;

public class NotationTests : GameRun
{
    /// <summary>
    /// A value is rounded before its name is chosen: 999,994,999 gives 999.99 Million, but
    /// 999,995,000 would round to 1000 and becomes 1 Billion. Names stop after 10^210 and codes
    /// after 10^213; beyond that a power of ten is written.
    /// </summary>
    [Theory]
    [InlineData(0, "0", "0")]
    [InlineData(-1500, "-1,500", "-1,500")]
    [InlineData(999_999.6, "1,000,000", "1,000,000")]
    [InlineData(1e6, "1 Million", "1 M")]
    [InlineData(12_345_678_901, "12.35 Billion", "12.35 B")]
    [InlineData(4.5e15, "4.5 Quadrillion", "4.5 AA")]
    [InlineData(999_994_999, "999.99 Million", "999.99 M")]
    [InlineData(999_995_000, "1 Billion", "1 B")]
    [InlineData(999_999_999_999, "1 Trillion", "1 T")]
    [InlineData(9.99999e14, "1 Quadrillion", "1 AA")]
    [InlineData(9.99999e212, "1 10^213", "1 CO")]
    [InlineData(2e93, "2 Trigintillion", "2 BA")]
    [InlineData(1e210, "1 Millinillion", "1 CN")]
    [InlineData(1e213, "1 10^213", "1 CO")]
    [InlineData(3e249, "3 10^249", "3 10^249")]
    public void Big_numbers_have_names_and_codes(double value, string named, string coded)
    {
        Assert.Equal(named, Extensions.NumberToNotation(value));
        Assert.Equal(coded, Extensions.NumberToNotation(value, isShortNotation: true));
    }

    [Theory]
    [InlineData("de", 12_345_678_901, "12,35 Mrd.", "12,35 Mrd.", "4,5\u00A0s")]
    [InlineData("es", 1234, "1.234", "1.234", "4,5\u00A0s")]
    [InlineData("ja", 4.5e15, "4500兆", "4500兆", "4.5秒")]
    public void Other_languages_have_their_own_names_and_signs(string language, double value, string named, string coded, string time)
    {
        Localization.Instance.SelectLanguage(language);
        Assert.Equal((named, coded), (Extensions.NumberToNotation(value), Extensions.NumberToNotation(value, isShortNotation: true)));
        Assert.Equal(time, Extensions.SecondsToTimeString(4.5f, true));
    }

    /// <summary>
    /// Units grow by 10,000, and decimals shrink as the number grows: 1.23, 12.3, 123. Rounding can
    /// carry here too: 99,995,000 is 9999.5万, which becomes 1億.
    /// </summary>
    [Theory]
    [InlineData("ja", 999_999, "999,999")]
    [InlineData("ja", 1_234_567, "123万")]
    [InlineData("ja", 99_994_999, "9999万")]
    [InlineData("ja", 99_995_000, "1億")]
    [InlineData("ja", 999_600_000, "10億")]
    [InlineData("ko", 1_234_567_890, "12.3억")]
    [InlineData("zh-Hans", 123_456_789, "1.23亿")]
    [InlineData("zh-Hant", 2e16, "2京")]
    [InlineData("ja", 1e52, "1 10^52")]
    public void Chinese_Japanese_and_Korean_count_in_ten_thousands(string language, double value, string written)
    {
        Localization.Instance.SelectLanguage(language);
        Assert.Equal(written, Extensions.NumberToNotation(value));
        Assert.Equal(written, HallMoney.Short(value));
    }

    [Fact]
    public void A_name_can_stand_on_a_line_of_its_own_in_another_size() =>
        Assert.Equal("2.00 \n<size=40>Million</size>", Extensions.NumberToNotation(2e6, hasPadding: true, needsLineBreak: true, changeSize: 40));

    /// <summary>
    /// Units round below a minute while the clock cuts off, so 4.96 reads 5.0s but 00:04. From a
    /// minute on the smaller rest is dropped: 150 seconds are 2m.
    /// </summary>
    [Theory]
    [InlineData(45, " 45s", "00:45")]
    [InlineData(4.5f, "4.5s", "00:04")]
    [InlineData(4.96f, "5.0s", "00:04")]
    [InlineData(59.7f, "59.7s", "00:59")]
    [InlineData(150, " 2m", "02:30")]
    [InlineData(3725, "1H 2m", "01:02:05")]
    public void Times_are_written_with_units_or_as_a_clock(float seconds, string withUnits, string clock)
    {
        Assert.Equal(withUnits, Extensions.SecondsToTimeString(seconds, true));
        Assert.Equal(clock, Extensions.SecondsTo2PointsTimeString(seconds, true));
    }

    /// <summary>
    /// Each level costs the base of 4 times the coefficient to the power of the levels owned before
    /// it: 4 × (2 + 4 + 8) = 56 for three levels after the first. A coefficient of 1 must work as
    /// well.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1.07f, 4)]
    [InlineData(10, 1, 1.07f, 8)]
    [InlineData(1, 3, 2, 56)]
    [InlineData(5, 10, 1, 40)]
    public void Levels_cost_more_and_more(double owned, double wanted, float coefficient, double price) =>
        Assert.Equal(price, Extensions.GetTotalCost(owned, wanted, coefficient, 4));
}
