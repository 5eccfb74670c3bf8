using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

/// <summary>Shows one thing to wear, on a button or a card.</summary>
public class DressDisplay : Component
{
    public List<DressZoneTarget> dressTarget = [];
    public List<SceneObject> myDressingDisplays = [];
    public DressProfileData? myProfile;

    public void SetProfile(DressProfileData profile) => myProfile = profile;

    public virtual void ApplyDressing(DressData data) => throw new NotImplementedException();
}

/// <summary>The same, for idols.</summary>
public class RiroDressDisplay : DressDisplay
{
    public List<DressZoneTarget> DressTarget => dressTarget;
}
