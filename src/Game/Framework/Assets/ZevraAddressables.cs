using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Loads assets for callers that wait for them. Each loader is a routine; a key without an asset calls back with nothing.
/// </summary>
public static class ZevraAddressables
{
    public static IEnumerator<Wait> LoadAddressableSceneObject(string key, Action<Template?> callback) =>
        Load(nameof(LoadAddressableSceneObject), key, callback);

    public static IEnumerator<Wait> LoadAddressableSprite(string key, Action<Picture?> callback) =>
        Load(nameof(LoadAddressableSprite), key, callback);

    /// <summary>A picture out of a folder of pictures that belong together.</summary>
    public static IEnumerator<Wait> LoadAddressableSpriteObject(string atlas, string sprite, Action<Picture?> callback) =>
        Load(nameof(LoadAddressableSpriteObject), atlas + "/" + sprite, callback);

    public static IEnumerator<Wait> LoadAddressableAudioClip(string key, Action<AudioClip?> callback) =>
        Load(nameof(LoadAddressableAudioClip), key, callback);

    public static IEnumerator<Wait> LoadAddressableType<T>(string key, Action<T?> callback) where T : class =>
        Load(nameof(LoadAddressableType), key, callback);

    public static List<T> LoadAddressablesByLabel<T>(string label) where T : class => [.. Engine.Assets.All<T>(label)];

    private static IEnumerator<Wait> Load<T>(string loader, string key, Action<T?> callback) where T : class
    {
        Log.Info($"{loader}, location: {key}");
        yield return Wait.NextFrame;
        var found = Engine.Assets.Find<T>(key);
        if (found is null) Log.Error($"{loader}, invalid key: {key}");
        callback(found);
    }
}
