/*
 * Maps collection names to positions in the public list, so Reindex must run after the list is
 * reordered or shortened.
 */
namespace Encore.Game;

/// <summary>The collections of the save catalogue, found by name.</summary>
public class CollectionController
{
    public List<Collection> Collections = [];

    private readonly Dictionary<string, int> CollectionsNames = [];

    internal void Reindex()
    {
        CollectionsNames.Clear();
        for (var i = 0; i < Collections.Count; i++) ReindexColection(Collections[i], i);
    }

    public void ReindexColection(Collection? collection, int position)
    {
        // With two collections of one name, the later position wins.
        if (collection is not null) CollectionsNames[collection.nameCollection] = position;
    }

    /// <summary>
    /// Gives -1 also for a collection that is listed but not yet indexed, which GetCollection still
    /// finds by searching the list.
    /// </summary>
    public int GetCollectionListID(string name) => CollectionsNames.GetValueOrDefault(name, -1);

    public Collection? GetCollection(string name) =>
        GetCollectionListID(name) is >= 0 and var index ? Collections[index] : Collections.Find(c => c.nameCollection == name);

    public bool CollectionExist(string name) => GetCollection(name) is not null;
}
