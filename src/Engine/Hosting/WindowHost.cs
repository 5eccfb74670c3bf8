using System.Diagnostics;
using System.Numerics;
using SkiaSharp;
using static SDL.SDL3;

namespace Encore.Engine;

/// <summary>Runs the game in a window, for as long as the player keeps it open.</summary>
public sealed partial class WindowHost : IPlatform, IDisposable
{
    private const int UnfocusedFrameRate = 30;

    private readonly GameDefinition game;
    private readonly GameWindow window;
    private readonly GraphicsDevice graphics;
    private readonly WindowEvents events;
    private readonly FramePacer pacer = new();
    private readonly Action<Painter> draw;
    private SKSizeI pixelSize;
    private long lastFrame;
    private volatile bool isEnding;
    private bool isInFrame;

    internal WindowHost(GameDefinition game, WindowOptions options)
    {
        this.game = game;
        window = new GameWindow(game.Title, null, options);
        graphics = new GraphicsDevice(window.Surface.Gpu);
        events = new WindowEvents(window, Quit);
        draw = painter => FrameRenderer.Current.Draw(painter, ScreenSize);
        World.Reset();
        Assets.Reset();
        Device.Platform = this;
        Measure();
    }

    /// <summary>Shows the first scene and plays until the game or the player ends it.</summary>
    internal void Play()
    {
        game.Declare();
        Scenes.Load(0);
        window.Show();
        lastFrame = Stopwatch.GetTimestamp();
        Step();
        // The player sees something by now; the rest may take its time.
        AudioSystem.Current.OpenDevice();
        LoadIcon();
        using (new ResizeWatch(Step))
        {
            while (!isEnding) StepInTime();
        }
        App.RaiseQuit();
        AudioSystem.Current.CloseDevice();
    }

    public void Quit() => isEnding = true;

    public void Dispose()
    {
        AudioSystem.Current.CloseDevice();
        graphics.Dispose();
        window.Dispose();
    }

    private void StepInTime()
    {
        if (!window.IsVisible)
        {
            App.SetPaused(true);
            events.Wait(atMostMilliseconds: 1000);
            lastFrame = Stopwatch.GetTimestamp();
            return;
        }
        App.SetPaused(false);
        SDL_DelayNS((ulong)(pacer.Wait(Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency, FrameRate) * 1e9));
        events.Pump();
        if (!isEnding) Step();
    }

    private float FrameRate
    {
        get
        {
            if (!App.HasFocus) return Math.Min(UnfocusedFrameRate, Time.TargetFrameRate);
            // Where the screen itself keeps about that rate, it sets the pace: two clocks that nearly agree drop frames.
            var refresh = window.RefreshRate;
            return Math.Abs(refresh - Time.TargetFrameRate) < Time.TargetFrameRate * 0.05f ? refresh * 1.1f : Time.TargetFrameRate;
        }
    }

    private void Step()
    {
        // A message box of the system lets the window redraw itself in the middle of a frame.
        if (isInFrame) return;
        isInFrame = true;
        var now = Stopwatch.GetTimestamp();
        var seconds = (float)((now - lastFrame) / (double)Stopwatch.Frequency);
        lastFrame = now;

        Measure();
        World.Current.Update(seconds);
        graphics.Draw(window.Surface.Begin(pixelSize), draw);
        window.Surface.Present();
        World.Current.EndFrame();
        // Looking for a loudspeaker takes a moment: the player sees the first picture before.
        if (Time.Frame == 1) AudioSystem.Current.OpenDevice();
        isInFrame = false;
    }

    /// <summary>The whole frame sees one size of the window.</summary>
    private void Measure()
    {
        pixelSize = window.PixelSize;
        graphics.Density = Canvas.PixelsPerUnit;
    }

    private void LoadIcon() => Task.Run(() =>
    {
        const int Size = 128;
        if (Pictures.Find(game.Icon) is not { Source: { } source } picture) return;
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(Size / Math.Max(picture.Size.X, picture.Size.Y));
        source.Paint(surface.Canvas);
        var pixels = Pixels.Read(surface);
        MainThread.Post(() => window.SetIcon(pixels));
    });
}
