using System.Text.Json;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A picture that hangs on bones.</summary>
/// <param name="Joint">The point at which it hangs.</param>
/// <param name="Face">It lies on the face, and is not seen from behind.</param>
internal sealed record HeldPicture(string File, float[] Joint, bool Face = false);

/// <summary>Something on a bone, at its joint's own place if no other is named.</summary>
internal sealed record HeldThing(string Picture, FigureBone Bone, float[]? At = null, bool Over = false, bool Upright = false);

/// <summary>A clip as the artists write it; the README beside their table explains it.</summary>
/// <param name="View">For people: "any" was also drawn to be seen from behind.</param>
/// <param name="Tracks">What moves, by the names of bones and props: numbers, or lists of keys.</param>
internal sealed record ClipSketch(
    float Length, bool Loop, string View, RigPose Pose, Dictionary<string, Dictionary<BoneValue, JsonElement>> Tracks, int Beats = 0, bool Shadow = true,
    float[]? Origin = null, FigureBone[]? Front = null, Dictionary<string, HeldThing>? Props = null, JsonElement[][]? Face = null, JsonElement[][]? Events = null);

internal sealed record ClipTable(Dictionary<string, HeldPicture> Props, Dictionary<string, ClipSketch> Clips)
{
    private const string FileName = "animations.json", Carried = "carried.json";

    public static IReadOnlyList<FigureClip> ReadClips()
    {
        var table = CharacterFiles.Read<ClipTable>(FileName);
        return [.. table.Clips.Select(clip => Located($"{FileName}: clips.{clip.Key}", () => table.Make(clip.Key, clip.Value)))];
    }

    /// <summary>What a figure can hold through any clip.</summary>
    public static Dictionary<string, FigureProp> ReadCarried()
    {
        var table = CharacterFiles.Read<ClipTable>(FileName);
        return CharacterFiles.Read<Dictionary<string, HeldThing>>(Carried).ToDictionary(
            static thing => thing.Key, thing => Located($"{Carried}: {thing.Key}", () => table.Make(thing.Value)));
    }

    private static T Located<T>(string place, Func<T> make)
    {
        try
        {
            return make();
        }
        catch (Exception error)
        {
            throw new FormatException($"{CharacterFiles.Folder}{place}: {error.Message}", error);
        }
    }

    private FigureClip Make(string name, ClipSketch data)
    {
        var clip = new FigureClip(data.Length)
        {
            Name = name,
            Loop = data.Loop,
            Beats = data.Beats,
            IsSitting = data.Pose == RigPose.Sit,
            HasShadow = data.Shadow,
            Origin = data.Origin is { } origin ? CharacterFiles.PointOf(origin) : FigureRig.Current.Pivot,
            Front = data.Front ?? [],
        };
        var props = data.Props?.ToDictionary(static held => held.Key, held => Make(held.Value)) ?? [];
        clip.Props.AddRange(props.Values);
        foreach (var (moved, values) in data.Tracks)
        {
            var (tracks, bone) = props.TryGetValue(moved, out var prop) ? (prop.Tracks, prop.Bone)
                : Enum.TryParse<FigureBone>(moved, out var found) ? (clip.Bones, found)
                : throw new FormatException($"tracks: there is no bone or prop \"{moved}\"");
            tracks.AddRange(values.Select(value => new BoneTrack(bone, value.Key, ReadCurve(value.Value, data.Loop ? data.Length : 0))));
        }
        foreach (var face in data.Face ?? []) clip.Faces.Add(ReadFace(face));
        foreach (var e in data.Events ?? []) clip.Events.Add((e[0].GetSingle(), e[1].GetString()!));
        return clip;
    }

    private FigureProp Make(HeldThing thing)
    {
        var picture = Props.Entry(thing.Picture, "props");
        var joint = CharacterFiles.PointOf(picture.Joint);
        return new FigureProp
        {
            Picture = Pictures.Load(CharacterFiles.Folder + Path.GetFileNameWithoutExtension(picture.File)),
            Joint = joint,
            At = thing.At is { } at ? CharacterFiles.PointOf(at) : joint,
            Bone = thing.Bone,
            IsOver = thing.Over,
            IsUpright = thing.Upright,
            IsOnFace = picture.Face,
        };
    }

    /// <summary>A number, or keys of a time, a value and maybe the name of an easing.</summary>
    private static AnimationCurve ReadCurve(JsonElement curve, float loops) =>
        curve.ValueKind == JsonValueKind.Number
            ? AnimationCurve.Constant(curve.GetSingle())
            : new AnimationCurve([.. curve.EnumerateArray().Select(static key => new CurveKey(
                key[0].GetSingle(), key[1].GetSingle(), Easing.Named(key.GetArrayLength() > 2 ? key[2].GetString() : null)))])
            { Loops = loops };

    private static FaceKey ReadFace(JsonElement[] face)
    {
        var mood = face[1].GetString()!;
        if (mood != "own") CharacterTable.Current.Moods.Entry(mood, "characters.json, moods");
        return new(
            face[0].GetSingle(),
            mood == "own" ? null : mood,
            face[2].ValueKind == JsonValueKind.String && face[2].ValueEquals("own"u8) ? 0 : face[2].GetInt32());
    }
}
