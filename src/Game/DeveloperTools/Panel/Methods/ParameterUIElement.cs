/*
 * Turns what a tester enters for one parameter into a value of its type. Declare builds both a
 * switch and a text field, and Initialize shows the one that fits and sets the hint, the allowed
 * text and the starting value. GetObjectValue sends the entered text to CheatValues with the
 * type's full name, such as "System.Int32".
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The input for one parameter of a cheat: a switch or a text field.</summary>
public sealed class ParameterUIElement : Component
{
    public required Label title;
    public required TextField noBoolParameter;
    public required Toggle boolParameter;

    /// <summary>
    /// What a reset writes into the field: "0" for the number types, so that an untouched one holds
    /// a number, and nothing for the rest.
    /// </summary>
    private string emptyText = "";

    /// <summary>The short name, such as "Int32".</summary>
    public string type { get; private set; } = "";

    public bool isBool => type == nameof(Boolean);

    public void Initialize(string type, string name)
    {
        // Set first, since isBool below reads it.
        this.type = type;
        title.Text = name;
        boolParameter.Object.Active = isBool;
        noBoolParameter.Object.Active = !isBool;
        (emptyText, noBoolParameter.Placeholder, noBoolParameter.Content) = type switch
        {
            nameof(Int32) => ("0", "int", TextContent.Integer),
            nameof(Double) => ("0", "double", TextContent.Decimal),
            nameof(Single) => ("0", "float", TextContent.Decimal),
            nameof(DateTime) => ("", "yyyy-MM-dd HH:mm:ss", TextContent.Any),
            _ => ("", "string", TextContent.Any),
        };
        ResetValues();
    }

    /// <summary>Null while the field holds nothing of the type.</summary>
    public object? GetObjectValue() => CheatValues.Read("System." + type, GetStringValue());

    /// <summary>
    /// The switch gives "True" or "False", so both kinds of input are read as text.
    /// </summary>
    public string GetStringValue() => isBool ? boolParameter.On.ToString() : noBoolParameter.Text;

    public void ResetValues() => (noBoolParameter.Text, boolParameter.On) = (emptyText, false);

    internal static SceneObject Declare(CheatMethodInfo.ParameterInfo parameter)
    {
        var row = Kit.Row(16,
            Kit.Text("", TextStyles.Strong).At(Place.Center(200, 60)).Part(out Label title),
            Kit.Field("").At(Place.Fill()).Part(out TextField field),
            Kit.Switch(false).Part(out Toggle toggle)).At(Place.TopStrip(0, 88));
        row.Get<Row>()!.Pack = Pack.Start;
        var input = new ParameterUIElement { title = title, noBoolParameter = field, boolParameter = toggle };
        row.With(input);
        input.Initialize(parameter.Type, parameter.Name);
        return row;
    }
}
