using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows the player an idol who has a wish, or says why none has.</summary>
internal static class WishHint
{
    /// <summary>At the bubble's rim the hand leaves its picture free.</summary>
    private static readonly Vector3 Rim = new(0.2f, -0.25f, 0);

    private static List<Vector3> Wishes =>
        [.. Scenes.FindAll<RiroIdleRequest>().Where(static bubble => bubble is { CanOpen: true, Prefab.ActiveInHierarchy: true }).Select(static bubble => bubble.IconBubble!.Object.WorldPosition)];

    /// <summary>The player sees somebody's wish.</summary>
    public static bool IsInSight => Wishes.Exists(static place => ZTGameManager.CameraController.FreeView.Contains(place.AsVector2()));

    /// <summary>Somebody has a wish, but nobody whom the player sees.</summary>
    public static bool IsOutOfSight => Wishes.Count > 0 && !IsInSight;

    private static bool IsAnybodyFree => ZTGameManager.VizevazManager.CurrentVizevazData.MyIdolsVizevaz.Exists(static idol => !idol.isAtStation);

    public static void Show()
    {
        var wishes = Wishes;
        if (wishes.Count > 0) PlaceHint.Show(wishes[0] + Rim);
        ZTGameManager.MainHud.PopUpInfo.TellInstead(wishes.Count > 0 ? "Care_TapWish" : IsAnybodyFree ? "Care_NoWish" : "Care_NobodyFree");
    }
}
