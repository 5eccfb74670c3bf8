namespace Encore.Game;

public static class TimeUtils
{
    public static bool TimeHasPassed(DateTime date) => date <= NTimeManager.CurrentTime;
}
