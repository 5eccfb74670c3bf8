using System.Text.RegularExpressions;
using Line = Encore.Engine.DialogueScript.Line;

namespace Encore.Engine;

/// <summary>Turns the lines of a script into blocks, variables and commands.</summary>
internal sealed partial class ScriptBuilder(Flowchart flowchart, DialogueLanguage language)
{
    private readonly Dictionary<string, (Type Say, string Fields)> speakers = [];
    private Line at = new("", 0, 0, "");

    public List<string> Problems { get; } = [];

    [GeneratedRegex(@"^(?<saved>saved )?(?<type>int|bool|float|text|date) (?<key>\S+?)(?: *= *(?<value>.+))?$")]
    private static partial Regex Declaration();

    [GeneratedRegex(@"^speaker (?<name>\w+) *= *(?<say>\w+) *(?<fields>.*)$")]
    private static partial Regex Speaker();

    [GeneratedRegex(@"^(?<who>\w+)(?: *\((?<how>[^)]*)\))?: *(?<texts>.+)$")]
    private static partial Regex SayLine();

    [GeneratedRegex(@"^\? *(?:\[(?<icon>\w[\w-]*)\] *)?(?<text>\S+)(?<once> once)? *(?:-> *(?<target>\w+))?$")]
    private static partial Regex OptionLine();

    [GeneratedRegex(@"^if \$(?<key>\S+)(?: *(?<is>!=|<=|>=|=|<|>) *(?<value>[^\s>]+))?(?: *-> *(?<target>\w+))?$")]
    private static partial Regex IfLine();

    [GeneratedRegex(@"^\$(?<key>\S+) *(?<how>\+=|-=|=) *(?<value>.+)$")]
    private static partial Regex SetLine();

    [GeneratedRegex(@"^(?<command>\w+)(?: +(?<fields>\w+ *:.*))?$")]
    private static partial Regex CommandLine();

    public void ReadHead(Line line)
    {
        at = line;
        if (line.Text.StartsWith("start ", StringComparison.Ordinal)) return;
        if (Declaration().Match(line.Text) is { Success: true } declared) Declare(declared.Groups);
        else if (Speaker().Match(line.Text) is { Success: true } speaker)
        {
            if (FindKind(speaker.Groups["say"].Value) is { } say && say.IsAssignableTo(typeof(Say)))
                speakers[speaker.Groups["name"].Value] = (say, speaker.Groups["fields"].Value);
            else Report($"{speaker.Groups["say"].Value} says nothing");
        }
        else if (line.Text.StartsWith("component ", StringComparison.Ordinal)) AddComponent(line.Text[10..].Trim());
        else Report("is no line for the head of a script");
    }

    public void AddBlock(Line title)
    {
        at = title;
        if (flowchart.HasBlock(title.Text)) Report($"block \"{title.Text}\" is there twice");
        else flowchart.AddBlock(title.Text);
    }

    public void Fill(Block block, List<Line> lines)
    {
        var conditions = new Stack<int>();
        Say? lastSay = null;
        foreach (var line in lines)
        {
            at = line;
            while (conditions.TryPeek(out var indent) && line.Indent <= indent && !(line.Indent == indent && line.Text == "else"))
            {
                conditions.Pop();
                Add(block, new EndIf());
            }
            if (Read(line.Text) is not { } command) continue;
            if (command.OffersOptions && lastSay is not null) (lastSay.waitForClick, lastSay.fadeWhenDone) = (false, false);
            lastSay = command as Say;
            Add(block, command);
            if (command is Condition && OneLine is { } target)
            {
                Add(block, new Jump { target = target });
                Add(block, new EndIf());
            }
            else if (command is Condition) conditions.Push(line.Indent);
        }
        for (; conditions.Count > 0; conditions.Pop()) Add(block, new EndIf());
    }

    /// <summary>Where a condition leads that has its jump on the same line.</summary>
    private Block? OneLine { get; set; }

    /// <summary>Waits for the next option.</summary>
    private string? MenuTitle { get; set; }

    private Command? Read(string text)
    {
        OneLine = null;
        if (text == "else") return new Else();
        if (text == "stop") return new Stop();
        if (text.StartsWith("->", StringComparison.Ordinal)) return new Jump { target = FindBlock(text[2..].Trim()) };
        if (text.StartsWith("call ", StringComparison.Ordinal)) return ReadCall(text[5..].Trim().Split(['.', ' '], StringSplitOptions.RemoveEmptyEntries));
        if (text.StartsWith("title ", StringComparison.Ordinal))
        {
            MenuTitle = TextOf(text[6..].Trim());
            return null;
        }
        if (text.StartsWith("wait ", StringComparison.Ordinal)) return With(new WaitSeconds(), "duration:" + text[5..]);
        if (OptionLine().Match(text) is { Success: true } option) return ReadOption(option.Groups);
        if (IfLine().Match(text) is { Success: true } condition) return ReadIf(condition.Groups);
        if (SetLine().Match(text) is { Success: true } set) return ReadSet(set.Groups);
        if (SayLine().Match(text) is { Success: true } say) return ReadSay(say.Groups);
        if (CommandLine().Match(text) is { Success: true } other && FindKind(other.Groups["command"].Value) is { } kind)
            return With((Command)Activator.CreateInstance(kind)!, other.Groups["fields"].Value);
        Report($"\"{text}\" means nothing");
        return null;
    }

