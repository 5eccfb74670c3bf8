using System.Text.Json;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Push messages as files: each one in the inbox is the JSON of a <see cref="PushMessage"/>, and is gone once it was read.</summary>
internal sealed class LocalMessaging(Storage storage) : IMessagingService
{
    public const string Inbox = "backend/inbox";

    private const string TokenKey = "Push.Token", TopicKey = "Push.Topic.", RegistersKey = "Push.RegistersAtStart";
    private const int LargestMessage = 1024 * 1024;

    private readonly string inboxPath = storage.PathOf(Inbox);

    /// <summary>Sizes of files that could not be read at the last look: somebody may still be writing them.</summary>
    private readonly Dictionary<string, long> unreadable = [];

    /// <summary>What could not be deleted must not be used twice.</summary>
    private readonly HashSet<string> stuck = [];
    private bool hasRegistered;

    public event Action<PushMessage>? MessageReceived;
    public event Action<string>? TokenReceived;

    public bool RegistersAtStart
    {
        get => AdvancedPreferences.GetBool(RegistersKey, defaultValue: true);
        set => AdvancedPreferences.SetBool(RegistersKey, value);
    }

    /// <summary>The device's address, which opens nothing.</summary>
    private static string Token
    {
        get
        {
            if (Preferences.GetText(TokenKey).Length == 0) Preferences.SetText(TokenKey, Secrets.NewToken());
            return Preferences.GetText(TokenKey);
        }
    }

    public void GetToken(Action<BackendTask> done) => LocalBackend.Later(done, new BackendTask { Token = Token });

    public void Subscribe(string topic, Action<BackendTask> done)
    {
        Preferences.SetInt(TopicKey + topic, 1);
        LocalBackend.Later(done, BackendTask.Done);
    }

    public void Unsubscribe(string topic, Action<BackendTask> done)
    {
        Preferences.Delete(TopicKey + topic);
        LocalBackend.Later(done, BackendTask.Done);
    }

    public void RequestPermission(Action<BackendTask> done) => LocalBackend.Later(done, BackendTask.Done);

    /// <summary>Costs next to nothing while there is no inbox, as for every player.</summary>
    public void Look()
    {
        if (MessageReceived is null) return;
        if (!hasRegistered && RegistersAtStart) TokenReceived?.Invoke(Token);
        hasRegistered = true;
        if (!Directory.Exists(inboxPath) || stuck.Contains("")) return;
        Try("", () =>
        {
            foreach (var name in storage.List(Inbox).Except(stuck).ToList()) Try(name, () => Take(name));
        });
    }

    private void Try(string name, Action step)
    {
        try
        {
            step();
        }
        catch (Exception error) when (error is IOException or ArgumentException)
        {
            stuck.Add(name);
            Log.Warning($"\"{Inbox}/{name}\" is skipped: {error.Message}");
        }
    }

    private void Take(string name)
    {
        var file = $"{Inbox}/{name}";
        var size = storage.SizeOf(file);
        var message = size > LargestMessage ? null : Parse(storage.ReadText(file));
        if (message is null && unreadable.GetValueOrDefault(name, -1) != size)
        {
            unreadable[name] = size;
            return;
        }
        unreadable.Remove(name);
        storage.Delete(file);
        if (message is null) Log.Warning($"\"{file}\" is no message.");
        else if (message.to is null ? Preferences.Has(TopicKey + message.topic) : message.to == Token) MessageReceived?.Invoke(message);
        else Log.Info($"\"{file}\" is not for this device.");
    }

    private static PushMessage? Parse(string? text)
    {
        try
        {
            return GeneralJson.Read<PushMessage>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
