/*
 * Plays the game with random input and compares frames drawn in part with whole ones. Each play
 * gets its own SceneRig and a Random seeded with the play's number. Act picks one action and Watch
 * lets frames pass, checking some of them. A fault travels back as text from Watch through Act to
 * the test, which ends that play, records the latest actions from the story, and goes on with the
 * next. All faults are reported together at the end.
 */
using System.Numerics;
using Game.App;
using Game.Config;
using Game.Core;
using Game.DevTools;
using Game.Profile;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;

namespace Game.Tests.Ui;

/// <summary>A player who presses anything at any moment never sees that frames draw only what changed.</summary>
public sealed class RandomPlayTests : IDisposable
{
    /// <summary>More can be asked for by hand: CHORDARA_RANDOM_PLAYS=100.</summary>
    private static readonly int plays = int.TryParse(Environment.GetEnvironmentVariable("CHORDARA_RANDOM_PLAYS"), out var wanted) ? wanted : 1;

    private const double Frame = 1 / 60d;
    /// <summary>
    /// A play has up to 15 actions. Between looks there are about twelve frames on average, because
    /// a whole comparison is not made for each one.
    /// </summary>
    private const int Steps = 15, BetweenLooks = 12;

    private static readonly string[] languages = ["English", "German", "Japanese", "Arabic", "Thai", "Russian"];

    private readonly Display display = Display.InMemory(324, 576);
    private readonly Queue<string> story = new();
    private SceneRig game = null!;
    private Random dice = null!;

    [Fact]
    public void Random_play_looks_as_if_each_frame_were_drawn_whole()
    {
        // Starting at a given number repeats a play: with CHORDARA_RANDOM_FIRST=42 and one play,
        // the seed is 42 again.
        var first = int.TryParse(Environment.GetEnvironmentVariable("CHORDARA_RANDOM_FIRST"), out var seed) ? seed : 1;
        var faults = new List<string>();
        for (var play = first; play < first + plays; play++)
        {
            using (game = new SceneRig())
            {
                PlayerDataService.Instance.isOnBoard1stHomeDone = true;
                Screen.Open(display);
                // The display is shared by the plays, and an earlier one may have changed its
                // size.
                display.Resize(324, 576);
                // Everything random in a play comes from this one source, so adding, removing or
                // reordering a draw changes what each seed plays.
                dice = new Random(play);
                story.Clear();
                SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
                game.Until(static () => SceneTree.Find<UGUI_Home>(hidden: false) != null, "home");
                // A play may also end early, because the random input can make the game quit.
                for (var step = 0; step < Steps && !Loop.IsQuitting; step++)
                    if (Act() is { } fault)
                    {
                        faults.Add($"play {play}, {fault}: {string.Join(", ", story)}");
                        Console.Error.WriteLine(faults[^1]);
                        break;
                    }
                Screen.Close();
            }
        }
        faults.ShouldBeEmpty();
    }

    public void Dispose()
    {
        // The language is static and may have been changed by a play, so it is put back for other
        // tests.
        Localization.Language = "English";
        display.Dispose();
    }

    private static long Stamp => (long)(Time.RealNow * 1e9);

    /// <summary>
    /// Draws two new numbers at each read, so a point that is needed twice has to be kept in a
    /// variable.
    /// </summary>
    private Vector2 Place => new(dice.Next(Screen.Width), dice.Next(Screen.Height));