    private Command? ReadSay(GroupCollection parts)
    {
        var who = parts["who"].Value;
        var isNamed = speakers.TryGetValue(who, out var speaker);
        var say = (Say)Activator.CreateInstance(isNamed ? speaker.Say : language.Say)!;
        With(say, isNamed ? speaker.Fields : "character: " + who);
        foreach (var how in DialogueScript.Words(parts["how"].Value)) With(say, how.Contains(':') ? how : "mood: " + how);
        var texts = parts["texts"].Value.Split('|', StringSplitOptions.TrimEntries).Select(TextOf).ToArray();
        say.storyText = texts.Length == 1 ? texts[0] : string.Join('\n', texts.Select(static t => "{-}" + t));
        return say;
    }

    private Command ReadOption(GroupCollection parts)
    {
        var menu = (Menu)Activator.CreateInstance(language.Menu)!;
        menu.text = TextOf(parts["text"].Value);
        if (MenuTitle is not null) menu.SetTitle(MenuTitle);
        MenuTitle = null;
        menu.icon = parts["icon"].Value;
        menu.hideIfVisited = parts["once"].Success;
        if (!parts["target"].Success) Report("the option leads nowhere");
        else menu.targetBlock = FindBlock(parts["target"].Value);
        return menu;
    }

    private Command? ReadIf(GroupCollection parts)
    {
        if (FindVariable(parts["key"].Value) is not { } variable) return null;
        if (parts["target"].Success) OneLine = FindBlock(parts["target"].Value);
        return new If
        {
            Variable = variable,
            Comparison = parts["is"].Value switch
            {
                "!=" => Comparison.NotEqual,
                "<" => Comparison.Less,
                "<=" => Comparison.LessOrEqual,
                ">" => Comparison.Greater,
                ">=" => Comparison.GreaterOrEqual,
                _ => Comparison.Equal,
            },
            Value = parts["value"].Success ? ReadValue(variable, parts["value"].Value) : true,
        };
    }

    private Command? ReadSet(GroupCollection parts) => FindVariable(parts["key"].Value) is not { } variable ? null : new SetVariable
    {
        Variable = variable,
        Operation = parts["how"].Value switch { "+=" => SetOperation.Add, "-=" => SetOperation.Subtract, _ => SetOperation.Assign },
        Value = ReadValue(variable, parts["value"].Value.Trim()),
    };

    private CallOperation ReadCall(string[] parts)
    {
        var call = new CallOperation { component = parts[0], operation = parts.Length > 1 ? parts[1] : "" };
        if (parts is [_, _, var word] && int.TryParse(word, System.Globalization.CultureInfo.InvariantCulture, out var number)) call.number = number;
        else if (parts.Length > 2) Report("an operation takes one whole number at most");
        if (SceneOperations.Find(call.component, call.operation, call.number) is null) Report($"there is no operation {string.Join('.', parts)} for scripts");
        return call;
    }

    private void Declare(GroupCollection parts)
    {
        var (key, scope) = (parts["key"].Value, parts["saved"].Success ? VariableScope.Saved : VariableScope.Private);
        if (scope == VariableScope.Saved && FlowchartVariable.Saves?.Has(key) == false) Report($"the save has no variable {key}");
        FlowchartVariable variable = parts["type"].Value switch
        {
            "int" => new IntegerVariable(key) { Scope = scope },
            "bool" => new BooleanVariable(key) { Scope = scope },
            "float" => new FloatVariable(key) { Scope = scope },
            "text" => new StringVariable(key) { Scope = scope },
            _ => new DateVariable(key) { Scope = scope },
        };
        flowchart.AddVariable(variable);
        if (parts["value"].Success && scope == VariableScope.Private) variable.Boxed = ReadValue(variable, parts["value"].Value);
    }

    private void AddComponent(string name)
    {
        if (SceneOperations.FindType(name) is not { } type) Report($"there is no component {name} for scripts");
        else if (flowchart.HasObject) flowchart.Object.Components.Add((Component)Activator.CreateInstance(type)!);
    }

    private object? ReadValue(FlowchartVariable variable, string word)
    {
        var type = word.StartsWith('$') ? variable.GetType() : variable.Type;
        if (language.Read(type, word, flowchart, out var value) is { } problem) Report(problem);
        return value ?? variable.Boxed;
    }

    private T With<T>(T command, string fields) where T : Command
    {
        foreach (var field in DialogueScript.Words(fields))
        {
            var colon = field.IndexOf(':');
            if (colon < 0) Report($"\"{field}\" is no \"name: value\"");
            else if (language.Set(command, field[..colon].Trim(), field[(colon + 1)..].Trim(), flowchart) is { } problem) Report(problem);
        }
        return command;
    }

    private string TextOf(string key)
    {
        if (!language.HasText(key)) Report($"there is no text \"{key}\"");
        return "{%" + key + "}";
    }

    private Type? FindKind(string name) => DataKinds.Find(name, typeof(Command)) is [var kind] ? kind : null;

    private Block? FindBlock(string name)
    {
        var block = flowchart.FindBlock(name);
        if (block is null) Report($"there is no block \"{name}\"");
        return block;
    }

    private FlowchartVariable? FindVariable(string key)
    {
        var variable = flowchart.GetVariable(key);
        if (variable is null) Report($"there is no variable ${key}");
        return variable;
    }

    private void Add(Block block, Command command)
    {
        command.Line = at.Number;
        block.Add(command);
    }

    private void Report(string problem) => Problems.Add($"{at.Place}: {problem}");
}
