using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Lets what the player just gained fly to its counter, one small picture after the other.</summary>
/// <remarks>A flight may be dropped while its canvas is hidden, and its callbacks with it: never grant anything in them.</remarks>
public class ParticleController : Component
{
    public const string DefaultLayerName = "Default";

    private const int MostFlying = 10;
    private const float SecondsBetweenFlights = 0.05f;

    public enum eParticleTarget
    {
        coins = 0,
        gems = 1,
        storeCoins = 2,
        iapStoreCoins = 3,
    }

    /// <summary>Idle sprites. Whoever leaves a scene may empty it; sprites are made anew.</summary>
    public readonly Queue<CurvedAnimation> currencyPool = new();

    public Template? SpriteTemplate;
    public SceneObject? CanvasRect;

    /// <summary>The counters, by currency number.</summary>
    public SceneObject?[] ParticleTargets = [];
    public Picture?[] ParticleSprites = [];

    /// <summary>Flights to a fixed counter are dropped while the canvas is hidden.</summary>
    private bool IsCanvasHidden => CanvasRect?.Parent is { ActiveInHierarchy: false };

    /// <summary>Lets money jingle from a pixel to its counter: a picture for each piece, ten at most.</summary>
    public void FlyGain(double amount, Picture? picture, Vector2 pixel, SceneObject counter, string layerName)
    {
        TrySpawnBunchOnLayer(
            (int)Math.Clamp(amount, 1, MostFlying), picture, counter,
            customLayer: true, ImagePosition: new Vector3(pixel / Canvas.PixelsPerUnit, 0), delay: SecondsBetweenFlights, customLayerName: layerName);
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Coin_3");
    }

    public void SpawnBunch(int steps, Vector3 ImagePosition, Picture? iSprite, eParticleTarget Target, float delay,
        Action? end = null, Action? interval = null, Action? spawn = null) =>
        StartRoutine(SpawnBunchRoutine(steps, delay, end, interval, spawn, call => SpawnParticle(ImagePosition, iSprite, Target, call)));

    public void SpawnBunch(int steps, Vector3 ImagePosition, Picture? iSprite, SceneObject TargetTransform, float delay,
        Action? end = null, Action? interval = null, Action? spawn = null) =>
        SpawnBunchOnRect(steps, ImagePosition, iSprite, TargetTransform, null, delay, end, interval, spawn);

    public void SpawnBunchOnRect(int steps, Vector3 ImagePosition, Picture? iSprite, SceneObject Target, SceneObject? parentRect, float delay,
        Action? end = null, Action? interval = null, Action? spawn = null) =>
        StartRoutine(SpawnBunchRoutine(steps, delay, end, interval, spawn, call => SpawnParticle(ImagePosition, iSprite, Target, call, parentRect)));

    public void TrySpawnBunchOnLayer(int steps, Picture? iSprite, SceneObject TargetTransform,
        Action? end = null, Action? interval = null, Action? spawn = null,
        bool customLayer = false, Vector3 ImagePosition = default, float delay = 0, string customLayerName = DefaultLayerName) =>
        StartRoutine(SpawnBunchRoutine(steps, delay, end, interval, spawn,
            call => SpawnParticleOnLayer(ImagePosition, iSprite, TargetTransform, call, customLayer, customLayerName)));

    public void TrySpawnBunchOnLayer(int steps, Picture? iSprite, eParticleTarget Target,
        Action? end = null, Action? interval = null, Action? spawn = null,
        bool customLayer = false, Vector3 ImagePosition = default, float delay = 0, string customLayerName = DefaultLayerName) =>
        StartRoutine(SpawnBunchRoutine(steps, delay, end, interval, spawn,
            call => SpawnParticleOnLayer(ImagePosition, iSprite, Target, call, customLayer, customLayerName)));

    public void SpawnParticle(Vector3 origin, Picture? iSprite, eParticleTarget target, Action? endCallBack) =>
        SpawnParticleOnLayer(origin, iSprite, target, endCallBack, customLayer: false, DefaultLayerName);

    public void SpawnParticle(Vector3 origin, Picture? iSprite, SceneObject target, Action? endCallBack, SceneObject? particleParent = null) =>
        Launch(origin, iSprite, target, endCallBack, particleParent, customLayer: false, DefaultLayerName);

    public void SpawnParticleOnLayer(Vector3 origin, Picture? iSprite, eParticleTarget target, Action? endCallBack, bool customLayer, string customLayerName)
    {
        if (!IsCanvasHidden && ParticleTargets.ElementAtOrDefault((int)target) is { } counter)
            Launch(origin, iSprite, counter, endCallBack, null, customLayer, customLayerName);
    }

    public void SpawnParticleOnLayer(Vector3 origin, Picture? iSprite, SceneObject target, Action? endCallBack, bool customLayer, string customLayerName) =>
        Launch(origin, iSprite, target, endCallBack, null, customLayer, customLayerName);

    private void Launch(Vector3 origin, Picture? picture, SceneObject target, Action? arrived, SceneObject? parent, bool customLayer, string layer)
    {
        if (!target.IsAlive()) return;
        // A sprite that was made under another parent may have gone with it.
        while (currencyPool.TryPeek(out var idle) && !idle.IsAlive()) currencyPool.Dequeue();
        if (currencyPool.Count == 0) CreateNewObject(parent);
        var sprite = currencyPool.Dequeue();
        sprite.counter = target;
        if (arrived is not null) sprite.endCall = arrived;
        if (picture is not null && sprite.mRenderer is { } image) image.Picture = picture;
        sprite.PlayOnLayer(origin, target.WorldPosition, picture, customLayer, layer);
    }

    /// <summary>Adds a sprite to the pool. It keeps its parent for good.</summary>
    public void CreateNewObject(SceneObject? overrideParent = null)
    {
        var sprite = SpriteTemplate!.Instantiate<CurvedAnimation>(overrideParent ?? CanvasRect);
        sprite.Object.Scale = Vector2.One;
        sprite.AnimationEnd += EnqueueParticle;
        currencyPool.Enqueue(sprite);
    }

    public void EnqueueParticle(CurvedAnimation lAnimation)
    {
        lAnimation.Object.Active = false;
        currencyPool.Enqueue(lAnimation);
    }

    /// <summary>The point of the canvas over an object of the world.</summary>
    public Vector2 transformWorldToCanvas(SceneObject WorldObject) =>
        Camera.Main is { } camera && CanvasRect is not null
            ? CanvasRect.ToLocal(camera.WorldToScreen(WorldObject.WorldPosition) / Canvas.PixelsPerUnit)
            : Vector2.Zero;

    private static IEnumerator<Wait> SpawnBunchRoutine(int steps, float delay, Action? end, Action? interval, Action? spawn, Action<Action?> launch)
    {
        for (var i = 0; i < steps; i++)
        {
            launch(i == steps - 1 ? end : interval);
            spawn?.Invoke();
            yield return Wait.Seconds(delay);
        }
    }
}
