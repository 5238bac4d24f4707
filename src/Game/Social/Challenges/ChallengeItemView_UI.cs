using System.Numerics;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Gameplay.Scene;
using Game.Kit;
using Game.Profile;
using Stage.Ui;

namespace Game.Social;

/// <summary>One challenge: its song, the world's best and the player's. A tap plays it, the cup shows who leads today.</summary>
public sealed class ChallengeItemView_UI : Part
{
    private const float Height = 300, CoverSize = 244;

    private Image cover = null!;
    private Label title = null!, songName = null!, lbWordBestValue = null!, lbYourBest = null!;
    private string name = "";

    protected internal override Vector2 NaturalSize => new(1000, Height);

    /// <summary>The song that the list tags for this challenge.</summary>
    public static ConfigSongDataItem? SongOf(string challenge) =>
        ConfigManager.Instance.configSongData?.GetSongByTypeSong(challenge switch { "beginner" => "EASY", "skilled" => "HARD", _ => "EXPERT" });

    public ChallengeItemView_UI Show(string challenge)
    {
        name = challenge;
        var song = SongOf(challenge);
        cover.ShowCover(song?.coverUrl);
        title.Say("Challenge." + challenge);
        songName.Say(Words.Plain(song?.songName));
        lbWordBestValue.Say(Words.Plain(Line("132", "133", ChallengeBestScore.World.GetScoreByName(challenge))));
        lbYourBest.Say(Words.Plain(Line("134", "135", ChallengeBestScore.Own.GetScoreByName(challenge))));
        return this;
    }

    public void OnChallengeButtonClicked()
    {
        if (SongOf(name) is not { } song) return;
        _ = CloudCall.Ask<object>("GetTotalUser", new() { ["challengeType"] = name });
        var mode = GAME_PLAY_MODE.CHALLENGE_BEGINNER + Array.IndexOf(ChallengeScores.Names, name);
        AnalyticsHelper.Instance.LogEventChallenge(mode);
        GlobalService.Instance.SetSongToPlay(song, song.ActionPhase, mode, "", "");
        SceneManager.Instance.SetSmoothChangeToMainGame();
        AnalyticsHelper.Instance.LogNormalAnalytic("Challenge_play");
    }

    protected internal override void Lay()
    {
        Box.AddArt("ui/card");
        var left = Space.InCard + CoverSize + Space.InCard;
        cover = Box.AddBox("Cover").PlaceMiddle(Anchor.Left, Space.InCard + CoverSize / 2, 0, CoverSize, CoverSize).AddCover(null);
        title = Box.AddBox("Title").FillTop(60, 32, left, 160).AddLine("", TypeScale.Title);
        songName = Box.AddBox("Song").FillTop(48, 94, left, 160).AddLine("", TypeScale.Small, Palette.QuietText);
        lbYourBest = Box.AddBox("Own").FillTop(48, 166, left, 160).AddLine("", TypeScale.Small.Bold(), Palette.Gold);
        lbWordBestValue = Box.AddBox("World").FillTop(48, 216, left, 160).AddLine("", TypeScale.Small);
        Box.Tappable(OnChallengeButtonClicked);
        Box.AddBox("Board").PlaceMiddle(Anchor.Right, -88, 0, 96, 96).AddRoundButton("trophy", () => SceneManager.Instance.OpenPopup(Scenes.DailyLeaderBoard, name));
    }

    /// <summary>A score that nobody has reached yet reads as words.</summary>
    private static string Line(string key, string missing, int score)
    {
        var (line, value) = (Localization.Get(key), score > 0 ? score.ToString("N0") : Localization.Get(missing));
        return line.Contains("[score]") ? line.Replace("[score]", value) : line + value;
    }
}
