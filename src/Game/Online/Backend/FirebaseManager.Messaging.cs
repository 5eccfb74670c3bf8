/*
 * Receives push messages, keeps the device's token and redeems cheats that a message carries.
 * InitializeMessaging attaches the handlers first, then starts a delayed token request, the
 * topic's subscription and the permission request, whose answers come later. The token arrives
 * either by itself through OnTokenReceived, which stops the delayed request, or through
 * GetCMToken. Redeem compares that token with a message's addressee, so the two paths must keep
 * tokenCM current.
 */
using Encore.Engine;

namespace Encore.Game;

// Push messages, which may carry cheats for a developer's device.
public partial class FirebaseManager
{
    public const string CheatsTopic = "TestCheats";

    private const float TokenPatience = 5;

    private Routine? tokenRequest;

    public static bool MessagingInitialized { get; private set; }

    /// <summary>The device's address for messages, once it is known.</summary>
    public static string? tokenCM { get; private set; }

    public void InitializeMessaging()
    {
        if (!CloudUtils.IsUserAdult()) return;
        Backend.Messaging.MessageReceived += OnMessageReceived;
        Backend.Messaging.TokenReceived += OnTokenReceived;
        // The routine is kept so that a token that comes by itself within TokenPatience, five
        // seconds, makes the request needless.
        tokenRequest = StartRoutine(RerequestToken());
        SubscribeNotification(topic);
        DebugLog("Messaging has started");
        Backend.Messaging.RequestPermission(task => LogTaskCompletion(task, "RequestPermissionAsync"));
        // Says that the requests have been made, not that they have been answered.
        MessagingInitialized = true;
    }

    public virtual void OnTokenReceived(string token)
    {
        tokenRequest?.Stop();
        Log.Info("Received Registration Token: ");
        tokenCM = token;
    }

    public IEnumerator<Wait> RerequestToken()
    {
        yield return Wait.Seconds(TokenPatience);
        GetCMToken(showToast: false);
    }

    public void GetCMToken(bool showToast)
    {
        Log.Info("GetCMToken");
        Backend.Messaging.GetToken(task =>
        {
            if (!task.Succeeded)
            {
                Log.Warning(task.IsCanceled ? "TokenAsync was canceled." : "TokenAsync encountered an error: " + task.Error);
                return;
            }
            Log.Info("The registration token is there");
            if (showToast) Toast.Show("bell", "Messaging token generated.");
            tokenCM = task.Token;
        });
    }

    /// <summary>
    /// The method is static, so the answer finds its way to the log through Instance.
    /// </summary>
    public static void SubscribeNotification(string topic) => Backend.Messaging.Subscribe(topic, static task => Instance.LogTaskCompletion(task, "SubscribeAsync"));

    public static void UnsubscribeNotification(string topic) =>
        Backend.Messaging.Unsubscribe(topic, static task => Instance.LogTaskCompletion(task, "UnsubscribeAsync"));

    public void ToggleTokenOnInit() => Backend.Messaging.RegistersAtStart = !Backend.Messaging.RegistersAtStart;

    public bool LogTaskCompletion(BackendTask task, string operation)
    {
        // A cancelled task logs one line even if it has an error; a failed one logs a second line
        // with the reason.
        DebugLog(operation + (task.IsCanceled ? " canceled." : task.IsFaulted ? " encounted an error." : " completed"));
        if (task is { IsCanceled: false, Error: { } error }) DebugLog(error);
        return task.Succeeded;
    }

    public void OnMessageReceived(PushMessage message)
    {
        DebugLog("Received a new message");
        if (message.notification is { } note) DebugLog($"title: {note.title}\nbody: {note.body}\nchannel: {note.channelId}");
        if (message.from is { Length: > 0 }) DebugLog("from: " + message.from);
        if (message.link is not null) DebugLog("link: " + message.link);
        // A message without data counts as one with no entries. Each entry is logged, whether or
        // not its cheats were redeemed.
        foreach (var (key, value) in message.data ?? [])
        {
            if (key == "cheats" && value is not null) Redeem(message, value);
            DebugLog($"  {key}: {value}");
        }
    }

    /// <summary>Only a device that the developers have registered takes cheats, and only those that were meant for it.</summary>
    private static void Redeem(PushMessage message, string cheats)
    {
        // A message with an addressee must name this device's token, whatever its topic; one
        // without must come from CheatsTopic. While tokenCM is still null, no addressed message
        // matches.
        var isMeant = message.to is null ? message.topic == CheatsTopic : message.to == tokenCM;
        if (!isMeant || !CheatsManager.IsEnrolled)
        {
            Log.Warning("The cheats of a message are ignored.");
            return;
        }
        Log.Info("Cheats of a message are redeemed");
        // The data cannot be null here, since the cheats were found in it. Without a counter, null
        // is passed on.
        CheatsManager.RedeemJSONCheats(cheats, message.data!.GetValueOrDefault("cheatCounter"));
    }
}
