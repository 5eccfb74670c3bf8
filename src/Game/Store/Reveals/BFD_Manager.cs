using Encore.Engine;

namespace Encore.Game;

/// <summary>Finds the full-screen reveals. The academy has one of each, and a second contract for the photo cards of idols that the player has already.</summary>
public class BFD_Manager : Component
{
    private BFD_LevelUp? BFDlevelUp;
    private BFD_Contract? BFDContract, BFDRiroCard;
    private BFD_Items? BFDItems;
    private BFD_RiroLevelUp? BFDRiroLevelUp;
    private BFDRiroEnvolve? BFDRiroEnvolve;
    private BFD_Mailbox? BFDMailbox;
    private BFD_Concert? BFDConcert;
    private BFD_GatchaRiro? BFDGatchaRiro;

    public BFD_LevelUp? BFD_LevelUp => Found(ref BFDlevelUp);
    public BFD_Contract? BFD_Contract => Found(ref BFDContract);

    /// <summary>The second contract, or the only one.</summary>
    public BFD_Contract? BFD_RiroCard
    {
        get
        {
            if (!BFDRiroCard.IsAlive()) BFDRiroCard = Scenes.FindAll<BFD_Contract>(includeInactive: true).Take(2).LastOrDefault();
            return BFDRiroCard;
        }
    }

    public BFD_Items? BFD_Items => Found(ref BFDItems);
    public BFD_RiroLevelUp? BFD_Riro_LevelUp => Found(ref BFDRiroLevelUp);
    public BFDRiroEnvolve? BFD_RiroEnvolve => Found(ref BFDRiroEnvolve);
    public BFD_Mailbox? BFD_Mailbox => Found(ref BFDMailbox);
    public BFD_Concert? BFD_Concert => Found(ref BFDConcert);
    public BFD_GatchaRiro? BFD_GatchaRiro => Found(ref BFDGatchaRiro);

    private static T? Found<T>(ref T? held) where T : Component
    {
        if (!held.IsAlive()) held = Scenes.Find<T>(includeInactive: true);
        return held;
    }
}
