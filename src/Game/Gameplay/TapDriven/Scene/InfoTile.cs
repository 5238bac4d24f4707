/*
 * Fills the tile in one of two ways: the song's title with the player's best, or the player's and
 * the world's best in a challenge. ShowSong picks the way from the game mode, and both ways begin
 * with Show, which turns one pair of labels on and the other off. Separately, the node for
 * choosing tiles is switched when the themes announce that they are ready.
 */
using Game.Gameplay.Scene;
using Game.Profile;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.TapDriven;

/// <summary>Tells which song waits to be started, and the best result in it.</summary>
public sealed class InfoTile : Component
{
    public Label lbSongTitle = null!, lbHighScore = null!, lbWorldScore = null!, lbYourScore = null!;

    /// <summary>The choice between the theme's notes and the usual ones.</summary>
    public Node? chooseTiles;

    public void ShowSong()
    {
        // A song without saved data shows 0; with neither challenge nor current song the labels
        // stay as they were.
        if (ChordaraGameplayData.IsChallengeMode()) SetScoreInfo();
        else if (GlobalService.Instance.CurrentSongPlay is { } song) SetSongInfo(song.songName, PlayerDataService.Instance.GetSongData(song)?.score ?? 0);
    }

    public void SetSongInfo(string title, int score)
    {
        Show(isChallenge: false);
        lbSongTitle.Text = title;
        lbHighScore.Text = Told("134", score);
    }

    /// <summary>The player's best in this challenge, and the world's.</summary>
    public void SetScoreInfo()
    {
        Show(isChallenge: true);
        var challenge = GlobalService.Instance.playmode;
        lbYourScore.Text = Told("134", ChallengeBestScore.Own.GetScore(challenge));
        lbWorldScore.Text = Told("132", ChallengeBestScore.World.GetScore(challenge));
    }

    protected override void Enabled() => this.Hear(MessageBusType.finishInitThemes, OnFinishInitThemes);

    private void OnFinishInitThemes(Message message)
    {
        // A theme with a single note template counts as having no style, so the choice stays off
        // for it.
        if (chooseTiles != null)
            chooseTiles.IsOn = GlobalService.Instance.actionPhaseThemes is not ("POPULAR" or "DEFAULT") && ChordaraGameplayData.Instance.currentThemes is { } theme && theme.isHaveStyleNote();
    }

    private void Show(bool isChallenge)
    {
        lbSongTitle.Node.IsOn = lbHighScore.Node.IsOn = !isChallenge;
        lbYourScore.Node.IsOn = lbWorldScore.Node.IsOn = isChallenge;
    }

    /// <summary>
    /// A score of 12345 becomes "12,345" where the current culture groups digits by commas.
    /// </summary>
    private static string Told(string key, int score) => Localization.Get(key).Replace("[score]", score.ToString("N0"), StringComparison.Ordinal);
}
