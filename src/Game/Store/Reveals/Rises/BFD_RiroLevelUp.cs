using Encore.Engine;

namespace Encore.Game;

/// <summary>Celebrates an idol's new level: what it earns before and after. A tap lets it speak about it.</summary>
public class BFD_RiroLevelUp : RiseReveal
{
    private const int AboutTheRise = 5;

    /// <summary>Of the way out: until the caller goes on, and until everything has gone.</summary>
    private const float BeforeEnd = 0.75f, AfterEnd = 0.5f;

    public required Label textLv, textName;
    public required Label coinsPrev, coinsNew, shardsPrev, shardsNew, famePrev, fameNew, timePrev, timeNew;

    /// <summary>The idol in person.</summary>
    public required SceneObject person;

    private RiroData? data;
    private RiroInventoryItemData? riroInventory;
    private bool DialogOpened;

    /// <summary>Call it before the idol rises: the old values show first.</summary>
    public void SetLevelUp(RiroData idol)
    {
        Begin();
        data = idol;
        DialogOpened = false;
        riroInventory = idol.Entry;
        Show(idol, coinsPrev, shardsPrev, famePrev, timePrev, "");
        foreach (var label in (ReadOnlySpan<Label>)[coinsNew, shardsNew, fameNew, timeNew]) label.Text = "";
        if (riroInventory is { } entry)
        {
            textName.Text = "@" + entry.name;
            person.Get<DressCharacter>()!.WearIdol(entry, idol.personalizatioData);
        }
        person.Get<Animator>()!.Play("Riro_Cheer");
        anim.SetTrigger("Start");
    }

    /// <summary>By now the idol has risen.</summary>
    public void ShowNewLevel()
    {
        if (data is null) return;
        Show(data, coinsNew, shardsNew, fameNew, timeNew, "<goldshine>");
        PlayOnce(SFX_Open);
    }

    /// <summary>The player's tap: the idol has something to say.</summary>
    public void OpenDialog()
    {
        if (!CanSkip || DialogOpened) return;
        DialogOpened = true;
        if (ZTGameManager.UserIdolsManager.dialogueActivity?.interactionController is not NInteractionController { Flowchart: { } talk } speaker
            || talk.Get<RequestEndCaller>() is not { } endCaller || riroInventory is null)
        {
            Close();
            return;
        }
        anim.SetTrigger("EnterDialogue");
        speaker.CleanFlowchartBlocksAndSayDialogues();
        talk.SetIntegerVariable("TypeChat", AboutTheRise);
        talk.SetIntegerVariable("Personality", (int)riroInventory.personality);
        talk.SetIntegerVariable("Riro_ID", riroInventory.id);
        endCaller.InitCallBack(Close);
        talk.ExecuteBlock("ComplateRequest");
    }

    /// <summary>The end of the talk.</summary>
    public override void Close() => TryLeave(LeavingLate());

    private IEnumerator<Wait> LeavingLate()
    {
        anim.SetTrigger("Exit");
        yield return Wait.Seconds(BeforeEnd);
        End();
        yield return Wait.Seconds(AfterEnd);
        Hide();
    }

    private void Show(RiroData idol, Label coins, Label shards, Label fame, Label time, string tag)
    {
        textLv.Text = Numbers.Plain(idol.level);
        coins.Text = tag + Numbers.Plain(idol.GetCoins()) + tag;
        shards.Text = tag + Numbers.Plain(idol.GetShards()) + tag;
        fame.Text = tag + Numbers.Plain(idol.GetFame()) + tag;
        time.Text = tag + Numbers.Plain(idol.GetTime()) + tag;
    }

    protected override void Hear(string moment)
    {
        switch (moment)
        {
            case nameof(ShowNewLevel): ShowNewLevel(); break;
            case nameof(PlayEnterTitleSFX): PlayEnterTitleSFX(); break;
            case nameof(PlayEnterPanelSFX): PlayEnterPanelSFX(); break;
            case nameof(PlayEnterStatSFX): PlayEnterStatSFX(); break;
            case nameof(PlayChangeStatSFX): PlayChangeStatSFX(); break;
            default: base.Hear(moment); break;
        }
    }

    public void PlayEnterTitleSFX() => PlaySound("06-bfd-lvlup-star-enter-text");

    public void PlayEnterPanelSFX() => PlaySound("07-bfd-lvlup-stat-panel");

    public void PlayEnterStatSFX() => PlaySound("08-bfd-lvlup-stat-appear");

    public void PlayChangeStatSFX() => PlaySound("09-bfd-lvlup-stat-change");
}
