/*
 * Teach waits for isCollected, which OnCollected sets once the base class sees the thrown coin
 * despawn.
 */
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The first fan who is served throws a coin.</summary>
public sealed class TutorialDropsBlock : DropLesson
{
    private bool isCollected;

    protected override RewardType Kind => RewardType.Coins;
    protected override int Worth => 1;

    protected override IEnumerator<Wait> Teach()
    {
        ShowOnlyEarnings();
        StartThrowing();
        yield return Lead(() => isCollected, () => InHall(ToDrop(Drop, shade: true)));
    }

    protected override void OnCollected()
    {
        // Unsubscribes first, so that fans served later throw no second coin.
        StopThrowing();
        isCollected = true;
        ZTAnalytics.Send("T_TapDropCoin");
    }
}
