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

    public BFD_LevelUp? BFD_LevelUp => Scenes.Find(ref BFDlevelUp, includeInactive: true);
    public BFD_Contract? BFD_Contract => Scenes.Find(ref BFDContract, includeInactive: true);

    /// <summary>The second contract, or the only one.</summary>
    public BFD_Contract? BFD_RiroCard
    {
        get
        {
            if (!BFDRiroCard.IsAlive()) BFDRiroCard = Scenes.FindAll<BFD_Contract>(includeInactive: true).Take(2).LastOrDefault();
            return BFDRiroCard;
        }
    }

    public BFD_Items? BFD_Items => Scenes.Find(ref BFDItems, includeInactive: true);
    public BFD_RiroLevelUp? BFD_Riro_LevelUp => Scenes.Find(ref BFDRiroLevelUp, includeInactive: true);
    public BFDRiroEnvolve? BFD_RiroEnvolve => Scenes.Find(ref BFDRiroEnvolve, includeInactive: true);
    public BFD_Mailbox? BFD_Mailbox => Scenes.Find(ref BFDMailbox, includeInactive: true);
    public BFD_Concert? BFD_Concert => Scenes.Find(ref BFDConcert, includeInactive: true);
    public BFD_GatchaRiro? BFD_GatchaRiro => Scenes.Find(ref BFDGatchaRiro, includeInactive: true);

    /// <summary>Not at once: the academy's own pictures come first.</summary>
    protected override void OnStart() => Delay(RevealStage.Prepare, 2);

    /// <summary>A new idol signs a contract; one whom the player has already brings a photo card, unless it was given before.</summary>
    internal void Introduce(RiroData idol, Action? onEnd, (int Index, bool IsKnown)? card = null)
    {
        if (idol.duplicates <= 0)
        {
            BFD_Contract?.OpenBFD(idol, onEnd, isRiroCard: false, -1, buttonSkip: true, canGetRiroCard: true);
            return;
        }
        var (index, isKnown) = card ?? GivePhotoCard(idol);
        if (BFD_RiroCard is not { } reveal) return;
        reveal.OpenBFD(idol, onEnd, isRiroCard: true, index, buttonSkip: true, canGetRiroCard: true);
        if (isKnown) reveal.photoName.Text = BFD_Contract.KnownCard;
    }

    /// <summary>Answers which of the idol's cards it was. Chance may fall on one that the player has already, but not for an idol to whom copies bring nothing else.</summary>
    internal static (int Index, bool IsKnown) GivePhotoCard(RiroData idol)
    {
        List<int> cards = [.. Enumerable.Range(0, idol.Entry!.photoCards.Count)];
        if (idol is { HasAllCopies: true, IsComplete: false }) cards.RemoveAll(idol.photocardsUnlocked.Contains);
        var card = Chance.Pick(cards);
        var isKnown = idol.photocardsUnlocked.Contains(card);
        idol.UnlockPhotocard(card);
        ZTGameManager.UserIdolsManager.SaveProgress();
        return (card, isKnown);
    }
}
