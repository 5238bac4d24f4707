using Game.Config;
using Game.Core;
using Game.Gameplay.Scene;
using Game.Profile;
using Stage.Nodes;

namespace Game.Tests.Gameplay;

public sealed class StartTileTests
{
    [Theory]
    [InlineData(2, -1)]
    [InlineData(3, 3)]
    [InlineData(4, 3)]
    [InlineData(5, 5)]
    [InlineData(6, 6)]
    [InlineData(9, 6)]
    public void A_checkpoint_is_the_end_of_a_loop(int star, int end) => TileStartCheckPoint.ClampCheckpointToEndLoop(star).ShouldBe(end);

    [Fact]
    public void A_tile_hangs_below_the_line_reacts_once_and_waits_for_a_lesson()
    {
        using var rig = new SceneRig();
        rig.Open(SceneRig.Song(1));
        var tile = rig.Scene.startTile!;
        var hidden = 0;
        Action count = () => hidden++;
        TileStart.onStartNormal += count;
        tile.ShowAtLane(0);
        tile.ShowAtLane(2);
        tile.sprite!.Bounds.Top.ShouldBe(rig.Engine.perfectLine!.Position.Y, 0.001f);
        tile.sprite.Bounds.Center.X.ShouldBe(rig.Engine.GetLaneX(2), 0.001f);

        GlobalService.Instance.isSkipCheckPointOnboarding = true;
        rig.Tap(tile.sprite.Bounds.Center);
        rig.Engine.isPlaying.ShouldBeFalse();
        GlobalService.Instance.isSkipCheckPointOnboarding = false;
        rig.Tap(tile.sprite.Bounds.Center);
        TileStart.onStartNormal -= count;

        rig.Engine.isPlaying.ShouldBeTrue();
        // The checkpoint's tile goes with it.
        (hidden, tile.Node.IsOn).ShouldBe((2, false));
        PlayerDataService.Instance.IsTapStarted(1).ShouldBeTrue();
    }

    [Fact]
    public void Each_copy_of_a_checkpoint_tile_shows_its_own_checkpoint()
    {
        using var rig = new SceneRig();
        rig.Open(SceneRig.Song(1));
        var profile = PlayerDataService.Instance.GetPlayerData();
        profile.UpdateSongDataScore(1, 0, 3, 900, false, "");
        var template = Templates.Create(nameof(TileStartCheckPoint)).Get<TileStartCheckPoint>()!;
        var (first, second) = (ExtendedGameObject.Instantiate(template, rig.Scene.Node), ExtendedGameObject.Instantiate(template, rig.Scene.Node));
        // Saved between two ends, as older profiles have it.
        var old = new CheckpointDataModel { songId = "1", score = 900, star = 4 };
        first.OnCheckpointComplete(old);
        second.OnCheckpointComplete(new CheckpointDataModel { songId = "1", score = 2900, star = 7 });

        old.star.ShouldBe(3);
        (first.badge.Sprite!.Name, second.badge.Sprite!.Name).ShouldBe(("tiles/checkpoint-3", "tiles/checkpoint-6"));
        second.OnCheckpointComplete(new CheckpointDataModel { songId = "1", star = 2 });
        (first.Node.IsOn, second.Node.IsOn).ShouldBe((true, false));
    }

    [Fact]
    public void Boosters_are_offered_by_what_is_owned_and_spent_when_the_song_starts()
    {
        using var rig = new SceneRig();
        var owned = PlayerDataService.Instance.GetPlayerData().Inventory;
        (owned.boostShield, owned.infMultiplier, owned.boostMultiplier) = (2, 9000, 1);
        rig.Open(SceneRig.Song(1));
        var boosters = rig.Scene.uiBoost!;
        (boosters.textShieldAmount.Text, boosters.textMultiplierAmount.Text).ShouldBe(("2", "∞"));
        (boosters.shieldBlack.IsOn, boosters.mulBlack.IsOn, boosters.buttonCheckpoint.Node.IsOn).ShouldBe((false, true, false));

        var shields = rig.Engine.shield!.RemainingShields;
        rig.Press(boosters.Node, "Shield");
        rig.Press(boosters.Node, "Multiplier");
        (boosters.isShieldSelected, boosters.isMultiplierSelected, GlobalService.Instance.boosterUsed).ShouldBe((true, false, "shield"));
        rig.Engine.shield.RemainingShields.ShouldBeGreaterThan(shields);
        (owned.boostShield, boosters.textShieldAmount.Text).ShouldBe((2, "1"));

        rig.Start();
        (owned.boostShield, boosters.Node.IsOn).ShouldBe((1, false));
        owned.infMultiplier.ShouldBeLessThan(9000);
    }

    [Fact]
    public void The_songs_title_tells_what_was_reached_until_the_song_starts()
    {
        using var rig = new SceneRig();
        PlayerDataService.Instance.GetPlayerData().UpdateSongDataScore(1, 2, 3, 1200, false, "");
        rig.Open(SceneRig.Song(1));
        var title = SceneTree.Find<SongTitleManager>()!;
        title.Node.IsOn = true;
        title.ApplySongTitle();
        title.lbHightScore1!.Text.ShouldContain("1200");
        title.stars.ConvertAll(static mark => mark.Node.IsOn).ShouldBe([false, false, false, true, true, true]);
        title.stars.ConvertAll(static mark => mark.state).GetRange(3, 3).ShouldBe([1, 1, 0]);
        rig.Start();
        title.Node.IsOn.ShouldBeFalse();
    }

    [Fact]
    public void A_tile_of_a_locked_theme_unlocks_it_and_starts_nothing()
    {
        using var rig = new SceneRig();
        rig.Open(SceneRig.Song(1));
        var (tile, asked) = (rig.Scene.startTile!, 0);
        tile.InitForUnlockTheme(() => asked++, new Node("Badge"));
        rig.Tap(tile.sprite!.Bounds.Center);
        (asked, rig.Engine.isPlaying, tile.textUnlock!.Node.IsVisible, tile.textStart!.Node.IsVisible).ShouldBe((1, false, true, false));
        tile.HideAdsStateUnlock();
        tile.textStart.Node.IsVisible.ShouldBeTrue();
        rig.Start();
    }

    [Fact]
    public void A_battle_counts_down_to_its_song_once()
    {
        using var rig = new SceneRig();
        GlobalService.Instance.CurrentSongPlay = new ConfigSongDataItem { songName = "Song in E", singerName = "" };
        var countdown = Templates.Create(nameof(CountDownController), SceneTree.KeptScene.Add("Battle")).Get<CountDownController>()!;
        var done = 0;
        countdown.StartCountDown(() => done++);
        (countdown.lbSong.Text, countdown.lbAuthor.Text).ShouldBe(("<b>SONG IN E</b>", ""));
        rig.Seconds(2);
        done.ShouldBe(0);
        rig.Seconds(3);
        done.ShouldBe(1);
    }
}
