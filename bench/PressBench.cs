using System.Numerics;
using Game.Charts;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Frame;
using Stage.Hosting;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Sound;
using Stage.Storage;

namespace Bench;

/// <summary>How far from its own moment a press is judged, on a machine that shows only twenty frames a second.</summary>
internal static class PressBench
{
    private const int Presses = 200;
    private const float Speed = 10;

    /// <returns>Milliseconds, at worst.</returns>
    public static double Run()
    {
        AppFolders.UseTemporary();
        using var stage = new TestStage { Step = 1 / 20d };
        Templates.Discover(typeof(PlayField).Assembly);
        var field = Templates.Create(PlayField.Name);
        stage.Scene.Add(field);
        var engine = field.Get<GamePlayCore>()!;
        engine.tileProvider!.SetTilePrefabs(DefaultTileSet.Create().tiles);

        var notes = Enumerable.Range(0, Presses).Select(static i => new NoteData
        {
            timeAppear = 2 + 0.4f * i, timeAppearScaleApplied = 2 + 0.4f * i, indexTrack = 1, noteOrder = i,
        }).ToList();
        GlobalService.Instance.CurrentSongPlay = new ConfigSongDataItem { id = 1, speedByHarvex = Speed };
        engine.Setup("", "", 0, 1, false, notes, new Clip("silence", 1, 8000, 8000 * 90));
        engine.StartGame();
        var start = Time.RealNow;

        var chance = new Random(7);
        var moments = notes.Select(note => note.timeAppear + 0.1 * (2 * chance.NextDouble() - 1)).ToArray();
        int next = 0, judged = 0;
        double worst = 0;
        engine.OnTileHit_PointerDown += (tile, _) =>
        {
            var above = tile.Node.Position.Y + 0.5f * tile.tileSizeY - engine.perfectLine!.Position.Y;
            worst = Math.Max(worst, Math.Abs(above / Speed - (tile.noteData!.timeAppear - moments[next])));
            judged++;
        };
        Loop.Input.Add(() =>
        {
            for (; next < Presses && start + moments[next] <= Time.RealNow; next++)
            {
                var tile = engine.activeTiles.Find(tile => tile.noteData == notes[next])!;
                var place = engine.cam!.WorldToScreen(new Vector2(tile.Node.Position.X, engine.perfectLine!.Position.Y));
                PointerHub.Press(0, place, (long)((start + moments[next]) * 1e9));
                PointerHub.Release(0, place, (long)((start + moments[next]) * 1e9));
            }
        });
        while (next < Presses && !engine.isEnded) stage.Frames();
        return judged == Presses ? worst * 1000 : double.NaN;
    }
}