    /// <summary>Does one thing, lets some time pass, and gives the first frame that looks wrong.</summary>
    private string? Act()
    {
        // Drawn for every action, even those that need no place, so moving it into the cases would
        // change the plays of all seeds.
        var place = Place;
        // Sixteen equal chances: five for a tap, three for a drag, two each for back and for a
        // sample screen, and one each for language, unseen time, size and song.
        switch (dice.Next(16))
        {
            case < 5:
                Tell($"tap {place}");
                PointerHub.Press(0, place, Stamp);
                if (Watch(dice.Next(1, 6)) is { } press) return press;
                PointerHub.Release(0, place, Stamp);
                break;
            case < 8:
                // One drag in three goes sideways, the others up or down. The step is repeated
                // nine times, so 100 per frame ends 900 away.
                var by = dice.Next(3) == 0 ? new Vector2(dice.Next(-80, 80), 0) : new Vector2(0, dice.Next(-120, 120));
                Tell($"drag {place} by {by}");
                PointerHub.Press(0, place, Stamp);
                for (var i = 1; i < 10; i++)
                {
                    PointerHub.Move(0, place + by * i, Stamp);
                    if (Watch(1) is { } drag) return drag;
                }
                PointerHub.Release(0, place + by * 9, Stamp);
                break;
            case 8 or 9:
                Tell("back");
                game.Key(Key.Escape, true);
                game.Key(Key.Escape, false);
                break;
            case 10 or 11:
                // Sample screens are opened only from the visible menu. Otherwise nothing is done,
                // and just the time at the end passes.
                if (SceneTree.Find<MergeSceneUI_3>(hidden: false) == null) break;
                var name = ScreenSamples.Names[dice.Next(ScreenSamples.Names.Count)];
                Tell(name);
                try
                {
                    ScreenSamples.Open(name);
                }
                catch (Exception problem)
                {
                    // A screen that fails to open does not end the play. The exception's type goes
                    // into the story, and the frames after it are still checked.
                    Tell($"({problem.GetType().Name})");
                }
                break;
            case 12:
                Localization.Language = languages[dice.Next(languages.Length)];
                Tell(Localization.Language);
                break;
            case 13:
                // Up to a second passes while the display is unseen, without any look. Redraw is
                // asked for before the checks go on.
                display.IsSeen = false;
                game.Seconds(dice.NextDouble());
                display.IsSeen = true;
                display.Redraw();
                Tell("unseen");
                break;
            case 14:
                var (width, height) = (dice.Next(200, 400), dice.Next(300, 640));
                Tell($"{width} x {height}");
                Screen.Resize(width, height);
                break;
            case 15:
                // Three songs in four play by themselves.
                GameConsts.isPlayAuto = dice.Next(4) > 0;
                var songs = ConfigManager.Instance.configSongData!.GetAllSongInRecord();
                var song = songs[dice.Next(songs.Count)];
                Tell($"song {song.songName}, auto {GameConsts.isPlayAuto}");
                game.Choose(song);
                // Waits at most 8 times 40 frames, about five seconds, for the start tile, and
                // still looks for faults meanwhile. If the tile never shows, the play goes on
                // without a tap.
                for (var i = 0; i < 8; i++)
                {
                    if (Watch(40) is { } load) return load;
                    if (game.Scene is { startTile.Node.IsVisible: true }) break;
                }
                if (Watch(70) is { } wait) return wait;
                if (game.Scene?.startTile?.sprite is { } start) game.Tap(start.Bounds.Center);
                // Returns directly, since the song has its own, much longer time of 100 to 1799
                // frames.
                return Watch(dice.Next(100, 1800));
        }
        return Watch(dice.Next(2, 90));
    }

    private void Tell(string what)
    {
        story.Enqueue(what);
        // Only the last eight entries are kept, so a fault is reported with what led up to it.
        if (story.Count > 8) story.Dequeue();
    }

    /// <summary>What is left behind anywhere stays there, so that a look now and then finds it.</summary>
    private string? Watch(int frames)
    {
        for (var i = 1; i <= frames; i++)
        {
            // The last frame is always compared, and each earlier one with a chance of one in
            // twelve. The dice are not thrown for the last frame.
            if (i < frames && dice.Next(BetweenLooks) > 0)
            {
                game.Seconds(Frame);
                continue;
            }
            // Made before the frame is drawn, and only for this one look, so that the frames in
            // between run without it.
            using var whole = new WholeFrames(display);
            game.Seconds(Frame);
            // Small deviations up to 3 are accepted; anything above ends the watch with the
            // frame's number within it.
            if (whole.Difference() is { Worst: > 3 } difference) return $"frame {i}: {difference}";
        }
        return null;
    }
}
