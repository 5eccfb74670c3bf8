using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows the player an idol who has a wish, or says that none has.</summary>
internal static class WishHint
{
    /// <summary>At the bubble's rim the hand leaves its picture free.</summary>
    private static readonly Vector3 Rim = new(0.2f, -0.25f, 0);

    public static void Show()
    {
        var wish = Scenes.FindAll<RiroIdleRequest>().FirstOrDefault(static bubble => bubble is { CanOpen: true, Prefab.ActiveInHierarchy: true });
        if (wish is not null) PlaceHint.Show(wish.IconBubble!.Object.WorldPosition + Rim);
        ZTGameManager.MainHud.PopUpInfo.TellInstead(wish is null ? "Care_NoWish" : "Care_TapWish");
    }
}
