/*
 * Checks what a player sees after losing a battle, when the engine shows another player's game.
 * One test goes from the loss through the loading time to the watched play; the other feeds room
 * messages to the list of places and follows who is watched. What the watched player does is
 * derived from server data, their score and status, and not from taps.
 */
using System.Text.Json.Nodes;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Online;
using Stage.Ui;

namespace Game.Tests.Gameplay;

public sealed class SpectatorTests
{
    [Fact]
    public void ALostBattleGoesOnWithAnotherPlayersGame()
    {
        using var rig = new PlayRig();
        AbTests.Enter(ABName.AB_NEXT_EVOLUTION, """{"isUsingSpectator":true}""");
        var engine = rig.Engine;
        rig.Start(PlayRig.Notes(60));
        rig.PlayTo(4);
        engine.isEnded.ShouldBeTrue();
        var lostAt = engine.elapsedTime;
        // Read just before watching starts, because the song is moved ahead by the real time that
        // has passed since the loss.
        var away = Stage.Frame.Time.RealNow - engine.timeDie;

        engine.StartSpectatorMode();
        engine.elapsedTime.ShouldBe(lostAt + (float)away, 0.02f);
        engine.inspectedPlayer = new ServerPlayerView { user_name = "Ada", score = 100 };
        // Both scores start at 100, so no gain is seen until points are added below.
        engine.lastInspectedPlayerScore = 100;
        engine.StartFakeLoading(2, withSound: true);
        // The loading takes 2 s: at 1.9 s the song is still mute, and at 2.1 s it is ready at full
        // volume.
        rig.PlayFor(1.9);
        (engine.spectatorReady, engine.source!.Volume).ShouldBe((false, 0));
        rig.PlayFor(0.2);
        (engine.spectatorReady, engine.source.Volume).ShouldBe((true, 1));
        engine.activeTiles.ShouldContain(tile => IsSeen(engine, tile));
        engine.endLoopTime.ShouldBe(0, 0.02f, "the next round begins when it does for those who still play");

        // Cleared so that only grades from the watched game are left to compare.
        rig.Grades.Clear();
        // A gain of 6 shows as one perfect tile, while the player's own score stays at 0.
        engine.inspectedPlayer.score += 6;
        rig.PlayFor(0.5);
        rig.Grades.ShouldBe([HitPrecision.PERFECT], "the points that the other player won");
        Counter.score.ShouldBe(0);
        rig.Heard.ShouldBe(engine.elapsedTime + engine.delaySync, 0.005);
    }

    [Fact]
    public void Whoever_is_watched_is_seen_to_lose_even_while_others_pass_them()
    {
        using var rig = new PlayRig();
        var engine = rig.Engine;
        rig.Start(PlayRig.Notes(60));
        new SocketIOManager().TestInit();
        var places = PlayerInGameController.Build(rig.Stage.Scene.Add("Places").AddBox("Page"));
        var (room, standing) = (new RoomServerData(), new BattleStanding());
        Tell(("Ada", 1, 9), ("Ben", 2, 5), ("Me", 2, 0), ("Cleo", 1, 0));
        places.Setup(standing);
        places.Refresh(standing);
        (engine.isInSpectatorMode, engine.isAutoplay, engine.inspectedPlayer) = (true, true, room.GetPlayer("Ada"));

        // One message carries both changes: Ada's status goes from 1 to 2 and Cleo takes first
        // place. Autoplay must stop for Ada at once, and only afterwards does the view pass to
        // Cleo.
        Tell(("Cleo", 1, 10), ("Ada", 2, 9), ("Ben", 2, 5), ("Me", 2, 0));
        places.Refresh(standing);
        engine.isAutoplay.ShouldBeFalse("their tiles get away");
        rig.PlayFor(0.1);
        engine.inspectedPlayer!.sid.ShouldBe("Cleo");

        // The order of the players gives their rank, from 1. The same room takes in each message,
        // and the standing is then taken from it as seen by "Me".
        void Tell(params (string Sid, int Status, int Score)[] players)
        {
            room.AppendJsonObject(new JsonObject
            {
                ["list_player_view"] = new JsonArray([.. players.Select(static (player, i) => new JsonObject { ["sid"] = player.Sid, ["status"] = player.Status, ["score"] = player.Score, ["rank"] = i + 1 })]),
            });
            standing.Take(room, "Me");
        }
    }

    /// <summary>
    /// In height a part of the tile is enough, as its top is compared with the lower edge and its
    /// foot with the upper one; sideways its position must lie between the edges.
    /// </summary>
    private static bool IsSeen(GamePlayCore engine, TileBase tile) =>
        engine.left!.Position.X < tile.Node.Position.X && tile.Node.Position.X < engine.right!.Position.X
        && engine.bottom!.Position.Y < tile.GetYTop() && tile.Node.Position.Y < engine.top!.Position.Y;
}
