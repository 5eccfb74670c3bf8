using Encore.Engine;

namespace Encore.Game;

/// <summary>The screens of gift codes and promotion, the visitors, and the stand-ins of their servers.</summary>
internal static class MonetisationResources
{
    public static void Declare()
    {
        LocalServer.Declare(RewardServer.Name, static () => new RewardServer());
        Assets.Declare("Popups/" + GiftCodePopup.PopupName, GiftCodeScreen.Declare);
        foreach (var academy in AcademyPlan.All) Assets.Declare($"Academies/{academy.art}/Visitors", () => VisitorScreen.Declare(academy.art));
    }
}
