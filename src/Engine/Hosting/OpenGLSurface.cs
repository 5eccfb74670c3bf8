using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Encore.Engine;

/// <summary>Draws on the graphics card, from the one thread that made it.</summary>
internal sealed unsafe class OpenGLSurface : WindowSurface
{
    private const uint Rgba8 = 0x8058;
    private const uint RendererName = 0x1F01;
    private const int StencilBits = 8;

    /// <summary>Drivers that let the processor draw. The game does that itself, in less time and with far less memory.</summary>
    private static readonly string[] Substitutes = ["llvmpipe", "softpipe", "Software", "SwiftShader", "Basic Render"];

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private readonly GRGlInterface functions;
    private readonly GRContext gpu;
    private GRBackendRenderTarget? target;
    private SKSurface? surface;

    private OpenGLSurface(SDL_Window* window, SDL_GLContextState* context, GRGlInterface functions, GRContext gpu)
    {
        this.window = window;
        this.context = context;
        this.functions = functions;
        this.gpu = gpu;
        SDL_GL_SetSwapInterval(1);
    }

    public override GRContext Gpu => gpu;

    /// <summary>Says what kind of context the next window shall offer.</summary>
    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
    }

    public static OpenGLSurface? TryCreate(SDL_Window* window)
    {
        var context = SDL_GL_CreateContext(window);
        if (context is null) return null;
        if (IsSubstitute)
        {
            SDL_GL_DestroyContext(context);
            SDL_ClearError();
            return null;
        }
        // On X11 every look-up of an EGL function is answered with a stub that must not be called.
        var functions = GRGlInterface.Create(static name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        if (functions is not null && GRContext.CreateGl(functions) is { } gpu) return new OpenGLSurface(window, context, functions, gpu);
        functions?.Dispose();
        SDL_GL_DestroyContext(context);
        return null;
    }

    /// <summary>Whoever asks for the substitute gets it, and so can try the way through OpenGL without a graphics card.</summary>
    private static bool IsSubstitute
    {
        get
        {
            if (Environment.GetEnvironmentVariable("LIBGL_ALWAYS_SOFTWARE") is "1" or "true") return false;
            var getText = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString");
            var name = Marshal.PtrToStringUTF8(getText(RendererName)) ?? "";
            return Substitutes.Any(substitute => name.Contains(substitute, StringComparison.OrdinalIgnoreCase));
        }
    }

    public override void Present()
    {
        gpu.Flush();
        SDL_GL_SwapWindow(window);
    }

    public override void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        gpu.Dispose();
        functions.Dispose();
        SDL_GL_DestroyContext(context);
    }

    protected override SKCanvas BeginFrame() => surface!.Canvas;

    protected override void Resize(SKSizeI pixels)
    {
        surface?.Dispose();
        target?.Dispose();
        target = new GRBackendRenderTarget(pixels.Width, pixels.Height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(gpu, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            ?? throw new InvalidOperationException("The window's pixels cannot be drawn on.");
    }
}
