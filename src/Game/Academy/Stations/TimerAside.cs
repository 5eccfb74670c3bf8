using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Moves a countdown aside for the one over a neighbour, so that both can be read and tapped.
/// Lengths are interface units, as countdowns keep their size on the screen.
/// </summary>
internal sealed class TimerAside : Component
{
    /// <summary>Who makes room for one neighbour comes nearer to the next, so that all look around again.</summary>
    private const int Rounds = 8;

    private static readonly List<TimerAside> All = [];
    private static SignOrder order;

    /// <summary>Where it is now, and how far the last look around sends it.</summary>
    private float shift, way;

    public required InteractionTimer Timer { get; init; }

    private Vector2 Tip => Timer.Object.WorldPosition.AsVector2() / ScreenSized.UnitsPerPixel + new Vector2(Timer.Aside, 0);

    /// <summary>Whether a countdown comes nearer than some margin to a point, both in units of the world.</summary>
    public static bool Covers(Vector2 point, float margin = 0)
    {
        foreach (var timer in All)
            if (timer.Timer.IsShown && Vector2.Distance(point / ScreenSized.UnitsPerPixel, timer.Tip + TimerScreen.Middle) < TimerScreen.Radius + margin / ScreenSized.UnitsPerPixel) return true;
        return false;
    }

    protected override void OnEnable() => All.Add(this);

    protected override void OnDisable() => All.Remove(this);

    protected override void OnLateUpdate()
    {
        if (All[0] == this && order.IsStale(Standing())) Arrange();
        if (shift == Timer.Aside) return;
        shift = BubbleLook.Toward(shift, Timer.Aside);
        Object.Layout!.Position = new Vector2(shift, 0);
    }

    /// <summary>Changes with the zoom, the countdowns on show and the places of their idols, whose heads may bob.</summary>
    private static int Standing()
    {
        var hash = new HashCode();
        hash.Add(ScreenSized.UnitsPerPixel);
        foreach (var timer in All) hash.Add((timer.Object.Id, timer.Timer.IsShown, timer.Timer.Object.Parent!.WorldPosition));
        return hash.ToHashCode();
    }

    private static void Arrange()
    {
        foreach (var timer in All) timer.Timer.Aside = 0;
        for (var round = 0; round < Rounds; round++)
        {
            foreach (var timer in All) timer.LookAround();
            foreach (var timer in All) timer.Timer.Aside += timer.way;
        }
        foreach (var timer in All)
        {
            timer.Timer.VideoSide = timer.IsFree(1) ? 1 : timer.IsFree(-1) ? -1 : 0;
            timer.Timer.videoButton?.Layout = TimerScreen.VideoPlace(timer.Timer.VideoSide);
        }
    }

    private void LookAround()
    {
        way = 0;
        foreach (var other in All)
            if (other != this && other.Timer.IsShown) way += BubbleCrowd.Yield(Tip - other.Tip, TimerScreen.Radius, Object.Id > other.Object.Id);
    }

    /// <summary>Whether the button for the video would lie on no neighbour there.</summary>
    private bool IsFree(int side)
    {
        var button = Tip + TimerScreen.VideoMiddle(side);
        foreach (var other in All)
            if (other != this && other.Timer.IsShown && Vector2.Distance(button, other.Tip + TimerScreen.Middle) < TimerScreen.Radius + TimerScreen.VideoRadius) return false;
        return true;
    }
}
