using Game.Config;
using Game.Kit;
using Game.Ui.Songs;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>All songs in the older menus, and those of them whose name or artist holds what the player writes.</summary>
public sealed class OlderSongSearch : Component
{
    private Page page = null!;
    private List<ConfigSongDataItem> songs = [];

    public static void Build(Page page) => page.Node.Add<OlderSongSearch>(search =>
    {
        search.page = page;
        page.AddHead<SearchField>().Show("Discovery.Search", search.Find);
        page.List.Kind = PartBoxes.Rows<SongCardUGUI>((card, index) => card.Show(search.songs[index], "search", index + 1));
        search.Find("");
    });

    private void Find(string text)
    {
        songs = ConfigManager.Instance.configSongData?.records.FindAll(song => Has(song.songName) || Has(song.singerName)) ?? [];
        page.List.Count = songs.Count;
        page.List.Refresh();
        if (songs.Count == 0) page.Empty.ShowNothingFound();
        else page.Empty.Hide();

        bool Has(string name) => name.Contains(text.Trim(), StringComparison.CurrentCultureIgnoreCase);
    }
}
