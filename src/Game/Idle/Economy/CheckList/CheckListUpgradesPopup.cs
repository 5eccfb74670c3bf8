using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The upgrades in two lists: the venue's check list, and those that last.</summary>
public class CheckListUpgradesPopup : ModalWithClosePopup
{
    public const string PopupName = "ConcertUpgradesPopup";
    public const int ThisStage = 0, Forever = 1;

    public string soundTap = "SFX_Pop1";

    /// <summary>Hears which list is shown.</summary>
    public Action<int>? onChangeList;
    public event Action? onOpenAnimationEnd;

    private PermanentUpgradesManager? upgrades;

    /// <summary>Its children are the <see cref="UpgradeItemUI"/> rows, in the list's order.</summary>
    public required SceneObject ContentList { get; init; }
    public required SceneObject CheckList { get; init; }
    public required SceneObject PermanentList { get; init; }

    /// <summary>Stands in for the rows of a check list that is all bought.</summary>
    public required SceneObject AllBought { get; init; }

    /// <summary>Adds there that lasting upgrades are still to be had.</summary>
    public required SceneObject LastingLeft { get; init; }
    public required Choice Tabs { get; init; }
    public required ZTButton ChecklistButton { get; init; }
    public required ZTButton PermanentButton { get; init; }
    public required ScrollView ScrollRect { get; init; }

    public void SetList(int list)
    {
        onChangeList?.Invoke(list);
        var isStage = list == ThisStage;
        CheckList.Active = isStage;
        LastingLeft.Active = ZTGameManager.UpgradesManager.HasMore();
        PermanentList.Active = !isStage;
        Tabs.SetSilently(isStage ? ThisStage : Forever);
        (isStage ? ChecklistButton : PermanentButton).EnableAlert(false);
        Zevra.AudioManager?.PlaySoundOneShotByName(soundTap);
    }

    public override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        onOpenAnimationEnd?.Invoke();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Tabs.Changed = SetList;
        foreach (var item in ZTGameManager.ConcertManager.StageController.CheckListController?.UpgradeItems ?? [])
            if (!item.IsBought) ContentList.Children.Add(UpgradesScreen.Row(item));
        AllBought.Active = ContentList.Children.Count == 0;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        upgrades = ZTGameManager.UpgradesManager;
        upgrades.BlockAlert(true);
        PermanentButton.EnableAlert(upgrades.CanPermanentUpgrade());
        ChecklistButton.EnableAlert(upgrades.CanConcertUpgrade());
    }

    protected override void OnDisable() => upgrades?.BlockAlert(false);
}
