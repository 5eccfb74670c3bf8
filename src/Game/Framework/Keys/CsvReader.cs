using System.Text;

namespace Encore.Game;

/// <summary>Reads comma-separated values with quoted fields.</summary>
public static class CsvReader
{
    /// <summary>
    /// The rows of a text. Blanks at the start of the second and later lines are dropped; a final line break ends the last
    /// row and is no part of it; an unclosed quote runs to the end.
    /// </summary>
    public static List<List<string>> Parse(string src)
    {
        var rows = new List<List<string>>();
        var row = new List<string>();
        var field = new StringBuilder();
        var quoted = false;
        var atLineStart = false;
        var open = false;

        void EndField()
        {
            row.Add(field.ToString());
            field.Clear();
        }

        void EndRow()
        {
            EndField();
            rows.Add(row);
            row = [];
            open = false;
        }

        for (var i = 0; i < src.Length; i++)
        {
            var c = src[i];
            var next = i + 1 < src.Length ? src[i + 1] : '\0';
            if (atLineStart && char.IsWhiteSpace(c)) continue;
            atLineStart = false;
            open = true;
            if (quoted)
            {
                if (c != '"') field.Append(c);
                else if (next != '"') quoted = false;
                else
                {
                    field.Append('"');
                    i++;
                }
            }
            else if (c == '"') quoted = true;
            else if (c == ',') EndField();
            else if (c is '\r' or '\n')
            {
                if (c == '\r' && next == '\n') i++;
                EndRow();
                atLineStart = true;
            }
            else field.Append(c);
        }
        if (open) EndRow();
        return rows;
    }
}
