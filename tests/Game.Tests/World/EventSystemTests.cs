using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class EventSystemTests : GameRun
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_scene_that_cannot_be_touched_gets_its_backup(bool hasEvents)
    {
        var backup = new PointerEvents();
        if (hasEvents) AddToScene(new PointerEvents());
        Scenes.Current.Add(new SceneObject("Backup") { Active = false, Components = { backup } });
        AddToScene(new EventSystemHelper { eventSystemBackup = backup });
        Host.Step();
        Assert.Equal(!hasEvents, backup.Object.Active);
    }
}
