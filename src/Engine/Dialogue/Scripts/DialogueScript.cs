namespace Encore.Engine;

/// <summary>
/// The text of a conversation, from which flowcharts are built. <c>assets/dialogues/README.md</c> explains the lines to writers.
/// </summary>
public sealed class DialogueScript
{
    private readonly List<Line> head = [];
    private readonly List<(Line Title, List<Line> Lines)> blocks = [];

    /// <summary>The blocks that the game itself starts.</summary>
    public IReadOnlyList<string> Entries { get; }

    public string Name { get; }

    /// <param name="name">The flowchart's name.</param>
    /// <param name="files">The names and texts of the files that it consists of.</param>
    public DialogueScript(string name, params IEnumerable<(string Name, string Text)> files)
    {
        Name = name;
        foreach (var file in files)
        {
            var into = head;
            var number = 0;
            foreach (var raw in file.Text.Split('\n'))
            {
                number++;
                var text = raw.Trim();
                if (text.Length == 0 || text.StartsWith('#')) continue;
                var line = new Line($"{file.Name}:{number}", number, raw.TrimEnd().Length - text.Length, text);
                if (text.StartsWith("==", StringComparison.Ordinal))
                {
                    into = [];
                    blocks.Add((line with { Text = text.Trim('=', ' ') }, into));
                }
                else into.Add(line);
            }
        }
        var entries = head.Where(static l => l.Text.StartsWith("start ", StringComparison.Ordinal)).SelectMany(static l => Words(l.Text[6..])).ToList();
        Entries = entries.Count > 0 ? entries : ["Init"];
    }

    /// <summary>The variables that the script wants to be kept in the save, with their types as it names them.</summary>
    public IEnumerable<(string Key, string Type)> SavedVariables =>
        from line in head
        let words = line.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        where words is ["saved", _, _]
        select (words[2], words[1]);

    /// <summary>Reads a conversation's file, or all files of its folder as one conversation.</summary>
    public static DialogueScript Load(string path)
    {
        var files = Directory.Exists(path) ? Directory.EnumerateFiles(path, "*.txt").Order(StringComparer.Ordinal) : Enumerable.Repeat(path, 1);
        return new DialogueScript(Path.GetFileNameWithoutExtension(path), [.. files.Select(static f => (Path.GetFileName(f), File.ReadAllText(f)))]);
    }

    /// <summary>Fills a flowchart that is still empty. What is wrong is left out and answered, each with its place.</summary>
    public List<string> Build(Flowchart flowchart, DialogueLanguage language)
    {
        var builder = new ScriptBuilder(flowchart, language);
        foreach (var line in head) builder.ReadHead(line);
        foreach (var (title, _) in blocks) builder.AddBlock(title);
        foreach (var (title, lines) in blocks) builder.Fill(flowchart.FindBlock(title.Text)!, lines);
        return builder.Problems;
    }

    /// <summary>Divides "a: 1, b: [2, 3]" at the commas outside of brackets.</summary>
    internal static IEnumerable<string> Words(string list)
    {
        var (start, depth) = (0, 0);
        for (var i = 0; i <= list.Length; i++)
        {
            if (i < list.Length && (list[i] != ',' || depth > 0))
            {
                depth += list[i] switch { '[' or '{' => 1, ']' or '}' => -1, _ => 0 };
                continue;
            }
            if (list[start..i].Trim() is { Length: > 0 } word) yield return word;
            start = i + 1;
        }
    }

    /// <summary>A line that says something.</summary>
    internal sealed record Line(string Place, int Number, int Indent, string Text);
}
