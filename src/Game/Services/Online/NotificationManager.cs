using Encore.Engine;

namespace Encore.Game;

/// <summary>Local notifications. The desktop shows none yet.</summary>
public class NotificationManager : Component;
