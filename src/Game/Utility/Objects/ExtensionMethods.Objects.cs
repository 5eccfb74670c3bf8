using System.Numerics;
using System.Reflection;
using Encore.Engine;

namespace Encore.Game;

public static partial class ExtensionMethods
{
    private static readonly Func<object, object> Copy =
        typeof(object).GetMethod(nameof(MemberwiseClone), BindingFlags.Instance | BindingFlags.NonPublic)!.CreateDelegate<Func<object, object>>();

    /// <summary>To the middle of the world, upright, in the object's natural size.</summary>
    public static void GlobalReset(this SceneObject transform)
    {
        transform.WorldPosition = Vector3.Zero;
        transform.Angle = -(transform.Parent?.WorldAngle ?? 0);
        transform.Scale = Vector2.One;
    }

    /// <summary>To the place of its parent, turned as it is, in the object's natural size.</summary>
    public static void LocalReset(this SceneObject transform)
    {
        transform.Position = Vector3.Zero;
        transform.Angle = 0;
        transform.Scale = Vector2.One;
    }

    /// <summary>A copy that shares what the original's members refer to.</summary>
    public static T? CloneObject<T>(this T? original) where T : class => original is null ? null : (T)Copy(original);
}
