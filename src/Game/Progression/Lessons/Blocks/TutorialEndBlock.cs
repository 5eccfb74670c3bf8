namespace Encore.Game;

/// <summary>The end, after which every tile of the dock wears a badge until it was pressed.</summary>
public sealed class TutorialEndBlock : EndLesson
{
    protected override string Form => Classic;

    public override void DialoguesEnd()
    {
        var dock = Hud.BottomLayoutController;
        foreach (var tile in (ZTButton?[])[dock.extraOptions, dock.shop, dock.concert, dock.minigame, dock.furniture, dock.idols, dock.dress, dock.checklist])
            tile?.AlertUntilPressed();
        base.DialoguesEnd();
        // These lessons began without asking who plays.
        tutorialController.WelcomeWithoutLessons();
    }
}
