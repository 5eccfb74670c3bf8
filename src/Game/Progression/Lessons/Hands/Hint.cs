using Encore.Engine;

namespace Encore.Game;

/// <summary>What the player should touch next.</summary>
/// <param name="Target">An interface object, somebody in the academy, or something with a collider.</param>
/// <param name="Event">Reported when the target is a button and gets pressed.</param>
/// <param name="Hand">From where the hand points.</param>
/// <param name="Goal">Where the target should be dragged.</param>
/// <param name="Shade">Nothing else can be touched, unless something is to be dragged.</param>
public sealed record Hint(
    SceneObject Target, string Event = "", ZTTutorialController.HandsType Hand = ZTTutorialController.HandsType.Down, SceneObject? Goal = null,
    bool Shade = true);
