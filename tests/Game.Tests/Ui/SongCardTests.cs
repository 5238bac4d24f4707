/*
 * Checks the rule that opens a song and the card that shows it. The rule tests set `levelUnlock`
 * and the player's record by hand and ask the static methods of the card, without building one.
 * The card tests put real cards on a canvas in the kept scene, read their child nodes by name, and
 * destroy the canvas when done.
 */
using Game.Kit;
using Game.Profile;
using Game.Tests.Gameplay;
using Game.Ui.Songs;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Ui;

public sealed class SongCardTests
{
    [Theory]
    [InlineData("by video, never opened", -1, null, false)]
    [InlineData("by video, from a mission", -1, UNLOCK_METHOD.MISSION, true)]
    [InlineData("by video, played before it cost one", -1, UNLOCK_METHOD.NORMAL, false)]
    [InlineData("by a level the player has", 1, null, true)]
    [InlineData("by a level the player lacks", 9, null, false)]
    [InlineData("by a rule nobody knows", -3, null, false)]
    public void A_song_is_open_by_its_rule(string what, int levelUnlock, UNLOCK_METHOD? record, bool isOpen)
    {
        using var rig = new SceneRig();
        var song = SceneRig.Song(2);
        song.levelUnlock = levelUnlock;
        var player = PlayerDataService.Instance.GetPlayerData();
        // The player may already have a record of this song, which would spoil the cases that need
        // none.
        player.SongData.Remove(song.GetCorrectSongId());
        // How the record came about matters: with a rule of -1, MISSION opens the song while
        // NORMAL leaves it closed.
        if (record is { } method) player.SetSongData(song.GetCorrectSongId(), new PlayerSongModel(song.id, 0, 0, -1, 0, false, song.troveID) { unlockMethod = method });
        SongCardUGUI.checkSongUnlock(song).ShouldBe(isOpen, what);

        // Both flags together overrule whatever the row set, even the unknown rule -3.
        song.IsSongRecommend = song.IsSetFreeUnlock = true;
        SongCardUGUI.checkSongUnlock(song).ShouldBeTrue();
    }

    [Fact]
    public void A_song_for_two_videos_opens_with_the_first_and_is_played_after_the_second()
    {
        using var rig = new SceneRig();
        var song = SceneRig.Song(2);
        (song.levelUnlock, song.totalVideoUnlock) = (-1, 2);
        var player = PlayerDataService.Instance;
        player.GetPlayerData().SongData.Remove(song.GetCorrectSongId());
        SongCardUGUI.checkSongUnlock(song).ShouldBeFalse();

        // With two videos asked for, the first call returns false but leaves a record with score
        // -1. That record alone opens the song; only the second call returns true.
        SongCardUGUI.CountVideo(song).ShouldBeFalse();
        player.GetSongData(song)!.score.ShouldBe(-1);
        SongCardUGUI.checkSongUnlock(song).ShouldBeTrue();
        SongCardUGUI.CountVideo(song).ShouldBeTrue();
    }

    [Fact]
    public void A_card_tells_what_it_shows_and_follows_the_next_song()
    {
        using var rig = new SceneRig();
        var canvas = SceneTree.KeptScene.Add("Cards");
        canvas.Add<Canvas>();
        var card = canvas.AddPart<SongCardUGUI>();
        var (closed, open) = (SceneRig.Song(1), SceneRig.Song(2));
        (closed.levelUnlock, closed.singerName, closed.typeSong, open.typeSong) = (7, "Original by The Band", "HOT", "");

        card.Show(closed);
        card.isLock.ShouldBeTrue();
        Text("Note").ShouldContain("7");
        Text("Artist").ShouldContain("The Band");
        Text("Text").ShouldBe("HOT");

        // The same card is used again, so the lock and the tag of the song before must go. An
        // empty `typeSong` hides the tag.
        card.Show(open);
        card.isLock.ShouldBeFalse();
        Text("Song").ShouldBe(open.songName);
        card.Node.FindBelow("Tag")!.IsOn.ShouldBeFalse();
        canvas.Destroy();

        string Text(string name) => card.Node.FindBelow(name)!.Get<Label>()!.Text;
    }

    [Fact]
    public void A_tap_on_the_heart_makes_the_song_a_favourite_in_every_list_and_the_next_one_takes_it_back()
    {
        using var rig = new SceneRig();
        var canvas = SceneTree.KeptScene.Add("Cards");
        canvas.Add<Canvas>();
        // Two cards show one song. Only the first is tapped, so the second can change its heart
        // only by hearing of it.
        Node[] hearts = [.. Enumerable.Range(0, 2).Select(_ => canvas.AddPart<SongCardUGUI>().Show(SceneRig.Song(2)).Node.FindBelow("Heart")!)];
        var player = PlayerDataService.Instance.GetPlayerData();
        foreach (var isFavourite in new[] { true, false })
        {
            hearts[0].Get<Button>()!.Tap();
            rig.Seconds(0.1);
            player.IsFavorite(SceneRig.Song(2).GetCorrectSongId()).ShouldBe(isFavourite);
            hearts.Select(static heart => heart.Get<Image>()!.Sprite!.Name).ShouldAllBe(name => name == (isFavourite ? "icons/heart-full" : "icons/heart"));
        }
        canvas.Destroy();
    }
}
