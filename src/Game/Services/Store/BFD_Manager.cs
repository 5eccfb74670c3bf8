using Encore.Engine;

namespace Encore.Game;

/// <summary>Finds the full-screen reveals in the scene.</summary>
public class BFD_Manager : Component
{
    private BFD_LevelUp? levelUp;
    private BFD_RiroLevelUp? riroLevelUp;
    private BFD_Mailbox? mailbox;

    public BFD_LevelUp? BFD_LevelUp => Found(ref levelUp);
    public BFD_RiroLevelUp? BFD_Riro_LevelUp => Found(ref riroLevelUp);
    public BFD_Mailbox? BFD_Mailbox => Found(ref mailbox);

    private static T? Found<T>(ref T? held) where T : Component
    {
        if (!held.IsAlive()) held = Scenes.Find<T>(includeInactive: true);
        return held;
    }
}

/// <summary>Celebrates a new fame level.</summary>
public class BFD_LevelUp : Component
{
    public void SetLevelUp(int level) { }
}

/// <summary>Celebrates an idol's new level.</summary>
public class BFD_RiroLevelUp : Component
{
    public Action? onEndBFD;

    public void SetLevelUp(RiroData idol) { }
}
