using Encore.Engine;

namespace Encore.Game;

/// <summary>The keys that every registry has, with their first values; <see cref="UpdateJSON"/> brings an older registry up to date.</summary>
public class VarCheckerTemplate : VarCheckerData
{
    public static VarCheckerTemplate Current => Assets.Load<VarCheckerTemplate>("VarCheckerTemplate");

    public bool IsSystemCollection(string collection) => Namespace.Contains(collection);

    public bool IsSystemVar(string collection, string name) => GetStativVar(collection, name) is not null;

    public string? DefaultValue(string collection, string name) => GetStativVar(collection, name);

    /// <summary>Adds what the registry lacks. Its own values and keys stay.</summary>
    public string UpdateJSON(VarCheckerData toCompare)
    {
        for (var i = 0; i < Namespace.Count; i++)
        {
            var index = toCompare.Namespace.IndexOf(Namespace[i]);
            if (index < 0)
            {
                index = Math.Min(i, toCompare.Namespace.Count);
                toCompare.Namespace.Insert(index, Namespace[i]);
                toCompare.Class.Insert(index, new VarCheckerDataMember());
            }
            for (var j = 0; j < Class[i].Variable.Count; j++)
                toCompare.Class[index].AddVariable(Class[i].Variable[j], Class[i].Value[j]);
        }
        return PlainRecord.Write(toCompare);
    }
}
