using Encore.Engine;

namespace Encore.Game.DadaZererazo;

public enum RequestType
{
    None = 0,
    Cloth = 1,
    Food = 2,
    Drink = 3,
}

/// <summary>Something that fans ask for. Its id is the picture of the stand that sells it.</summary>
public class RequestData : DataAsset
{
    public string id = "";
    public RequestType type;
    public Picture? icon;

    public string ID => id;
    public RequestType Type => type;
    public Picture? Icon => icon;
}

public class RequestCatalogue : DataAsset
{
    public List<RequestData> requests = [];
}

/// <summary>All that the stands sell.</summary>
public class RequestDatabase : Component
{
    public List<RequestData> Requests => All;

    private static List<RequestData> All => Assets.Load<RequestCatalogue>("Idle/Requests").requests;

    /// <summary>The ware of a stand such as "stand_drinks". Templates ask before there is a hall.</summary>
    public static Picture? IconOf(string stand) => All.Find(request => request.id == stand)?.icon;

    public RequestData? GetRequestByType(RequestType type) => Requests.Find(request => request.type == type);
}
