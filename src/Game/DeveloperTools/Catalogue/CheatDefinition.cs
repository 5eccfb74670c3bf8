using System.Runtime.CompilerServices;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The base of every class of cheats. Stored cheats name classes and methods by their GUIDs, so these never change.</summary>
public class CheatDefinition
{
    /// <summary>A cheat as servers and messages send it: first its operations on saved values, then its calls.</summary>
    public class @cheat
    {
        public SaveManager.OperationOnVariable?[]? Variables;
        public CheatMethodInvokeInfo?[]? Methods;
    }

    /// <summary>What the cheats server answers to a code.</summary>
    public class CheatResponse : CheatsManager.Response
    {
        public jsonMSG? bundle;
    }

    public class jsonMSG
    {
        public string? json;
    }

    public static class CheatResponseParser
    {
        public static CheatResponse? ParseData(string data) => GeneralJson.Read<CheatResponse>(data);
    }
}

[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class CheatClassAttribute(string id, string description) : Attribute
{
    public string GUID => id;
    public string Description => description;
}

/// <summary>Makes a cheat of a public static method.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CheatMethodAttribute(string id, string description, bool isInternal = false, [CallerLineNumber] int line = 0) : Attribute
{
    public string GUID => id;
    public string Description => description;

    /// <summary>One of the framework's own.</summary>
    public bool IsInternal => isInternal;

    /// <summary>Orders the methods of a class, for which reflection promises no order.</summary>
    public int Line => line;
}
