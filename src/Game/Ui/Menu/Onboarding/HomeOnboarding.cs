using System.Collections;
using Game.App;
using Game.Gameplay.Engine;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Routines;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Welcomes a new player to the map, once: the mascot says what to do, and the songs to begin with light up one by one.</summary>
public sealed class HomeOnboarding : Component
{
    private const float BetweenCircles = 0.2f, TalkHeight = 1700, LatestNews = 2, PopupOpens = 0.4f;

    private MascotTalk? talk;
    private Routine? onboardingSequence, beginning;
    private bool isVisited;

    /// <summary>The mascot has spoken; a tap now closes.</summary>
    public bool isShowComplete { get; private set; }

    public bool IsShowing => talk.IsAlive();

    /// <param name="listSongFocus">The songs to light up.</param>
    /// <param name="onComplete">After the mascot has spoken.</param>
    public void Show(List<SongMapItem>? listSongFocus, Action? onComplete)
    {
        Hide();
        isShowComplete = false;
        talk = MascotTalk.Build(nameof(HomeOnboarding), "Map.Welcome", TalkHeight);
        talk.Tapped = OnTapComplete;
        onboardingSequence = Run(Play(talk, listSongFocus ?? [], onComplete));
    }

    public void OnTapComplete()
    {
        if (isShowComplete) Hide();
    }

    public void Hide()
    {
        onboardingSequence?.Stop();
        if (talk.IsAlive()) talk!.Go();
        talk = null;
    }

    protected override void Enabled()
    {
        SongRun.Chosen += OnSongChosen;
        PopupSessionController.Visited += OnVisited;
        isVisited = false;
        var player = PlayerDataService.Instance;
        if (player is { isTutorialDone: true, isOnBoard1stHomeDone: false }) beginning = Run(Begin(player));
    }

    protected override void Disabled()
    {
        SongRun.Chosen -= OnSongChosen;
        PopupSessionController.Visited -= OnVisited;
        Hide();
    }

    private IEnumerator Begin(PlayerDataService player)
    {
        var home = Get<UGUI_Home>()!;
        yield return Wait.Until(() => home.GetListSongHighLighFTUE() != null);
        // One thing at a time: news, then the present, then the map.
        yield return Wait.Until(() => isVisited, LatestNews);
        yield return Wait.Seconds(PopupOpens);
        yield return Wait.While(SV_Root.IsCovering);
        if (FirstSongGift.Take())
        {
            SceneManager.Instance.OpenPopup(Scenes.RewardTutorialSong);
            yield return Wait.Seconds(PopupOpens);
            yield return Wait.While(SV_Root.IsCovering);
        }
        // Noted before it begins: whoever leaves in the middle is not shown it again.
        player.isOnBoard1stHomeDone = true;
        Show(home.GetListSongHighLighFTUE(), () => player.isOnBoard1stHomeDone = true);
    }

    private IEnumerator Play(MascotTalk shown, List<SongMapItem> songs, Action? onComplete)
    {
        yield return shown.Come();
        foreach (var song in songs)
        {
            CreateFocusCircle(shown, song);
            yield return Wait.Seconds(BetweenCircles);
        }
        shown.Speak();
        yield return Wait.While(() => shown.IsTalking);
        isShowComplete = true;
        onComplete?.Invoke();
    }

    /// <summary>The same place once more, in full light over the dimmed map; a tap plays the song.</summary>
    private static void CreateFocusCircle(MascotTalk shown, SongMapItem song)
    {
        if (!song.IsLive) return;
        var circle = shown.Node.AddPart<SongMapItem>("Focus");
        circle.Box.SetAnchors(song.Box.AnchorMin, song.Box.AnchorMax);
        circle.Box.Position = song.Box.Position;
        (circle.IsNext, circle.from, circle.tempPos, circle.Model) = (song.IsNext, song.from, song.tempPos, song.Model);
        var light = circle.Node.GetOrAdd<Group>();
        light.Alpha = 0;
        light.FadeTo(1, Motions.RewardSeconds).Ease(Ease.OutCubic);
    }

    private void OnVisited() => isVisited = true;

    /// <summary>Whoever plays already is shown the map next time.</summary>
    private void OnSongChosen(SongRun run)
    {
        beginning?.Stop();
        Hide();
    }
}
