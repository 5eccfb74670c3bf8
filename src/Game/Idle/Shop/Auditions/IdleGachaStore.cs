using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The shop's page of auditions.</summary>
public class IdleGachaStore : Component
{
    /// <summary>Runs after each draw.</summary>
    public Action? onBuy;

    /// <summary>Runs when the reveal of a draw has gone; without it the shop opens again.</summary>
    public Action? onGacha;

    /// <summary>While it is set, the page keeps the cards it has when it is shown.</summary>
    public bool SettCustom;
    public List<IdleGachaData> gachasData = [];

    private readonly List<IdleGachaStoreItem> gachaItems = [];

    public required IdleStorePopup Store { get; init; }
    public required Func<SceneObject> MakeCard { get; init; }
    public required SceneObject parentGachas { get; init; }

    public IReadOnlyList<IdleGachaStoreItem> GachaItems => gachaItems;

    /// <summary>Where a lesson points.</summary>
    public Button? ButtonBuy => gachaItems.Count > 0 ? gachaItems[0].ButtonBuy : null;

    protected override void OnEnable()
    {
        if (!SettCustom) InitOffert();
    }

    protected override void OnDisable() => SettCustom = false;

    public void InitOffert()
    {
        var auditions = ZTGameManager.GachalDatabase;
        if (auditions.GachaSave.gachas.Count == 0) auditions.RotateGacha();
        gachasData = auditions.CurrentGachas;
        GenerateGachas();
    }

    /// <summary>Shows one audition alone.</summary>
    public void InitCustomOffert(IdleGachaData gacha)
    {
        gachasData = [gacha];
        GenerateGachas();
    }

    /// <summary>A card has come by another way, and may have been the last copy that an audition could bring.</summary>
    internal void CountDraws()
    {
        foreach (var card in gachaItems) card.ShowDraws();
    }

    /// <summary>The highest price comes first, whatever it is paid in.</summary>
    private void GenerateGachas()
    {
        foreach (var card in gachaItems) card.Object.Off().Remove();
        gachaItems.Clear();
        gachasData = [.. gachasData.OrderByDescending(static gacha => gacha.cost)];
        foreach (var gacha in gachasData)
        {
            parentGachas.Children.Add(MakeCard().Named(gacha.id).Part(out IdleGachaStoreItem card));
            card.SetGacha(gacha, this);
            gachaItems.Add(card);
        }
        parentGachas.Get<ShopShelf>()!.Fit();
    }
}
