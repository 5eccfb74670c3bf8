using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Hearts until the meter is full, and the bonus time that follows. Before that, fans throw nothing of their own.</summary>
public sealed class TutorialLoveBlock : DropLesson
{
    /// <summary>Of the meter, for each heart.</summary>
    private const float Share = 0.34f;

    private int loveCount = 1;

    protected override RewardType Kind => RewardType.Love;
    protected override int Worth => Math.Max(1, (int)MathF.Round(ZTGameManager.ConcertManager.LoveRequired * Share, MidpointRounding.ToEven));

    protected override IEnumerator<Wait> Teach()
    {
        ShowOnlyEarnings();
        StartThrowing();
        yield return Lead(static () => Bonus.CurrentAmount > 0, ToHeart);

        // Without a shade: the note speaks of the meter.
        var note = Hud.InfoNoteTutorialController;
        ShowNote("Tutorial_Concert_Love");
        yield return Lead(() => !note.isEnabled || Bonus.isDoingEffect, () => ToNote(shade: false));
        note.HidePopup();
        ZTAnalytics.Send("T_InfoLove");

        yield return Lead(static () => Bonus.isDoingEffect, ToHeart);
        Log.Info("BonusTime");
        StopThrowing();
        yield return Wait.While(static () => Bonus.isDoingEffect);
        ZTAnalytics.Send("T_BonusTime");
    }

    protected override void OnCollected() => ZTAnalytics.Send("T_TapDropLove" + Numbers.Plain(loveCount++));

    private Hint? ToHeart() => InHall(ToDrop(Drop, shade: true));
}
