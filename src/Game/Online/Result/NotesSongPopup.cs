using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>A song has opened with the notes that battles brought. It can be played at once.</summary>
public sealed class NotesSongPopup : SVView
{
    private Reward reward = null!;

    public sealed record Data(ConfigSongDataItem Song, Action Play);

    public override void OnSet(object? data)
    {
        if (data is not Data { Song: { } song } opened)
        {
            OnClose();
            return;
        }
        reward.Show(Parts.CoverOf(song.coverUrl), 0, Words.Plain(song.songName), () =>
        {
            OnClose();
            opened.Play();
        }, "Battle.Notes.Play");
    }

    [Template(InfoPrefabs.path + nameof(NotesSongPopup))]
    private static void Build(Node node) => node.Add<NotesSongPopup>(view =>
    {
        view.reward = Reward.Build(node);
        node.AddBox("Why").PlaceMiddle(Anchor.Middle, 0, 720, 900, 60).AddLine("Battle.Notes.Opened", TypeScale.Text.Centred(), Palette.Ice);
        node.AddBox("Close").PlaceMiddle(Anchor.TopRight, -88, -88, 96, 96).AddRoundButton("close", view.OnClose);
    });
}
