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
    private readonly Installation installation;
    private readonly GameWindow window;
    private readonly GraphicsDevice graphics;
    private readonly WindowEvents events;
    private readonly FramePacer pacer = new();
    private readonly Action<Painter> draw;
    private readonly Task beginning;
    private SKSizeI pixelSize;
    private long lastFrame;
    private volatile bool isEnding;

    /// <summary>A message of the system is open, and no frame comes before it is answered. Everything is saved.</summary>
    private volatile bool isHeldUp;
    private bool isInFrame;

    private WindowHost(GameDefinition game, WindowOptions options, Installation installation)
    {
        this.game = game;
        this.installation = installation;
        World.Reset();
        App.IsDeveloperRun = options.Developer;
        Assets.Reset();
        Device.Platform = this;
        var place = installation.Window = options.Size is { } size ? new WindowPlace { Width = size.Width, Height = size.Height }
            : installation.Window.IsKnown ? installation.Window
            : WindowPlace.First();

        // Workers paint the cover, declare the game and prepare its first scene while the window opens, which takes about as long.
        pixelSize = new SKSizeI(place.Width, place.Height);
        graphics = new GraphicsDevice { Density = Canvas.PixelsPerUnit };
        Pictures.Prepare(game.Cover.Length > 0 ? [game.Cover] : []);
        beginning = Task.Run(() =>
        {
            game.Declare();
            Scenes.Load(0);
        });

        window = new GameWindow(game.Title, place, options.Software);
        graphics.Context = window.Surface.Gpu;
        events = new WindowEvents(window, Quit);
        draw = painter => FrameRenderer.Current.Draw(painter, ScreenSize);
    }

    /// <summary>Tells when the player sees something, for measurements.</summary>
    internal static Action? Shown { get; set; }

    /// <summary>Shows the window with the cover, then makes the first scene.</summary>
    private void Start()
    {
        window.Show();
        Measure();
        graphics.Draw(window.Surface.Begin(pixelSize), DrawCover);
        window.Surface.Present();
        Shown?.Invoke();

        beginning.GetAwaiter().GetResult();
        World.Current.Scenes.WaitUntilReady();
        lastFrame = Stopwatch.GetTimestamp();
        Step();
    }

    private void DrawCover(Painter painter)
    {
        painter.Canvas.Clear(SKColors.Black);
        if (game.Cover.Length == 0) return;
        var picture = Pictures.Load(game.Cover);
        var size = picture.Size * Math.Max(ScreenSize.X / picture.Size.X, ScreenSize.Y / picture.Size.Y);
        painter.Transform = new Matrix3x2(1, 0, 0, -1, 0, ScreenSize.Y);
        painter.Draw(picture, new Rect((ScreenSize - size) / 2, size), Color.White);
    }

    /// <summary>Plays until the game or the player ends it.</summary>
    private void Play()
    {
        // The player sees something by now; looking for a loudspeaker takes a moment.
        AudioSystem.Current.OpenDevice();
        LoadIcon();
        using (new ResizeWatch(Step))
        {
            while (!isEnding) StepInTime();
        }
        App.RaiseQuit();
        window.RememberPlace();
        installation.Save(Storage.User);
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
            App.Idle();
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
        // The Dock shows the one of the bundle, which is sharper and leaves the margin that belongs there.
        if (OperatingSystem.IsMacOS()) return;
        const int Size = 128;
        if (Pictures.Find(game.Icon) is not { Source: { } source } picture) return;
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(Size / Math.Max(picture.Size.X, picture.Size.Y));
        source.Paint(surface.Canvas);
        var pixels = Pixels.Read(surface);
        MainThread.Post(() => window.SetIcon(pixels));
    });
}
