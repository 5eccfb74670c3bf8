/*
 * Submitting the field runs CallPromoCode, which sorts the typed word: a secret word is only
 * counted, a legacy cheat word is counted and answered on the spot, an empty field takes the
 * focus, and the rest goes to ZevraNetActions. Replies arrive through the NetState events, heard
 * only while the component is enabled. Answer writes them into the placeholder, and the next
 * change of the text brings the hint back.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>A word that is only counted, and never sent.</summary>
public class SecretPassword
{
    public string secret = "", answer = "";
    public int roomID, secretID;
    public List<int> itemIDs = [];
}

/// <summary>The older field of secret words: it shows what the server answers, and grants nothing.</summary>
public class ZevraNetInputField : Component
{
    public required TextField field;
    public List<SecretPassword> secretKeys = ServiceSettings.Current.secretKeys;

    private string hint = "";

    public void CallPromoCode()
    {
        var typed = field.Text;
        // Case is ignored but spaces count: "ABC" matches the secret "abc", while "abc " does not
        // and falls through to the next tests.
        if (secretKeys.Exists(key => key.secret.Equals(typed, StringComparison.OrdinalIgnoreCase)))
        {
            QXAnalyticsAdapter.SendEvent("Secret:_" + typed);
        }
        else if (ServiceSettings.Current.legacyCheatWords.Contains(typed))
        {
            QXAnalyticsAdapter.SendEvent("Cheater", new() { ["Code"] = typed });
            Answer(Localization.Get("Games_Cheater"));
        }
        else if (typed.Length == 0)
        {
            KeyboardFocus.Set(field.Object);
        }
        else
        {
            ZevraNetActions.CallPromoCode(typed);
        }
    }

    protected override void OnCreate()
    {
        // Answers overwrite the placeholder, so the usual wording must be kept here before the
        // first one arrives.
        hint = field.Placeholder;
        field.Submitted = _ => CallPromoCode();
        field.Changed = _ => field.Placeholder = hint;
    }

    protected override void OnEnable()
    {
        (field.Text, field.Placeholder) = ("", hint);
        // Must mirror OnDisable: a handler left behind would answer for a disabled field, and run
        // twice after the next enabling.
        NetState.SuccesfullPromoEvent += OnReply;
        NetState.FailedPromoEvent += OnFailure;
    }

    protected override void OnDisable()
    {
        NetState.SuccesfullPromoEvent -= OnReply;
        NetState.FailedPromoEvent -= OnFailure;
    }

    private void OnReply(Reward reward)
    {
        Log.Info("Reward: " + OutsideText.Line(reward.game));
        Answer(reward.game == ServiceSettings.Current.legacyGameName ? OutsideText.Line(reward.reply) : Localization.Get("Games_WrongGame"));
    }

    private void OnFailure(string why)
    {
        Answer("u.u");
        Toast.Show("warning", why);
    }

    /// <summary>Where the hint stood, so that nobody takes it for the own word. The next word takes its place.</summary>
    private void Answer(string text)
    {
        (field.Text, field.Placeholder) = ("", text);
        KeyboardFocus.Set(field.Object);
    }
}
