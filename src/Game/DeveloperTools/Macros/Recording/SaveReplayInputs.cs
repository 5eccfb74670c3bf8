namespace Encore.Game;

/// <summary>Holds the macro that was recorded last, until the next recording starts.</summary>
public sealed class SaveReplayInputs : LastingSingleton<SaveReplayInputs>
{
    internal const string Empty = "Macro is Empty";

    /// <summary>When it was recorded, by the device's clock.</summary>
    public DateTime dateTimeNow;

    private string replayAsString = "";

    public string GetReplayAsString => replayAsString;

    public string GetCurrentMacro() => IsReplayMacroEmpty() ? throw new InvalidOperationException(Empty) : replayAsString;

    public bool IsReplayMacroEmpty() => replayAsString.Length == 0;

    public void ClearReplayMacro() => replayAsString = "";

    public void WriteReplayMacroAsString(string macro) => replayAsString = macro;

    protected override void OnEnable() => WriteReplayInputs.OnWritingInputs += WriteReplayMacroAsString;

    protected override void OnDisable() => WriteReplayInputs.OnWritingInputs -= WriteReplayMacroAsString;
}
