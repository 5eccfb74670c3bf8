namespace Encore.Game;

// What the furniture shop remembers, and the mailbox.
public static partial class SaveVariables
{
    public static readonly string NewestFurniture = Text("Furniture", "Newest");
    public static readonly string ExtraSets = Text("Furniture", "ExtraSets");
    public static readonly string NewestFurnitureDate = Date("Furniture", "NewestDate");

    public static readonly string MailboxTutorialDone = Bool("User", "MailboxTutorialDone");
    public static readonly string NextMailboxUnlock = Date("Dates", "NextMailboxUnlock");
    public static readonly string MailboxesOpenedToday = Int("User", "MailboxesOpenedToday");
    public static readonly string MailboxesOpenedTotal = Int("User", "MailboxesOpenedTotal");
}
