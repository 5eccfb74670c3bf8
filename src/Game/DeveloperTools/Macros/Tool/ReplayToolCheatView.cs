using Encore.Engine;

namespace Encore.Game.UI;

/// <summary>The section of the cheats panel that shows and hides the macro tool.</summary>
public sealed class ReplayToolCheatView : CheatsUISection
{
    private const string Help = "The macro tool floats over the game, in every scene. It records taps, drags and typed text, uploads them, " +
        "and plays a macro by its number. Drag it out of the way; what you do on it is not recorded. Escape ends a replay.";

    public required Button showReplayUI, hideReplayUI;

    public static event Action<bool>? OnShowReplaySystemUI;

    public void ShowCanvas() => OnShowReplaySystemUI?.Invoke(true);

    public void HideCanvas() => OnShowReplaySystemUI?.Invoke(false);

    /// <summary>The tool would lie over the cheats panel, which is nothing to record.</summary>
    private void MakeRoom()
    {
        Zevra.PopUp?.PopNavigationItem();
        ShowCanvas();
    }

    internal static SceneObject Declare() => new SceneObject("Macros").With(
            Kit.Column(40,
                Kit.Paragraph(Help, TextStyles.Body.Centered()),
                Kit.Row(20,
                    Kit.Mint("Show the tool", icon: "eye-open").At(Place.Center(400, 112)).Part(out Button show),
                    Kit.Cream("Hide the tool", icon: "eye-shut").At(Place.Center(400, 112)).Part(out Button hide))).At(Place.Center(840, 310)))
        .With(new ReplayToolCheatView { name = "Macros", showReplayUI = show, hideReplayUI = hide });

    protected override void OnStart()
    {
        base.OnStart();
        // Nobody listens until the tool has been made.
        _ = ReplaySystemView.Instance;
        (showReplayUI.Clicked, hideReplayUI.Clicked) = (MakeRoom, HideCanvas);
    }
}
