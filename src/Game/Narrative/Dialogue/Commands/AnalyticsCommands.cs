/*
 * Two dialogue commands, of which only the first sends anything: it gathers its three typed
 * parameter lists into one dictionary, hands that to the analytics adapter and goes on.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Sends an analytics event with named parameters.</summary>
public class SendFirebaseAnalitics : Command
{
    public FlowchartValue<string> eventName = "";
    public StringVariablesDictionary stringParameters = [];
    public IntVariablesDictionary intParameters = [];
    public FloatVariablesDictionary floatParameters = [];

    /// <summary>
    /// A name taken from a variable that is still empty is shown by the variable's key.
    /// </summary>
    public override string GetSummary() => eventName.Variable is { Value.Length: 0 } variable ? variable.Key : eventName.Value;

    protected override void OnEnter()
    {
        var parameters = new Dictionary<string, object>();
        // The lists share one dictionary, so a name in several keeps the last value: a float
        // replaces an int, an int a string.
        Add(parameters, stringParameters);
        Add(parameters, intParameters);
        Add(parameters, floatParameters);
        QXAnalyticsAdapter.SendEvent(eventName.Value, parameters);
        Continue();
    }

    private static void Add<T>(Dictionary<string, object> parameters, SerializableDictionary<string, FlowchartValue<T>> values) where T : notnull
    {
        // Entries without a name are left out.
        foreach (var (name, value) in values)
            if (name.Length > 0) parameters[name] = value.Value;
    }
}

/// <summary>Only goes on: conversations report nothing to the attribution service.</summary>
public class SendAttributionAnalitics : Command
{
    public FlowchartValue<string> eventName = "", eventGoogleID = "", eventAppleID = "";
    public StringVariablesDictionary partnerParameters = [];

    protected override void OnEnter() => Continue();
}
