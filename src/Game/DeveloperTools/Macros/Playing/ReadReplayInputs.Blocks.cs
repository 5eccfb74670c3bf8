namespace Encore.Game;

// From its first "While" on, a macro is played as blocks. Stored macros rely on these rules as they are.
public sealed partial class ReadReplayInputs
{
    private const string While = "While", End = "End";

    private List<LoopChunk> actionsList = [];
    private int whileLoopIndex;

    /// <summary>The play has stepped from one loop straight into the next, which it does once in a round.</summary>
    private bool paso;

    /// <summary>The place, in the current block, of the line that was performed last.</summary>
    public int SavedLoopIndex { get; set; } = -1;

    /// <summary>Cuts the whole macro into blocks.</summary>
    internal void FindWhile()
    {
        var blocks = new List<LoopChunk>();
        for (var line = 0; line < macroToArray.Length; line++)
        {
            if (ReplayUtils.KeywordOf(macroToArray[line]) is not (While or End)) continue;
            currentLine = line;
            var words = macroToArray[line].Split(' ');
            var count = words.Length > 1 ? ReplayUtils.IntegerAt(words, 1) : 0;
            if (blocks is [.., var before]) Fill(before, line);
            blocks.Add(new LoopChunk { index = line, firstLine = line + 1, loops = count, maxLoops = count });
        }
        if (blocks.Count == 1) throw new FormatException($"\"{While}\" has no \"{End}\"");

        var rest = blocks[^1].firstLine;
        blocks.Add(new LoopChunk { index = rest, firstLine = rest, actions = [.. macroToArray[rest..].TakeWhile(static line => line.Length > 0)] });
        blocks.Where((block, i) => i > 0 && !block.isLoop && !blocks[i - 1].isLoop).First().getBack = true;
        actionsList = blocks;
    }

    private void Fill(LoopChunk block, int nextBoundary)
    {
        block.isLoop = ReplayUtils.KeywordOf(macroToArray[block.index]) == While;
        block.actions = block.firstLine < nextBoundary ? [.. macroToArray[block.firstLine..nextBoundary]] : ["Wait 0"];
    }

    private void StepInBlocks()
    {
        var block = actionsList[whileLoopIndex];
        if (++SavedLoopIndex >= block.Count)
        {
            SavedLoopIndex = 0;
            whileLoopIndex = block.getBack ? BlockAfterRound() : BlockAfter(block);
        }
        // Running out of blocks is the usual end.
        if (actionsList.ElementAtOrDefault(whileLoopIndex) is not { Count: > 0 } next) StopReadingFile();
        else Perform(next.actions![SavedLoopIndex], next.firstLine + SavedLoopIndex);
    }

    private int BlockAfterRound()
    {
        foreach (var block in actionsList.Skip(1)) block.loops = block.maxLoops;
        paso = false;
        return actionsList[0].loops-- > 0 ? 0 : whileLoopIndex + 1;
    }

    private int BlockAfter(LoopChunk finished)
    {
        var next = whileLoopIndex + 1;
        if (finished.loops < 1) return actionsList.ElementAtOrDefault(next) is { Count: 0 } ? next + 1 : next;
        if (actionsList[next].isLoop && !paso)
        {
            paso = true;
            return next;
        }
        finished.loops--;
        return whileLoopIndex;
    }
}
