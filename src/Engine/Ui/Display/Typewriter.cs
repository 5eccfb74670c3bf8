namespace Encore.Engine;

/// <summary>Reveals the label of its object letter by letter.</summary>
public class Typewriter : Component, IMoving
{
    private float shown;

    public float LettersPerSecond { get; set; } = 40;

    public bool IsTyping { get; private set; }

    /// <summary>Told how many letters show, whenever more have appeared.</summary>
    public Action<int>? Typed { get; set; }

    /// <summary>All letters show, because they were typed or skipped to.</summary>
    public Action? Finished { get; set; }

    /// <summary>Starts the label's text from its first letter, or behind those that have been read already.</summary>
    public void Type(int from = 0)
    {
        shown = from;
        if (Get<Label>() is not { } label) return;
        label.Revealed = from;
        IsTyping = true;
        Movements.Start(this);
    }

    /// <summary>Shows the whole text at once.</summary>
    public void Skip()
    {
        if (!IsTyping) return;
        IsTyping = false;
        Get<Label>()?.Revealed = int.MaxValue;
        Finished?.Invoke();
    }

    /// <summary>Text that was hidden half typed is whole when it comes back.</summary>
    protected internal override void OnDisable()
    {
        IsTyping = false;
        Get<Label>()?.Revealed = int.MaxValue;
    }

    bool IMoving.Move()
    {
        if (!IsTyping || Get<Label>() is not { } label) return false;
        shown += Time.Delta * LettersPerSecond;
        label.Revealed = (int)shown;
        Typed?.Invoke((int)shown);
        if (shown < label.Length) return true;
        Skip();
        return false;
    }
}
