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
        Load(nameof(LoadAddressableSpriteObject), atlas + "/" + sprite, callback, $"atlas: {atlas}, sprite: {sprite}");

    public static IEnumerator<Wait> LoadAssetReferenceSprite(AssetReference<Picture> reference, Action<Picture?> callback) =>
        Load(nameof(LoadAssetReferenceSprite), reference.Key, callback);

    public static IEnumerator<Wait> LoadAddressableAudioClip(string key, Action<AudioClip?> callback) =>
        Load(nameof(LoadAddressableAudioClip), key, callback);

    public static IEnumerator<Wait> LoadAddressableAudioClip(string key, Action<AudioClip?, LoadHandle<AudioClip>> callback) =>
        Load<AudioClip>(nameof(LoadAddressableAudioClip), key, clip => callback(clip, new(key, clip)));

    public static IEnumerator<Wait> LoadAddressableAudioClip(AssetReference<AudioClip> reference, Action<AudioClip?, LoadHandle<AudioClip>> callback) =>
        Load<AudioClip>("LoadAddressableAudioClipReference", reference.Key, clip => callback(clip, new(reference.Key, clip)));

    public static IEnumerator<Wait> LoadAddressableType<T>(string key, Action<T?> callback) where T : class =>
        Load(nameof(LoadAddressableType), key, callback);

    /// <summary>All assets of a type below the folder that the label names; null if there are none.</summary>
    public static List<T>? LoadAddressablesByLabel<T>(string label) where T : class
    {
        List<T> found = [.. Assets.All<T>(label)];
        if (found.Count > 0) return found;
        Log.Error("Error loading Addressable with label: " + label);
        Log.Error($"There is no {typeof(T).Name} below \"{label}\".");
        return null;
    }

    public static IEnumerator<Wait> LoadAddressablesByLabelAsync<T>(string label, Action<List<T>?>? onComplete) where T : class =>
        Later(() => LoadAddressablesByLabel<T>(label), onComplete);

    private static IEnumerator<Wait> Load<T>(string loader, string key, Action<T?> callback, string? place = null) where T : class
    {
        Log.Info($"{loader}, {place ?? "location: " + key}");
        return Later(() =>
        {
            var found = Assets.Find<T>(key);
            if (found is null) Log.Error($"{loader}, invalid key: {key}");
            return found;
        }, callback);
    }

    private static IEnumerator<Wait> Later<T>(Func<T?> find, Action<T?>? callback)
    {
        yield return Wait.NextFrame;
        var found = find();
        callback?.Invoke(found);
    }
}

/// <summary>Names an asset without loading it.</summary>
public readonly record struct AssetReference<T>(string Key) where T : class
{
    public override string ToString() => Key;
}

/// <summary>A load that is over.</summary>
public readonly record struct LoadHandle<T>(string Key, T? Result) where T : class
{
    public bool Succeeded => Result is not null;
}
