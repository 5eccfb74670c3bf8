using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Loader;

namespace Encore;

/// <summary>Part of every program: finds the drawing library on machines without fontconfig, where the usual one does not load.</summary>
internal static class DrawingLibrary
{
    private const string Name = "libSkiaSharp";

    [ModuleInitializer]
    internal static void StandIn() => AssemblyLoadContext.Default.ResolvingUnmanagedDll += static (_, library) =>
        library == Name && NativeLibrary.TryLoad(Path.Combine(AppContext.BaseDirectory, "bare", Name + ".so"), out var handle) ? handle : 0;
}
