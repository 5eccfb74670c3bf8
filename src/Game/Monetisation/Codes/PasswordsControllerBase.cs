namespace Encore.Game;

/// <summary>A code field that knows some words itself.</summary>
public abstract class PasswordsControllerBase : HttpPasswordRequest
{
    /// <summary>Words that are not sent to any server.</summary>
    public List<string> cheats = [];

    public abstract void OnRewardSuccess(RewardResponse reward);

    public abstract void OnRewardFail(RewardResponse? reward);

    public virtual bool IsCheat(string code) => cheats.Contains(code);

    public abstract void OnRewardFailed(string data);
}
