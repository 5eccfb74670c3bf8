using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Something on the floor that stands for an upgrade: the till, the stopwatch, the heart lamp, the piggy bank.</summary>
public class PropController : BaseStoreController
{
    public enum PropType
    {
        StoreEarnings = 0,
        StoreTime = 1,
        HeartDrops = 2,
        CoinDrops = 3,
    }

    public PropType propType;

    /// <summary>The stand that it improves, if it improves one.</summary>
    public StoreController? store;

    /// <summary>One for each kind of prop.</summary>
    public SceneObject[] titleProp = [];

    /// <summary>Coins, hearts.</summary>
    public Picture[] iconsDrop = [Kit.IconPicture("drop-coin"), Kit.IconPicture("drop-love")];

    public override void SetEarnings()
    {
    }

    public override void SetIcon()
    {
        icon?.Picture = propType switch
        {
            PropType.CoinDrops => iconsDrop[0],
            PropType.HeartDrops => iconsDrop[1],
            _ => store?.IconSprite ?? iconsDrop[1],
        };
        titleProp.ShowOnly((int)propType);
    }
}
