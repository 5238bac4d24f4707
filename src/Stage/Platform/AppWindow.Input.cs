/*
 * Turns SDL events into pointer, wheel, key and window entries in the Input queue. PumpInput
 * drains SDL's queue through Take, which handles the mouse, fingers, keys and text itself and
 * passes the rest to TakeNotice. Positions are converted to pixels, and input events keep SDL's
 * own timestamp. The mouse position and button state last between events, so that a press, its
 * moves and its end form one sequence, even when the window loses focus in between.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Stage.Platform;

// From the system's events to ours.
public sealed unsafe partial class AppWindow
{
    private const int Mouse = 0;

    private readonly FingerIds fingers = new();
    /// <summary>
    /// In pixels, kept because a loss of focus brings no position for the cancel it causes.
    /// </summary>
    private Vector2 mousePosition;
    private bool mouseIsDown;

    /// <summary>
    /// Stamps what has happened and leaves it for the next <see cref="PumpInput"/>. Some systems do not say when an event happened,
    /// only that it did: call this between the long parts of a frame, and presses keep their moment.
    /// </summary>
    public void StampInput() => SDL_PumpEvents();

    /// <summary>Takes in what has happened since the last call.</summary>
    public void PumpInput()
    {
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
            Take(happened);
    }

    /// <summary>Sleeps until something happens, about so many milliseconds at most, and takes it in.</summary>
    public void WaitForInput(int longest = 1)
    {
        // With null for the event, SDL leaves it in the queue, so PumpInput still finds it. On a
        // timeout there is nothing to take.
        if (SDL_WaitEventTimeout(null, longest))
            PumpInput();
    }

    /// <summary>Ends <see cref="WaitForInput"/>, from any thread.</summary>
    public static void Wake()
    {
        // An event of this type matches no case in Take or TakeNotice, so it ends the wait and
        // adds nothing to Input. SDL copies it into its queue, so a local variable will do.
        var nothing = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_USER };
        SDL_PushEvent(&nothing);
    }

    /// <summary>Typed text arrives from now on; on a machine without keys the system shows its own.</summary>
    public void StartTextInput() => SDL_StartTextInput(window);

    public void StopTextInput() => SDL_StopTextInput(window);

    private void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                if (e.button.Button != SDLButton.SDL_BUTTON_LEFT)
                    break;
                // SDL reports the mouse in window units: at a density of 2, the point (100, 50)
                // becomes (200, 100) in pixels.
                mousePosition = new Vector2(e.button.x, e.button.y) * Density;
                // Passes on changes of state alone. After a cancel from lost focus, the release
                // that comes later finds the button already up and is dropped.
                if (mouseIsDown != e.button.down)
                    MoveMouse(e.button.down ? PointerPhase.Down : PointerPhase.Up, e.button.timestamp);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                mousePosition = new Vector2(e.motion.x, e.motion.y) * Density;
                // Movement without the button held updates the position but queues nothing.
                if (mouseIsDown)
                    MoveMouse(PointerPhase.Move, e.motion.timestamp);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // A flipped direction means the system has already reversed the values, so the
                // sign turns them back.
                float sign = e.wheel.direction == SDL_MouseWheelDirection.SDL_MOUSEWHEEL_FLIPPED ? -1 : 1;
                var steps = new Vector2(e.wheel.x, e.wheel.y) * sign;
                // A mouse with one wheel turns it sideways with Shift.
                if (steps.X == 0 && (SDL_GetModState() & SDL_Keymod.SDL_KMOD_SHIFT) != 0)
                    steps = new Vector2(-steps.Y, 0);
                // The wheel event brings its own mouse position, so the stored one is neither used
                // nor changed.
                Input.Add(new WheelEvent(new Vector2(e.wheel.mouse_x, e.wheel.mouse_y) * Density, steps, (long)e.wheel.timestamp));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                TakeTouch(e.tfinger, PointerPhase.Down);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                TakeTouch(e.tfinger, PointerPhase.Move);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                TakeTouch(e.tfinger, PointerPhase.Up);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                TakeTouch(e.tfinger, PointerPhase.Cancel);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                TakeKey(e.key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                // Copies the text into a managed string, since SDL's memory does not outlast the
                // event for long.
                var text = Marshal.PtrToStringUTF8((nint)e.text.text) ?? "";
                Input.Add(new KeyEvent(KeyPhase.Text, Key.None, '\0', KeyModifiers.None, text, (long)e.text.timestamp));
                break;
            default:
                TakeNotice(e);
                break;
        }
    }

    private void TakeNotice(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                // Measured before the notice is queued, so whoever reads Resized finds the new
                // PixelWidth and PixelHeight.
                Measure();
                Input.Add(WindowNotice.Resized);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                // Density and refresh rate may differ on the new display. No notice is queued
                // here; a change of the pixel size comes as its own event.
                Measure();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                Input.Add(WindowNotice.FocusGained);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                // The release may go to another window, so a press in progress ends here, and its
                // cancel is queued ahead of FocusLost.
                if (mouseIsDown)
                    MoveMouse(PointerPhase.Cancel, e.window.timestamp);
                Input.Add(WindowNotice.FocusLost);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                Input.Add(WindowNotice.Minimised);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                Input.Add(WindowNotice.Restored);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED or SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
                Input.Add(WindowNotice.Uncovered);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED or SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                Input.Add(WindowNotice.Covered);
                break;
            case SDL_EventType.SDL_EVENT_QUIT:
                Input.Add(WindowNotice.QuitRequested);
                break;
            case SDL_EventType.SDL_EVENT_LOW_MEMORY:
                Input.Add(WindowNotice.LowMemory);
                break;
        }
    }

    private void MoveMouse(PointerPhase phase, ulong stamp)
    {
        // Up and Cancel both clear the state, so the next button down counts as a new press.
        mouseIsDown = phase is PointerPhase.Down or PointerPhase.Move;
        Input.Add(new PointerEvent(Mouse, phase, mousePosition, (long)stamp));
    }

    private void TakeTouch(in SDL_TouchFingerEvent touch, PointerPhase phase)
    {
        // A touch gets its number on Down, and later phases look that number up. Zero means there
        // is none and the event is dropped; it is also the id of the mouse, so no finger may be
        // queued under it.
        var finger = phase == PointerPhase.Down ? fingers.Press((ulong)touch.fingerID) : fingers.Find((ulong)touch.fingerID);
        if (finger == 0)
            return;
        // SDL gives touches as fractions of the window: 0.5 across a width of 1080 pixels is 540.
        // Density plays no part, as the pixel size already includes it.
        Input.Add(new PointerEvent(finger, phase, new Vector2(touch.x * PixelWidth, touch.y * PixelHeight), (long)touch.timestamp));
        // Released after the event is queued, because the event still needs the number.
        if (phase is PointerPhase.Up or PointerPhase.Cancel)
            fingers.Release(finger);
    }

    private void TakeKey(in SDL_KeyboardEvent key)
    {
        // Up is tested first, so repeat matters just for a key that is down.
        var phase = !key.down ? KeyPhase.Up : key.repeat ? KeyPhase.Repeat : KeyPhase.Down;
        // The cast relies on Key sharing its numbers with SDL's scancodes. A scancode without a
        // named member becomes None, but the event is still queued with its symbol.
        var place = (Key)key.scancode;
        if (!Enum.IsDefined(place))
            place = Key.None;
        // SDL numbers keys without a character above the range of char: the A key gives 97 and so
        // 'a', while F1 gives '\0' instead of a cut-off value.
        var symbol = (uint)key.key;
        Input.Add(new KeyEvent(phase, place, symbol <= char.MaxValue ? (char)symbol : '\0', Modifiers(key.mod), "", (long)key.timestamp));
    }

    private static KeyModifiers Modifiers(SDL_Keymod held)
    {
        // Command is the Command key on macOS and Ctrl elsewhere, so shortcuts need one check.
        // Each mask covers the left and right key, hence the test for any shared bit.
        var command = OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL;
        return ((held & SDL_Keymod.SDL_KMOD_SHIFT) != 0 ? KeyModifiers.Shift : 0)
            | ((held & command) != 0 ? KeyModifiers.Command : 0)
            | ((held & SDL_Keymod.SDL_KMOD_ALT) != 0 ? KeyModifiers.Alt : 0);
    }
}
