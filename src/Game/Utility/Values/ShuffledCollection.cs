using Encore.Engine;

namespace Encore.Game;

/// <summary>Hands out its elements in random order, each once before any comes again.</summary>
public class ShuffledCollection<T>
{
    private readonly List<T> elements;
    private readonly bool preventShuffleStartsWithLastElement;
    private readonly List<T> pool = [];
    private int currentShuffleListIndex;
    private T? lastReturnedElement;
    private bool hasReturned;

    public ShuffledCollection(T[] elements, bool preventShuffleStartsWithLastElement)
        : this(elements.ToList(), preventShuffleStartsWithLastElement) { }

    /// <summary>Shares the list: what the caller changes in it counts from the next cycle on.</summary>
    public ShuffledCollection(List<T> elements, bool preventShuffleStartsWithLastElement)
    {
        this.elements = elements;
        this.preventShuffleStartsWithLastElement = preventShuffleStartsWithLastElement;
        Shuffle();
    }

    /// <summary>The order of the present cycle.</summary>
    public List<T> List { get; } = [];

    public int LeftElements => elements.Count - currentShuffleListIndex;

    /// <summary>Draws a new order. The place within the cycle stays.</summary>
    public void Shuffle()
    {
        pool.Clear();
        pool.AddRange(elements);
        List.Clear();
        while (pool.Count > 0)
        {
            var barred = List.Count == 0 && hasReturned && preventShuffleStartsWithLastElement && pool.Count > 1
                ? pool.IndexOf(lastReturnedElement!) : -1;
            var drawn = barred < 0 ? Chance.Range(0, pool.Count) : Chance.Range(0, pool.Count - 1);
            if (barred >= 0 && drawn >= barred) drawn++;
            List.Add(pool[drawn]);
            pool.RemoveAt(drawn);
        }
    }

    /// <summary>The next element; the default value when there is none at all.</summary>
    public T? GetNextElement()
    {
        if (currentShuffleListIndex >= List.Count)
        {
            Shuffle();
            currentShuffleListIndex = 0;
            if (List.Count == 0) return default;
        }
        hasReturned = true;
        return lastReturnedElement = List[currentShuffleListIndex++];
    }
}
