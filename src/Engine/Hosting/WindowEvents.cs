using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Encore.Engine;

/// <summary>Hands what the window system reports to the input and to the program's life.</summary>
internal sealed unsafe class WindowEvents(GameWindow window, Action quit)
{
    /// <summary>
    /// The button was let go while the window was minimised, which nobody told. The window system's library holds it for
    /// pressed and swallows the next press, so that one is known by its release alone.
    /// </summary>
    private bool missesPress;

    /// <summary>Takes everything that has arrived.</summary>
    public void Pump()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e)) Take(ref e);
    }

    /// <summary>Sleeps until something arrives, at most for a while.</summary>
    public void Wait(int atMostMilliseconds)
    {
        SDL_Event e;
        if (SDL_WaitEventTimeout(&e, atMostMilliseconds)) Take(ref e);
    }

    private void Take(ref SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                missesPress = (SDL_GetMouseState(null, null) & ~SDL_GetGlobalMouseState(null, null) & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0;
                App.SetFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                App.SetFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED or SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                window.RememberPlace();
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when !e.adevice.recording:
                AudioSystem.Current.OpenDevice();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                InputFeed.MovePointer(window.ToPixels(e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                InputFeed.LeavePointer();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.button == SDL_BUTTON_LEFT:
                missesPress = false;
                InputFeed.MovePointer(window.ToPixels(e.button.x, e.button.y));
                InputFeed.PressPointer();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.button == SDL_BUTTON_LEFT:
                InputFeed.MovePointer(window.ToPixels(e.button.x, e.button.y));
                if (missesPress) InputFeed.PressPointer();
                missesPress = false;
                InputFeed.ReleasePointer();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.button == SDL_BUTTON_RIGHT:
                InputFeed.PressKey(Key.MouseRight);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.button == SDL_BUTTON_RIGHT:
                InputFeed.ReleaseKey(Key.MouseRight);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                InputFeed.TurnWheel(new Vector2(e.wheel.x, e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                InputFeed.PressTouch((long)e.tfinger.fingerID, FingerPosition(e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                InputFeed.MoveTouch((long)e.tfinger.fingerID, FingerPosition(e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                InputFeed.ReleaseTouch((long)e.tfinger.fingerID, FingerPosition(e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                InputFeed.CancelTouch((long)e.tfinger.fingerID, FingerPosition(e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when e.key.key == SDL_Keycode.SDLK_RETURN && (e.key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0:
                if (!e.key.repeat) window.IsFullScreen = !window.IsFullScreen;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                InputFeed.PressKey(KeyMap.Find(e.key.key), e.key.repeat);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                InputFeed.ReleaseKey(KeyMap.Find(e.key.key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                InputFeed.Type(e.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                InputFeed.Compose(e.edit.GetText() ?? "", e.edit.start);
                break;
        }
    }

    private Vector2 FingerPosition(SDL_TouchFingerEvent finger)
    {
        // Counted from 0 to 1 over the window, downwards.
        var size = window.PixelSize;
        return new Vector2(finger.x * size.Width, (1 - finger.y) * size.Height);
    }
}
