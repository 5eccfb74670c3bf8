using System.Text.RegularExpressions;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Somebody says a line.</summary>
public partial class ZevraSay : Say
{
    /// <summary>Before each of the lines of which one is said.</summary>
    private const string Variant = "{-}";

    protected ZevraSayDialog? sayDialog;
    protected Flowchart? flowchart;

    /// <summary>The line as it is said this time; a variant is drawn once, for pacing and dialog alike.</summary>
    private string finalText = "";

    /// <summary>The lines after a mark, up to the next one.</summary>
    [GeneratedRegex(@"{-}((?:.*\n)+?(?={-}))")]
    private static partial Regex Variants();

    protected override void OnEnter() => Speak();

    public override string GetSummary() =>
        Prefix + (storyText.StartsWith(Variant, StringComparison.Ordinal) ? " Random say" : $"\"{SubstituteText.SubstituteVariables(storyText, Flowchart)}\"");

    protected string Prefix => extendPrevious ? "EXTEND: " : character is null ? "" : character.NameText + ": ";

    /// <summary>Says the line unless it has been said often enough.</summary>
    protected void Speak()
    {
        if (ValidateShowAlways())
        {
            Continue();
            return;
        }
        UpdateExecCount();
        SetActiveSayDialog();
        SetLocalSayDialog();
        if (sayDialog is null)
        {
            Continue();
            return;
        }
        flowchart = Flowchart;
        finalText = HandleVariables(HandleTextTags(StoryTextMatch(storyText)));
        ConfigureSayDialog();
        DoSay();
    }

    /// <summary>The line has been said as often as it may.</summary>
    protected virtual bool ValidateShowAlways() => !showAlways && executionCount >= showCount;

    protected virtual void UpdateExecCount() => executionCount++;

    /// <summary>The speaker's own dialog, or the command's, is the one that others mean from now on.</summary>
    protected virtual void SetActiveSayDialog()
    {
        if (character?.SetSayDialog is not null) SayDialog.ActiveSayDialog = NarrativeAssets.GetSayDialogue(character);
        if (setSayDialog is not null) SayDialog.ActiveSayDialog = setSayDialog;
    }

    /// <summary>Chooses the command's dialog, the speaker's own or the usual one.</summary>
    protected virtual void SetLocalSayDialog() =>
        sayDialog = setSayDialog as ZevraSayDialog ?? NarrativeAssets.GetSayDialogue(character);

    protected virtual void ConfigureSayDialog()
    {
        sayDialog!.Open(character, mood);
        sayDialog.SetCharacterImage(portrait);
        Pace();
    }

    /// <summary>False where the dialog leaves its pace to the writer.</summary>
    protected bool Pace()
    {
        var pacing = sayDialog!.Get<DialogPacingConfigurator>();
        pacing?.ConfigurePacing(finalText);
        return pacing is not null;
    }

    protected virtual void DoSay() => DoDialogSay(finalText);

    /// <summary>One of the text's variants, if it has any.</summary>
    protected virtual string StoryTextMatch(string displayText) =>
        displayText.StartsWith(Variant, StringComparison.Ordinal) && Variants().Matches(displayText + "\n" + Variant) is { Count: > 0 } variants
            ? Chance.Pick(variants).Groups[1].Value
            : displayText;

    protected virtual string HandleTextTags(string displayText)
    {
        foreach (var tag in CustomTag.ActiveCustomTags)
        {
            displayText = displayText.Replace(tag.TagStartSymbol, tag.ReplaceTagStartWith, StringComparison.Ordinal);
            if (tag.TagEndSymbol.Length > 0 && tag.ReplaceTagEndWith.Length > 0)
                displayText = displayText.Replace(tag.TagEndSymbol, tag.ReplaceTagEndWith, StringComparison.Ordinal);
        }
        return displayText;
    }

    protected virtual string HandleVariables(string displayText) => SubstituteText.SubstituteVariables(displayText, flowchart);

    protected virtual void DoDialogSay(string subbedText) =>
        sayDialog!.Say(subbedText, !extendPrevious, waitForClick, fadeWhenDone, stopVoiceover, waitForVO, voiceOverClip, Continue);
}
