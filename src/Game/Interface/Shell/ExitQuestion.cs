using Encore.Engine;

namespace Encore.Game;

/// <summary>Saves before it says that everything is saved.</summary>
public sealed class ExitQuestion : AudibleQuestion
{
    public required Label Promise { get; init; }

    protected override void OnEnable()
    {
        base.OnEnable();
        Preferences.Save();
        Promise.Text = Preferences.IsWritten ? "@Exit_Text" : "@Exit_Unsaved";
    }
}
