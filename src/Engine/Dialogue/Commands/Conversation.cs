using System.Text.RegularExpressions;

namespace Encore.Engine;

/// <summary>
/// Several lines in one command: "Zuri (happy): Hello!" on each. A line without a speaker belongs to the one before. The block goes on
/// when the last line is over.
/// </summary>
public abstract partial class Conversation : Command
{
    [GeneratedRegex(@"^(?:(?<who>\w+)(?: *\((?<mood>\w+)\))?: *)?(?<text>.+)$")]
    private static partial Regex SpokenLine();

    protected void Begin(string conversation) => StartRoutine(Steps(conversation.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)));

    /// <summary>Says a line and calls back when it is over.</summary>
    protected abstract void SayLine(string who, string mood, string text, Action over);

    private IEnumerator<Wait> Steps(string[] lines)
    {
        var who = "";
        foreach (var line in lines)
        {
            var parts = SpokenLine().Match(line).Groups;
            if (parts["who"].Success) who = parts["who"].Value;
            var isOver = false;
            SayLine(who, parts["mood"].Value, parts["text"].Value, () => isOver = true);
            while (!isOver)
            {
                if (!IsExecuting) yield break;
                yield return Wait.NextFrame;
            }
        }
        Continue();
    }
}
