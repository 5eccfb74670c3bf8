/*
 * Registers a text, a date and an int under "User"; the fixed ids tie saved values to them and
 * must stay.
 */
namespace Encore.Game;

// Only the save's test scene writes these.
public static partial class SaveVariables
{
    public static readonly string TestName = Text("User", "Name", id: "c3ef3f30-2d12-47bb-824d-eb53d1d46b3a");
    public static readonly string TestDate = Date("User", "Date", id: "2b193a9e-4e8b-48db-afc0-2e3c5e04a768");
    public static readonly string TestDays = Int("User", "Days", id: "3d69df4e-4e87-4b92-b3c0-9a9848945ee3");
}
