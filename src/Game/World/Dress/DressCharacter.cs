using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

/// <summary>Dresses one character, turns it to one of four sides and gives it a pose.</summary>
public partial class DressCharacter : Component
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

    public void Init() { }
    public void SetUpTargets(List<DressZoneData> zones) { }
    public void InitComponenets() { }
    public void LoadRule(DressData data) { }
    public void LoadVisualData(DressVisualData visual) { }
    public void LoadPersonalization() { }
    public void LoadPersonalization(DressVisualPersonalization personalization) { }
    public DressVisualPersonalization GetCurrentPersonalization() => dataPersonalization;
    public void SavePersonalization() { }
    public void AddDressPersonalization(DressData dress) { }
    public void SetRule(DressData data) { }
}
