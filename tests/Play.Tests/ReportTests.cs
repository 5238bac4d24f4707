using Game.Gameplay.Engine;
using Game.Services;
using Game.Ui.Songs;

namespace Game.Tests.Gameplay;

/// <summary>What the analytics service hears of a run.</summary>
public sealed class ReportTests
{
    [Fact]
    public void ALostRunIsReportedFromItsChoiceOn()
    {
        using var rig = new SceneRig();
        List<(string Name, IReadOnlyDictionary<string, object> Values)> heard = [];
        OutsideServices.Journal.Added += Note;
        try
        {
            rig.Until(() => ZelGDK.isReady, "the services kit");
            SongStart.Play(SceneRig.Song(2), "test", 0);
            rig.Await(() => rig.Scene is { startTile.Node.IsVisible: true } or { tutImprov.IsShown: true } or { musicTut.IsShown: true }, "the start tile");
            rig.Seconds(1.2);
            rig.Engine.isAutoplay = true;
            rig.Start();
            rig.Until(() => Counter.time_played > 16, "the sixteenth second", 60);
            rig.Engine.isAutoplay = false;
            rig.Until(() => rig.Engine.run.State == RunState.Lost, "the loss");
            rig.Until(() => heard.Exists(static it => it.Name == "song_fail"), "the report of the loss");
        }
        finally
        {
            OutsideServices.Journal.Added -= Note;
        }

        heard.Take(6).Select(static it => it.Name).ShouldBe(["song_click", "song_ap", "song_unlock", "song_start", "me_start", "song_fail"]);
        heard.ShouldAllBe(static it => (string)it.Values["accumulated_count"] == "1" && (string)it.Values["song_name"] == SceneRig.Song(2).songName);
        heard[5].Values["song_progress"].ShouldBe(Math.Ceiling(100d * Counter.tile_hit / Counter.totalTiles).ToString("0"));

        void Note(string receiver, string name, IReadOnlyDictionary<string, object> values)
        {
            if (receiver == LocalAnalytics.Receiver && (name.StartsWith("song_") || name.StartsWith("me_") || name.StartsWith("unique_"))) heard.Add((name, values));
        }
    }
}
