using Encore.Engine;

namespace Encore.Game;

/// <summary>Says what is in a pack.</summary>
public class StoreIAPItemController : Component
{
    public Label amountText = null!;

    /// <summary>"[amount]" is replaced, and a backslash with an n begins a new line.</summary>
    public string initText = "[amount]";

    public void Config(string amount) => amountText.Text =
        initText.Replace("[amount]", amount, StringComparison.Ordinal).Replace(@"\n", "\r\n", StringComparison.Ordinal);
}
