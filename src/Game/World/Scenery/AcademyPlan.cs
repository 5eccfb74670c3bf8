using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>One academy: its surroundings, and the rooms that can stand there.</summary>
public sealed class AcademyPlan : DataAsset
{
    /// <summary>Names the surroundings in "art/world/scenery.json".</summary>
    public string art = "";

    /// <summary>Its fan mail opens for a video, and then pays the most there is.</summary>
    public bool mailNeedsVideo;

    /// <summary>In the order of the sites.</summary>
    public List<RoomPlan> rooms = [];

    private AcademyArt? surroundings;

    public AcademyArt Art => surroundings ??= SceneryArt.Current.AcademyOf(art);

    public static IReadOnlyList<AcademyPlan> All => [.. Assets.All<AcademyPlan>("Academies")];

    public static RoomPlan? FindRoom(int id) => All.SelectMany(static academy => academy.rooms).FirstOrDefault(room => room.id == id);

    /// <summary>Where a room's near tip stands; the first room's is the middle of the world.</summary>
    public static Vector2 SiteOf(int room)
    {
        var sites = SceneryArt.Current.Layout.Sites;
        return new Vector2(sites[room][0] - sites[0][0], sites[room][1] - sites[0][1]);
    }
}

/// <summary>A room as it is before the player changes it.</summary>
public sealed class RoomPlan
{
    /// <summary>The number of the room's activity in the academy's story.</summary>
    public int id;

    /// <summary>The wallpaper that hangs there from the start.</summary>
    public MaterialDecorationItemData? wallpaper;
    public List<PiecePlan> pieces = [];
    private string? variable;
    private RoomData? furnishing;
    private string furnishingText = "";

    /// <summary>The saved variable that keeps how the room is furnished.</summary>
    public string LayoutVariable => variable ??= SaveVariables.IdOf(VariableCollection, VariableName);

    public string TemplatePath => $"Rooms/{id}";

    /// <summary>What the save holds of the room, to be looked at only; null if nobody has been there yet.</summary>
    internal RoomData? Furnishing
    {
        get
        {
            var text = SaveManager.GetPersistentVariable<string>(LayoutVariable) ?? "";
            if (text != furnishingText) (furnishing, furnishingText) = (text.Length > 0 ? PlainRecord.Read<RoomData>(text) : null, text);
            return furnishing;
        }
    }

    internal const string VariableCollection = "Rooms";
    internal string VariableName => $"Layout_{id}";
}

/// <summary>A piece that a room has from the start.</summary>
public sealed class PiecePlan
{
    public PlaceableDecorationItemData? item;

    /// <summary>Its nearest cell.</summary>
    public int x, y;
    public PlaceableDecorationItemController.Orientation facing;
}
