using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>A save in which one value is such as no play brings about. It costs the player that value at most.</summary>
public sealed class WrongValueTests : IDisposable
{
    private readonly Computer computer = new();

    public WrongValueTests() =>
        File.Copy(Path.Combine(AppContext.BaseDirectory, "Saves", "second-week.preferences"), Path.Combine(computer.Folder, "preferences"));

    public void Dispose() => computer.Dispose();

    /// <summary>She was on stage, and is still if nobody has taken that concert's reward meanwhile.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void An_idol_whom_only_a_newer_version_knows_comes_back_with_it(bool isConcertOver)
    {
        foreach (var (before, after, idols) in ((string, string, int)[])[("\"id\":300007", "\"id\":299999", 4), ("\"id\":299999", "\"id\":300007", 5)])
        {
            var host = computer.Start(inAcademy: true, prepare: () =>
            {
                computer.Host.LocalNow = new DateTime(2025, 6, 10, 10, 30, 0);
                var saved = SaveManager.GetPersistentVariableBase(SaveVariables.Idols)!;
                saved.Value = saved.Value.Replace(before, after, StringComparison.Ordinal);
            });
            Assert.Equal(idols, ZTGameManager.UserIdolsManager.MyIdols.Count);
            if (idols == 4 && isConcertOver) ZTGameManager.ConcertManager.OnConcertButton();
            host.Run(3);
            Assert.Equal(isConcertOver ? 0 : idols - 3, ZTGameManager.UserIdolsManager.MyIdols.Count(static idol => idol.isInConcert));
            host.AssertNoErrors();
        }
    }

    /// <summary>The concert there goes on, and pays once that version is back.</summary>
    [Fact]
    public void Idols_at_a_venue_that_only_a_newer_version_knows_come_home()
    {
        foreach (var (before, after) in ((string, string)[])[("\"Hall\"", "\"Arena\""), ("\"Arena\"", "\"Hall\"")])
        {
            Start(saved =>
            {
                Assert.Contains(before, saved);
                return saved.Replace(before, after, StringComparison.Ordinal);
            }, SaveVariables.Idols, SaveVariables.Concerts);
            AssertAllAreHome();
        }
        Assert.NotEmpty(ConcertManager.OnStage(ZTGameManager.ConcertManager.concertDatas.Find(static venue => venue.ID == "Hall")!));
    }

    [Fact]
    public void Idols_come_home_from_a_concert_whose_record_is_lost()
    {
        Start(static _ => "{\"concerts\":[{", SaveVariables.Concerts);
        AssertAllAreHome();
        Assert.All(ZTGameManager.ConcertManager.concertDatas, static venue => Assert.Empty(ConcertManager.OnStage(venue)));
    }

    [Fact]
    public void Idols_of_an_academy_that_only_a_newer_version_knows_move_in_here()
    {
        Start(static saved =>
        {
            Assert.Contains("\"campus\"", saved);
            return saved.Replace("\"campus\"", "\"summit\"", StringComparison.Ordinal);
        }, SaveVariables.Idols);
        Assert.All(ZTGameManager.UserIdolsManager.MyIdols.Where(static idol => !idol.isInConcert), static idol => Assert.Equal("campus", idol.vizevazID));
        Assert.Equal(3, ZTGameManager.UserIdolsManager.Idols.Count());
    }

    private void Start(Func<string, string> change, params string[] variables) => computer.Start(inAcademy: true, prepare: () =>
    {
        computer.Host.LocalNow = new DateTime(2025, 6, 10, 10, 13, 45);
        foreach (var variable in variables.Select(SaveManager.GetPersistentVariableBase)) variable!.Value = change(variable.Value);
    }).Run(3);

    private static void AssertAllAreHome() =>
        Assert.All(ZTGameManager.UserIdolsManager.MyIdols, static idol => Assert.Equal((true, false), (idol.isAtHome, idol.isInConcert)));

    /// <summary>Its room was never furnished, and the academy never opened.</summary>
    [Theory]
    [InlineData("999"), InlineData("2147483647")]
    public void A_wall_piece_that_hangs_on_no_wall_is_put_away(string height)
    {
        computer.Start(inAcademy: true, prepare: () =>
        {
            var saved = SaveManager.GetPersistentVariableBase("Rooms:Layout_3003")!;
            saved.Value = saved.Value.Replace("\"y\":14.5", $"\"y\":{height}", StringComparison.Ordinal);
        });
        Assert.Equal(33, Scenes.FindAll<PlaceableDecorationItemController>().Count);
    }

    [Theory]
    [InlineData("Academy:Idols", "\"level\":", "\"level\":-7,\"was\":")]
    [InlineData("Academy:Idols", "\"level\":", "\"level\":2147483647,\"was\":")]
    [InlineData("Academy:Idols", "\"loveLevel\":", "\"loveLevel\":-7,\"was\":")]
    [InlineData("Academy:Idols", "\"id\":300007", "\"id\":7", 4)]
    [InlineData("Academy:Idols", "\"isInConcert\":false", "\"isInConcert\":true")]
    [InlineData("Academy:Idols", "\"dateBussyStr\":\"2025", "\"dateBussyStr\":\"9999")]
    [InlineData("Quests:TrackedQuests", "\"id\":", "\"id\":-7,\"was\":")]
    [InlineData("Quests:TrackedQuests", "\"goal\":", "\"goal\":-7,\"was\":")]
    [InlineData("Concerts:Current", "", "-7")]
    [InlineData("DailyRewards:DaysClaimed", "", "-7")]
    [InlineData("DailyRewards:DaysClaimed", "", "2147483647")]
    [InlineData("ProgressPass:PassLevel", "", "-7")]
    [InlineData("User:Fame", "", "-7")]
    public void The_academy_opens_and_goes_on(string variable, string right, string wrong, int idols = 5)
    {
        var host = computer.Start(inAcademy: true, prepare: () =>
        {
            computer.Host.LocalNow = new DateTime(2025, 6, 10, 10, 13, 45);
            var saved = SaveManager.GetPersistentVariableBase(variable)!;
            saved.Value = right.Length > 0 ? saved.Value.Replace(right, wrong, StringComparison.Ordinal) : wrong;
        });
        Assert.Equal(idols, ZTGameManager.UserIdolsManager.MyIdols.Count);
        host.Run(5);
        foreach (var open in (Action[])[ZTGameManager.DailyRewardManager.ShowDailyReward, ZTGameManager.MainHud.OpenProgressPassPopup, OpenIdol])
        {
            Zevra.PopUp!.CloseAll();
            host.Run(1);
            open();
            host.Run(1);
        }
        ZTGameManager.ConcertManager.ConcertFinished();
        host.LocalNow = host.LocalNow.AddMinutes(15);
        host.Run(1);
        Assert.All(ZTGameManager.UserIdolsManager.MyIdols, static idol => Assert.True(idol.DateBussy < NTimeManager.CurrentTime && (!idol.isInConcert || idol.concertStageId.Length > 0)));
        host.AssertNoErrors();

        static void OpenIdol()
        {
            var idol = ZTGameManager.UserIdolsManager.MyIdols[0];
            ZTGameManager.MainHud.CallModalPopupWithName<RiroPopup>("Riro_popup")!.SetData(idol, idol.Entry);
        }
    }
}
