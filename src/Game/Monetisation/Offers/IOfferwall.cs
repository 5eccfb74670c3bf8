namespace Encore.Game;

/// <summary>A wall of offers whose service credits what the player has earned. Its events come on the main thread.</summary>
public interface IOfferwall
{
    event Action? Connected, ContentDismissed;

    /// <summary>Carries the placement, and whether it has anything to show.</summary>
    event Action<string, bool>? RequestSucceeded;
    event Action<string>? RequestFailed;
    event Action<int>? BalanceReceived, CurrencyEarned;

    bool IsConnected { get; }

    void Connect(string key);
    void RequestBalance();
    void RequestContent(string placement);
    void ShowContent(string placement);
}
