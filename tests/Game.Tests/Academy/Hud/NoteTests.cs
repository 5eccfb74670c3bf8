using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class NoteTests : GameRun
{
    private const int Idol = (int)PopUpInfoController.TypeInfo.Ruzu;

    private static readonly Vector2 Corner = new(10, 10);

    private T Show<T>(T note) where T : PopUpInfoController
    {
        Scenes.Current.Add(new SceneObject("Screen") { Components = { new Canvas(), new PointerEvents() }, Children = { NoteScreen.Declare(note) } });
        return note;
    }

    private static SceneObject CardOf(Component note) => note.Object.Find("Card")!;

    [Fact]
    public void A_note_leaves_after_its_time_and_meanwhile_no_other_one_shows()
    {
        var note = Show(new PopUpInfoController());
        Host.Step();
        Assert.False(CardOf(note).Active);

        note.ShowPopUpSpriteIndex("Hud_Store", Idol, 5);
        note.ShowPopUpSpriteIndex("Hud_Help", Idol, 5);
        Host.Run(4.9f);
        Assert.True(CardOf(note).Active);
        Assert.Equal("@Hud_Store", note.tmpro!.Text);

        Host.Run(1);
        Assert.False(CardOf(note).Active);
        note.ShowPopUpSpriteIndex("Hud_Help", Idol, 5);
        Host.Run(0.5f);
        Assert.Equal("@Hud_Help", note.tmpro.Text);
        Host.Click(note.closeButton!.Object);
        Host.Run(0.5f);
        Assert.False(CardOf(note).Active);
    }

    [Fact]
    public void A_note_without_an_icon_shows_its_text()
    {
        var note = Show(new PopUpInfoController());
        note.ShowPopUpSpriteIndex("Hud_Store", 99, 2);
        Host.Run(0.5f);
        Assert.True(CardOf(note).Active);
        Assert.False(note.Icon!.Object.Active);
    }

    [Fact]
    public void What_a_lesson_says_takes_the_place_of_any_other_note_and_is_not_covered()
    {
        var (note, lesson) = (new PopUpInfoController(), new PopUpInfoTutorialController());
        Scenes.Current.Add(new SceneObject("Notes") { Components = { new Canvas(), new PointerEvents() }, Children = { NoteScreen.Declare(note), NoteScreen.Declare(lesson) } });
        note.Tell("Hud_Store");
        Host.Run(0.5f);
        lesson.ShowPopup("Hud_Help", null);
        Host.Run(0.5f);
        note.Tell("Hud_Store");
        Host.Run(0.5f);
        Assert.Equal((false, true), (CardOf(note).Active, CardOf(lesson).Active));
        lesson.HidePopup();
        note.Tell("Hud_Store");
        Host.Run(0.5f);
        Assert.Equal((true, false), (CardOf(note).Active, CardOf(lesson).Active));
    }

    [Fact]
    public void The_lessons_note_stays_a_second_and_leaves_with_the_next_press()
    {
        var note = Show(new PopUpInfoTutorialController());
        var closed = 0;
        note.OnClose += () => closed++;
        note.ShowPopup("Hud_Store", null);
        Host.Run(0.5f);
        Assert.Equal((false, null), (note.Icon!.Object.Active, CardOf(note).GetInChildren<Button>()));
        Host.Click(Corner);
        Assert.Equal(0, closed);
        Host.Run(0.6f);
        Host.Click(Corner);
        Host.Click(Corner);
        Assert.Equal(1, closed);
    }
}
