using System.Reflection;

namespace Encore.Engine;

/// <summary>What a host needs to know of the game it runs.</summary>
public sealed record GameDefinition
{
    public required string Title { get; init; }

    /// <summary>Name of the folder below the user's data folder that keeps the save.</summary>
    public required string SaveFolder { get; init; }

    /// <summary>Declares scenes, layers and resources. Runs before the first scene is loaded, on any thread, and again after each reset.</summary>
    public required Action Declare { get; init; }

    /// <summary>The game's code: its static fields begin anew with each run.</summary>
    public Assembly? Code { get; init; }

    /// <summary>Says, for a locale of the machine, why the game cannot start on its save. Nothing is declared or loaded then.</summary>
    public Func<SaveNotice, string, string> WordRefusal { get; init; } = static (notice, _) => notice.Text;

    /// <summary>Picture that fills the window while the first scene is being made.</summary>
    public string Cover { get; init; } = "";

    /// <summary>Picture of the window's icon.</summary>
    public string Icon { get; init; } = "";
}
