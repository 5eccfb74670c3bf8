using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Encore.Engine;

/// <summary>
/// Keeps the game alive when the X server refuses a request. That happens whenever the window manager changes a window at the
/// wrong moment, and the library's own answer is to end the program on the spot.
/// </summary>
internal static unsafe partial class XErrors
{
    /// <summary>To be called once the window system runs, since that sets a handler itself.</summary>
    public static void Survive()
    {
        if (SDL_GetCurrentVideoDriver() == "x11") SetErrorHandler(&Handle);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Handle(nint display, XError* error)
    {
        Log.Warning($"The X server refused request {error->Request}.{error->Minor}: error {error->Code}.");
        return 0;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    private static partial nint SetErrorHandler(delegate* unmanaged[Cdecl]<nint, XError*, int> handler);

    [StructLayout(LayoutKind.Sequential)]
    private struct XError
    {
        public int Type;
        public nint Display;
        public nuint Resource;
        public nuint Serial;
        public byte Code;
        public byte Request;
        public byte Minor;
    }
}
