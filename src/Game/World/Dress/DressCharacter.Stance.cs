using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

// Which side is seen, and how the body is held. Two sides are drawn; mirrored they make four.
public partial class DressCharacter
{
    private const string Front = "Front", Back = "Back";

    protected override void OnCreate() => originalScale = new Vector3(Object.Scale, 1);

    public void SetOrientation(Orientation newOrientation, bool rotate)
    {
        if (originalScale == Vector3.Zero) originalScale = new Vector3(Object.Scale, 1);
        if (Object.Find(Front) is not { } front || Object.Find(Back) is not { } back)
        {
            var missing = Object.Find(Front) is null ? "Front Set" : "Back Set";
            Log.Error($"The {missing} of {Name} is not assigned. Assign it to avoid future bugs.");
            return;
        }
        front.Active = newOrientation is Orientation.FrontRight or Orientation.FrontLeft;
        back.Active = !front.Active;
        if (!rotate) return;
        var isMirrored = newOrientation is Orientation.BackRight or Orientation.FrontLeft;
        Object.Scale = new Vector2(isMirrored ? -originalScale.X : originalScale.X, originalScale.Y);
    }

    public void SetPosse(CharacterPose characterPose)
    {
        foreach (var pose in Enumeration.GetMerbersOf<CharacterPose>())
            if (pose != CharacterPose.None) Show(Object, pose.Name, pose == characterPose);
    }

    private static void Show(SceneObject below, string pose, bool shown)
    {
        foreach (var part in below.Children)
        {
            if (part.Name.StartsWith(pose, StringComparison.Ordinal)) part.Active = shown;
            Show(part, pose, shown);
        }
    }
}
