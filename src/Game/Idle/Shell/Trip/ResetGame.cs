using System.Globalization;
using System.Text.RegularExpressions;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Remembers with which version of the game the hall was entered last. Nothing is reset.</summary>
public partial class ResetGame : Component
{
    public string version = SaveVariables.HallVersion;

    public float Version
    {
        get => SaveManager.GetPersistentVariable(version, 0f);
        set => SaveManager.SetPersistentVariable(version, value);
    }

    /// <summary>1.25 of "V: 1.25.3"; 0 if the text names none.</summary>
    public static float GetVersion(string text) =>
        Number().Match(text) is { Success: true } found ? float.Parse(found.Groups[1].Value, CultureInfo.InvariantCulture) : 0;

    public void CheckIfReset()
    {
        var present = GetVersion(Assets.Find<string>("GameVersion") ?? "");
        if (present != Version) Version = present;
    }

    [GeneratedRegex(@"V:\s([0-9]+\.[0-9]+)")]
    private static partial Regex Number();
}
