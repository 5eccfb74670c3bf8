using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The blocks of the hall's lesson, in their order.</summary>
internal static class HallLesson
{
    public static SceneObject Declare(ZTGameManager game)
    {
        // It stands beside the chain: its moment lies within the bonus time with which the love block ends.
        var firstPurchase = new TutorialBonusTimeUpgrade();
        var chain = new SceneObject("Chain").With(
            Block(new TutorialStartBlock()),
            Block(new TutorialFirstRiroBlock { gachaTutorial = Assets.Load<IdleGachaData>("Idle/OpenCall") }),
            Block(new TutorialPosRiroBlock()),
            Block(new TutorialBuyStoreBlock()),
            Block(new TutorialDropsBlock()),
            Block(new TutorialLoveBlock { onTrigger = firstPurchase.OnTrigger }),
            Block(new TutorialUpgradesBlock()),
            Block(new TutorialFreeAdBlock()),
            Block(new TutorialProgressBlock()));
        return new SceneObject("Lesson").With(chain.With(game.ztTutorialController = new()), Block(firstPurchase));
    }

    private static SceneObject Block(ZTTutorialBlock block) => new(block.GetType().Name) { Components = { block } };
}
