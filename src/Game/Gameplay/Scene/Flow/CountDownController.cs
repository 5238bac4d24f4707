using Game.Config;
using Game.Profile;
using Stage.Motions;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>Names the song and counts down to it, once everyone in a battle is ready.</summary>
public partial class CountDownController : Component
{
    private const string CountDown = "CountDown", Completed = "Completed";

    public MotionPlayer animation = null!;
    public Label lbSong = null!, lbAuthor = null!, lbDifficulty = null!;
    public Action? countDownCompleted;

    /// <param name="countDownCompleted">Called at the end; it hides the countdown.</param>
    /// <param name="showSongNameAndAuthor">Without them, it counts all the same.</param>
    public void StartCountDown(Action? countDownCompleted, bool showSongNameAndAuthor = true)
    {
        Node.IsOn = true;
        this.countDownCompleted = countDownCompleted;
        var song = showSongNameAndAuthor ? GlobalService.Instance.CurrentSongPlay : null;
        lbSong.Text = song == null ? "" : TitleOf(song);
        lbAuthor.Text = song == null ? "" : AuthorOf(song);
        lbDifficulty.Node.IsOn = AbtestController.Instance.GetOptionAb(ABName.AB_SHOW_DIFFICULTY) >= 0;
        lbDifficulty.Text = song == null ? "" : $"{Localization.Get("957")} {song.GetDifficultText()}";
        animation.Play(CountDown);
    }

    public void AnimationComplete() => countDownCompleted?.Invoke();

    // The name goes in first, so that the capitals don't spoil the mark for it.
    private static string TitleOf(ConfigSongDataItem song) =>
        Localization.Has("657") ? $"<b>{Localization.Get("657").Replace("[song]", song.songName).ToUpperInvariant()}</b>" : song.songName.ToUpperInvariant();

    private static string AuthorOf(ConfigSongDataItem song)
    {
        if (song.singerName.Length == 0) return "";
        return Localization.Has("658") ? Localization.Get("658").Replace("[author]", song.singerName) : $"Author: {song.singerName}";
    }
}
