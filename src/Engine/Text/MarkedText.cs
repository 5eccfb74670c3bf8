using System.Globalization;
using System.Text;

namespace Encore.Engine;

/// <summary>A text without its tags, and what the tags said. What is no known tag stays part of the text.</summary>
internal sealed class MarkedText
{
    /// <summary>Stands in <see cref="Plain"/> where a picture is.</summary>
    private const char PictureMark = '\uFFFC';

    private readonly List<(int Start, TextFormat Format)> spans = [];
    private readonly List<int> sources = [];
    private readonly Stack<Color?> colors = new();
    private readonly Stack<float> sizes = new();
    private readonly TextStyle style;
    private readonly bool hasTags;
    private TextFormat format;

    public MarkedText(string text, TextStyle style, bool richText)
    {
        this.style = style;
        format = new TextFormat { Size = style.Size, Weight = style.Weight, Link = -1 };
        spans.Add((0, format));
        hasTags = richText && text.Contains('<');
        Plain = hasTags ? Read(text) : text;
        Source = text;
    }

    public string Plain { get; }
    public string Source { get; }
    public List<string> Links { get; } = [];
    public IReadOnlyList<(int Start, TextFormat Format)> Spans => spans;

    /// <summary>Where a character of <see cref="Plain"/> stands in the text with tags.</summary>
    public int SourceIndex(int plainIndex) => !hasTags ? plainIndex : plainIndex < sources.Count ? sources[plainIndex] : Source.Length;

    private string Read(string text)
    {
        var plain = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '<' && text.IndexOf('>', i) is > 0 and var end && Apply(text.AsSpan(i + 1, end - i - 1)) is { } isPicture)
            {
                if (isPicture)
                {
                    Append(PictureMark);
                    format = format with { Picture = null };
                }
                i = end;
                continue;
            }
            Append(text[i]);

            void Append(char letter)
            {
                if (spans[^1].Format != format || letter == PictureMark)
                {
                    if (spans[^1].Start == plain.Length) spans.RemoveAt(spans.Count - 1);
                    spans.Add((plain.Length, format));
                }
                sources.Add(i);
                plain.Append(letter);
            }
        }
        return plain.ToString();
    }

    /// <summary>Takes in a tag. Null: it is none. True: it is a picture.</summary>
    private bool? Apply(ReadOnlySpan<char> tag)
    {
        var closes = tag.StartsWith("/");
        if (closes) tag = tag[1..];
        var nameEnd = tag.IndexOfAny('=', ' ');
        var name = nameEnd < 0 ? tag : tag[..nameEnd];
        var value = nameEnd < 0 ? default : tag[(nameEnd + 1)..].Trim();

        if (name.Equals("sprite", StringComparison.OrdinalIgnoreCase)) return !closes && ApplyPicture(value) ? true : null;
        if (name.Equals("color", StringComparison.OrdinalIgnoreCase)) return closes ? CloseColor() : OpenColor(Unquoted(value));
        if (name.Equals("size", StringComparison.OrdinalIgnoreCase)) return closes ? CloseSize() : OpenSize(Unquoted(value));
        if (name.Equals("link", StringComparison.OrdinalIgnoreCase))
        {
            if (!closes) Links.Add(Unquoted(value).ToString());
            format = format with { Link = closes ? -1 : Links.Count - 1 };
            return false;
        }
        if (!value.IsEmpty) return null;
        if (name.Equals("b", StringComparison.OrdinalIgnoreCase)) format = format with { Weight = closes ? style.Weight : FontWeight.ExtraBold };
        else if (name.Equals("i", StringComparison.OrdinalIgnoreCase)) format = format with { IsItalic = !closes };
        else if (EffectOf(name) is { } effect)
        {
            // Texts also close an effect by naming it once more.
            var isOn = (format.Effects & effect) != 0;
            format = format with { Effects = closes || isOn ? format.Effects & ~effect : format.Effects | effect };
        }
        else return null;
        return false;
    }

    private static LetterEffects? EffectOf(ReadOnlySpan<char> name) =>
        name.Length > 2 && char.IsAsciiLetter(name[0]) && Enum.TryParse<LetterEffects>(name, true, out var effect) && effect != LetterEffects.None && !name.Contains(',')
            ? effect : null;

    private bool ApplyPicture(ReadOnlySpan<char> value)
    {
        if (value.StartsWith("name", StringComparison.OrdinalIgnoreCase)) value = value[4..].TrimStart().TrimStart('=');
        if (TextTags.FindPicture(Unquoted(value).ToString()) is not { } picture) return false;
        format = format with { Picture = picture };
        return true;
    }

    private bool? OpenColor(ReadOnlySpan<char> value)
    {
        if (TextTags.FindColor(value.ToString()) is not { } color) return null;
        colors.Push(format.Color);
        format = format with { Color = color };
        return false;
    }

    private bool? CloseColor()
    {
        if (colors.TryPop(out var outer)) format = format with { Color = outer };
        return false;
    }

    /// <summary>Reads "40" (units), "+6", "-6" (added to the size around it) and "120%" (of the text's own size).</summary>
    private bool? OpenSize(ReadOnlySpan<char> value)
    {
        var isPart = value.EndsWith("%");
        if (!float.TryParse(isPart ? value[..^1] : value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size)) return null;
        if (isPart) size *= style.Size / 100;
        else if (value[0] is '+' or '-') size += format.Size;
        if (!(size > 0 && size < 1000)) return null;
        sizes.Push(format.Size);
        format = format with { Size = size };
        return false;
    }

    private bool? CloseSize()
    {
        if (sizes.TryPop(out var outer)) format = format with { Size = outer };
        return false;
    }

    private static ReadOnlySpan<char> Unquoted(ReadOnlySpan<char> value) => value.Trim().Trim('"').Trim('\'');
}
