namespace Encore.Engine;

/// <summary>Short signs that writers may use in lines, such as "[[" and "]]" for tags of the text.</summary>
public sealed class CustomTag : Component
{
    private static readonly PerRun<List<CustomTag>> All = new(static () => []);

    public static IReadOnlyList<CustomTag> ActiveCustomTags => All.Value;

    public required string TagStartSymbol { get; init; }
    public string TagEndSymbol { get; init; } = "";
    public string ReplaceTagStartWith { get; init; } = "";
    public string ReplaceTagEndWith { get; init; } = "";

    protected internal override void OnEnable() => All.Value.Add(this);

    protected internal override void OnDisable() => All.Value.Remove(this);
}
