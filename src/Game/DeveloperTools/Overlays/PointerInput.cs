/*
 * Draws a tester's overlay above the interface, built the first time SetActive is called. While it
 * is shown, each update counts the frame for the rate and then moves one marker to each pressed
 * finger, or to the held mouse when there is no touch. Lines and fingers run side by side: the
 * marker at a place belongs to the finger noted at the same place, so both must grow together.
 * Markers that are let go stay in the list and are used again.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The overlay for testers: the window's size and the frame rate, and a marker for each finger and for the pressed mouse.</summary>
public sealed class PointerInput : LastingSingleton<PointerInput>
{
    private const int Mouse = -1;

    /// <summary>
    /// Refreshes per second, not a length in seconds: 4 lets the text change about every 0.25 s.
    /// </summary>
    public float updateRateSeconds = 4;
    public bool OnlyPointers;

    private readonly Color[] crossColors =
        [Color.Black, new(0, 0, 1), new(0, 1, 1), new(0.5f, 0.5f, 0.5f), new(0, 1, 0), new(0.5f, 0.5f, 0.5f), new(1, 0, 1), new(1, 0, 0), Color.White, new(1, 0.92156863f, 0.015686275f)];

    private readonly List<TouchPoint> Lines = [];

    /// <summary>Whom the marker at the same place follows; null while it is free.</summary>
    private readonly List<int?> fingers = [];

    /// <summary>
    /// Refilled in each update while the overlay is shown.
    /// </summary>
    private readonly List<(int Finger, Vector2 Position)> pressed = [];
    private SceneObject? overlay;
    private int frameCount;
    private float dt;

    public static bool IsShown => Instance.overlay is { Active: true };

    public Label? txtFps { get; private set; }

    public float fps { get; private set; }

    /// <param name="Status">Shown or hidden.</param>
    /// <param name="OnlyPointers">Dots without cross and coordinates.</param>
    public static void SetActive(bool Status, bool OnlyPointers)
    {
        Log.Info($"{nameof(PointerInput)}: {Status}");
        Instance.OnlyPointers = OnlyPointers;
        (Instance.overlay ??= Instance.MakeOverlay()).Active = Status;
        // Needs the label that MakeOverlay creates, so it comes last. The size shows at once
        // instead of waiting for the first period; the rate is the last one measured, 0 at the
        // start.
        Instance.ShowRate();
    }

    protected override void OnUpdate()
    {
        if (overlay is not { Active: true }) return;
        CountFrame();
        FollowPointers();
    }

    private SceneObject MakeOverlay()
    {
        var line = new SceneObject("Rate") { Layout = Place.Top(0, 0, 40) }
            .With(new Panel { Tint = Palette.Ink.WithAlpha(0.8f), CornerRadius = 12 }, new Row { FitsWidth = true, Padding = new(16, 0, 16, 0) })
            .With(Kit.Text("", TextStyles.Small with { Color = Color.White }).Part(out Label label));
        txtFps = label;
        var made = new SceneObject("Pointers").With(new Canvas { SortingLayer = "OverUI", SortingOrder = 31000 }, new CanvasGroup { BlocksPointer = false }).With(line);
        Object.Children.Add(made);
        return made;
    }

    private void CountFrame()
    {
        frameCount++;
        dt += Time.RealDelta;
        if (dt <= 1 / updateRateSeconds) return;
        fps = frameCount / dt;
        frameCount = 0;
        // Only one period is taken off, so what ran over counts towards the next one: of 0.27 s,
        // 0.02 s stay.
        dt -= 1 / updateRateSeconds;
        ShowRate();
    }

    private void ShowRate() =>
        txtFps!.Text = string.Create(SaveCulture.Instance, $"{Device.ScreenWidth:0} x {Device.ScreenHeight:0} @ {Device.RefreshRate}Hz {Math.Round(fps, 1):0.0} FPS");

    private void FollowPointers()
    {
        pressed.Clear();
        for (var i = 0; i < Input.Touches.Count; i++) pressed.Add((Input.Touches[i].Finger, Input.Touches[i].Position));
        // The first finger is also the game's single pointer.
        if (pressed.Count == 0 && Input.PointerHeld) pressed.Add((Mouse, Input.PointerPosition));

        // Markers are freed before any is handed out, so a finger that lands in this frame can
        // take over one that was just let go.
        for (var i = 0; i < fingers.Count; i++)
        {
            if (fingers[i] is not { } finger || IsPressed(finger)) continue;
            fingers[i] = null;
            Lines[i].Desapair();
        }
        // SetPoint wants half the canvas, and the position is brought from pixels to canvas units
        // to match.
        var half = Canvas.WindowSize / 2;
        foreach (var (finger, position) in pressed) MarkerOf(finger).SetPoint(half.X, half.Y, position / Canvas.PixelsPerUnit, OnlyPointers);
    }

    private bool IsPressed(int finger)
    {
        foreach (var pointer in pressed)
            if (pointer.Finger == finger) return true;
        return false;
    }

    /// <summary>
    /// Prefers the finger's own marker, then the first free one, and makes a new one only when all
    /// are taken. With fingers 0 and 1 down the list is [0, 1]; when 0 lifts it is [null, 1], and a
    /// new finger 5 gets the first place and its colour.
    /// </summary>
    private TouchPoint MarkerOf(int finger)
    {
        var index = fingers.IndexOf(finger) is >= 0 and var own ? own : fingers.IndexOf(null);
        if (index < 0)
        {
            index = Lines.Count;
            overlay!.Children.Add(TouchPoint.Declare().Part(out TouchPoint marker));
            // The ten colours go round: the eleventh marker is black like the first.
            marker.SetCrossColor(crossColors[index % crossColors.Length]);
            Lines.Add(marker);
            fingers.Add(null);
        }
        fingers[index] = finger;
        return Lines[index];
    }
}
