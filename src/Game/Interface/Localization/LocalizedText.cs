using Encore.Engine;

namespace Encore.Game.Lingwell;

/// <summary>
/// Shows a text with values in it on the label beside it, in the language of the moment. A text without values needs no
/// component: the label takes "@" and the key.
/// </summary>
public class LocalizedText : Component
{
    private readonly List<object> parameters = [];
    private string key = "";

    public string Key
    {
        get => key;
        set
        {
            key = value;
            OnLocalize();
        }
    }

    public IReadOnlyList<object> Parameters => parameters;

    public void ClearParameters() => parameters.Clear();

    public void AddParameter(object parameter)
    {
        parameters.Add(parameter);
        OnLocalize();
    }

    protected override void OnEnable()
    {
        Localization.Instance.Localize += OnLocalize;
        OnLocalize();
    }

    protected override void OnDisable() => Localization.Instance.Localize -= OnLocalize;

    private void OnLocalize()
    {
        if (HasObject && key.Length > 0 && Get<Label>() is { } label) label.Text = Localization.GetFormat(key, [.. parameters]);
    }
}
