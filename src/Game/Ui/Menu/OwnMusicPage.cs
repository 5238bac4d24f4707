using Game.App;
using Game.Charts.OwnMusic;
using Game.Kit;
using Game.Ui.Songs;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>The songs that the player brought along, and the way to bring more.</summary>
public sealed class OwnMusicPage : SVView
{
    public const string Name = "OwnMusicPage";

    private Page page = null!;

    public override void OnSet(object? data) => Fill();

    protected override void Enabled()
    {
        base.Enabled();
        this.Hear(MessageBusType.LocalSongDataChanged, OnChanged);
    }

    private void OnChanged(Message message) => Fill();

    private void Fill()
    {
        var songs = LocalSong.LocalSongPackData?.songDataItems ?? [];
        page.List.Count = songs.Count;
        if (songs.Count == 0) page.Empty.Show("music", "OwnMusic.Empty", "OwnMusic.Empty.Advice");
        else page.Empty.Hide();
    }

    [Template(InfoPrefabs.path + Name)]
    private static void Build(Node node) => node.Add<OwnMusicPage>(view =>
    {
        view.page = Page.Build(node, "OwnMusic.Title", view.OnClose);
        view.page.List.Kind = PartBoxes.Rows<LocalSongPackItem>(static (row, index) => row.Setup(LocalSong.LocalSongPackData!.songDataItems[index], index + 1));
        view.page.AddAnswer("OwnMusic.Add", LocalSongPack.Import);
    });
}
