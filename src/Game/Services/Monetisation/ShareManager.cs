using Encore.Engine;

namespace Encore.Game;

/// <summary>Sharing's place in the service locator.</summary>
public class ShareManager : Component;
