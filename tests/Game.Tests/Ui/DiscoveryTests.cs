using System.Numerics;
using Game.App;
using Game.Config;
using Game.Core;
using Game.Kit;
using Game.Playlists;
using Game.Profile;
using Game.Services;
using Game.Tests.Content;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Game.Ui.Songs;
using Stage.Nodes;
using Stage.Platform;
using Stage.Storage;
using Stage.Ui;

namespace Game.Tests.Ui;

public sealed class DiscoveryTests
{
    [Fact]
    public void The_back_key_goes_back_step_by_step_and_after_a_song_everything_is_where_it_was()
    {
        using var rig = new SceneRig();
        var host = Open(rig);
        host.ShowGridAlbum("Albums", ConfigManager.Instance.configSongPack!.GetSortedPack(), default, skipAnim: true);
        host.ShowSongList("Popular", 0, 0, [.. ConfigManager.Instance.configSongData!.records], new Vector2(12, 30), 0, skipAnim: true, "");
        rig.Seconds(0.5);
        var (row, height) = Highest();

        rig.Choose(SceneRig.Song(1));
        rig.Until(static () => SceneTree.Find<LayoutDiscovery>() == null, "the song");
        rig.Seconds(1);
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
        rig.Until(() => SceneTree.Find<LayoutDiscovery>() != null, "the menu");
        rig.Seconds(1);

        host = SceneTree.Find<LayoutDiscovery>()!;
        host.isShowSonglist.ShouldBeTrue();
        Highest().Song.ShouldBe(row);
        Highest().Height.ShouldBe(height, 1);

        host.OnClickedTabSearch();
        rig.Seconds(0.5);
        host.isShowSearch.ShouldBeTrue();
        InSight<SongCardUGUI>().ShouldBeEmpty();
        Back().ShouldBe((true, true, true));
        Back().ShouldBe((true, false, true));
        Back().ShouldBe((true, false, false));
        InSight<SongDiscoveryItem>().ShouldNotBeEmpty();
        Back().ShouldBe((false, false, false));

        static (int Song, float Height) Highest()
        {
            var card = InSight<SongCardUGUI>().MaxBy(static card => card.Node.Position.Y)!;
            return (card.Model!.id, card.Node.Position.Y);
        }

        (bool IsTaken, bool IsListShown, bool IsGridShown) Back()
        {
            var isTaken = host.OnPanelBack();
            rig.Seconds(0.6);
            return (isTaken, host.isShowSonglist, host.IsGridShown);
        }
    }

    [Fact]
    public void Whoever_writes_finds_at_each_letter_and_enter_plays()
    {
        using var rig = new SceneRig();
        var host = Open(rig);
        foreach (var letter in "elise") Keyboard(letter);
        rig.Seconds(0.1);
        SceneTree.Find<SearchLayout>()!.Results.Select(static found => found.dataSong!.songName).ShouldBe(["Für Elise"]);
        rig.Key(Key.Enter, isDown: true);
        GlobalService.Instance.CurrentSongPlay!.songName.ShouldBe("Für Elise");

        static void Keyboard(char letter)
        {
            var isFirst = TextField.Focused == null;
            Stage.Pointers.Keyboard.Take(new KeyEvent(KeyPhase.Down, Key.None, letter, KeyModifiers.None, "", 0));
            if (!isFirst) Stage.Pointers.Keyboard.Take(new KeyEvent(KeyPhase.Text, Key.None, '\0', KeyModifiers.None, letter.ToString(), 0));
        }
    }

