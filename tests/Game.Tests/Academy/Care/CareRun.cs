using Encore.Engine;
using Encore.Game.Tests.World;

namespace Encore.Game.Tests.Care;

/// <summary>Idols at home in two rooms, with wishes that the test decides.</summary>
public abstract class CareRun : HouseRun
{
    protected CareRun()
    {
        Game.mainHudController!.popUpInfo = new PopUpInfoController { tmpro = Note };
        AddToScene(Note, Game.mainHudController.popUpInfo);
        // The first wishes are drawn in the meantime.
        Host.Run(3, 0.1f);
    }

    protected Label Note { get; } = new();

    protected RequestManager Wishes => Game.requestManager!;

    /// <summary>What somebody says at the moment.</summary>
    protected static string Line => Scenes.Find<ZevraSayDialog>()?.StoryText?.Text ?? "";

    /// <summary>An idol in a room, known to the roster.</summary>
    protected RiroInteractionController Invite(string name, Cell cell)
    {
        ActivitiesLoader.GenerateRiroCharacter(out var spawned);
        var idol = spawned.Get<RiroInteractionController>()!;
        idol.Init(Own(name));
        idol.RiroData!.MoveAtVizevaz(true, "home");
        Roster.UserIdolsGameObjects[idol.RiroID] = idol.Object;
        idol.ForcePointPlace(cell, First);
        return idol;
    }

    /// <summary>Lets an idol wish for one thing only, and shows it.</summary>
    protected Request Wish(RiroInteractionController idol, RequestTypes type)
    {
        Wishes.AddRequestToRiro(idol.RiroID, type);
        idol.RiroRequest!.Init(idol.RiroData!);
        Host.Run(1.5f, 0.05f);
        return Wishes.currentRequest.Find(r => r.CharacterID == idol.RiroID)!;
    }

    /// <summary>Taps lines away until nobody speaks any more.</summary>
    protected void HearOut()
    {
        for (var i = 0; i < 20 && Line.Length > 0; i++)
        {
            Host.Click(new System.Numerics.Vector2(960, 100));
            Host.Run(0.5f, 0.05f);
        }
    }
}
