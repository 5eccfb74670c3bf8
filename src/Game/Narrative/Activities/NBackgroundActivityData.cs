/*
 * Describes a backdrop activity and the points placed on it, which are found by a Guid that they
 * store as text, and gives the controller typed access to that data.
 */
using System.Numerics;

namespace Encore.Game;

/// <summary>A backdrop with named points on it.</summary>
public class NBackgroundActivityData : NActorActivityData
{
    public List<NBackgroundPointData> pointsData = [];

    public override NRequiredActivityInfo RequiredSubclassInfo => new(typeof(NBackgroundActivityData), NActivityType.Background);

    public List<NBackgroundPointData> PointsData => pointsData;

    /// <summary>
    /// Null when no point matches. Points without an id receive one as the search passes them.
    /// </summary>
    public NBackgroundPointData? GetPointDataByGuid(Guid guid) => pointsData.Find(p => p.InstanceId == guid);
}

public class NBackgroundPointData
{
    public string instanceId = "";
    public string name = "";
    public Vector3 localPosition;
    /// <summary>
    /// A default Quaternion is all zeros, which describes no rotation.
    /// </summary>
    public Quaternion rotation = Quaternion.Identity;
    public Vector3 scale = Vector3.One;

    /// <summary>A point without an id gets one when it is first asked.</summary>
    public Guid InstanceId
    {
        get
        {
            if (instanceId.Length == 0) instanceId = Guid.NewGuid().ToString();
            // A text that is no Guid answers Guid.Empty, which several such points would share.
            return Guid.TryParse(instanceId, out var id) ? id : Guid.Empty;
        }
    }
}

public class NBackgroundActivityController : NActorActivityController
{
    public NBackgroundActivityData? BackgroundData => data as NBackgroundActivityData;
}
