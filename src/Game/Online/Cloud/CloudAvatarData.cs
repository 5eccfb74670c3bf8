using Encore.Engine;

namespace Encore.Game;

public sealed class CloudAvatarItemData
{
    public string? itemGUID, value;

    public override string ToString() => "itemGUID: " + itemGUID + ", value: " + value;
}

/// <summary>The part of the cloud copy that says who the player's avatar is.</summary>
public sealed class CloudAvatarData : LastingSingleton<CloudAvatarData>, IDataCloud
{
    public List<CloudAvatarItemData> avatarDatas = [new() { itemGUID = SaveVariables.PlayerAvatar }, new() { itemGUID = SaveVariables.AvatarDress }];

    private sealed record Fields(List<CloudAvatarItemData?>? avatarDatas);

    public void Initialize() => CloudManager.Instance.Register(this);

    public KeyValuePair<string, string> Serialize() => new(nameof(CloudAvatarData), ToJson());

    public void Deserialize(string json)
    {
        if (GeneralJson.Read<Fields>(json)?.avatarDatas is { } items) avatarDatas = [.. items.OfType<CloudAvatarItemData>()];
    }

    public void GetAvatar()
    {
        foreach (var item in avatarDatas) item.value = LocalData.TextOf(item.itemGUID);
    }

    public void ClearData() => avatarDatas.Clear();

    public string ToJson() => GeneralJson.Write(new Fields([.. avatarDatas]));

    protected override void OnEnable()
    {
        Initialize();
        GetAvatar();
    }

    protected override void OnDisable() => GetAvatar();
}
