using System.Globalization;
using System.Text.RegularExpressions;

namespace Encore.Game;

/// <summary>Name and number for a new piece of content.</summary>
public class AssetCreationArgs
{
    private int id;

    public AssetCreationArgs() { }

    public AssetCreationArgs(string name, int id)
    {
        Name = name;
        this.id = id;
    }

    public string Name { get; set; } = "";

    public int ID
    {
        get => id;
        set => id = Math.Max(value, 1);
    }

    /// <summary>Makes the name one that does not exist yet: "Item" becomes "Item (4)" where "Item (3)" is the last copy.</summary>
    public void ValidateName(IEnumerable<string> existing)
    {
        if (string.IsNullOrWhiteSpace(Name))
        {
            Name = "Unnamed";
            return;
        }
        var copy = new Regex(Regex.Escape(Name) + @"\s\(([0-9]{1,9})\)");
        var last = -1;
        foreach (var other in existing)
        {
            if (other == Name) last = Math.Max(last, 0);
            foreach (Match match in copy.Matches(other))
                last = Math.Max(last, int.Parse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture));
        }
        if (last >= 0) Name = $"{Name} ({last + 1})";
    }
}