    [Fact]
    public void Links_lead_to_an_album_a_genre_an_artist_or_a_playlist()
    {
        using var rig = new SceneRig();
        var host = Open(rig);
        // What is not there leads to all of its kind.
        foreach (var (link, isThere, isList, isGrid, isSearch) in new[]
        {
            ("ALBUM", true, false, true, false), ("ALBUM/21", true, true, false, false), ("ALBUM/21/4", true, true, false, false), ("ALBUM/21/none", false, true, false, false),
            ("ALBUM/none", false, false, true, false), ("GENRE/HiphopRap", true, true, false, false), ("GENRE/none", false, false, true, false),
            ("ARTIST/Erik Satie", true, false, false, true), ("PLAYLIST/favorite", false, false, true, false), ("elsewhere", false, false, false, false),
        })
        {
            MessageBus.AnnouceHighPriorityMessage(new Message(MessageBusType.ClearStateDiscovery));
            bool? answer = null;
            host.Navigate(new NavigateData { paths = link.Split('/'), onSuccess = () => answer = true, onFail = () => answer = false });
            rig.Seconds(0.5);
            (answer, host.isShowSonglist, host.IsGridShown, host.isShowSearch).ShouldBe((isThere, isList, isGrid, isSearch), link);
        }
    }

    [Fact]
    public void The_arrows_walk_over_the_shelves_and_enter_plays()
    {
        using var rig = new SceneRig();
        Open(rig);
        // The first shelf holds songs that open with notes.
        var popular = InSight<SongDiscoveryItem>().GroupBy(static card => MathF.Round(card.Node.Position.Y)).OrderByDescending(static shelf => shelf.Key).ElementAt(1);
        foreach (var key in (Key[])[Key.Down, Key.Down, Key.Right, Key.Right, Key.Left, Key.Enter])
        {
            rig.Key(key, isDown: true);
            rig.Seconds(0.5);
        }
        GlobalService.Instance.CurrentSongPlay!.songName.ShouldBe(popular.OrderBy(static card => card.Node.Position.X).ElementAt(1)._data!.songName);
    }

    [Fact]
    public void What_was_found_and_played_is_offered_before_the_next_search()
    {
        using var rig = new SceneRig();
        Open(rig).ShowSearchResult("elise");
        Play().Text.ShouldBe("elise");
        SceneTree.Find<SearchLayout>()!.OnBtnClickClearTxt();
        var search = Play();
        search.Text.ShouldBeEmpty();
        rig.Press(search.Node, "Forget");
        rig.Seconds(0.2);
        InSight<SongCardUGUI>().ShouldBeEmpty();
        InSight<EmptyState>().ShouldHaveSingleItem();

        SearchLayout Play()
        {
            rig.Seconds(0.2);
            var card = InSight<SongCardUGUI>().Single();
            card.Model!.songName.ShouldBe("Für Elise");
            rig.Press(card.Node, "Row");
            rig.Until(static () => SceneTree.Find<LayoutDiscovery>() == null, "the song");
            rig.Seconds(1);
            Open(rig);
            rig.PassPopUps();
            return SceneTree.Find<SearchLayout>()!;
        }
    }

    [Fact]
    public void Nothing_of_another_catalogue_is_left_when_it_changed_out_of_sight()
    {
        using var rig = new SceneRig();
        var host = Open(rig);
        host.ShowSearchResult("elise");
        SceneTree.Find<SearchLayout>()!.Results.Count.ShouldBe(1);
        host.ShowSongList("Popular", 0, 0, [.. ConfigManager.Instance.configSongData!.records], default, 0, skipAnim: true, "");
        var rows = SceneTree.Find<DiscoveryScrollview>()!.Rows.ToArray();

        GoTo(MergeSceneType.HOME);
        ConfigManager.Instance.ConfigSongDataSummary.ListSongDataSimple.Clear();
        foreach (var kind in (MessageBusType[])[MessageBusType.SwitchGameMode, MessageBusType.ClearStateDiscovery]) MessageBus.AnnouceHighPriorityMessage(new Message(kind));
        GoTo(MergeSceneType.DISCOVERY);

        host.isShowSonglist.ShouldBeFalse();
        SceneTree.Find<DiscoveryScrollview>()!.Rows.ShouldNotBeEmpty();
        SceneTree.Find<DiscoveryScrollview>()!.Rows.ShouldAllBe(row => !rows.Contains(row));
        host.ShowSearchResult("elise");
        SceneTree.Find<SearchLayout>()!.Results.ShouldBeEmpty();

        void GoTo(MergeSceneType panel)
        {
            MessageBus.Annouce(MessageBusType.SetSceneType, panel);
            rig.Seconds(1);
        }
    }

