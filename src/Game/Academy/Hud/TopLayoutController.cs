using Encore.Engine;

namespace Encore.Game;

/// <summary>The buttons at the top.</summary>
public class TopLayoutController : Component
{
    public ZTButton? options, location;

    public ZTButton Options => options!;
    public ZTButton Location => location!;
}
