namespace Encore.Game.Tests;

public sealed class SessionTests : AcademyRun
{
    private readonly SessionManager session = new();
    private int ended;

    private void Begin()
    {
        AddToScene(session);
        session.onSessionEnd += () => ended++;
        Host.Step();
    }

    private void ComeBackAfter(int minutes)
    {
        Host.Focused = false;
        Host.LocalNow = Host.LocalNow.AddMinutes(minutes);
        Host.Focused = true;
    }

    [Fact]
    public void A_session_ends_when_the_player_comes_back_after_more_than_half_an_hour()
    {
        Begin();
        Assert.Equal(1, ended);
        session.currentUses = 3;
        ComeBackAfter(30);
        Assert.Equal(1, ended);
        Assert.Equal(3, session.currentUses);
        ComeBackAfter(31);
        Assert.Equal(2, ended);
        Assert.Equal(0, session.currentUses);
    }

    [Fact]
    public void It_ends_for_a_player_who_looks_elsewhere_while_the_game_starts()
    {
        session.TimeOfExit = NTimeManager.CurrentTime.AddHours(-1);
        Host.Focused = false;
        Begin();
        Host.Focused = true;
        Assert.Equal(1, ended);
    }

    [Fact]
    public void It_can_be_measured_from_its_start()
    {
        session.UseFromStart = true;
        Begin();
        for (var i = 0; i < 3; i++) ComeBackAfter(10);
        Assert.Equal(1, ended);
        ComeBackAfter(1);
        Assert.Equal(2, ended);
    }
}
