using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>The song's name before the first tap, with what the player reached on it; in a challenge, the best scores.</summary>
public partial class SongTitleManager : Component
{
    public TextZel? lbHightScore;
    public Label? lbSongName, lbBestScoreChallenge, lbWorldScoreChallenge;
    public Node? videoSongObj;
    public Node? challengeObj, normalObj;
    /// <summary>"Normal" has room for the choice of tiles, "SongPanel" shows everything.</summary>
    public VisualState? songTitleVS;
    /// <summary>Three stars, then three crowns.</summary>
    public List<VisualState> stars = [];
    public Label? lbHightScore1, lbSongName1, lbArtistName1;
    public ThemeController? currentTheme;

    private static ConfigSongDataItem? Song => GlobalService.Instance.CurrentSongPlay;

    public bool ShowSongPanelOnBottom => true;

    public void ApplySongTitle()
    {
        var isChallenge = GlobalService.Instance.IsChallengeMode();
        if (challengeObj != null) challengeObj.IsOn = isChallenge;
        if (normalObj != null) normalObj.IsOn = !isChallenge;
        InitUISong(isChallenge);
    }

    public void InitUISong(bool isChallenge)
    {
        if (isChallenge) InitChallengeModeUI();
        else InitNormalUI();
    }

    public void SetCurrentTheme(ThemeController? theme) => currentTheme = theme;

    public void OnGameStarted(int loop) => Node.IsOn = false;

    protected override void Enabled()
    {
        var engine = GamePlayCore.Instance;
        engine.OnGameStart -= OnGameStarted;
        engine.OnGameStart += OnGameStarted;
    }

    protected override void Disabled()
    {
        if (GamePlayCore.GetInstance(false) is { } engine) engine.OnGameStart -= OnGameStarted;
    }

    private void InitNormalUI()
    {
        if (Song is not { } song) return;
        PlayerDataService.Instance.GetPlayerData().GetPlayerSongData(song.GetCorrectSongId(), out var played);
        var best = played?.GetBestScore() ?? 0;
        var hasSecondChoice = ConfigABThemeSelection.RunSelectionThemeV2;
        if (videoSongObj != null) videoSongObj.IsOn = false;
        if (!hasSecondChoice && (currentTheme is { canSwitchTileSet: true } || ConfigABThemeSelection.RunSelectionTheme || ConfigABThemeSelection.RunSelectionThemeTiles))
        {
            songTitleVS?.SetState("Normal");
            if (lbHightScore != null) lbHightScore.Text = best.ToString();
            if (lbSongName != null) lbSongName.Text = song.songName;
            return;
        }
        songTitleVS?.SetState("SongPanel");
        InitUIABTestOp1(played, song);
    }

    private void InitUIABTestOp1(PlayerSongModel? played, ConfigSongDataItem song)
    {
        if (lbHightScore1 != null) lbHightScore1.Text = $"<b>{Localization.Get("676")}: </b> <color=\"#FFF800\">{played?.GetBestScore() ?? 0}</color>";
        if (lbArtistName1 != null) lbArtistName1.Text = song.ShownSinger.ToString();

        var title = Localization.Get("657");
        if (title.Contains("[song]"))
        {
            if (lbSongName1 != null) lbSongName1.Text = title.Replace("[song]", song.songName);
        }
        else if (lbSongName != null) lbSongName.Text = $"Song: {song.songName}";

        var crown = played?.crown ?? 0;
        for (var i = 0; i < stars.Count; i++)
        {
            var isCrown = i >= SongMarks.Count;
            stars[i].Node.IsOn = isCrown == crown >= 1;
            stars[i].SetState(i < (isCrown ? crown + SongMarks.Count : played?.star ?? 0) ? 1 : 0);
        }
    }

    private void InitChallengeModeUI()
    {
        Show(lbBestScoreChallenge, "134", ChallengeBestScore.Own);
        Show(lbWorldScoreChallenge, "132", ChallengeBestScore.World);

        static void Show(Label? label, string text, ChallengeBestScore scores)
        {
            if (label == null) return;
            var (line, score) = (Localization.Get(text), scores.GetScore(GlobalService.Instance.playmode).ToString());
            label.Text = line.Contains("[score]") ? line.Replace("[score]", score) : line + score;
        }
    }
}
