using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The hall's money that can be had for the academy's shards.</summary>
public sealed class HallPacks : DataAsset
{
    public List<Pack> packs = [];

    public sealed class Pack
    {
        public string titleKey = "";
        public Picture? picture;

        /// <summary>The price.</summary>
        public int shards;
        public int coins, gems;
    }
}
