using Encore.Engine;

namespace Encore.Game;

/// <summary>The base of the game clock. Until the network time client runs, that is the device's clock.</summary>
public static class RirazoDevi
{
    public static DateTime Now => Device.LocalNow;
}
