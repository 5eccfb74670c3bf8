using Encore.Engine;
using Encore.Game.Tests.World;

namespace Encore.Game.Tests.Progression;

/// <summary>A house, and a HUD that opens screens over it.</summary>
public abstract class ScreenRun : HouseRun
{
    protected ScreenRun()
    {
        Hall.popUpInfo = new PopUpInfoController { tmpro = Note };
        Hall.bottomLayoutController = new BottomLayoutController();
        Hall.topLayoutController = new TopLayoutController { location = new ZTButton { alert = new SceneObject("Alert") } };
        AddToScene(Note, Hall.popUpInfo, Hall.bottomLayoutController, Hall.topLayoutController, Hall.topLayoutController.location, new Button());
        // Nobody wishes for anything unless a test says so.
        Game.requestManager!.leftRequests = -1;
        Game.vizevazManager!.vizevazSave.academies = ["home"];
    }

    protected MainHudController Hall => Game.mainHudController!;
    protected Label Note { get; } = new();

    /// <summary>An idol that lives in an academy, or nowhere.</summary>
    protected RiroData Own(string name, string academy)
    {
        var idol = Own(name);
        idol.MoveAtVizevaz(academy.Length > 0, academy);
        return idol;
    }

    protected T Open<T>(Action open) where T : Component
    {
        open();
        Host.Run(0.6f);
        return Scenes.Find<T>()!;
    }

    protected void Click(Component control)
    {
        Host.Click(control.Object);
        Host.Run(0.6f);
    }
}
