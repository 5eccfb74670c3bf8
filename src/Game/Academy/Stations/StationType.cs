/*
 * Tells kinds of station apart; an unset value reads as Training, not None.
 */
namespace Encore.Game;

public enum StationType
{
    Training = 0,
    Work = 1,
    None = 2,
}
