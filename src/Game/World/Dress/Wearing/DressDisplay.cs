using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

/// <summary>Shows one thing to wear, without its wearer, on a button or a card.</summary>
public class DressDisplay : Component
{
    /// <summary>One for each zone of the profile, in the same order, with its parts.</summary>
    public List<DressZoneTarget> dressTarget = [];

    /// <summary>Hold the parts of one or more zones each. Only those of the thing's zones are seen.</summary>
    public List<SceneObject> myDressingDisplays = [];
    public DressProfileData? myProfile;

    public void SetProfile(DressProfileData profile) => myProfile = profile;

    public virtual void ApplyDressing(DressData data)
    {
        foreach (var display in myDressingDisplays) display.Active = false;
        foreach (var change in data.RuleReferences.Present())
        {
            if (change.targetID >= dressTarget.Count) continue;
            var zone = dressTarget[change.targetID];
            foreach (var rule in change.rules.Present()) rule.LoadRule(zone);
            if (zone.gameObjects.Count > 0 && myDressingDisplays.Find(display => Holds(display, zone.gameObjects[0])) is { } shown) shown.Active = true;
        }
    }

    private static bool Holds(SceneObject display, SceneObject part)
    {
        for (SceneObject? o = part; o is not null; o = o.Parent)
            if (o == display) return true;
        return false;
    }
}

/// <summary>The same, for idols.</summary>
public class RiroDressDisplay : DressDisplay
{
    public List<DressZoneTarget> DressTarget => dressTarget;
}
