using Encore.Engine;

namespace Encore.Game;

/// <summary>The rate prompt's place in the service locator.</summary>
public class RateMeManager : Component;
