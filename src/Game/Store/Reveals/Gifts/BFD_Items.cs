using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows up to twenty things that the player has just received: they come, open and leave one after the other.</summary>
public partial class BFD_Items : GiftReveal
{
    private const int Most = 20;

    /// <summary>More than that many things go faster.</summary>
    private const int Few = 5;

    /// <summary>Seconds.</summary>
    public float enterDuration = 1, slotEnterInterval = 0.4f, revealDelay = 0.2f, slotRevealDuration = 1, exitDurationSlotFactor = 0.7f, slotExitInterval = 0.2f;

    public required ParticleEmitter starsVFX;

    private readonly List<(InventoryItemData? Item, Picture? Picture)> things = [];
    private int filled;

    /// <summary>From the first step until the reveal has gone.</summary>
    public bool IsPlaying => currentState != States.Hidden;

    private bool AreFew => things.Count <= Few;

    protected override void OnCreate() => anim.EventRaised += moment =>
    {
        if (moment == nameof(PlayStarsVFX)) PlayStarsVFX();
    };

    /// <param name="items">With an empty list nothing opens.</param>
    /// <param name="onEnd">Runs once the reveal has gone; without it the store opens.</param>
    /// <param name="specialSprites">Pictures to be shown after the items.</param>
    public void OpenBFD(List<InventoryItemData> items, Action? onEnd, Picture[]? specialSprites)
    {
        if (items.Count == 0) return;
        things.Clear();
        things.AddRange(items.Select(static item => ((InventoryItemData?)item, (Picture?)null)).Take(Most));
        things.AddRange((specialSprites ?? []).Select(static picture => ((InventoryItemData?)null, (Picture?)picture)));
        if (things.Count > Most) things.RemoveRange(Most, things.Count - Most);
        filled = 0;
        Begin(onEnd, canSkip: true);
        LayOut(things.Count);
        FillStage();
        anim.SetTrigger("Start");
        StartRoutine(Reveal());
    }

    public void Skip()
    {
        if (currentState != States.BFD) return;
        StopAllRoutines();
        StopStarsVFX();
        Zevra.AudioManager?.PlaySoundOneShotByName(SFX_Skip);
        anim.SetTrigger("Skip");
        while (filled < things.Count) FillNext();
        foreach (var slot in slotList) slot.animator.Play("Idle");
        Rest();
    }

    public void OnTap()
    {
        if (currentState == States.Idle) Exit(false);
    }

    internal void Back()
    {
        if (currentState == States.BFD) Skip();
        else OnTap();
    }

    public void PlayStarsVFX() => starsVFX.Play();

    public void StopStarsVFX()
    {
        starsVFX.Stop();
        starsVFX.Clear();
    }

    public void Exit(bool waitForPopup) => Leave(Leaving());

    public override void Close()
    {
        base.Close();
        End();
    }

    private IEnumerator<Wait> Reveal()
    {
        PlaySound("BFD_ItemsStart");
        while (filled < things.Count)
        {
            yield return Wait.EndOfFrame;
            FillNext();
        }
        yield return Wait.Seconds(enterDuration);
        foreach (var slot in slotList)
        {
            slot.animator.Play("Enter");
            yield return Wait.Seconds(slotEnterInterval * (AreFew ? 1 : 0.25f));
            PlaySound("BFD_ItemsStarEnter");
        }
        yield return Wait.Seconds(revealDelay);
        foreach (var slot in slotList)
        {
            slot.animator.Play("Reveal");
            PlaySound("BFD_ItemsItemReveal");
            yield return Wait.Seconds(slotRevealDuration * (AreFew ? 1 : 0.15f));
        }
        anim.SetTrigger("Idle");
        Rest();
    }

    /// <summary>One card in a frame, so that many do not make the picture halt.</summary>
    private void FillNext()
    {
        var (item, picture) = things[filled];
        var card = slotList[filled].Fill(filled);
        if (item is not null) card.Show(item);
        else card.Show(picture);
        filled++;
    }

    private IEnumerator<Wait> Leaving()
    {
        var step = slotExitInterval * (AreFew ? 1 : 0.25f);
        anim.Play("Thanked");
        foreach (var slot in slotList)
        {
            slot.animator.Play("Exit");
            yield return Wait.Seconds(step);
            PlaySound("BFD_ItemsStarExit");
        }
        yield return Wait.Seconds(exitDurationSlotFactor - step);
        anim.Play("Exit");
        yield return Wait.Seconds(0.5f);
        Close();
    }
}
