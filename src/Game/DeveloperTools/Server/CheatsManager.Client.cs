/*
 * Enrols and verifies this device at the cheats server, and turns each answer into a toast and a
 * callback. Enrolment comes first, since verifying sends back the key that it brought. A request
 * passes through Post or Get, which let MayAsk judge the address before anything is sent. The
 * answer is read by ReadReply, where null stands for an unreadable one, and Why words the reason
 * for a refusal. The transfers of snapshots and macros use the same helpers.
 */
using System.Text.Json;
using Encore.Engine;
using ThisDevice = Encore.Engine.Device;

namespace Encore.Game;

// The client of the cheats server: enrolling and verifying this device. A request that gets no readable answer counts as refused.
public partial class CheatsManager
{
    /// <summary>1 once the server has taken this device's address.</summary>
    public const string EnrolledKey = "dUIToServer";

    /// <summary>
    /// Worked out at each read, so a request goes by the settings that are current when it is made.
    /// </summary>
    public static string productionDomain => LocalServer.AddressOf(CheatsServer.Name, ServiceSettings.Current.cheatsServer);

    public static string Domain => productionDomain;

    public static bool IsEnrolled => Preferences.GetInt(EnrolledKey) == 1;

    /// <summary>Has the server send a key to that address.</summary>
    public static void SubscribeMe(string username, bool disableTokenCheck, Action? OnSuccess = null, Action? OnError = null)
    {
        var usesMessaging = Zevra.Firebase is not null && ServiceSettings.Current.usesMessaging;
        var token = usesMessaging ? FirebaseManager.tokenCM ?? "" : "";
        // Without a backend, or with disableTokenCheck, the form goes out with whatever token
        // there is, which may be "". With messaging turned off the toast informs and the request
        // still goes on. Only an empty token while messaging is in use stops the enrolment here.
        if (Zevra.Firebase is { } backend && !disableTokenCheck)
        {
            if (!usesMessaging)
            {
                Toast.Show("bell", "Firebase messaging: not initialized (cheats over push notification not available for this device)");
            }
            else if (token.Length == 0)
            {
                Log.Info("Invalid Firebase cloud messaging token");
                // "Continue" calls this method again with disableTokenCheck set, which skips this
                // block, so the question does not come back. "Cancel" asks for a token but sends
                // no enrolment, and neither callback runs on that path.
                Question.Ask("Invalid Firebase Cloud Messaging Token",
                    "Tap 'Cancel' to request a new token or 'Continue' to no use the remote cheats feature for this device",
                    "Continue", () => SubscribeMe(username, true, OnSuccess, OnError), "Cancel", () => backend.GetCMToken(showToast: true));
                return;
            }
        }
        Post("/game/devices", new WebForm
        {
            { "deviceUniqueIdentifier", ThisDevice.Id },
            { "deviceDescription", $"{ThisDevice.Model} ({ThisDevice.Name})" },
            // The server knows no other system.
            { "OS", "Android" },
            { "mailAddress", username },
            { "tokenCM", token },
            { "bundleName", AppInfo.Identifier },
            { "resH", Numbers.Plain((int)ThisDevice.ScreenHeight) },
            { "resW", Numbers.Plain((int)ThisDevice.ScreenWidth) },
            { "framerate", Numbers.Plain(ThisDevice.RefreshRate) },
        }, request => OnSusbcribedSuccess(request, OnSuccess, OnError));
    }

    public static void OnSusbcribedSuccess(FinishedRequest request, Action? OnSuccess, Action? OnError)
    {
        var reply = ReadReply<Response>(request);
        // A null reply does not match the pattern either, so an unreadable answer takes the same
        // way out as a refusal.
        if (reply is not { success: not 0 })
        {
            Refused("SubscribeMe", Why(request, reply), OnError);
            return;
        }
        Toast.Show("mail", "SubscribeMe: " + OutsideText.Plain(reply.message, 200));
        FirebaseManager.SubscribeNotification(FirebaseManager.CheatsTopic);
        // Stored before OnSuccess runs, so that the callback already finds IsEnrolled true.
        Preferences.SetInt(EnrolledKey, 1);
        OnSuccess?.Invoke();
    }

    /// <summary>
    /// The device identifier must be the one that SubscribeMe sent, because the server looks up the
    /// enrolment, and with it the expected key, by that value.
    /// </summary>
    public static void VerifyMe(string key, Action? OnSuccess, Action? OnError) => Post("/game/verifyDevice",
        new WebForm { { "deviceUniqueIdentifier", ThisDevice.Id }, { "bundleName", AppInfo.Identifier }, { "key", key } },
        request => OnVerifiedSuccess(request, OnSuccess, OnError));

    public static void OnVerifiedSuccess(FinishedRequest request, Action? OnSuccess, Action? OnError)
    {
        var reply = ReadReply<Response>(request);
        if (reply is not { success: not 0 })
        {
            Refused("VerifyMeError", Why(request, reply), OnError);
            return;
        }
        Toast.Show("check", "Verified");
        OnSuccess?.Invoke();
    }

    private static void Refused(string request, string why, Action? OnError)
    {
        Toast.Show("warning", $"{request}: Not subscribed ({why})");
        OnError?.Invoke();
    }

    private static void Post(string path, WebForm form, Action<FinishedRequest> answered)
    {
        if (MayAsk(answered)) HttpRequestCore.Instance.HTTPPOST(Domain + path, form, answered);
    }

    private static void Get(string path, Dictionary<string, string> query, Action<FinishedRequest> answered)
    {
        if (MayAsk(answered)) HttpRequestCore.Instance.HTTPGET(Domain + path, query, answered);
    }

    /// <summary>Keys and saves go out, saves and input come in: nobody on the way may read them or answer in the server's place.</summary>
    private static bool MayAsk(Action<FinishedRequest> answered)
    {
        if (HttpRequestCore.IsPrivate(Domain)) return true;
        // The handler still gets an answer, a failed one, so it runs its usual path for refusals
        // and the caller's OnError is reached although nothing was sent.
        MainThread.Post(() => answered(FinishedRequest.Failed("The cheats server needs an https address")));
        return false;
    }

    /// <summary>Null, with a line in the log, where no such record came.</summary>
    private static T? ReadReply<T>(FinishedRequest request) where T : class
    {
        // Starts as the error of the request, and gives way to the parser's message if the text is
        // not valid JSON. A text that reads as null throws nothing, so the log then names the
        // request's own error.
        var trouble = request.Error;
        try
        {
            if (GeneralJson.Read<T>(request.Text) is { } reply) return reply;
        }
        catch (JsonException error)
        {
            trouble = error.Message;
        }
        Log.Warning($"No answer of the cheats server: {trouble} {OutsideText.Line(request.Text, 200)}");
        return null;
    }

    /// <summary>
    /// The server's own message comes first. Without one, a request that went through means that
    /// the answer was of no use, and otherwise the error of the request is the reason.
    /// </summary>
    private static string Why(FinishedRequest request, Response? reply) =>
        OutsideText.Plain(reply?.message ?? (request.Succeeded ? "The answer cannot be read" : request.Error), 160);
}
