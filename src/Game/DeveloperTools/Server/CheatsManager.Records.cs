namespace Encore.Game;

// What the cheats server answers. The fields are the keys.
public partial class CheatsManager
{
    public class Response
    {
        /// <summary>1 or 0.</summary>
        public int success;
        public int code;
        public string? message;

        /// <summary>The number that an upload was given.</summary>
        public int insertId;
    }

    public sealed class SnapshotData : Response
    {
        public Snapshot? bundle;
    }

    public sealed class Snapshot
    {
        public int idSnapshot = -1;
        public string? name, description;
        public Device? device;
        public string? version, creationTime;

        /// <summary>The whole save.</summary>
        public string? json;
    }

    /// <summary>Its "message" holds the macro. A refusal has a text there, and is a plain <see cref="Response"/>.</summary>
    public sealed class MacroData
    {
        public int success, code;
        public Macro? message;
        public int insertId;
    }

    public sealed class Macro
    {
        public int idMacro;
        public string? name, description;
        public Device? device;
        public string? version, creationTime, macro;

        public override string ToString() =>
            $"IDMacro: {idMacro}Name: {name}Description: {description}device: {device}version: {version}creationTime: {creationTime}macro: {macro}";
    }

    /// <summary>Where a snapshot or macro comes from.</summary>
    public sealed class Device
    {
        public string? email, description, OS, resH, resW;
        public float framerate;

        public override string ToString() => $"{description}, {OS}, {resW} x {resH}";
    }

    /// <summary>The form of a cheat that names its methods by number.</summary>
    public sealed record CheatStructure(List<Variable> variables, List<Method> methods);

    public sealed record Variable(string idVariable, string value, int operation);

    public sealed record Method(string nameString, int idMethod, List<Parameter> parameters);

    public sealed record Parameter(string type, string value);

    public sealed class GameDefinitionResponse : Response
    {
        public DefinitionsAmount? definition;
    }

    public sealed class DefinitionsAmount
    {
        public int variables, methods;
    }

    public sealed class GameDefinitionData : Response
    {
        public GameDefinition? prevVersion, nextVersion, bundle;
    }

    public sealed class GameDefinition
    {
        public int idGameDefinition = -1;
        public string version = "";
    }
}
