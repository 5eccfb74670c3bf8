using Encore.Engine;

namespace Encore.Game;

/// <summary>A fed idol's meal.</summary>
public class RiroFeedController : Component
{
    public void FeedRiro() { }
}
