using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Plays a macro, line by line, with virtual fingers. It goes on through scene loads; Escape ends it.</summary>
public sealed partial class ReadReplayInputs : LastingSingleton<ReadReplayInputs>, IEscapeWatcher
{
    /// <summary>A loop of lines that take no time must leave the window alive.</summary>
    private const int MostLinesInAFrame = 1000;

    private readonly Dictionary<string, IActionState> statesWithId = FindStates();
    private string[] macroToArray = [], macroArrayToActions = [];
    private string currentAction = "";
    private bool isReadAllowed, isStepDue, isStepping, hasResized;
    private int currentLine, linesInFrame;
    private long countedFrame = -1;

    /// <summary>True when a replay has started, false when it ends.</summary>
    public static event Action<bool>? OnReading;

    public VirtualTouch virtualTouch { get; } = new();

    public bool IsReading => isReadAllowed;

    /// <summary>The size of the window that the macro was recorded in; 0 until it has said so.</summary>
    public int WidthSaved { get; set; }
    public int HeightSaved { get; set; }

    /// <summary>The next line, as long as no loop has begun.</summary>
    public int Index { get; set; }

    /// <summary>How often an "End" outside a loop still leads back to the line <see cref="SavedLoopIndex"/>.</summary>
    public int LoopTimes { get; set; }

    /// <summary>The words of the line that is being performed.</summary>
    public IReadOnlyList<string> MacroArrayToActions => macroArrayToActions;

    public void StartReadingFile(string fileString)
    {
        if (isReadAllowed) StopReadingFile();
        Toast.Show("hand", "Replay is playing", Toast.Long);
        macroToArray = Array.ConvertAll(fileString.Split('\n'), static line => line.EndsWith('\r') ? line[..^1] : line);
        Rewind();
        isReadAllowed = true;
        OnReading?.Invoke(true);
        ReadLineOrLoop();
    }

    public void ReadCurrentMacro() => StartReadingFile(SaveReplayInputs.Instance.GetCurrentMacro());

    public void StopReadingFile()
    {
        isReadAllowed = false;
        StopAllRoutines();
        virtualTouch.LiftAll();
        if (hasResized) Resize(null);
        Rewind();
        Toast.Show("hand", "Replay has ended / stopped", Toast.Long);
        OnReading?.Invoke(false);
    }

    public void OnEscape(KeyEvent e)
    {
        if (!isReadAllowed) return;
        e.Used = true;
        StopReadingFile();
    }

    /// <summary>Shows or hides where the fingers are.</summary>
    public void Test() => ZevraframeworkCheats.ShowPointers(withCross: true);

    /// <summary>Performs the next line. Each command calls it when it is done; a loop takes these calls, so that they do not nest.</summary>
    public void ReadLineOrLoop()
    {
        isStepDue = isReadAllowed;
        if (isStepping) return;
        if (countedFrame != Time.Frame) (countedFrame, linesInFrame) = (Time.Frame, 0);
        isStepping = true;
        for (; isStepDue && linesInFrame < MostLinesInAFrame; linesInFrame++)
        {
            isStepDue = false;
            Step();
        }
        isStepping = false;
    }

    /// <summary>Gives the window another size until the replay ends; null gives it back. The next line waits for the frame that has it.</summary>
    internal void Resize(Vector2? pixels)
    {
        Device.Platform.OverrideScreenSize(pixels);
        hasResized = pixels is not null;
        (countedFrame, linesInFrame) = (Time.Frame, MostLinesInAFrame);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.Add(virtualTouch);
    }

    protected override void OnUpdate()
    {
        if (isStepDue) ReadLineOrLoop();
    }

    private void Rewind()
    {
        Index = WidthSaved = HeightSaved = whileLoopIndex = 0;
        SavedLoopIndex = -1;
        paso = isStepDue = false;
        actionsList = [];
    }

    private void Step()
    {
        try
        {
            if (actionsList.Count > 0) StepInBlocks();
            else if (Index >= macroToArray.Length || ReplayUtils.KeywordOf(macroToArray[Index]).Length == 0) StopReadingFile();
            else Perform(macroToArray[Index], Index);
        }
        catch (Exception error)
        {
            if (error is not FormatException) Log.Exception(error, "Macro");
            StopReadingFile();
            Toast.Show("warning", $"Macro line {currentLine + 1}: {OutsideText.Plain(error.Message)}", Toast.Long);
        }
    }

    private void Perform(string line, int number)
    {
        (currentLine, currentAction, macroArrayToActions) = (number, ReplayUtils.KeywordOf(line), line.Split(' '));
        if (!statesWithId.TryGetValue(currentAction, out var state))
            throw new FormatException(currentAction.Length == 0 ? "it begins with no command" : $"\"{currentAction}\" is no command");
        state.Handle(this);
    }

    private static Dictionary<string, IActionState> FindStates() => typeof(IActionState).Assembly.GetTypes()
        .Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(IActionState)))
        .ToDictionary(static type => type.Name.Replace("State", ""), static type => (IActionState)Activator.CreateInstance(type)!);
}
