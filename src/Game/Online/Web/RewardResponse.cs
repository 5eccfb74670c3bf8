using Encore.Engine;

namespace Encore.Game;

/// <summary>What the reward server answers to a code.</summary>
public class RewardResponse
{
    public int success;
    public string reply = "", message = "", game = "";

    /// <summary>Null where the reply has no list, which is not the same as an empty one.</summary>
    public List<RewardResponseData>? bundles;
}

/// <summary>One thing that a code gives.</summary>
public class RewardResponseData
{
    public string reply = "";
    public int quantity;
    public string reward_type = "", reward_name = "";
}

public delegate void OnRewardResponse(RewardResponse response);

public static class RewardResponseParser
{
    /// <summary>Null for an empty text; throws <see cref="System.Text.Json.JsonException"/> for one that is no such reply.</summary>
    public static RewardResponse? ParseData(string json)
    {
        if (GeneralJson.Read<RewardResponse>(json) is not { } response) return null;
        // A server may write null for any text.
        (response.reply, response.message, response.game) = (response.reply ?? "", response.message ?? "", response.game ?? "");
        response.bundles?.RemoveAll(static bundle => bundle is null);
        foreach (var bundle in response.bundles ?? [])
            (bundle.reply, bundle.reward_type, bundle.reward_name) = (bundle.reply ?? "", bundle.reward_type ?? "", bundle.reward_name ?? "");
        return response;
    }
}
