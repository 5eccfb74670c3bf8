/*
 * Answers each hit event of MinigameManager with a word, a colour, an animation and a sound, which
 * all go through Say. StageListener calls Listen once the manager exists and StopListening on
 * destruction, so both must name the same handlers.
 */
using Encore.Engine;
using Encore.Game.TapBeat;

namespace Encore.Game;

/// <summary>Says over the hit zone how good a hit was, and lets it be heard.</summary>
public class Judgement : StageListener
{
    public required Label label;
    public required Animator animator;

    protected override void Listen(MinigameManager manager)
    {
        manager.onPerfectHit += OnPerfect;
        manager.onGoodHit += OnGood;
        manager.onMissHit += OnMiss;
    }

    protected override void StopListening(MinigameManager manager)
    {
        manager.onPerfectHit -= OnPerfect;
        manager.onGoodHit -= OnGood;
        manager.onMissHit -= OnMiss;
    }

    private void OnPerfect() => Say("@Rhythm_Perfect", Palette.Sun, "SFX_Perfect");

    private void OnGood() => Say("@Rhythm_Good", Palette.Mint, "SFX_Good");

    private void OnMiss() => Say("@Rhythm_Miss", Color.White, "SFX_Miss");

    private void Say(string text, Color color, string sound)
    {
        (label.Text, label.Tint) = (text, color);
        animator.Play("Say");
        // Without an audio manager the word still appears, only silently.
        Zevra.AudioManager?.PlaySoundOneShotByName(sound);
    }
}
