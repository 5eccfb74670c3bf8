using Encore.Engine;

namespace Encore.Game;

/// <summary>Writes to the log, with the values of variables in the text.</summary>
public class ZevraDebugLog : DebugLog
{
    public string _logMessage = "";

    private string Message => SubstituteText.SubstituteVariables(_logMessage, Flowchart);

    public override string GetSummary() => $"{(logType == DebugLogType.Info ? "Log" : logType.ToString())} : \"{Message}\"";

    protected override void OnEnter()
    {
        Write(Message);
        Continue();
    }
}

/// <summary>Only goes on: a saved variable is written whenever it changes.</summary>
public class ZevraSavePersistetData : Command
{
    [NonSerialized] public List<FlowchartVariable> variables = [];

    public override string GetSummary() => variables switch
    {
        [] => "",
        [var one] => SaveManager.GetPersistentVariableBase(one.Key)?.FullPath ?? one.Key,
        _ => ValueText.Write(variables.Count) + " variables",
    };

    protected override void OnEnter() => Continue();
}

public class ZevraSetLanguage : Command
{
    public int _languageCode;

    public override string GetSummary() => ValueText.Write(_languageCode);

    protected override void OnEnter()
    {
        Localization.Instance.SelectLanguage(_languageCode);
        Continue();
    }
}

/// <summary>Stops another block and drops the line that its speaker was saying.</summary>
public class ZevraStopBlockAndResetActiveDialog : Command
{
    /// <summary>The command's own when none is set.</summary>
    [NonSerialized] public Flowchart? flowchart;
    public string blockName = "";
    public Character? character;

    public override string GetSummary() => blockName;

    protected override void OnEnter()
    {
        (flowchart ?? Flowchart).StopBlock(blockName);
        NarrativeAssets.GetSayDialogue(character)?.Stop();
        Continue();
    }
}
