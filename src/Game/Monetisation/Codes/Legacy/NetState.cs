/*
 * Sends a promo code to the older reward server and turns the answer into an event. CallPromoCode
 * posts the form and gives the result to NetState: SuccesfullCall for a request that succeeded,
 * FailedCall for one that did not. Listeners therefore hear of success or of failure, not of both.
 */
using Encore.Engine;

namespace Encore.Game;

public enum eRewardType { GEMS = 0, COINS = 1 }

/// <summary>What the older reward server answers. Nothing of it is granted.</summary>
public class Reward
{
    public string? slug, game, token, status, created, reply;
    public List<RewardBundle>? bundles;
}

public class RewardBundle
{
    public string? reward_type;
    public int quantity;
}

/// <summary>Tells how a secret word has fared on the older reward server.</summary>
public static class NetState
{
    public static event Action<Reward>? SuccesfullPromoEvent;

    /// <summary>Carries what to tell the player.</summary>
    public static event Action<string>? FailedPromoEvent;

    public static void SuccesfullCall(string response)
    {
        Log.Info("WWW Succes: " + OutsideText.Line(response));
        // A request can succeed and still bring no Reward; that ends as Unreadable rather than
        // Unreachable.
        if (OutsideData.Read<Reward>(response) is { } reward) SuccesfullPromoEvent?.Invoke(reward);
        else FailedCall("the reply is no reward", CodeOutcome.Unreadable);
    }

    /// <summary>
    /// The error text goes only to the log. Listeners get the words for the outcome instead.
    /// </summary>
    public static void FailedCall(string error, CodeOutcome why = CodeOutcome.Unreachable)
    {
        Log.Warning("WWW Error: " + error);
        FailedPromoEvent?.Invoke(CodeTexts.Explain(why));
    }

    /// <summary>
    /// "Moth Lantern" becomes "mothlantern". Only spaces go; hyphens and tabs stay.
    /// </summary>
    public static string SlugKey(string s) => s.ToLowerInvariant().Replace(" ", "", StringComparison.Ordinal);
}

public static class ZevraNetActions
{
    public static void CallPromoCode(string promoCode)
    {
        // Without a code or a game name nothing is sent, and neither event is raised.
        if (promoCode.Length == 0 || ZevraCrossActions.GameName is not { Length: > 0 } gameName) return;
        var server = LocalServer.AddressOf(RewardServer.Name, ServiceSettings.Current.legacyRewardServer);
        // The uuid is drawn anew for each call, so it does not carry Device.Id as the newer
        // server's form does.
        var form = new WebForm { { "uuid", RandomId.Draw() }, { "reward", promoCode }, { "gameName", gameName } };
        HttpRequestCore.Instance.HTTPPOST(server + RewardServer.LegacyPath, form, static request =>
        {
            if (request.Succeeded) NetState.SuccesfullCall(request.Text);
            else NetState.FailedCall(request.Error);
        });
    }
}
