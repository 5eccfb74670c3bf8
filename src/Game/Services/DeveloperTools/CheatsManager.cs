namespace Encore.Game;

/// <summary>The developer tools' place among the tool managers; the tools themselves are not part of the game yet.</summary>
public class CheatsManager : ZevraToolManager
{
    public override void Init() => BeginInit();
}
