/*
 * Checks key handling when things end at an awkward moment: listeners removed while a key is being
 * handed out, and key-driven fingers disposed while a key is down.
 */
using System.Numerics;
using Stage.Platform;
using Stage.Pointers;

namespace Stage.Tests.Ui;

public sealed class KeyboardTests
{
    [Fact]
    public void A_key_that_closes_several_listeners_still_reaches_the_first()
    {
        using var stage = new TestStage();
        var heard = 0;
        bool Count(KeyEvent key) => ++heard > 0;
        bool Ignore(KeyEvent key) => false;
        // The last listener added is asked first. It shrinks the list from three to one during the
        // call, so a plain countdown would next look at a place that is gone.
        bool Close(KeyEvent key)
        {
            Keyboard.Remove(Ignore);
            Keyboard.Remove(Close);
            return false;
        }
        Keyboard.Add(Count);
        Keyboard.Add(Ignore);
        Keyboard.Add(Close);
        Keyboard.Take(new KeyEvent(KeyPhase.Down, Key.Escape, '\0', KeyModifiers.None, "", 0));
        heard.ShouldBe(1);
    }

    [Fact]
    public void A_key_that_is_held_when_the_song_ends_leaves_no_finger_on_the_screen()
    {
        using var stage = new TouchStage();
        var fingers = new KeyFingers([Key.D, Key.F], static _ => Vector2.One);
        Keyboard.Take(new KeyEvent(KeyPhase.Down, Key.F, '\0', KeyModifiers.None, "", 0));
        PointerHub.Count.ShouldBe(1);
        // No key-up ever comes, so disposing has to lift the finger itself.
        fingers.Dispose();
        PointerHub.Count.ShouldBe(0);
    }
}
