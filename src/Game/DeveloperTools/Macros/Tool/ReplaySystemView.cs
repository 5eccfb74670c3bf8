using Encore.Engine;
using Encore.Game.UI;

namespace Encore.Game;

/// <summary>Keeps the macro tool through scene loads, and shows it when the cheats panel says so.</summary>
public sealed class ReplaySystemView : LastingSingleton<ReplaySystemView>
{
    private SceneObject? replaySystemGO;

    public void ShowReplaySystemUI(bool isActive)
    {
        if (replaySystemGO is null) Object.Children.Add(replaySystemGO = MacroToolScreen.Declare());
        replaySystemGO.Active = isActive;
    }

    protected override void OnEnable() => ReplayToolCheatView.OnShowReplaySystemUI += ShowReplaySystemUI;

    protected override void OnDisable() => ReplayToolCheatView.OnShowReplaySystemUI -= ShowReplaySystemUI;
}
