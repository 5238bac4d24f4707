using Game.App;
using Game.Charts.OwnMusic;
using Game.Core;
using Game.Kit;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Ui;

public sealed class HomeTests
{
    [Fact]
    public void Home_leads_to_the_songs_to_the_players_own_music_and_to_the_timing_of_the_sound()
    {
        using var rig = new SceneRig();
        try
        {
            SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
            rig.Until(() => SceneTree.Find<SongShelf>(hidden: false) != null, "home");
            rig.Seconds(0.5);
            var home = SceneTree.Find<SongShelf>()!.Node;
            foreach (var (button, popUp) in new[] { ("Sync", "SyncMusicPopup"), ("Import", "FileBrowsePopup") })
            {
                rig.Press(home, button);
                rig.Seconds(1);
                SV_Root.Instance.CurrentPopup.ShouldBe(popUp);
                SV_Root.Instance.OnKeyBack();
                rig.Seconds(1);
                SV_Root.Instance.HavePopup().ShouldBeFalse();
            }

            LocalSong.AddLocalSong("file:///music/My own waltz.mp3");
            rig.Seconds(0.1);
            Titles().ShouldBe(["My own waltz", SceneRig.Song(1).songName]);
            rig.Press(home, "Fold");
            Titles()[0].ShouldBe(SceneRig.Song(1).songName);
        }
        finally
        {
            FileUtilities.DeleteFile("localSongPack");
        }

        static string[] Titles() => [.. SceneTree.FindAll<SongRow>().OrderByDescending(static row => row.Node.Position.Y)
            .Select(static row => row.Node.Find("Song")!.Get<Label>()!.Text).Take(2)];
    }
}
