using System.Globalization;

namespace Encore.Engine;

/// <summary>
/// The rules of typing into one line, apart from how it looks. Positions count what a reader calls letters, so an accent or
/// a flag is never cut in half.
/// </summary>
public sealed class TextEditor
{
    private readonly List<string> letters = [];
    private string? text;

    public string Text => text ??= string.Concat(letters);

    public int Length => letters.Count;

    /// <summary>The end of the selection that moves; typed text appears here.</summary>
    public int Caret { get; private set; }

    /// <summary>The end of the selection that stays.</summary>
    public int Anchor { get; private set; }

    public int SelectionStart => Math.Min(Caret, Anchor);
    public int SelectionEnd => Math.Max(Caret, Anchor);
    public bool HasSelection => Caret != Anchor;
    public string SelectedText => Part(SelectionStart, SelectionEnd);

    /// <summary>The most letters that fit; 0: any number.</summary>
    public int Limit { get; set; }

    /// <summary>Says which letters can be typed; null: all that can be shown in one line.</summary>
    public Func<string, bool>? Accepts { get; set; }

    public string Part(int start, int end) => string.Concat(letters.GetRange(start, end - start));

    /// <summary>Index in <see cref="Text"/> of the character with which a letter begins.</summary>
    public int CharacterAt(int position)
    {
        var index = 0;
        for (var i = 0; i < position && i < letters.Count; i++) index += letters[i].Length;
        return index;
    }

    /// <summary>The letter that a character of <see cref="Text"/> belongs to.</summary>
    public int PositionOf(int character)
    {
        var position = 0;
        for (var index = 0; position < letters.Count && index + letters[position].Length <= character; position++) index += letters[position].Length;
        return position;
    }

    /// <summary>Replaces everything; the caret goes to the end. The limit does not shorten what the game sets.</summary>
    public void Set(string newText)
    {
        letters.Clear();
        letters.AddRange(Split(newText));
        text = null;
        Caret = Anchor = letters.Count;
    }

    /// <summary>Replaces the selection; false if nothing of it could be typed here.</summary>
    public bool Insert(string typed)
    {
        var wanted = Split(typed).Where(letter => IsShown(letter) && Accepts?.Invoke(letter) != false).ToList();
        if (Limit > 0)
        {
            var room = Math.Max(0, Limit - (letters.Count - (SelectionEnd - SelectionStart)));
            if (wanted.Count > room) wanted.RemoveRange(room, wanted.Count - room);
        }
        if (wanted.Count == 0) return false;
        RemoveSelection();
        letters.InsertRange(Caret, wanted);
        // A typed accent may join the letter before it.
        var before = letters.Count;
        var typedEnd = Caret + wanted.Count;
        var tail = letters.Count - typedEnd;
        text = null;
        var joined = Split(Text);
        if (joined.Count != before)
        {
            letters.Clear();
            letters.AddRange(joined);
        }
        Caret = Anchor = Math.Clamp(letters.Count - tail, 0, letters.Count);
        return true;
    }

    /// <summary>Removes the selection, or the letter (or word) beside the caret.</summary>
    public bool Delete(bool forwards, bool word = false)
    {
        if (!HasSelection) MoveTo(forwards ? Next(word) : Previous(word), select: true);
        return RemoveSelection();
    }

    public void MoveTo(int position, bool select = false)
    {
        Caret = Math.Clamp(position, 0, letters.Count);
        if (!select) Anchor = Caret;
    }

    /// <summary>Moves by a letter or a word; without <paramref name="select"/> a selection collapses to its end first.</summary>
    public void Move(bool forwards, bool word, bool select)
    {
        if (HasSelection && !select && !word) MoveTo(forwards ? SelectionEnd : SelectionStart);
        else MoveTo(forwards ? Next(word) : Previous(word), select);
    }

    public void SelectAll()
    {
        Anchor = 0;
        Caret = letters.Count;
    }

    public void SelectWordAt(int position)
    {
        Caret = Anchor = Math.Clamp(position, 0, letters.Count);
        while (Anchor > 0 && !IsSpace(Anchor - 1)) Anchor--;
        while (Caret < letters.Count && !IsSpace(Caret)) Caret++;
    }

    private bool RemoveSelection()
    {
        if (!HasSelection) return false;
        var start = SelectionStart;
        letters.RemoveRange(start, SelectionEnd - start);
        text = null;
        Caret = Anchor = start;
        return true;
    }

    private int Next(bool word)
    {
        if (!word) return Caret + 1;
        var at = Caret;
        while (at < letters.Count && !IsSpace(at)) at++;
        while (at < letters.Count && IsSpace(at)) at++;
        return at;
    }

    private int Previous(bool word)
    {
        if (!word) return Caret - 1;
        var at = Caret;
        while (at > 0 && IsSpace(at - 1)) at--;
        while (at > 0 && !IsSpace(at - 1)) at--;
        return at;
    }

    private bool IsSpace(int index) => string.IsNullOrWhiteSpace(letters[index]);

    private static bool IsShown(string letter) =>
        char.GetUnicodeCategory(letter, 0) is not (UnicodeCategory.Control or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator or UnicodeCategory.Surrogate);

    private static List<string> Split(string text)
    {
        var found = new List<string>();
        for (var at = 0; at < text.Length;)
        {
            var length = StringInfo.GetNextTextElementLength(text, at);
            found.Add(text.Substring(at, length));
            at += length;
        }
        return found;
    }
}
