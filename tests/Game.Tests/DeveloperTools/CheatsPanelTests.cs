/*
 * Drives the cheats panel as a developer would, clicking, typing and stepping frames on a headless
 * host, then reads texts and game state back. The constructor builds the scene and leaves the
 * panel open, so each test starts from there. Tests of single cheats go through Unfold, which
 * leads from a cheat's name to its opened row. What a cheat or section reports is read from the
 * panel's one result line through Result.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class CheatsPanelTests : GameRun
{
    private readonly CheatsController panel;

    public CheatsPanelTests()
    {
        // The order counts: the declared objects must be in the scene before the button is asked
        // for, and a frame must pass before OpenPanel looks for that button to click it.
        foreach (var framework in ZevraObjects.Declare()) Scenes.Current.Add(framework);
        CheatsManager.KeepButton(true);
        Host.Step();
        panel = Host.OpenPanel();
    }

    private string Result => panel.resultText.Text;

    protected override void Declare() => CheatSystemUtility.Declare<SampleCheats>();

    /// <summary>
    /// Lets six frames of 0.1 seconds pass after the click, so the next line sees what the click
    /// has led to.
    /// </summary>
    private void Click(Component control)
    {
        Host.Click(control.Object);
        Host.Run(0.6f, frame: 0.1f);
    }

    /// <summary>
    /// Narrows the methods section down to one cheat and opens its row. Assert.Single holds twice,
    /// so the text must leave just one class button and one row; a cheat whose name matches several
    /// would fail here.
    /// </summary>
    private MethodUIElement Unfold(string cheat)
    {
        var section = panel.Show<GodModeMethodsCheatsUISection>();
        section.filterText.Enter(cheat.ToLowerInvariant());
        Host.Step();
        Click(Assert.Single(section.methodsContent.GetAllInChildren<Button>()));
        var row = Assert.Single(Scenes.FindAll<MethodUIElement>());
        Click(row.head);
        return row;
    }

    [Fact]
    public void A_cheat_runs_with_what_was_typed_and_not_before_all_of_it_is_valid()
    {
        var row = Unfold("TakeAll");
        Assert.Equal(["", "False", "0", "0", "0", ""], row.Parameters.Select(static input => input.GetStringValue()));
        // The second parameter is a switch, so its text stays blank and its value is set below.
        // The fourth text, 99999999999, is beyond the range of an int and keeps the first submit
        // from running the cheat.
        foreach (var (input, text) in row.Parameters.Zip(["a", "", "-1.5", "99999999999", "2e3", "2024-02-29 13:05"])) input.noBoolParameter.Text = text;
        row.Parameters[1].boolParameter.On = true;

        row.Apply.OnSubmit();
        Assert.False(Host.HasLogged("Took"));
        row.Parameters[3].noBoolParameter.Text = "-4";
        row.Apply.OnSubmit();

        Assert.True(Host.HasLogged("Took a|True|-1.5|-4|2000|2024-02-29 13:05:00"));
        // After a run the inputs are back at their defaults, so -4 reads as 0 again.
        Assert.Equal(("0", "Cheat Result: "), (row.Parameters[3].GetStringValue(), Result));
    }

    [Fact]
    public void A_failure_shows_on_the_result_line_until_the_section_changes()
    {
        Click(Unfold("Fails").Apply);
        // The exception's message is escaped, so its tags are shown as text and do not style the
        // line.
        Assert.Equal("Cheat Result: Fail failed: " + TextTags.Escape("<b>broken</b>"), Result);

        panel.Show<TimeCheatsUISection>();
        Assert.Equal("Cheat Result: ", Result);
        Assert.Equal(-1, panel.Show<GodModeMethodsCheatsUISection>().OnClass);
    }

    [Fact]
    public void Without_an_academy_its_cheats_say_so()
    {
        var row = Unfold("AddCoins");
        row.Parameters[0].noBoolParameter.Text = "5";
        // Taken before the click to prove that the refused cheat left the saved coins alone.
        var save = SaveManager.GetPersistentVariable(SaveVariables.Coins, 0);

        Click(row.Apply);

        Assert.Equal(("Cheat Result: This cheat works only in the academy.", save), (Result, SaveManager.GetPersistentVariable(SaveVariables.Coins, 0)));
    }

    /// <summary>
    /// Blank counts as zero, and days and hours are added: 1 day and -30 hours give 24 - 30 = -6.
    /// Null stands for a refusal, after which the 5 hours set before still hold. 4000000 days would
    /// lead past the year 9999, the end of DateTime.
    /// </summary>
    [Theory]
    [InlineData("", "", 0)]
    [InlineData("1", "-30", -6)]
    [InlineData("-", "1", null)]
    [InlineData("4000000", "", null)]
    [InlineData("-2147483648", "-2147483648", null)]
    public void An_offset_replaces_the_one_before_unless_the_clock_could_not_bear_it(string days, string hours, int? offset)
    {
        var time = panel.Show<TimeCheatsUISection>();
        // The section's first frame sets the offset back to zero, so the 5 hours are set only
        // after it.
        Host.Step();
        GameClock.TryShift(5);
        Click(time.daysInputField);
        Host.Type(days);
        Click(time.hoursInputField);
        Host.Type(hours);

        Click(time.overwriteTimeButton);

        Assert.Equal(TimeSpan.FromHours(offset ?? 5), NTimeManager.OverwrittenTime);
        Assert.Equal(offset is null ? "Cheat Result: " : "Cheat Result: Time Overwritten", Result);
        Assert.StartsWith(offset switch { 0 => "Overwritten: 02/06/2025 10:00 AM", -6 => "Overwritten: 02/06/2025 04:00 AM", _ => "Overwritten: 02/06/2025 03:00 PM" }, time.overwrittenTimeText.Text);
    }

    [Fact]
    public void The_last_section_is_chosen_without_scrolling()
    {
        Click(panel.sectionsDropdown);
        Click(Scenes.Find("Drop-down list")!.GetAllInChildren<Button>()[^1]);

        Assert.Equal("Test scenes", panel.lastOpenedSection!.name);
    }

    [Fact]
    public void The_panel_opens_again_as_it_was_left()
    {
        GameClock.TryShift(5);
        var time = panel.Show<TimeCheatsUISection>();
        Host.Step();
        Assert.Equal(TimeSpan.Zero, NTimeManager.OverwrittenTime);
        // Set after the section's first frame, so these 2 hours must still stand when the panel is
        // opened again.
        GameClock.TryShift(2);

        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.Equal(100, Zevra.PopUp!.Get<Canvas>()!.SortingOrder);

        Assert.Same(time, Host.OpenPanel().lastOpenedSection);
        Assert.Equal(TimeSpan.FromHours(2), NTimeManager.OverwrittenTime);
        Click(panel.ShowOnMenu!);
        Assert.False(Preferences.Has(CheatsManager.MenuKey) || Zevra.CheatsManager!.menu.IsAlive());
    }

    [Fact]
    public void Closing_all_popups_takes_the_panel_from_under_its_dialog()
    {
        ZevraframeworkCheats.OpenCCPAPopup();
        Host.Run(1);

        ZevraframeworkCheats.OpenCheatsPopup();
        Host.Run(1);
        // The panel was open beneath the dialog already. Asking for it again leaves one popup on
        // the stack, not a second panel.
        Assert.Equal((1, true), (Zevra.PopUp!.NavigationStackCount, panel.Object.ActiveInHierarchy));

        Pickers.PickTime(1, 2, static (_, _) => { });
        Zevra.PopUp.CloseAll();
        Host.Run(1);
        Assert.False(panel.Object.ActiveInHierarchy);
    }

    [Fact]
    public void A_picker_gives_only_days_that_exist()
    {
        DateTime? picked = null;
        // One month on from 31 January 2024 the day becomes 29 February. 2023 has no such day, so
        // accepting gives nothing and the picker stays; 2028 has it. The 9 o'clock is dropped from
        // the answer.
        Pickers.PickDate(new DateTime(2024, 1, 31, 9, 0, 0), date => picked = date);
        Host.Run(1);
        var picker = Assert.IsType<Pickers>(Zevra.PopUp!.Top);
        var year = picker.row.Find("Year")!.GetInChildren<TextField>()!;

        Click(picker.row.Find("Month/More")!.Get<Button>()!);
        year.Enter("2023");
        Click(picker._acceptButton!);
        Assert.Null(picked);
        year.Enter("2028");
        Click(picker._acceptButton!);

        Assert.Equal(new DateTime(2028, 2, 29), picked);
        Assert.IsType<CheatsPopup>(Zevra.PopUp.Top);
    }

    [Fact]
    public void A_notices_answer_may_bring_the_next_notice()
    {
        panel.lastOpenedSection!.Object.Children.Add(WarningLogic.Declare(out var warning));
        warning.SetTexts("Really?", "Yes", "No");
        // The callback shows the next notice while the first is still being answered, so closing
        // the first must not hide the second.
        warning.SetCallBacks(() => warning.Show("Done", "OK"), null);
        warning.ShowWarning();
        Host.Step();

        Click(warning.yes);
        Assert.Equal(("Done", true, false), (warning.message.Text, warning.Object.Active, warning.no.Object.Active));
        Click(warning.yes);
        Assert.False(warning.Object.Active);
    }

    [Fact]
    public void The_overlay_marks_each_finger_and_the_pressed_mouse_and_outlives_the_scene()
    {
        ZevraframeworkCheats.ShowPointers(withCross: true);
        // The scene is changed while the overlay is on, so the markers below prove that it lives
        // on.
        Scenes.Load("stage");
        Host.Run(0.2f);
        Host.PressTouch(7, new(100, 540));
        Host.PressTouch(8, new(1000, 1000));
        Host.Run(1);
        // Positions count from the middle of the 1920 x 1080 screen: 100 - 960 = -860 and 540 -
        // 540 = 0.
        Assert.Equal(["-860 X 0", "40 X 460"], Markers().Select(static marker => marker.Text.Text));
        Assert.True(Markers().TrueForAll(static marker => marker.Line.Object.Active));
        Assert.Matches(@"^1920 x 1080 @ 60Hz \d\d\.\d FPS$", PointerInput.Instance.txtFps!.Text);

        Host.ReleaseTouch(7, new(100, 540));
        Host.ReleaseTouch(8, new(1000, 1000));
        Host.Run(0.3f);
        Assert.Empty(Markers());

        PointerInput.SetActive(true, OnlyPointers: true);
        Host.MovePointer(new System.Numerics.Vector2(5, 5));
        Host.PressPointer();
        Host.Run(0.1f);
        Assert.False(Assert.Single(Markers()).Line.Object.Active);

        static List<TouchPoint> Markers() => Scenes.FindAll<TouchPoint>().FindAll(static marker => marker.CanvasG.Alpha > 0);
    }

    /// <summary>
    /// A full day moves into the day part, 1.00:00:00. 2000000000 hours are more than a TimeSpan
    /// holds, so the clock stays unshifted.
    /// </summary>
    [Theory]
    [InlineData("5", "2025/06/02 15:00:00 (+05:00:00)")]
    [InlineData("24", "2025/06/03 10:00:00 (1.00:00:00)")]
    [InlineData("-3", "2025/06/02 07:00:00 (-03:00:00)")]
    [InlineData("2000000000", "2025/06/02 10:00:00 (00:00:00)")]
    public void The_clock_line_shows_its_offset(string hours, string line)
    {
        Host.LocalNow = new DateTime(2025, 6, 2, 10, 0, 0);
        Scenes.Current.Add(TimeDebug.Declare().Part(out TimeDebug clock));
        clock.OverwritenHours!.Text = hours;

        clock.OverwriteHours();
        Host.Run(0.1f);

        Assert.Equal(line, clock.DateTimeUI!.Text);
    }
}
