namespace Encore.Game;

// Which academy an idol lives in, and who waits outside.
public partial class UserIdolsManager
{
    public bool AssingVizevaz(RiroData idol, bool menu) => false;

    public RiroData? GetRiroOutside() => null;

    public void CheckIdolsOutside() { }

    public void SwitchRiroInHome(int inventoryId, bool inHome, bool force, bool menu) { }

    public void UpdateIdolsInHome(bool isConcert) { }
}
