using Encore.Engine;

namespace Encore.Game.DadaZererazo;

internal static class IdleResources
{
    public static void Declare()
    {
        HallMoney.Declare();
        HallSheets.Declare();
        Scenes.Define(new SceneDefinition(LoaderScene.Name, 2, LoaderScene.Declare));
        Scenes.Define(new SceneDefinition(IdleScene.Name, IdleScene.Index, IdleScene.Declare));
        VenueTemplate.DeclareAll();
        Assets.Declare("Popups/" + ComplateStage_Popup.PopupName, ComplateStageScreen.Declare);
        Assets.Declare("Popups/" + MapPopup.PopupName, MapScreen.Declare);
        Assets.Declare("Popups/" + TourFinale.PopupName, TourFinaleScreen.Declare);
        IdleScene.DeclareMoney();
        IdleScene.DeclareCards();
    }
}
