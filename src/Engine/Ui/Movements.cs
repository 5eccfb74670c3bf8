namespace Encore.Engine;

/// <summary>Something that moves now and then, such as a button on its way back up.</summary>
internal interface IMoving
{
    /// <summary>Goes on by a frame; false when at rest.</summary>
    bool Move();
}

/// <summary>Steps the controls that move in this frame. A resting interface costs nothing.</summary>
internal sealed class Movements : IWorldSystem
{
    private readonly List<IMoving> moving = [];

    public static void Start(IMoving part)
    {
        var all = World.Current.Systems.Get<Movements>().moving;
        if (!all.Contains(part)) all.Add(part);
    }

    public void Register(Component component) { }

    public void Unregister(Component component) { }

    public void AfterUpdate()
    {
        for (var i = moving.Count - 1; i >= 0; i--)
        {
            var part = moving[i];
            if (part.IsAlive() && part is Component { IsActiveAndEnabled: true } && GoesOn(part)) continue;
            moving.Remove(part);
        }
    }

    private static bool GoesOn(IMoving part)
    {
        try
        {
            return part.Move();
        }
        catch (Exception error)
        {
            Log.Exception(error, $"{part.GetType().Name} on \"{((Component)part).Name}\"");
            return false;
        }
    }
}
