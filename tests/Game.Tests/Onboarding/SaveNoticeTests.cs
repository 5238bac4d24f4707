using Game.Gameplay.Engine;
using Game.Kit;
using Game.Onboarding;
using Game.Profile;
using Game.Tests.Gameplay;
using Stage.Nodes;

namespace Game.Tests.Onboarding;

public sealed class SaveNoticeTests
{
    [Fact]
    public void A_player_hears_after_the_song_that_nothing_can_be_saved()
    {
        using var rig = new SceneRig();
        SaveNotice.Start();
        var song = SceneRig.Song(1);
        GlobalService.Instance.SetSongToPlay(song, song.ActionPhase, GAME_PLAY_MODE.NORMAL, "test", "");
        SongRun.Current.Start("test");
        ProfileChanges.TellNotSaved();
        SceneTree.FindAll<Toast>().ShouldBeEmpty();

        SongRun.Current.End(RunOutcome.Completed, "user_quit");
        ProfileChanges.TellNotSaved();
        SceneTree.FindAll<Toast>().Count().ShouldBe(1);
    }
}
