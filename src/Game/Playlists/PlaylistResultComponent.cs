using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Playlists;

/// <summary>Counts down to the next song of a playlist, at the foot of the results.</summary>
public sealed class PlaylistResultComponent : Component
{
    private const float duration = 5, Height = 220, FadeHeight = 470, DiscSize = 112;

    private ConfigSongDataItem next = null!;
    private Label countdown = null!;
    private Box card = null!;
    private float left = duration;
    private int shownSeconds = -1;

    internal void Show(ConfigSongDataItem song)
    {
        next = song;
        card = Node.Box().FillBottom(FadeHeight);
        card.AddBox("Ground").Fill().AddPlain(Palette.NightBlue).IsTarget = true;
        var row = card.AddBox("Song").FillTop(Height, 90, Space.Page, Space.Page);
        row.AddArt("ui/card-selected");
        row.AddBox("Cover").Place(Anchor.Left, 26, 0, 168, 168).AddCover(song.coverUrl);
        countdown = row.AddBox("Count").FillTop(44, 34, 222, 290).AddLine("", TypeScale.Small, Palette.Aqua);
        row.AddBox("Name").FillTop(60, 80, 222, 290).AddLine(Words.Plain(song.songName), TypeScale.Title);
        row.AddBox("Playlist").FillTop(44, 142, 222, 290).AddLine(Words.Plain(PlaylistManager.Instance.CurrentPlaylistName), TypeScale.Small, Palette.QuietText);
        row.AddBox("Stop").PlaceMiddle(Anchor.Right, -218, 0, 96, 96).AddRoundButton("close", Cancel);
        row.AddBox("Play").PlaceMiddle(Anchor.Right, -90, 0, DiscSize, DiscSize).AddRoundButton("play", Play, "disc-primary");
        card.Node.Add<Group>(static group => group.Alpha = 0);
    }

    protected override void Update()
    {
        // It waits for the results, and while something lies over them.
        if (SceneManager.Instance.CurrentScene != Scenes.ResultUI || (SV_Root.IsInstanceValid() && SV_Root.Instance.HavePopupOrScreen())) return;
        if (shownSeconds < 0) card.Enter();
        left -= Time.RealDelta;
        if (left <= 0)
        {
            Play();
            return;
        }
        var seconds = (int)MathF.Ceiling(left);
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        countdown.Say(Words.Of("1443", seconds));
    }

    private void Play()
    {
        GlobalService.Instance.CurrentSongPlayType = "discovery_playlist";
        IsOn = false;
        SongStart.Play(next, "playlist", 0);
    }

    private void Cancel()
    {
        PlaylistEventTracking.LogNonstopCancel();
        PlaylistManager.Instance.SetIsPlayingPlaylistMode(false, "");
        Node.Destroy();
    }
}
