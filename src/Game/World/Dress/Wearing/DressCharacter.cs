using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Kestrow.DressFramework;

/// <summary>
/// Dresses one character, turns it to one of four sides and gives it a pose. Things are worn one after the other: each
/// changes the parts of its zones and leaves the others as they are.
/// </summary>
public partial class DressCharacter : Component
{
    /// <summary>The saved variable with this character's look, or "" for one that is not saved.</summary>
    public string PersonalizationGUID = "";

    /// <summary>One for each zone of the profile, in the same order.</summary>
    public List<DressZoneTarget> dressTarget = [];
    public CharacterPoses poses = new();
    public DressProfileData? currentProfileData;

    /// <summary>Zones that this character never changes.</summary>
    public int maskExclusion;

    /// <summary>The character loads and saves its look.</summary>
    public bool personalization;

    /// <summary>What is worn beyond the default outfit, in the order of wearing.</summary>
    public List<DressData> dressPersonalization = [];
    public DressVisualPersonalization dataPersonalization = new();

    /// <summary>As the character was made, not mirrored.</summary>
    public Vector3 originalScale;

    private DressVisualData? outfit;

    /// <summary>A character without a profile takes the first there is.</summary>
    public DressProfileData? CurrentProfileData
    {
        get => currentProfileData ??= DressDatabase.Profiles.FirstOrDefault();
        set => currentProfileData = value;
    }

    public List<DressData> DressPersonalization => dressPersonalization;
    public List<DressZoneTarget> DressZoneTargets => dressTarget;
    public bool Personlization => personalization;

    protected override void OnCreate() => originalScale = new Vector3(Object.Scale, 1);

    /// <summary>Finds the parts of zones and poses. A character that was declared without them does it by itself.</summary>
    public void Init()
    {
        FindParts();
        originalScale = new Vector3(Object.Scale, 1);
    }

    public void SetUpTargets(List<DressZoneData> zones) => dressTarget = zones.ConvertAll(static zone => new DressZoneTarget(zone.dataName, zone.targetName));

    public void InitComponenets()
    {
        if (dressTarget.Count == 0 && CurrentProfileData is { } profile)
        {
            SetUpTargets(profile.dressZones);
            FindParts();
        }
        foreach (var zone in dressTarget) zone.GetComponents();
    }

    /// <summary>Wears one thing.</summary>
    public void LoadRule(DressData data)
    {
        InitComponenets();
        if ((maskExclusion & data.targetMask) != 0)
        {
            Log.Info($"{Name} never changes {maskExclusion}, so {data.dataName} of {data.targetMask} stays off.");
            return;
        }
        foreach (var zone in data.RuleReferences.Present())
        {
            if (zone.targetID >= dressTarget.Count) continue;
            foreach (var rule in zone.rules.Present()) rule.LoadRule(dressTarget[zone.targetID]);
        }
    }

    /// <summary>Wears a whole outfit, and over it what the character has saved.</summary>
    public void LoadVisualData(DressVisualData visual)
    {
        outfit = visual;
        foreach (var item in visual.dressDatas.Present()) LoadRule(item);
        if (personalization) LoadPersonalization();
    }

    /// <summary>Takes a dress item's rules from how the character looks now: for those who make new clothes.</summary>
    public void SetRule(DressData data)
    {
        InitComponenets();
        data.RuleReferences = [];
        for (var i = 0; i < dressTarget.Count; i++)
        {
            if ((data.targetMask & (1 << i)) == 0) continue;
            var rules = CurrentProfileData!.dressZones[i].rules.ConvertAll(static rule => rule.Renew());
            foreach (var rule in rules) rule.SetRule(dressTarget[i]);
            data.RuleReferences.Add(new DressRuleReference(rules, i));
        }
    }

    private void FindParts()
    {
        var all = new List<SceneObject>();
        Collect(Object, all);
        foreach (var zone in dressTarget)
        {
            zone.gameObjects = all.FindAll(part => part.Name.StartsWith(zone.ObjName, StringComparison.Ordinal));
            zone.GetComponents();
        }
        poses.Initialize(Object);
    }

    /// <summary>The object and all below it, each before its children.</summary>
    internal static void Collect(SceneObject o, List<SceneObject> all)
    {
        all.Add(o);
        foreach (var child in o.Children) Collect(child, all);
    }
}
