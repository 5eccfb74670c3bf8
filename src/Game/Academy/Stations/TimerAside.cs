using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Moves a countdown aside for the one over a neighbour, so that both can be read and tapped.
/// Lengths are interface units, as countdowns keep their size on the screen.
/// </summary>
internal sealed class TimerAside : Component
{
    private static readonly List<TimerAside> All = [];
    private static int arrangedFor;

    private float shift;

    public required InteractionTimer Timer { get; init; }

    private Vector2 Tip => Timer.Object.WorldPosition.AsVector2() / ScreenSized.UnitsPerPixel;

    protected override void OnEnable() => All.Add(this);

    protected override void OnDisable() => All.Remove(this);

    protected override void OnLateUpdate()
    {
        if (All[0] == this && Standing() is var now && now != arrangedFor)
        {
            arrangedFor = now;
            foreach (var timer in All) timer.MakeRoom();
        }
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

    private void MakeRoom()
    {
        var way = 0f;
        foreach (var other in All)
            if (other != this && other.Timer.IsShown) way += BubbleCrowd.Yield(Tip - other.Tip, TimerScreen.Radius, Object.Id > other.Object.Id);
        Timer.Aside = way;
        // On its usual side, the button would lie on the neighbour's countdown.
        Timer.videoButton?.Layout = TimerScreen.VideoPlace(isLeft: way < 0);
    }
}
