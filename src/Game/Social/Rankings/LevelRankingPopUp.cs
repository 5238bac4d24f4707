using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Nodes;

namespace Game.Social;

/// <summary>Opens the ranking of the song that was just played over its result.</summary>
public sealed class LevelRankingPopUp : SVView
{
    private Page page = null!;
    private SongLevelRanking ranking = null!;

    /// <param name="data">The song.</param>
    public override void OnSet(object? data)
    {
        if (data is not ConfigSongDataItem song) return;
        page.Header.Show(Words.Plain(song.songName));
        ranking.OnSet(song);
    }

    [Template(InfoPrefabs.path + nameof(Scenes.LevelRanking))]
    private static void Build(Node node) => node.Add<LevelRankingPopUp>(view =>
    {
        view.page = Page.Build(node, "Rank.Title", view.OnClose);
        view.ranking = SongLevelRanking.Build(view.page);
    });
}
