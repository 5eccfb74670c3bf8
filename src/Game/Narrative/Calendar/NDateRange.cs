using System.Text.RegularExpressions;

namespace Encore.Game;

/// <summary>A span of time, and its text form in the save.</summary>
public partial class NDateRange(DateTime startDate, DateTime endDate)
{
    public DateTime startDate = startDate;
    public DateTime endDate = endDate;

    /// <summary>All of time.</summary>
    public static NDateRange Default => new(DateTime.MinValue, DateTime.MaxValue);

    public DateTime StartDate => startDate;
    public DateTime EndDate => endDate;

    public override string ToString() => $"start: {ValueText.Write(startDate)}, end: {ValueText.Write(endDate)}";

    /// <summary>A text of another form gives <see cref="Default"/>.</summary>
    public static NDateRange FromString(string text)
    {
        var match = Form().Match(text);
        return match.Success
            && ValueText.TryRead(match.Groups[1].Value, typeof(DateTime), out var start)
            && ValueText.TryRead(match.Groups[2].Value, typeof(DateTime), out var end)
            ? new NDateRange((DateTime)start!, (DateTime)end!) : Default;
    }

    [GeneratedRegex("start: (.*), end: (.*)")]
    private static partial Regex Form();
}
