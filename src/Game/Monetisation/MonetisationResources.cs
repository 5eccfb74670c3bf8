/*
 * Registers, under the names that the local server and the asset store look up, the functions that
 * build two servers, the popups, the leave question and one visitor screen for each academy. It
 * hands over functions, not finished screens. A popup's key is "Popups/" plus its own name
 * constant.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The screens of gift codes and promotion, the visitors, and the stand-ins of their servers.</summary>
internal static class MonetisationResources
{
    public static void Declare()
    {
        LocalServer.Declare(RewardServer.Name, static () => new RewardServer());
        LocalServer.Declare(PromotionServer.Name, static () => new PromotionServer());
        Assets.Declare("Popups/" + GiftCodePopup.PopupName, GiftCodeScreen.Declare);
        Assets.Declare("Popups/" + MoreGamesPopup.PopupName, MoreGamesScreen.Declare);
        Assets.Declare("Popups/" + HouseOfferwall.PopupName, HouseOfferwall.Declare);
        Assets.Declare("Popups/" + RateUsPopup.PopupName, RateUsPopup.Declare);
        Assets.Declare("Popups/" + ContactScreen.Name, ContactScreen.Declare);
        Assets.Declare(OutAppMessage.Path, OutAppMessage.Declare);
        // The loop variable is new in each round, so each lambda keeps its own academy.
        foreach (var academy in AcademyPlan.All) Assets.Declare($"Academies/{academy.art}/Visitors", () => VisitorScreen.Declare(academy.art));
    }
}
