/*
 * Sets up what the reveal tests share: the declared stages, a daily reward manager, Lulu as an
 * owned idol and a stand for videos. Tests pass End as the closing callback and read Ended.
 */
using Encore.Engine;
using Encore.Game.Tests.World;

namespace Encore.Game.Tests;

/// <summary>The academy's reveals, for a player who owns Lulu.</summary>
public abstract class RevealRun : WorldRun
{
    protected RevealRun()
    {
        Scenes.Current.Add(RevealResources.DeclareStages());
        AddToScene(Game.dailyRewardManager = new DailyRewardsManager());
        Lulu = Own("Lulu");
        Zevra.Instance!.adsManager = Videos;
    }

    protected Videos Videos { get; } = new();
    protected RiroData Lulu { get; }

    /// <summary>How many reveals have gone.</summary>
    protected int Ended { get; private set; }

    protected void End() => Ended++;

    protected static string[] TextsIn(SceneObject o) => [.. o.GetAllInChildren<Label>().Select(static label => label.Text)];

    /// <summary>
    /// First throws when no button bears the text, so the test fails right here.
    /// </summary>
    protected static SceneObject ButtonWith(SceneObject o, string text) =>
        o.GetAllInChildren<Button>().First(button => button.Label?.Text == text).Object;
}
