using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

/// <summary>Dresses one character, turns it to one of four sides and gives it a pose.</summary>
public class DressCharacter : Component
{
    public enum Orientation { FrontRight = 10, BackRight = 20, FrontLeft = 30, BackLeft = 40 }

    /// <summary>The saved variable with this character's look, or "" for one that is not saved.</summary>
    public string PersonalizationGUID = "";
    public List<DressZoneTarget> dressTarget = [];
    public DressProfileData? currentProfileData;

    /// <summary>Zones that this character never changes.</summary>
    public int maskExclusion;

    /// <summary>The character loads and saves its look.</summary>
    public bool personalization;
    public List<DressData> dressPersonalization = [];
    public DressVisualPersonalization dataPersonalization = new();
    public Vector3 originalScale;

    public DressProfileData? CurrentProfileData
    {
        get => currentProfileData;
        set => currentProfileData = value;
    }

    public List<DressData> DressPersonalization => dressPersonalization;
    public List<DressZoneTarget> DressZoneTargets => dressTarget;
    public bool Personlization => personalization;
    public string PersonalizationVar { get; set; } = "";

    public void Init() => throw new NotImplementedException();
    public void SetUpTargets(List<DressZoneData> zones) => throw new NotImplementedException();
    public void InitComponenets() => throw new NotImplementedException();
    public void LoadRule(DressData data) => throw new NotImplementedException();
    public void LoadVisualData(DressVisualData visual) => throw new NotImplementedException();
    public void LoadPersonalization() => throw new NotImplementedException();
    public void LoadPersonalization(DressVisualPersonalization personalization) => throw new NotImplementedException();
    public DressVisualPersonalization GetCurrentPersonalization() => throw new NotImplementedException();
    public void SavePersonalization() => throw new NotImplementedException();
    public void AddDressPersonalization(DressData dress) => throw new NotImplementedException();
    public void SetRule(DressData data) => throw new NotImplementedException();
    public void SetOrientation(Orientation newOrientation, bool rotate) => throw new NotImplementedException();
    public void SetPosse(CharacterPose characterPose) => throw new NotImplementedException();
}