    [Fact]
    public void The_playlists_that_come_with_the_game_are_on_their_own_shelf_and_there_again_after_a_song()
    {
        using var rig = new SceneRig();
        PlaylistManager.Instance.InitPersistentPlaylists();
        Open(rig);
        var shelf = SceneTree.FindAll<PlaylistDiscoveryScrollview>().Single(static row => row.IsPersistentPlaylist);
        shelf.datas.Count.ShouldBe(PlaylistManager.Instance.PersistentPlaylists.Count);
        shelf.HasCells.ShouldBeTrue();
        shelf.OnSeeAllClicked();
        rig.Seconds(0.5);
        var title = Title();

        rig.Choose(SceneRig.Song(1));
        rig.Until(static () => SceneTree.Find<LayoutDiscovery>() == null, "the song");
        rig.Seconds(1);
        Open(rig);
        Title().ShouldBe(title);

        static string Title() => SceneTree.Find<GridListDiscovery>(hidden: false)!.Node.Find("Title")!.Get<Label>()!.Text;
    }

    [Fact]
    public void Songs_of_the_content_service_follow_a_page_at_a_time_as_the_end_comes_into_sight()
    {
        using var rig = new SceneRig();
        using var server = new ContentServer { MostPerPage = 20 };
        OwnServer.Start = () => Task.FromResult(server.Address);
        OwnServer.Reset();
        try
        {
            var host = Open(rig);
            host.ShowSearchResult("song");
            Follow(SceneTree.Find<SearchLayout>()!.Node.GetBelow<RecyclingList>()!);
            host.ShowSongListTrove("Pop", 0, 0, [], default, SongListDiscovery.Genre, "pop", "", endOfList: false, "", skipAnim: true);
            Follow(SceneTree.Find<SongListDiscovery>()!.loopList);
        }
        finally
        {
            OwnServer.Start = null;
            OwnServer.Reset();
        }

        // One of the 45 songs makes no sense, and while more may come there is a row for them.
        void Follow(RecyclingList list)
        {
            foreach (var count in new[] { 19 + 1, 39 + 1, 44 })
            {
                rig.Until(() => list.Count == count, count + " rows");
                rig.Seconds(0.5);
                list.Count.ShouldBe(count);
                list.JumpTo(count - 1);
            }
        }
    }

    [Fact]
    public void Children_are_greeted_and_find_large_pictures_that_open_their_songs()
    {
        using var rig = new SceneRig();
        Preferences.SetInt(PreferenceKeys.KidMode, 1);
        PlayerDataService.Instance.GetPlayerData().kidProfileName = "Mia";
        var host = Open(rig);
        InSight<DiscoveryRow>().Select(static row => row.Node.FindBelow("Name")!.Get<Label>()!.Text).ShouldBe(["Hi Mia", "Sing along", "Jump and dance", "Folk songs", "Classical pieces"]);
        InSight<KidDiscoveryScrollview>().First().OnPlaylistClicked();
        rig.Seconds(0.5);
        host.isShowSonglist.ShouldBeTrue();
        InSight<SongCardUGUI>().ShouldNotBeEmpty();
    }

    private static LayoutDiscovery Open(SceneRig rig)
    {
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3, MergeSceneType.DISCOVERY);
        rig.Until(() => SceneTree.Find<LayoutDiscovery>() != null, "discovery");
        rig.Seconds(1);
        return SceneTree.Find<LayoutDiscovery>()!;
    }

    private static IEnumerable<T> InSight<T>() where T : Component => SceneTree.FindAll<T>().Where(static it => it.Node.IsVisible);
}
