namespace Encore.Engine;

/// <summary>Somebody who speaks in dialogues.</summary>
public class Character : Component
{
    public string NameText { get; init; } = "";

    public Color NameColor { get; init; } = Color.White;

    /// <summary>The speaker's own dialog, by the name of its template; null for the usual one.</summary>
    public string? SetSayDialog { get; init; }
}
