/*
 * Writes a name, the current date and a count of days through persistent variables and shows them
 * on a label. OnStart subscribes to the name's variable and then writes name and date. The test
 * page's buttons and key 0 change the values later, and each of these methods ends in ShowValues,
 * since the label is not bound to the variables.
 */
using Encore.Engine;
using static Encore.Game.TestScenes.TestPage;

namespace Encore.Game.TestScenes;

/// <summary>Reads and writes three saved variables, and hears of their changes.</summary>
public sealed class TestSaveManager : Component
{
    public required Label values;

    /// <summary>What the key 0 sets to zero.</summary>
    public VariableBase? test = Days.Body();

    /// <summary>
    /// Every read builds a new handle, so OnStart and OnDestroy must meet at the same Body() for
    /// the handler to come off again.
    /// </summary>
    public static new PersistentVariable<string> Name => new(SaveVariables.TestName, "User", "Name");
    public static PersistentVariable<DateTime> Date => new(SaveVariables.TestDate, "User", "Date", DateTime.MinValue);
    public static PersistentVariable<int> Days => new(SaveVariables.TestDays, "User", "Days");

    public void SetNameAndDate()
    {
        Say($"{Date} {Name}");
        (Date.Value, Name.Value) = (Device.LocalNow, "Mika");
        Say($"{Date} {Name}");
        ShowValues();
    }

    public void AddDay()
    {
        Days.Value++;
        ShowValues();
    }

    public void ResetTest()
    {
        test?.SetValue(0);
        ShowValues();
    }

    public void ChangeVar() => Say("Remaking File");

    protected override void OnStart()
    {
        // Comes before SetNameAndDate, so that its write of the name can already be heard.
        Name.Body()?.ChangeVariableEvent += ChangeVar;
        SetNameAndDate();
    }

    protected override void OnUpdate()
    {
        if (Input.IsPressed(Key.D0)) ResetTest();
    }

    protected override void OnDestroy()
    {
        Name.Body()?.ChangeVariableEvent -= ChangeVar;
    }

    private void ShowValues() => values.Text = $"Name: {OutsideText.Plain(Name.Value)}\nDate: {Date}\nDays: {Days}";

    // Records of several shapes, to try the save's JSON with.
    public sealed record testBase1(string idVariable, string value);

    public sealed record testBase2(string idVariable);

    public sealed record testBase3(string idVariable, string value, string data);

    public sealed record testBase4(string asd, string qwe);
}
