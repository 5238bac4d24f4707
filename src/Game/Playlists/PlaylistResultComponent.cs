using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Playlists;

/// <summary>Counts down to the next song of a playlist, over the results.</summary>
public sealed class PlaylistResultComponent : Component
{
    private const float duration = 5, Foot = 554, Height = 300, CoverSize = 244, TextLeft = 304, TextRight = 290, DiscSize = 124;

    private ConfigSongDataItem next = null!;
    private Label countdown = null!;
    private Box card = null!;
    private float left = duration;
    private int shownSeconds = -1;

    internal void Show(ConfigSongDataItem song)
    {
        next = song;
        // In the place of the song that the results suggest.
        card = Node.Box().Place(Anchor.Bottom, 0, Foot, 1000, Height);
        card.AddBox("Ground").Fill().AddPlain(Palette.NightBlue, Palette.Radius).IsTarget = true;
        card.AddBox("Face").Fill().AddArt("ui/card-selected");
        card.AddBox("Cover").Place(Anchor.Left, 28, 0, CoverSize, CoverSize).AddCover(song.coverUrl);
        countdown = card.AddBox("Count").FillTop(50, 64, TextLeft, TextRight).AddLine("", TypeScale.Text.Bold(), Palette.Ice);
        card.AddBox("Name").FillTop(64, 118, TextLeft, TextRight).AddLine(Words.Plain(song.songName), TypeScale.Title);
        card.AddBox("Playlist").FillTop(48, 188, TextLeft, TextRight).AddLine(Words.Plain(PlaylistManager.Instance.CurrentPlaylistName), TypeScale.Small, Palette.QuietText);
        card.AddBox("Stop").PlaceMiddle(Anchor.Right, -224, 0, 96, 96).AddRoundButton("close", Cancel);
        card.AddBox("Play").PlaceMiddle(Anchor.Right, -94, 0, DiscSize, DiscSize).AddRoundButton("play", Play, "disc-gold");
        card.Node.Add<Group>(static group => (group.Alpha, group.BlocksPresses) = (0, false));
    }

    protected override void Update()
    {
        // It waits for the results, and while something lies over them.
        if (SceneManager.Instance.CurrentScene != Scenes.ResultUI || LayoutDiscovery.IsCovered)
        {
            Show(false);
            return;
        }
        Show(true);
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

    private void Show(bool isOn)
    {
        var group = card.Get<Group>()!;
        if (group.BlocksPresses != isOn) (group.Alpha, group.BlocksPresses) = (isOn ? 1 : 0, isOn);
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
