/*
 * Fills in the variables of a conversation text, lets the base class run it, and says each line it
 * hands back in the speaker's dialog.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>A conversation written down as one text.</summary>
public class ZevraConversation : Conversation
{
    public string conversationsTexts = "";

    public override string GetSummary() => conversationsTexts;

    protected override void OnEnter() => Begin(SubstituteText.SubstituteVariables(conversationsTexts, Flowchart));

    protected override void SayLine(string who, string mood, string text, Action over)
    {
        var character = who.Length == 0 ? null : NarrativeAssets.GetCharacter(who);
        if (NarrativeAssets.GetSayDialogue(character) is not { } dialog)
        {
            // No dialog will report the end of this line, so it is reported here.
            over();
            return;
        }
        dialog.Open(character, mood);
        dialog.Say(text, true, true, true, true, false, null, over);
    }
}
