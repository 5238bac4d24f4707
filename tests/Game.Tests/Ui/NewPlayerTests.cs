/*
 * Follows a new player through the explanations of the map and the badges, the first reward song
 * and the choice of a genre. The rig moves time by hand, so animations are checked at exact
 * moments. Whether an explanation was already given is kept in flags on PlayerDataService, which
 * the tests read or set to choose the starting point. OpenHome returns as soon as the home node is
 * visible, so callers still wait for IsShowing before they look at the mascot.
 */
using Game.App;
using Game.Config;
using Game.Core;
using Game.Profile;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Game.Ui.Songs;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Ui;

public sealed class NewPlayerTests : IDisposable
{
    private readonly SceneRig rig = new();

    public void Dispose() => rig.Dispose();

    [Fact]
    public void The_map_is_explained_step_by_step_and_only_once()
    {
        var onboarding = OpenHome();
        rig.Until(() => onboarding.IsShowing, "the explanation", 5);
        // The flag is set when the explanation starts, not when it ends.
        PlayerDataService.Instance.isOnBoard1stHomeDone.ShouldBeTrue("leaving in the middle is no reason to see it again");

        // Counted from the beginning: one second of rest, then half a second each for the dimming, the mascot and its words.
        rig.Seconds(0.9);
        // At 0.9 seconds the rest is not over, so nothing is visible yet.
        Alphas().ShouldBe((0, 0, 0));
        rig.Seconds(0.65);
        // At 1.55 seconds the dimming, which ran from 1 to 1.5, has reached its full 0.75. The
        // mascot has just begun and the words wait until 2.
        Alphas().ShouldSatisfyAllConditions(it => it.Dim.ShouldBe(0.75f, 0.01), it => it.Mascot.ShouldBeInRange(0.01f, 0.4f), it => it.Words.ShouldBe(0));
        rig.Seconds(1);
        Alphas().Words.ShouldBe(1, 0.01);
        // At 2.55 seconds the words are complete and one song is circled; the second circle
        // follows within the next 0.2 seconds.
        Circles().ShouldBe(1);
        rig.Seconds(0.2);
        Circles().ShouldBe(2);

        // A tap before isShowComplete must change nothing, while the same call afterwards closes
        // the explanation.
        onboarding.OnTapComplete();
        onboarding.IsShowing.ShouldBeTrue("the mascot has not finished");
        rig.Until(() => onboarding.isShowComplete, "the end of what it says", 10);
        onboarding.OnTapComplete();
        onboarding.IsShowing.ShouldBeFalse();

        // Switching the node off and on imitates coming back to the map, where the explanation
        // must not start a second time.
        onboarding.Node.IsOn = false;
        onboarding.Node.IsOn = true;
        rig.Seconds(2);
        onboarding.IsShowing.ShouldBeFalse();
    }

    [Fact]
    public void A_song_that_lights_up_can_be_played_and_ends_the_explanation()
    {
        var onboarding = OpenHome();
        rig.Until(() => onboarding.IsShowing, "the explanation", 5);
        // Three seconds are enough for the circles, the first of which appears by about 2.55, so
        // there is a "Focus" to press.
        rig.Seconds(3);
        rig.Press(Top(), "Focus");
        GlobalService.Instance.CurrentSongPlay.ShouldBe(SceneTree.Find<UGUI_Home>()!.Songs[0]);
        onboarding.IsShowing.ShouldBeFalse();
    }

    [Fact]
    public void The_back_key_ends_the_explanation_before_it_leads_out_of_the_game()
    {
        var onboarding = OpenHome();
        rig.Until(() => onboarding.IsShowing, "the explanation", 5);
        var menu = SceneTree.Find<MergeSceneUI_3>()!;
        // The first back key is used up by the explanation. Only the second reaches the menu and
        // brings up the question about leaving.
        menu.OnKeyBack();
        rig.Seconds(1);
        onboarding.IsShowing.ShouldBeFalse();
        SV_Root.Instance.HavePopup().ShouldBeFalse();
        menu.OnKeyBack();
        rig.Seconds(1);
        SV_Root.Instance.HavePopup().ShouldBeTrue("leaving the game is asked for");
    }

