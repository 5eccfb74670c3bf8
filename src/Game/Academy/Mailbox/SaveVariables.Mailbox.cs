/*
 * Gives MailboxController the keys for its tutorial flag, next opening time and two opening
 * counts, which it keeps through SaveManager.
 */
namespace Encore.Game;

public static partial class SaveVariables
{
    public static readonly string MailboxTutorialDone = Bool("User", "MailboxTutorialDone");
    public static readonly string NextMailboxUnlock = Date("Dates", "NextMailboxUnlock");
    public static readonly string MailboxesOpenedToday = Int("User", "MailboxesOpenedToday");
    public static readonly string MailboxesOpenedTotal = Int("User", "MailboxesOpenedTotal");
}
