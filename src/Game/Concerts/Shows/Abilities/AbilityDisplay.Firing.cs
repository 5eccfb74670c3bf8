/*
 * Runs an ability from the tap until its button disappears. TapRiro starts Fire, which closes the
 * button, holds the game's timer, shows the banner and lets Apply do what belongs to abilityType.
 * IsFiring stays true until the timer is released.
 */
using Encore.Engine;

namespace Encore.Game;

// The game stands still for the banner, and then the ability does its work.
public partial class AbilityDisplay
{
    private const float BannerSeconds = 1.5f, EffectSeconds = 1;

    public bool IsFiring { get; private set; }

    private IEnumerator<Wait> Fire(ConcertAbilitiesManager abilities, IConcertGame game)
    {
        IsFiring = true;
        // Marks the ability as used before the first wait, so a second tap during the banner
        // cannot fire it again.
        Close();
        game.PauseTimer(true, isAbility: false);
        Zevra.AudioManager?.PlaySoundOneShotByName(SFX_UseAbility);
        abilities.ShowActionCall(riroData);
        yield return Wait.Seconds(BannerSeconds);
        // The concert can end during the banner; the effect is then left out, but the timer is
        // still released.
        if (game.ConcertInProgress) Apply(abilities, game);
        yield return Wait.Seconds(EffectSeconds);
        game.PauseTimer(false, isAbility: false);
        IsFiring = false;
        Object.Active = false;
    }

    private void Apply(ConcertAbilitiesManager abilities, IConcertGame game)
    {
        switch (abilityType)
        {
            case Personality.Sport:
                game.FillHeatMetter(abilities.SportHeatValue, riroData.id);
                heatUp.Play();
                break;
            case Personality.Sassy:
                game.TappersManager.ForceSpawnTappers(ConcertTapperRewards.Coins, abilities.SassyCoins);
                break;
            case Personality.Sweet:
                // ResetAbility stops a display's routines, so resetting this one here would cut
                // Fire off before it releases the timer.
                abilities.ForceResetAbilities(this);
                break;
            case Personality.Sad:
                game.PauseTimerAbility(abilities.SadPauseTime);
                break;
            case Personality.Smart:
                game.TappersManager.ForceSpawnTappers(ConcertTapperRewards.Time, abilities.SmartyTime);
                break;
            case Personality.Sexy:
                game.TappersManager.ForceSpawnTappers(ConcertTapperRewards.Fame, abilities.SexyFame);
                break;
        }
    }
}
