using System.Globalization;
using System.Text.RegularExpressions;

namespace Encore.Game;

/// <summary>A version of four numbers, compared from the first to the last.</summary>
public sealed partial class ZevraVersion : IEquatable<ZevraVersion>, IComparable<ZevraVersion>
{
    private readonly int[] codeVersion = new int[4];

    public ZevraVersion(int major, int minor, int build, int revision) => SetVersion(major, minor, build, revision);

    public ZevraVersion(string text) => SetVersion(text);

    public int Major => codeVersion[0];
    public int Minor => codeVersion[1];
    public int Build => codeVersion[2];
    public int Revision => codeVersion[3];

    public int[] GetArray() => codeVersion;

    public void SetVersion(int major, int minor, int build, int revision) =>
        (codeVersion[0], codeVersion[1], codeVersion[2], codeVersion[3]) = (major, minor, build, revision);

    /// <summary>Takes the first four numbers of any text; what is missing is 0.</summary>
    public void SetVersion(string text)
    {
        var numbers = Numbers().Matches(text);
        for (var i = 0; i < codeVersion.Length; i++)
            codeVersion[i] = i < numbers.Count ? int.Parse(numbers[i].Value, CultureInfo.InvariantCulture) : 0;
    }

    public int CompareTo(ZevraVersion? other) => other is null ? 1 : codeVersion.AsSpan().SequenceCompareTo(other.codeVersion);

    public bool Equals(ZevraVersion? other) => other is not null && codeVersion.AsSpan().SequenceEqual(other.codeVersion);

    public override bool Equals(object? obj) => Equals(obj as ZevraVersion);

    public override int GetHashCode() => HashCode.Combine(Major, Minor, Build, Revision);

    public override string ToString() => string.Join('.', codeVersion);

    /// <summary>Counts the revision of this very version up.</summary>
    public static ZevraVersion operator ++(ZevraVersion version)
    {
        version.codeVersion[3]++;
        return version;
    }

    public static bool operator ==(ZevraVersion? a, ZevraVersion? b) => a is null ? b is null : a.Equals(b);
    public static bool operator !=(ZevraVersion? a, ZevraVersion? b) => !(a == b);
    public static bool operator <(ZevraVersion a, ZevraVersion b) => a.CompareTo(b) < 0;
    public static bool operator >(ZevraVersion a, ZevraVersion b) => a.CompareTo(b) > 0;
    public static bool operator <=(ZevraVersion a, ZevraVersion b) => a.CompareTo(b) <= 0;
    public static bool operator >=(ZevraVersion a, ZevraVersion b) => a.CompareTo(b) >= 0;

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Numbers();
}
