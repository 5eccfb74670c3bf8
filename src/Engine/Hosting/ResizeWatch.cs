using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Encore.Engine;

/// <summary>Keeps the picture alive while the player drags the window's border: some systems let no event through until then.</summary>
internal sealed unsafe class ResizeWatch : IDisposable
{
    private readonly GCHandle draw;
    private readonly int thread = Environment.CurrentManagedThreadId;

    public ResizeWatch(Action draw)
    {
        this.draw = GCHandle.Alloc((draw, thread));
        SDL_AddEventWatch(&Watch, GCHandle.ToIntPtr(this.draw));
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&Watch, GCHandle.ToIntPtr(draw));
        draw.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Watch(nint data, SDL_Event* e)
    {
        var isResizing = e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 == 1;
        if (isResizing && GCHandle.FromIntPtr(data).Target is (Action draw, int thread) && thread == Environment.CurrentManagedThreadId) draw();
        return true;
    }
}
