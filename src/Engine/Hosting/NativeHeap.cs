using System.Runtime.InteropServices;

namespace Encore.Engine;

/// <summary>
/// Makes the C library of Linux give the memory of large pictures back to the system. Left to itself it learns to keep ever larger
/// blocks for later, which after a hundred sizes of the window are half a gigabyte in pieces.
/// </summary>
internal static unsafe class NativeHeap
{
    private const int MappingThreshold = -3;
    private const int LargeBlock = 1 << 20;

    public static void Limit()
    {
        // The C libraries of other systems have no such function, and no such habit.
        if (NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out var setOption))
            ((delegate* unmanaged<int, int, int>)setOption)(MappingThreshold, LargeBlock);
    }
}
