/*
 * Walks through the import of a player's own music as a user would: open the browser, tap rows,
 * answer the question, then load the song. Real files lie in a temporary folder that is set as the
 * sole root, and the imported songs end up in LocalSong's pack. Browser, pack and message bus are
 * shared by the whole process, so the constructor sets them up and Dispose puts the browser back
 * and deletes the folder and the pack.
 */
using Game.App;
using Game.Charts;
using Game.Charts.OwnMusic;
using Game.Core;
using Game.Ui.Songs;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Charts;

public sealed class FileBrowsePopupTests : IDisposable
{
    private readonly TouchStage stage = new();
    private readonly string music = Directory.CreateTempSubdirectory("music-").FullName;

    public FileBrowsePopupTests()
    {
        Templates.Discover(typeof(FileBrowsePopup).Assembly);
        MessageBus.Instance.Initialize();
        // Over 1 MiB of clicks, and one that is too short to be a song.
        File.WriteAllBytes(Path.Combine(music, "Clicks.mp3"), OwnMusicTests.Clicks(45));
        // The mebibyte of padding lifts the file over the smallest size that is listed; without it
        // there would be no row to tap.
        File.WriteAllBytes(Path.Combine(music, "Short.mp3"), [.. OwnMusicTests.Clicks(9), .. new byte[1 << 20]]);
        Directory.CreateDirectory(Path.Combine(music, "Holidays"));
        FileBrowser.SetRoots(("Music", music));
        LocalSong.Init();
    }

    public void Dispose()
    {
        stage.Dispose();
        FileBrowser.Init();
        Directory.Delete(music, recursive: true);
        FileUtilities.DeleteFile("localSongPack");
    }

    private static Node Popup => SceneTree.FindNode("FileBrowsePopup")!;

    /// <summary>
    /// The question, the refusal and the notice about a known song share one pop-up, so its text
    /// tells which of them is showing.
    /// </summary>
    private static string Says(string part) => SceneTree.FindNode("MessagePopup")!.FindBelow(part)!.Get<Label>()!.Text;

    /// <summary>
    /// Waits after the tap, so that the folder or message it opens is there for the next step.
    /// </summary>
    private void TapRow(string name)
    {
        var row = Popup.Get<FileBrowsePopup>()!.RowOf(name);
        row.ShouldNotBeNull($"a row \"{name}\"");
        stage.Tap(row);
        stage.Seconds(0.6);
    }

    private void Open()
    {
        SV_Root.Instance.LoadPopup("FileBrowsePopup");
        stage.Seconds(1);
    }

    [Fact]
    public void A_song_is_found_imported_once_and_played_after_a_restart()
    {
        Open();
        TapRow("Music");
        TapRow("Clicks.mp3");
        (Says("Words"), Says("Said")).ShouldBe((Localization.Get("786"), "Clicks.mp3"));
        // The import runs on after the answer, so the test waits until the pack has a song, and
        // then for the pop-ups to close.
        stage.Tap("MessagePopup/Group/Card/Stack/Answers/Yes");
        stage.Until(() => LocalSong.LocalSongPackData!.songDataItems.Count > 0, 30).ShouldBeTrue();
        stage.Seconds(1);
        SV_Root.Instance.HavePopup().ShouldBeFalse();

        // Stands in for the restart: the pack is read again from storage, and the song has to come
        // from there.
        LocalSong.Init();
        var song = LocalSong.LocalSongPackData!.songDataItems.ShouldHaveSingleItem();
        song.id.ShouldBe(100000);
        song.ConfigSongDataItem.beginDistanceBySecond.ShouldBe(1890, "how hard it is shows before it is loaded");
        // The kept copy of its sound is beyond use; a new one is made.
        FileUtilities.SaveFile(new byte[2000], song.ConfigSongDataItem.GetAudioFileName());
        // Loading overwrites nothing in the catalogue entry that matters here: the scroll distance
        // is still 1890 afterwards.
        List<NoteData>? notes = null;
        var loader = stage.Scene.Add("Loading").Add<LevelLoader2>();
        loader.OnSongParsed += (parsed, _, _) => notes = parsed;
        loader.DownLoadAndCacheSongData(song.ConfigSongDataItem, 0);
        stage.Until(() => notes != null, 30).ShouldBeTrue();
        notes!.Count.ShouldBeGreaterThan(200);
        song.ConfigSongDataItem.beginDistanceBySecond.ShouldBe(1890);

        Open();
        // The browser opens again in the folder it was left in, so the root is not tapped. A known
        // song gets a notice instead of the question.
        TapRow("Clicks.mp3");
        Says("Said").ShouldBe(Localization.Get("791"));
    }

    [Fact]
    public void What_cannot_be_charted_is_told_and_not_kept()
    {
        Open();
        TapRow("Music");
        TapRow("Short.mp3");
        stage.Tap("MessagePopup/Group/Card/Stack/Answers/Yes");
        // The pop-up is already in the tree from the question, so its being visible is not enough;
        // the words must have changed to those of the refusal.
        stage.Until(() => SceneTree.FindNode("MessagePopup") is { IsVisible: true } && Says("Words") == Localization.Get("787"), 30).ShouldBeTrue();
        Says("Said").ShouldBe(Localization.Get("788", "Short"));
        LocalSong.LocalSongPackData!.songDataItems.ShouldBeEmpty();
    }
}
