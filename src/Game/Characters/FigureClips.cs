using System.Text.Json;
using Encore.Engine;

namespace Encore.Game;

/// <summary>All movements of figures, as the artists' table describes them.</summary>
public static class FigureClips
{
    // Long enough to be soft, short enough for a step or a jump to begin at once.
    private const float Blend = 0.16f;

    private static readonly Lazy<IReadOnlyList<FigureClip>> Loaded = new(Read);
    private static readonly Lazy<AnimatorController> Made = new(Make);
    private static readonly Lazy<AnimatorController> MadeForCrowds = new(MakeForCrowds);
    private static readonly Lazy<Dictionary<string, FigureProp>> Things = new(ReadCarried);

    public static IReadOnlyList<FigureClip> All => Loaded.Value;

    /// <summary>
    /// A state for each clip, named like it, beginning with "Riro_Idle"; and a layer above with a state for each mood,
    /// which gives any clip that mood's face, and "none".
    /// </summary>
    public static AnimatorController Controller => Made.Value;

    /// <summary>Only what a happy crowd does, so that any of its states will do.</summary>
    public static AnimatorController Cheering => MadeForCrowds.Value;

    internal static FigureProp Carried(string name) =>
        Things.Value.GetValueOrDefault(name) ?? throw new ArgumentException($"Nothing that can be carried is named \"{name}\".");

    public static FigureClip Find(string name) =>
        All.FirstOrDefault(c => c.Name == name) ?? throw new ArgumentException($"No figure's clip is named \"{name}\".");

    private static AnimatorController Make()
    {
        var controller = new AnimatorController();
        foreach (var clip in All) controller.Add(new AnimatorState(clip.Name, clip) { Blend = Blend, Next = clip.Loop ? null : "Riro_Idle" });

        var moods = new AnimatorLayer { new AnimatorState("none") };
        foreach (var mood in CharacterTable.Current.Moods.Keys) moods.Add(new AnimatorState(mood, new MoodMotion(mood)));
        controller.Add(moods);
        return controller;
    }

    private static AnimatorController MakeForCrowds()
    {
        var controller = new AnimatorController();
        foreach (var name in (string[])["Fan_Vibing", "Fan_Exited", "Fan_Cheering"]) controller.Add(new AnimatorState(name, Find(name)) { Blend = Blend });
        return controller;
    }

    private static Dictionary<string, FigureProp> ReadCarried()
    {
        using var clips = CharacterFiles.Open("animations.json");
        using var things = CharacterFiles.Open("carried.json");
        var pictures = clips.RootElement.GetProperty("props");
        return things.RootElement.EnumerateObject().ToDictionary(static thing => thing.Name, thing => ReadProp(thing, pictures));
    }

    private static List<FigureClip> Read()
    {
        using var file = CharacterFiles.Open("animations.json");
        var pictures = file.RootElement.GetProperty("props");
        return [.. file.RootElement.GetProperty("clips").EnumerateObject().Select(clip => Read(clip.Name, clip.Value, pictures))];
    }

    private static FigureClip Read(string name, JsonElement data, JsonElement pictures)
    {
        var length = data.GetProperty("length").GetSingle();
        var loops = data.GetProperty("loop").GetBoolean();
        var clip = new FigureClip(length)
        {
            Name = name,
            Loop = loops,
            Beats = data.TryGetProperty("beats", out var beats) ? beats.GetInt32() : 0,
            IsSitting = data.GetProperty("pose").GetString() == "sit",
            HasShadow = !data.TryGetProperty("shadow", out var shadow) || shadow.GetBoolean(),
            Origin = data.TryGetProperty("origin", out var origin) ? CharacterFiles.PointOf(origin) : FigureRig.Current.Pivot,
            Front = data.TryGetProperty("front", out var front)
                ? [.. front.EnumerateArray().Select(static b => Enum.Parse<FigureBone>(b.GetString()!))]
                : [],
        };
        var tracks = data.GetProperty("tracks");
        foreach (var bone in Enum.GetValues<FigureBone>()) clip.Bones.AddRange(ReadTracks(tracks, bone.ToString(), bone, loops ? length : 0));
        if (data.TryGetProperty("props", out var props))
        {
            foreach (var held in props.EnumerateObject())
            {
                var prop = ReadProp(held, pictures);
                prop.Tracks.AddRange(ReadTracks(tracks, held.Name, prop.Bone, loops ? length : 0));
                clip.Props.Add(prop);
            }
        }
        if (data.TryGetProperty("face", out var faces))
            foreach (var face in faces.EnumerateArray()) clip.Faces.Add(ReadFace(face));
        if (data.TryGetProperty("events", out var events))
            foreach (var e in events.EnumerateArray()) clip.Events.Add((e[0].GetSingle(), e[1].GetString()!));
        return clip;
    }

    private static FigureProp ReadProp(JsonProperty data, JsonElement pictures)
    {
        var picture = pictures.GetProperty(data.Value.GetProperty("picture").GetString()!);
        var joint = CharacterFiles.PointOf(picture.GetProperty("joint"));
        return new FigureProp
        {
            Picture = Pictures.Load(CharacterFiles.Folder + Path.GetFileNameWithoutExtension(picture.GetProperty("file").GetString()!)),
            Joint = joint,
            At = data.Value.TryGetProperty("at", out var at) ? CharacterFiles.PointOf(at) : joint,
            Bone = Enum.Parse<FigureBone>(data.Value.GetProperty("bone").GetString()!),
            IsOver = IsSet(data.Value, "over"),
            IsUpright = IsSet(data.Value, "upright"),
            IsOnFace = IsSet(picture, "face"),
        };
    }

    private static bool IsSet(JsonElement data, string name) => data.TryGetProperty(name, out var value) && value.GetBoolean();

    private static IEnumerable<BoneTrack> ReadTracks(JsonElement tracks, string name, FigureBone bone, float loops) =>
        tracks.TryGetProperty(name, out var values)
            ? values.EnumerateObject().Select(value => new BoneTrack(bone, Enum.Parse<BoneValue>(value.Name, ignoreCase: true), ReadCurve(value.Value, loops)))
            : [];

    /// <summary>A number, or keys of a time, a value and maybe the name of an easing.</summary>
    private static AnimationCurve ReadCurve(JsonElement curve, float loops) =>
        curve.ValueKind == JsonValueKind.Number
            ? AnimationCurve.Constant(curve.GetSingle())
            : new AnimationCurve([.. curve.EnumerateArray().Select(static key => new CurveKey(
                key[0].GetSingle(), key[1].GetSingle(), Easing.Named(key.GetArrayLength() > 2 ? key[2].GetString() : null)))])
            { Loops = loops };

    private static FaceKey ReadFace(JsonElement face) => new(
        face[0].GetSingle(),
        face[1].GetString() is not "own" and var mood ? mood : null,
        face[2].ValueKind == JsonValueKind.Number ? face[2].GetInt32() : 0);
}

/// <summary>Holds a mood's face over whatever the figure does.</summary>
internal sealed class MoodMotion(string mood) : Motion
{
    protected override MotionPlayer Bind(Animator animator) => new Player(mood, animator);

    private sealed class Player(string mood, Animator animator) : MotionPlayer
    {
        private readonly CharacterFigure? figure = animator.Object.GetInChildren<CharacterFigure>(includeInactive: true);

        protected override void Show(float time, float weight)
        {
            figure?.Mood = weight >= 0.5f ? mood : null;
        }

        protected override void End()
        {
            figure?.Mood = null;
        }
    }
}
