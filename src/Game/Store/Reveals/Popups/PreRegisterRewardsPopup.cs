using Encore.Engine;

namespace Encore.Game;

/// <summary>Thanks those who signed up before the game came out, with furniture and clothes.</summary>
public class PreRegisterRewardsPopup : ModalWithClosePopup
{
    private const int FirstPiece = 14343001, Pieces = 17, FirstDress = WardrobePlan.FirstPresent, Dresses = 6;

    /// <summary>So many thousands signed up.</summary>
    private const int Thousands = 150;

    public List<InventoryItemData> items = [];

    /// <summary>Pictures that are shown after the furniture.</summary>
    public Picture[] specialSprites = [Pictures.Load("art/ui/reveal-founders")];

    protected override void OnEnable()
    {
        base.OnEnable();
        message?.Text = Localization.GetFormat("Pre_Register_Rewards_Message", Thousands);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Given and claimed in one go: whoever leaves the game now has them, and gets them only once.
        Give();
        ZTGameManager.DailyRewardManager.PreRegisterRewardsClaimed = true;
    }

    /// <summary>Whichever way it closes: by its buttons, by the veil or by the back key.</summary>
    public override void Close()
    {
        base.Close();
        OnClaimReward();
    }

    /// <summary>Shows the furniture. The clothes are found in the wardrobe.</summary>
    public void OnClaimReward() => ZTGameManager.BFDManager.BFD_Items?.OpenBFD(items, static () => { }, specialSprites);

    private void Give()
    {
        for (var id = FirstPiece; id < FirstPiece + Pieces; id++)
        {
            if (DecorationItemsDatabase.GetItemByInventoryID(id)?.InventoryItemData is not { } piece) continue;
            piece.ChangeAmount(1);
            items.Add(piece);
        }
        for (var id = FirstDress; id < FirstDress + Dresses; id++) DressDatabase.GetDressByInventoryID(id)?.inventoryItemData?.SetAmount(1);
    }
}
