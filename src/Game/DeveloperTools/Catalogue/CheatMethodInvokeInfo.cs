using System.Text.Json.Serialization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>One call of a cheat, with its arguments as texts. The fields are the keys of a stored cheat.</summary>
public sealed class CheatMethodInvokeInfo
{
    public string? classGUID, methodGUID;
    public ParameterInfo?[]? parameters;

    public CheatMethodInvokeInfo() { }

    public CheatMethodInvokeInfo(string classGUID, string methodGUID, params object[] arguments) =>
        (this.classGUID, this.methodGUID, parameters) = (classGUID, methodGUID, GetArguments(arguments));

    [JsonIgnore] public string? ClassGUID => classGUID;
    [JsonIgnore] public string? MethodGUID => methodGUID;
    [JsonIgnore] public IReadOnlyList<ParameterInfo?> Parameters => parameters ?? [];

    public static ParameterInfo[] GetArguments(object[] genericArguments) =>
        Array.ConvertAll(genericArguments, static argument => new ParameterInfo(argument.GetType(), argument));

    public Type? GetClassType() => CheatSystemUtility.GetClassByGuid(classGUID);

    public object?[] GetArgumentObjects() => [.. Parameters.Select(static parameter => parameter?.GetValue())];

    public sealed class ParameterInfo
    {
        public string? type, value;

        public ParameterInfo() { }

        public ParameterInfo(Type type, object value) => (this.type, this.value) = (type.FullName, CheatValues.Write(value));

        public object? GetValue()
        {
            var read = CheatValues.Read(type, value);
            if (read is null) Log.Error("The value cannot be parsed.");
            return read;
        }
    }
}
