using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>A venue.</summary>
public class ConcertData : DataAsset
{
    public string ID = "";
}
