/*
 * Runs talks with idols in the academy and checks who is shown speaking, how the player is
 * addressed and which line is picked. The first case builds its own flowchart around one line. The
 * others set variables on the game's Idol flowchart, run one of its blocks and look up the shown
 * text among the translations.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class IdolTalkTests : AcademyRun
{
    /// <summary>
    /// Without a name the player is called "boss". In a typed name a word joiner after the angle
    /// bracket keeps it from acting as a tag, and a placeholder inside the name is not filled a
    /// second time.
    /// </summary>
    [Theory]
    [InlineData("", "boss")]
    [InlineData("Mo", "Mo")]
    [InlineData("<b>{0}", "<\u2060b>{0}")]
    public void An_idol_speaks_in_person_to_the_player_by_name(string typed, string expected)
    {
        Roster.playerAvatar = new PlayerAvatarDragController { avatarData = new PlayerAvatarData { myName = typed } };
        var honey = Entry("Honey");
        // The saved data names only dress 1308, which appears as item 308 in the Top zone; hair
        // and bottom must be filled although nothing is saved for them.
        Own("Honey").personalizatioData = """{"DressDatas_ID":[1308]}""";
        var talk = new ZevraFlowchart();
        AddToScene(talk);
        talk.AddBlock("Init", new RiroZevraSay { riroIdVar = honey.id, ChangeSprite = true, storyText = "Hello, {0}!" });
        talk.ExecuteBlock("Init");
        var dialog = Scenes.Find<ZevraSayDialog>()!;
        Assert.Equal(("Honey", $"Hello, {expected}!"), (dialog.NameText!.Shown, dialog.StoryText!.Text));
        var speaker = dialog.Object.GetInChildren<CharacterFigure>()!;
        Assert.Equal((108, 308, 412), (speaker.ItemIn(FigureZone.Hair), speaker.ItemIn(FigureZone.Top), speaker.ItemIn(FigureZone.Bottom)));
    }

    [Theory]
    [InlineData("Init", 2, "Talk_Sweet_Food")]
    [InlineData("ComplateRequest", 2, "Talk_Sweet_Favourite")]
    [InlineData("ComplateRequest", 5, "Talk_Sweet_LevelUp")]
    [InlineData("Outside", 0, "Talk_Sweet_Outside")]
    public void What_idols_say_depends_on_the_wish_and_their_manner(string block, int kind, string key)
    {
        var idol = NarrativeAssets.GetActiveFlowchart("Idol")!;
        // The blocks branch on these variables, so they must be set before the block runs.
        idol.SetIntegerVariable("Riro_ID", Entry("Honey").id);
        idol.SetIntegerVariable("Personality", (int)Personality.Sweet);
        idol.SetIntegerVariable("TypeChat", kind);
        idol.SetBooleanVariable("FavoriteFood", true);
        idol.ExecuteBlock(block);
        var line = Scenes.Find<ZevraSayDialog>()!.StoryText!.Text.Trim();
        // A key may have several endings and the game may pick any of them, so each key with this
        // beginning whose text equals the line will do.
        Assert.Contains(Localization.GetKeys(), k => k.StartsWith(key, StringComparison.Ordinal) && Localization.Get(k) == line);
    }

    /// <summary>
    /// Levels 1, 3 and 5 bring a story each, while 2 and 4 fall back to ordinary chat and do not
    /// repeat the story before them.
    /// </summary>
    [Theory]
    [InlineData(1, "First")]
    [InlineData(2, "Chat")]
    [InlineData(3, "Second")]
    [InlineData(4, "Chat")]
    [InlineData(5, "Third")]
    public void No_story_is_told_twice_as_love_grows(int love, string told)
    {
        // The flowchart is kept by name, so the level set here still holds when the case called
        // next fetches it and sets the other variables.
        NarrativeAssets.GetActiveFlowchart("Idol")!.SetIntegerVariable("LoveLevel", love);
        What_idols_say_depends_on_the_wish_and_their_manner("Init", 7, "Talk_Sweet_" + told);
    }
}
