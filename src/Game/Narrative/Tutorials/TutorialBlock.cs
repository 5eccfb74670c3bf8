namespace Encore.Game;

/// <summary>One lesson: whether it runs, whether it is done, and who wants to hear of it.</summary>
public class TutorialBlock
{
    public int id;

    /// <summary>Its place among the lessons, from 1.</summary>
    public int order;
    public string name = "";
    public TutorialKeys key;

    /// <summary>This lesson comes first; none: <see cref="TutorialKeys.None"/>.</summary>
    public TutorialKeys blockFinishedForTrigger;
    [NonSerialized] public readonly List<Action> onTrigger = [];
    [NonSerialized] public readonly List<Action> onFinish = [];
    public State triggeredState = new();
    public State finishedState = new();

    public int Id => id;
    public int Order => order;
    public TutorialKeys Key => key;
    public TutorialKeys BlockFinishedForTrigger => blockFinishedForTrigger;
    public bool Triggered { get => triggeredState.Value; set => triggeredState.Value = value; }
    public bool Finished { get => finishedState.Value; set => finishedState.Value = value; }

    public bool CanTrigger => !Triggered && !Finished
        && (blockFinishedForTrigger == TutorialKeys.None || TutorialManager.Finished(blockFinishedForTrigger));

    public bool CanFinish => Triggered && !Finished;

    public bool Trigger(Action? onTrigger = null)
    {
        if (!CanTrigger) return false;
        Triggered = true;
        onTrigger?.Invoke();
        Run(this.onTrigger);
        return true;
    }

    /// <param name="force">Finishes the lesson even if it does not run or is finished.</param>
    public bool Finish(bool force = false)
    {
        if (!CanFinish && !force) return false;
        Triggered = false;
        Finished = true;
        Run(onFinish);
        return true;
    }

    /// <summary>Gives the lesson its place and adds its two variables to a catalogue.</summary>
    public void Initialize(int blockIndex, List<VariableRev> entries)
    {
        order = blockIndex + 1;
        foreach (var state in new[] { triggeredState, finishedState })
            entries.Add(new VariableRev(
                state.SaveKey, "False", PersistentTypeData.TypeData.Bool, TutorialManager.Collection, $"{state.type} {id}", state.Guid));
    }

    public void ValidateKey()
    {
        triggeredState = new State(TutorialBlockStateType.Triggered, id);
        finishedState = new State(TutorialBlockStateType.Finished, id);
        key = (TutorialKeys)id;
    }

    /// <summary>Actions may add or remove others while they run; those that were there at the start run.</summary>
    private static void Run(List<Action> actions)
    {
        foreach (var action in actions.ToArray()) action();
    }

    /// <summary>A saved switch of a lesson.</summary>
    public class State
    {
        public TutorialBlockStateType type;
        public int id;
        public string guid = "";

        public State()
        {
        }

        public State(TutorialBlockStateType type, int id)
        {
            this.type = type;
            this.id = id;
            guid = SaveVariables.IdOf(TutorialManager.Collection, SaveKey);
        }

        public string SaveKey => $"{type}_{id}";

        public Guid Guid => guid.Length == 0 ? Guid.Empty : Guid.Parse(guid);

        public bool Value
        {
            get => SaveManager.GetPersistentVariable(Guid, false);
            set => SaveManager.SetPersistentVariable(Guid, value);
        }
    }
}
