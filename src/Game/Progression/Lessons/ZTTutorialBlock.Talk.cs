using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

// What is said in a lesson, and what the conversation asks of it.
public abstract partial class ZTTutorialBlock
{
    /// <summary>What the names of the older forms' talks begin with.</summary>
    protected const string Classic = "Classic";

    /// <summary>The conversation with all that is said in lessons.</summary>
    private const string Talks = "lessons";

    /// <summary>A talk that follows so soon goes on in the same dialog, which has not begun to close yet.</summary>
    private const double Breath = 0.1;

    private static double fellSilent;

    private readonly Queue<IEnumerator<Wait>> asked = [];
    private bool isTalking;

    /// <summary>Tells the talks of the two forms of a step apart.</summary>
    protected virtual string Form => "";

    /// <summary>Has an idol say what stands in a block of the lessons' conversation, and then does what the block asked for.</summary>
    /// <param name="block">Its name, without the <see cref="Form"/>.</param>
    /// <param name="speaker">Without one, the first idol speaks.</param>
    protected IEnumerator<Wait> Talk(string block, RiroInventoryItemData? speaker = null)
    {
        if (Time.Now - fellSilent is < 0 or > Breath) yield return StartRoutine(ClearTheWay());
        if (NarrativeAssets.GetActiveFlowchart(Talks) is not { } talk) yield break;
        talk.SetIntegerVariable("Riro_ID", speaker?.id ?? Roster.MyIdols.FirstOrDefault()?.id ?? 0);
        Prepare(talk);
        isTalking = true;
        talk.ExecuteBlock(Form + block);
        yield return tutorialController.StartTapHandDialogs(talk);
        FallSilent();
        while (asked.TryDequeue(out var steps)) yield return StartRoutine(steps);
    }

    private void FallSilent()
    {
        isTalking = false;
        fellSilent = Time.Now;
    }

    /// <summary>Tells the conversation what it needs to know.</summary>
    protected virtual void Prepare(Flowchart talk)
    {
    }

    /// <summary>For operations that the conversation calls: these steps follow when the talk is over.</summary>
    protected void AfterTalk(IEnumerator<Wait> steps) => asked.Enqueue(steps);

    /// <summary>Shows a note until the player taps it away.</summary>
    protected IEnumerator<Wait> Note(string text)
    {
        var note = Hud.PopUpInfoTutorial;
        note.ShowPopup(text, null);
        var handAt = Time.Now + 0.7f;
        yield return Wait.While(() => note.isEnabled && Time.Now < handAt);
        if (!note.isEnabled) yield break;
        tutorialController.SetHand(ZTTutorialController.HandsType.Select, note.tmpro!.Object.Parent!, background: false);
        yield return Wait.While(() => note.isEnabled);
        tutorialController.TurnOffHand();
    }
}
