namespace Encore.Game.ZevraGameKit;

/// <summary>Actions that an animation calls by number from its timeline.</summary>
public class AnimationEvents : EventsList;
