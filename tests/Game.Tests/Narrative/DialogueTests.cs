/*
 * Plays conversations through the say dialog and the option menu as a player would, with clicks,
 * keys and passing time. The constructor puts pointer events and a flowchart made from Script into
 * the scene; the cases run one of its blocks, or add blocks of their own, then let the host run
 * and read name, text and buttons. The lengths of the waits matter, because lines are typed
 * gradually, options take no click until their line is complete, and two quick clicks count as a
 * double click.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class DialogueTests : GameRun
{
    /// <summary>
    /// Personality lives in the flowchart, while the saved variable lives in the save under group
    /// and name and must therefore be declared as well. An option leads to the block after its
    /// arrow, and "once" withdraws it when that block has already run.
    /// </summary>
    private const string Script = """
        int Personality = 3
        saved int Stories:Answer

        == Init
        Zuri (happy): Talk_Sport_Chat1
        Wren: Talk_Sport_Chat2
        ? Talk_Sport_OptionOne -> One
        ? Talk_Sport_OptionTwo once -> Two

        == One
        $Stories:Answer = 1
        Zuri: Talk_Sport_AnswerOne

        == Two
        $Stories:Answer = 2
        """;

    private static readonly Vector2 Somewhere = new(1600, 1000);

    private readonly ZevraFlowchart talk = new() { Script = new DialogueScript("Test", ("test", Script)) };

    public DialogueTests()
    {
        Scenes.Current.Add(new SceneObject("Events") { Components = { new PointerEvents() } });
        Scenes.Current.Add(new SceneObject("Talk") { Components = { talk } });
    }

    /// <summary>
    /// The dialog is fetched by its key on each use, so the cases do not hold on to one that has
    /// been reset.
    /// </summary>
    private static ZevraTextAnimSayDialog Dialog => (ZevraTextAnimSayDialog)NarrativeAssets.GetSayDialogue(NarrativeAssets.DefaultSay)!;

    private static string Line => Dialog.StoryText!.Text;

    /// <summary>
    /// Use this only while a menu is in the scene; otherwise the search finds null, as the case
    /// with hidden options asserts.
    /// </summary>
    private static MenuDialog Options => Scenes.Find<MenuDialog>()!;

    /// <summary>
    /// Declares the variable that Script marks as saved, with 0 as its start value.
    /// </summary>
    protected override void Declare() =>
        SaveVariables.AddContent(static () =>
            [(new VariableRev("Answer", "0", PersistentTypeData.TypeData.Int, "Stories", "", Guid.Parse(SaveVariables.IdOf("Stories", "Answer"))), VarOwner.System)]);

    /// <summary>Once, and not again so soon that it were a double click.</summary>
    private void Tap()
    {
        Host.Click(Somewhere);
        // The wait follows the click, so two calls in a row lie 0.4 seconds apart, against 0.1 in
        // the case about double clicks.
        Host.Run(0.4f);
    }

    [Fact]
    public void The_first_tap_completes_a_line_and_the_next_ends_it()
    {
        talk.ExecuteBlock("Init");
        // Long enough for the line to appear and too short for it to be fully typed, which the
        // check on Revealed needs.
        Host.Run(0.3f);
        Assert.Equal(("Zuri", Localization.Get("Talk_Sport_Chat1")), (Dialog.NameText!.Shown, Line));
        Assert.True(Dialog.StoryText!.Revealed < Dialog.StoryText.Length);
        Tap();
        Assert.True(Dialog.StoryText.Revealed >= Dialog.StoryText.Length);
        Assert.Equal("Zuri", Dialog.NameText.Shown);
        Tap();
        Assert.Equal(("Wren", Localization.Get("Talk_Sport_Chat2")), (Dialog.NameText.Shown, Line));
    }

    [Fact]
    public void A_double_click_completes_a_line_and_leaves_it_to_be_read()
    {
        talk.ExecuteBlock("Init");
        Host.Run(0.3f);
        Host.Click(Somewhere);
        Host.Run(0.1f);
        // This click comes 0.1 seconds after the one that completed the line and must be
        // swallowed; otherwise Wren would be speaking a second later.
        Host.Click(Somewhere);
        Host.Run(1);
        Assert.Equal("Zuri", Dialog.NameText!.Shown);
        Tap();
        Assert.Equal("Wren", Dialog.NameText.Shown);
    }

    [Fact]
    public void Keys_lead_on_unless_something_lies_over_the_dialog()
    {
        talk.ExecuteBlock("Init");
        Host.Run(0.3f);
        Host.Press(Key.Space);
        Assert.True(Dialog.StoryText!.Revealed >= Dialog.StoryText.Length);
        // The veil covers the whole screen and catches the pointer from a higher canvas. A key has
        // no position, yet it must be held back just as a click would be.
        var popup = Scenes.Current.Add(new SceneObject("Popup")
        {
            Components = { new Canvas { SortingOrder = 100 } },
            Children = { new SceneObject("Veil") { Layout = Place.Fill(), Components = { new Panel { CatchesPointer = true } } } },
        });
        Host.Press(Key.Space);
        Host.Run(0.1f);
        Assert.Equal("Zuri", Dialog.NameText!.Shown);
        popup.Remove();
        Host.Step();
        Host.Press(Key.Space);
        Host.Run(0.1f);
        Assert.Equal("Wren", Dialog.NameText.Shown);
    }

    [Fact]
    public void A_line_that_goes_on_does_not_begin_anew()
    {
        talk.AddBlock("Long", new ZevraSay { storyText = "Well" }, new ZevraSay { storyText = ", as I was saying", extendPrevious = true });
        talk.ExecuteBlock("Long");
        Host.Run(1);
        Tap();
        Assert.Equal("Well, as I was saying", Line);
        // Typing resumes behind "Well", so after the tap between 4 and 20 of the 21 characters are
        // revealed. A fall below 4 would mean that the line had started over.
        Assert.InRange(Dialog.StoryText!.Revealed, "Well".Length, Line.Length - 1);
    }

    [Fact]
    public void A_choice_leads_on_is_remembered_and_the_dialog_closes_after_the_last_line()
    {
        talk.ExecuteBlock("Init");
        // The first tap completes Zuri's line, the second moves on to Wren and the third completes
        // Wren's line, after which the options may be clicked.
        for (var i = 0; i < 3; i++) Tap();
        // Buttons show translated text, so the keys are found again by comparing texts.
        Assert.Equal(["Talk_Sport_OptionOne", "Talk_Sport_OptionTwo"], Options.Buttons.Select(static b => Localization.GetKeys().Find(k => Localization.Get(k) == b.Label!.Text)));
        Host.Run(0.3f);
        Host.Click(Options.Buttons[0].Object);
        Host.Run(0.2f);
        Assert.Equal(Localization.Get("Talk_Sport_AnswerOne"), Line);
        Assert.Equal(1, SaveManager.GetPersistentVariable("Stories", "Answer", 0));
        // One tap completes the answer and the next ends it; the second after that lets the dialog
        // close.
        Tap();
        Tap();
        Host.Run(1);
        Assert.False(Dialog.Object.Active);
        Assert.False(talk.HasExecutingBlocks());
    }

    [Fact]
    public void Options_wait_until_their_line_is_typed_and_may_be_offered_once()
    {
        // Running Two beforehand uses up the option marked "once", which is why a single button
        // remains.
        talk.FindBlock("Two")!.Execute();
        talk.ExecuteBlock("Init");
        Tap();
        Tap();
        Assert.Single(Options.Buttons);
        // After two taps Wren's line is still being typed. The button is already there, but this
        // click must do nothing; the same click counts 0.4 seconds later.
        Host.Click(Options.Buttons[0].Object);
        Assert.Equal(0, talk.FindBlock("One")!.ExecutionCount);
        Host.Run(0.4f);
        Host.Click(Options.Buttons[0].Object);
        Host.Run(0.1f);
        Assert.Equal(1, talk.FindBlock("One")!.ExecutionCount);
    }

    [Fact]
    public void Many_options_stay_in_the_window()
    {
        // With waitForClick off the block runs on to its options while the line stands, and with
        // fadeWhenDone off the dialog stays open behind them.
        talk.AddBlock("Many", [new ZevraSay { storyText = "Well?", waitForClick = false, fadeWhenDone = false }, .. Enumerable.Range(0, 9).Select(static _ => new ZevraMenu { text = "Yes" })]);
        talk.ExecuteBlock("Many");
        Host.Run(1);
        Assert.InRange(Host.MiddleOf(Options.Buttons[0].Object).Y, 0, Host.ScreenSize.Y);
    }

    [Fact]
    public void A_line_whose_options_are_all_hidden_ends_with_a_tap()
    {
        // Here neither the line nor a menu waits for the player. The dialog must still stay to be
        // read, close on a tap and leave no empty menu behind.
        talk.AddBlock("Empty", new ZevraSay { storyText = "Well?", waitForClick = false, fadeWhenDone = false }, new ZevraMenu { hideThisOption = true });
        talk.ExecuteBlock("Empty");
        Host.Run(1);
        Assert.Equal("Well?", Line);
        Assert.True(Dialog.Object.Active);
        Tap();
        Host.Run(1);
        Assert.False(Dialog.Object.Active);
        Assert.Null(Scenes.Find<MenuDialog>());
    }

    [Fact]
    public void Another_conversation_takes_the_place_of_the_last_one()
    {
        talk.ExecuteBlock("Init");
        // Stopping acts on the flowcharts noted as last, so the talk has to be assigned first. Its
        // blocks are stopped and the dialogs reset before the new block starts, so that the old
        // line cannot hold up the new one.
        NarrativeAssets.AssignLastFlowchart(talk);
        Host.Run(0.2f);
        NarrativeAssets.StopAllBlocksInLastFlowcharts();
        NarrativeAssets.ResetAllActiveSayDialogs();
        talk.ExecuteBlock("One");
        Host.Run(0.1f);
        Assert.Equal(Localization.Get("Talk_Sport_AnswerOne"), Line);
    }

    /// <summary>
    /// A dollar sign refers to a variable of the flowchart and a percent sign to a text by its key,
    /// with or without a closing percent sign. An unknown name turns into square brackets if
    /// something else in the line was filled; if nothing was, the line comes back unchanged.
    /// </summary>
    [Theory]
    [InlineData("{$Personality} and {%Talk_Player}", "3 and boss")]
    [InlineData("{%Talk_Player%} or {$Nobody}", "boss or [$Nobody]")]
    [InlineData("{$Nobody}", "{$Nobody}")]
    [InlineData("a plain line", "a plain line")]
    public void References_in_lines_are_filled(string text, string expected) =>
        Assert.Equal(expected, SubstituteText.SubstituteVariables(text, talk));

    [Fact]
    public void A_line_has_variants_and_may_be_said_once_only()
    {
        // Fixes the draw so that 0.9 picks the second of two variants. The expected text keeps the
        // line break that ends a variant.
        Chance.Source = static () => 0.9;
        var say = new ZevraSay { storyText = "{-}one\n{-}two", showAlways = false, waitForClick = false };
        talk.AddBlock("Once", say);
        talk.ExecuteBlock("Once");
        Assert.Equal("two\n", Line);
        Tap();
        // Emptied by hand, so that any text written by the second run would show.
        Dialog.StoryText!.Text = "";
        talk.ExecuteBlock("Once");
        Host.Run(0.1f);
        Assert.Equal("", Line);
    }

    [Fact]
    public void Writers_may_have_signs_of_their_own()
    {
        AddToScene(new CustomTag { TagStartSymbol = "[[", TagEndSymbol = "]]", ReplaceTagStartWith = "<b>", ReplaceTagEndWith = "</b>" });
        talk.AddBlock("Loud", new ZevraSay { storyText = "A [[loud]] word" });
        talk.ExecuteBlock("Loud");
        // The writer's signs are exchanged in the text itself, before the dialog receives it.
        Assert.Equal("A <b>loud</b> word", Line);
    }

    [Fact]
    public void Dialogs_are_kept_by_key_until_the_academy_is_left()
    {
        // An unknown key yields a new, inactive dialog that is then kept under that key; other
        // keys get dialogs of their own.
        var own = NarrativeAssets.GetSayDialogue("Somebody")!;
        Assert.Equal(("SayDialog", false), (own.Name, own.Object.Active));
        Assert.Same(own, NarrativeAssets.GetSayDialogue("Somebody"));
        Assert.NotSame(own, NarrativeAssets.GetSayDialogue("Else"));
        var (flowchart, zuri) = (NarrativeAssets.GetActiveFlowchart("Idol"), NarrativeAssets.GetCharacter("Zuri"));
        // Cleaning drops the flowcharts, so the next request makes a new one, while characters
        // outlive it.
        NarrativeAssets.CleanSceneNarrativeAssets();
        Assert.NotSame(flowchart, NarrativeAssets.GetActiveFlowchart("Idol"));
        Assert.Same(zuri, NarrativeAssets.GetCharacter("Zuri"));
        Assert.Null(NarrativeAssets.GetActiveFlowchart("Nothing"));
    }

    [Fact]
    public void An_option_tells_how_it_was_chosen()
    {
        Dictionary<string, string>? told = null;
        // The event belongs to the type and not to one button, so the handler can be attached
        // before the option exists.
        MenuDialogButton.onButtonPress += (_, _, _, parameters) => told = parameters;
        var dialog = NarrativeAssets.GetMenuDialog("Shop")!;
        dialog.Object.Active = true;
        dialog.AddOption("Tea<price>5</price>", true, false, talk.FindBlock("Two"), parentBlock: talk.FindBlock("Init"));
        // The 75 seconds are reported as 15, as whole minutes are left out of TimeTaken. The price
        // is cut from the label and told separately as Cost.
        Host.LocalNow = Host.LocalNow.AddSeconds(75);
        Host.Step();
        dialog.Buttons[0].Click();
        Assert.Equal(("Tea", "5", "15", "Two"), (told!["ResponseText"], told["Cost"], told["TimeTaken"], told["TargetBlock"]));
    }
}
