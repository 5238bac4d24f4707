/*
 * Walks through the menu, its lists, a popup and a song on an in-memory display and compares every
 * watched frame with one drawn whole. Watch does the work: it advances one frame at a time and
 * asks WholeFrames for missed pixels and for the largest difference. The order of setup matters,
 * since the screen is opened on the display before WholeFrames is made, and closed before the
 * display is disposed.
 */
using System.Numerics;
using Game.App;
using Game.Core;
using Game.Profile;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;

namespace Game.Tests.Ui;

/// <summary>A frame draws only what changed since the last one. Nobody may see that: not a pixel may be left behind.</summary>
public sealed class PartialFrameTests : IDisposable
{
    private const float Scale = 0.3f;

    private readonly SceneRig game = new();
    private readonly Display display = Display.InMemory((int)(Screen.Width * Scale), (int)(Screen.Height * Scale));
    private readonly WholeFrames whole;
    /// <summary>
    /// Counts the frames of which only a share was drawn anew. Frames without any change and full
    /// ones are not counted.
    /// </summary>
    private int partial;

    public PartialFrameTests()
    {
        // Keeps the explanation for new players from covering the map.
        PlayerDataService.Instance.isOnBoard1stHomeDone = true;
        Screen.Open(display);
        whole = new WholeFrames(display);
    }

    [Fact]
    public void A_walk_through_the_game_looks_as_if_each_frame_were_drawn_whole()
    {
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
        game.Until(() => SceneTree.Find<UGUI_Home>(hidden: false) != null, "home");
        Watch("the map", 5);
        // Without enough partial frames the comparison would prove nothing. Five seconds are about
        // 300 frames, and more than 100 of them must be partial.
        partial.ShouldBeGreaterThan(100);
        foreach (var tab in (float[])[0.12f, 0.62f, 0.87f, 0.37f])
        {
            Tap(new Vector2(Screen.Width * tab, 80));
            Watch($"the tab at {tab}", 0.6);
            PointerHub.Press(0, new Vector2(500, 1100), Stamp);
            for (var i = 1; i <= 10; i++)
            {
                // The finger moves 40 units per frame for ten frames and is released at its last
                // place, so the list goes on gliding.
                PointerHub.Move(0, new Vector2(500, 1100 + i * 40), Stamp);
                Watch("a list under the finger", 1 / 60d);
            }
            PointerHub.Release(0, new Vector2(500, 1500), Stamp);
            Watch("a list that glides", 0.4);
        }
        SceneManager.Instance.QuitGame();
        Watch("a question", 1);
        game.Key(Key.Escape, true);
        Watch("the question's end", 0.5);

        game.Open(SceneRig.Song(1));
        Watch("the start tile", 1);
        game.Start();
        Watch("a song", 2);
    }

    public void Dispose()
    {
        game.Dispose();
        Screen.Close();
        whole.Dispose();
        display.Dispose();
    }

    /// <summary>
    /// The pointer's time in nanoseconds: 1.5 seconds become 1,500,000,000.
    /// </summary>
    private static long Stamp => (long)(Time.RealNow * 1e9);

    private void Watch(string what, double seconds)
    {
        // Frames may have passed unwatched.
        _ = whole.CountMissed();
        // The millisecond taken off keeps rounding from adding a frame, so 0.6 seconds give 36
        // frames.
        for (var end = Time.RealNow + seconds - 0.001; Time.RealNow < end;)
        {
            game.Seconds(1 / 60d);
            if (display.ChangedShare is > 0 and < 1) partial++;
            whole.CountMissed().ShouldBe(0, $"pixels of {what}, frame {Time.FrameCount}");
            whole.Difference().Worst.ShouldBeLessThan(2, $"{what}, frame {Time.FrameCount}");
        }
    }

    private void Tap(Vector2 place)
    {
        PointerHub.Press(0, place, Stamp);
        PointerHub.Release(0, place, Stamp);
        game.Seconds(1 / 60d);
    }
}
