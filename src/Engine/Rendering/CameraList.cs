namespace Encore.Engine;

/// <summary>The active cameras, in the order in which they draw.</summary>
internal sealed class CameraList : IWorldSystem
{
    private readonly List<Camera> cameras = [];

    /// <summary>From the lowest depth to the highest; between equals, the one that came first.</summary>
    public List<Camera> Sorted
    {
        get
        {
            for (var i = 1; i < cameras.Count; i++)
                for (var j = i; j > 0 && cameras[j].Depth < cameras[j - 1].Depth; j--)
                    (cameras[j], cameras[j - 1]) = (cameras[j - 1], cameras[j]);
            return cameras;
        }
    }

    public Camera? Main
    {
        get
        {
            foreach (var camera in cameras)
                if (!camera.IsRemoved && camera.Object.Tag == Camera.MainTag) return camera;
            return null;
        }
    }

    public void Register(Component component)
    {
        if (component is Camera camera) cameras.Add(camera);
    }

    public void Unregister(Component component)
    {
        if (component is Camera camera) cameras.Remove(camera);
    }
}
