using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;
using static SDL.SDL3;

namespace Encore.Engine;

/// <summary>Runs the game in a window, for as long as the player keeps it open.</summary>
public sealed partial class WindowHost : IPlatform, IDisposable
{
    private const int UnfocusedFrameRate = 30;

    private readonly GameDefinition game;
    private readonly GameWindow window;
    private readonly WindowEvents events;
    private readonly FramePacer pacer = new();
    private long lastFrame;
    private volatile bool isEnding;
    private bool isInFrame;

    internal WindowHost(GameDefinition game, WindowOptions options)
    {
        this.game = game;
        window = new GameWindow(game.Title, null, options);
        events = new WindowEvents(window, Quit);
        World.Reset();
        Assets.Reset();
        Device.Platform = this;
    }

    /// <summary>Shows the first scene and plays until the game or the player ends it.</summary>
    internal void Play()
    {
        game.Declare();
        Scenes.Load(0);
        window.Show();
        using var resizing = new ResizeWatch(Step);
        lastFrame = Stopwatch.GetTimestamp();
        while (!isEnding)
        {
            if (window.IsVisible)
            {
                SDL_DelayNS((ulong)(pacer.Wait(Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency, FrameRate) * 1e9));
                events.Pump();
                if (!isEnding) Step();
            }
            else
            {
                App.SetPaused(true);
                events.Wait(atMostMilliseconds: 1000);
                lastFrame = Stopwatch.GetTimestamp();
            }
        }
        App.RaiseQuit();
    }

    public void Quit() => isEnding = true;

    public void Dispose() => window.Dispose();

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

    private static void Draw(SKCanvas canvas, SKSizeI size)
    {
        using var colors = SKShader.CreateLinearGradient(default, new SKPoint(0, size.Height), [new SKColor(0xFF2F1B66), new SKColor(0xFFE0639B)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = colors };
        canvas.DrawPaint(paint);
    }

    private void Step()
    {
        if (isInFrame) return;
        isInFrame = true;
        App.SetPaused(false);
        var now = Stopwatch.GetTimestamp();
        var seconds = (float)((now - lastFrame) / (double)Stopwatch.Frequency);
        lastFrame = now;

        World.Current.Update(seconds);
        Draw(window.Surface.Begin(window.PixelSize), window.PixelSize);
        window.Surface.Present();
        World.Current.EndFrame();
        isInFrame = false;
    }
}
