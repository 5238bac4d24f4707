using System.Diagnostics;
using Game.Charts;
using Game.Config;
using Game.Core;
using Game.Cosmetics;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Drawing;
using Stage.Hosting;
using Stage.Nodes;
using Stage.Sound;
using Stage.Storage;

namespace Bench;

/// <summary>What a busy moment of a song costs on each place that a player can put behind the lanes, with all that its stars bring, against the lake.</summary>
internal static class LookBench
{
    private const int Rounds = 6, Frames = 60;

    /// <summary>Longer than all rounds take: once the song is over, little moves on some places and much on others.</summary>
    private const int Seconds = 300;

    private static readonly string[] places = ["default", "sunset", "aurora", "deep-sea", "city", "blossom", "orbit", "xmas", "independenceday", "rockconcert", "summer"];

    /// <returns>The costliest place, and its frames against those of the lake.</returns>
    public static (string Place, double Ratio) Run()
    {
        AppFolders.UseTemporary();
        using var stage = new TestStage();
        using var display = Display.InMemory(540, 960);
        Screen.Open(display);
        Templates.Discover(typeof(PlayField).Assembly);
        var field = Templates.Create(PlayField.Name);
        stage.Scene.Add(field);
        var engine = field.Get<GamePlayCore>()!;
        engine.tileProvider!.Use(DefaultTileSet.Create());
        MessageBus.Instance.Initialize();
        GlobalService.Instance.CurrentSongPlay = new ConfigSongDataItem { id = 1, speedByHarvex = 10 };
        var notes = Enumerable.Range(0, (int)(Seconds / 0.15f)).Select(static i => new NoteData { timeAppear = 2 + 0.15f * i, timeAppearScaleApplied = 2 + 0.15f * i, indexTrack = 1, noteOrder = i }).ToList();
        engine.Setup("", "", 0, 1, false, notes, new Clip("silence", 1, 8000, 8000 * Seconds));
        engine.isAutoplay = true;
        engine.StartGame();

        var looks = places.Select(place => (Scene: Load(stage, "themes/" + place, ThemeType.Background, engine), Air: Load(stage, "moodchanges/" + place, ThemeType.MoodChange, engine))).ToArray();
        var times = places.Select(static _ => new List<double>(Rounds * Frames)).ToArray();
        // Turns are taken, so that a busy machine slows all alike.
        for (var round = 0; round < Rounds; round++)
            for (var i = 0; i < looks.Length; i++)
            {
                looks[i].Scene.IsOn = looks[i].Air.IsOn = true;
                MessageBus.Annouce(MessageBusType.MoodChange, 1);
                MessageBus.Annouce(MessageBusType.FeverModeColor, Tint.White);
                MessageBus.Annouce(MessageBusType.ActionPhaseBG, 3);
                stage.Frames(90);
                for (var frame = 0; frame < Frames; frame++)
                {
                    var start = Stopwatch.GetTimestamp();
                    stage.Frames();
                    times[i].Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                }
                looks[i].Scene.IsOn = looks[i].Air.IsOn = false;
            }
        if (!engine.isPlaying) throw new InvalidOperationException("The song was over too soon.");
        Screen.Close();
        var middle = times.Select(static frames => frames.Order().ElementAt(frames.Count / 2)).ToArray();
        var worst = Array.IndexOf(middle, middle.Max());
        return (places[worst], middle[worst] / middle[0]);
    }

    private static Node Load(TestStage stage, string id, ThemeType type, GamePlayCore engine)
    {
        var loader = new ThemeLoader(id, type).StartLoad();
        if (!stage.Until(() => loader.Object != null, 20)) throw new InvalidOperationException($"{id} does not load: {loader.error}");
        var node = loader.Object!(engine.cam!.Node);
        stage.Frames(30);
        node.IsOn = false;
        return node;
    }
}