    [Fact]
    public void The_song_that_was_given_stays_open()
    {
        SceneManager.Instance.OpenPopup(Scenes.RewardTutorialSong);
        rig.Seconds(0.5);
        var card = SceneTree.FindAll<SongCardUGUI>(hidden: false).First();
        var song = SceneRig.Song(card.Model!.id);
        // Checked before playing as well, so that the unlocked state afterwards can only come from
        // OnSongPlay.
        SongCardUGUI.checkSongUnlock(song).ShouldBeFalse();
        card.OnSongPlay();
        SongCardUGUI.checkSongUnlock(song).ShouldBeTrue();
    }

    [Fact]
    public void A_genre_narrows_the_first_songs_down_and_one_tap_plays()
    {
        SceneManager.Instance.OpenScene(Scenes.OnBoarding);
        rig.Until(static () => SceneTree.Find<TutorialOnboarding>() != null, "the choice");
        rig.Seconds(1);
        rig.Press(SceneTree.Find<TutorialOnboarding>()!.Node, "rock");
        rig.Seconds(0.5);
        var cards = SceneTree.FindAll<SongCardUGUI>(hidden: false).ToList();
        // Comparing the count with the configuration, besides checking each card, catches songs
        // that are missing as well as songs of another genre.
        cards.Count.ShouldBe(ConfigManager.Instance.configSongData!.records.Count(static song => song.genre == "Rock"));
        cards.ShouldAllBe(static card => card.Model!.genre == "Rock");
        cards[0].OnSongPlay();
        GlobalService.Instance.CurrentSongPlay.ShouldBe(cards[0].Model);
    }

    [Fact]
    public void Badges_are_explained_once_and_the_back_key_ends_it()
    {
        var player = PlayerDataService.Instance;
        // Asking has no effect until the map's explanation is done, so the flag must stay false
        // here.
        OnboardBadgeHome.Ask();
        player.isOnBoardBadgeDone.ShouldBeFalse("the map has its turn first");
        player.isOnBoard1stHomeDone = true;
        OpenHome();
        OnboardBadgeHome.Ask();
        rig.Until(static () => SceneTree.Find<MascotTalk>() != null, "the mascot", 5);
        var menu = SceneTree.Find<MergeSceneUI_3>()!;
        menu.controlContentScene.CurrentSceneType.ShouldBe(MergeSceneType.BADGE);
        var talk = SceneTree.Find<MascotTalk>();
        // With the question about leaving on top, even twelve seconds must neither end the talk
        // nor replace it.
        SceneManager.Instance.QuitGame();
        rig.Seconds(12);
        SceneTree.Find<MascotTalk>().ShouldBe(talk, "it waits behind a question");
        SV_Root.Instance.Close();
        rig.Seconds(1);
        menu.OnKeyBack();
        rig.Seconds(1);
        menu.controlContentScene.CurrentSceneType.ShouldBe(MergeSceneType.HOME);
        SceneTree.Find<MascotTalk>().ShouldBeNull();
        // Asked once more after the talk has ended, it must leave the player at home.
        OnboardBadgeHome.Ask();
        rig.Seconds(4);
        menu.controlContentScene.CurrentSceneType.ShouldBe(MergeSceneType.HOME);
    }

    /// <summary>
    /// Fails if no mascot is talking, so it may only be used while an explanation is showing.
    /// </summary>
    private static Node Top() => SceneTree.Find<MascotTalk>()!.Node;

    private static int Circles() => Top().Children.Count(static child => child.Name == "Focus");

    /// <summary>
    /// The dimming is read from its image, while mascot and words are read from their groups, which
    /// fade them as a whole.
    /// </summary>
    private static (float Dim, float Mascot, float Words) Alphas() =>
        (Top().Find("Dim")!.Get<Image>()!.Alpha, Top().Find("Mascot")!.Get<Group>()!.Alpha, Top().Find("Words")!.Get<Group>()!.Alpha);

    private HomeOnboarding OpenHome()
    {
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3, MergeSceneType.HOME);
        rig.Until(static () => SceneTree.Find<HomeOnboarding>(hidden: false) != null, "home");
        return SceneTree.Find<HomeOnboarding>()!;
    }
}
