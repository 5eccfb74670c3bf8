using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

// Which side is seen, and how the body is held. Two sides are drawn; mirrored they make four.
public partial class DressCharacter
{
    public enum Orientation { FrontRight = 10, BackRight = 20, FrontLeft = 30, BackLeft = 40 }

    public CharacterPoses Poses
    {
        get
        {
            if (poses.poses.Count == 0) poses.Initialize(Object);
            return poses;
        }
    }

    public void SetOrientation(Orientation newOrientation, bool rotate)
    {
        // Its end would turn the body back.
        Object.StopTween(TweenKind.Scale);
        if (originalScale == Vector3.Zero) originalScale = new Vector3(Object.Scale, 1);
        if (Poses is not { front: { } front, back: { } back })
        {
            Log.Error($"The {(poses.front is null ? "Front Set" : "Back Set")} of {Name} is not assigned. Assign it to avoid future bugs.");
            return;
        }
        front.Active = newOrientation is Orientation.FrontRight or Orientation.FrontLeft;
        back.Active = !front.Active;
        if (!rotate) return;
        var isMirrored = newOrientation is Orientation.BackRight or Orientation.FrontLeft;
        Object.Scale = new Vector2(isMirrored ? -originalScale.X : originalScale.X, originalScale.Y);
    }

    /// <summary>Shows the parts of one pose and hides those of the others. None hides them all.</summary>
    public void SetPosse(CharacterPose characterPose)
    {
        foreach (var pose in Poses.poses)
            foreach (var part in pose.gameObjects) part.Active = pose.characterPose == characterPose;
    }

    /// <summary>The two drawn sides of a character, and the parts that it shows in one pose only.</summary>
    public sealed class CharacterPoses
    {
        public SceneObject? front, back;
        public List<Pose> poses = [];

        public SceneObject? Front => front;
        public SceneObject? Back => back;
        public List<Pose> Poses => poses;

        public void Initialize(SceneObject character)
        {
            front = character.Find("Front");
            back = character.Find("Back");
            var all = new List<SceneObject>();
            Collect(character, all);
            poses =
            [
                .. Enumeration.GetMerbersOf<CharacterPose>().Where(static pose => pose != CharacterPose.None)
                    .Select(pose => new Pose(pose, all.FindAll(part => part.Name.StartsWith(pose.Name, StringComparison.Ordinal)))),
            ];
        }

        public Pose? GetPoseByCharacterPose(CharacterPose characterPose) => poses.Find(pose => pose.characterPose == characterPose);

        public sealed class Pose(CharacterPose characterPose, List<SceneObject> gameObjects)
        {
            public CharacterPose characterPose = characterPose;
            public List<SceneObject> gameObjects = gameObjects;

            public CharacterPose CharacterPose => characterPose;
            public List<SceneObject> GameObjects => gameObjects;
        }
    }
}
