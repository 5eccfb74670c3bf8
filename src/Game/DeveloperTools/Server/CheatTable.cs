using Encore.Engine;

namespace Encore.Game;

/// <summary>The cheats that the game answers itself while no cheats server is set.</summary>
public sealed class CheatTable : DataAsset
{
    public List<Entry> cheats = [];

    public sealed class Entry
    {
        public string name = "";

        /// <summary>Part of the way in: for any device in a developer's run. All others need a verified device.</summary>
        public bool enrols;

        /// <summary>The two lists of a <see cref="CheatDefinition.cheat"/>. "%%1%%" in a value stands for the first parameter.</summary>
        public List<SaveManager.OperationOnVariable> Variables = [];
        public List<CheatMethodInvokeInfo> Methods = [];
    }
}
