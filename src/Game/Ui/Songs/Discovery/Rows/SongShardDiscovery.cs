using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>The songs that open with collected music notes, and how many notes the next one still needs.</summary>
public sealed class SongShardDiscovery : SongDiscoveryScrollview
{
    private Progress? SongShardUI;

    public override void Refresh()
    {
        datas = ConfigManager.Instance.configSongShard?.records ?? [];
        ShowCells(datas.Count, datas.Count);
        var options = ABTestManager.Instance.ABTestNextEvolution;
        if (!options.isUsingSongShard) return;
        if (SongShardUI == null)
        {
            SongShardUI = Box.AddPart<Progress>().Wide(360).At(Anchor.TopRight, -Space.Page - 460, -Section.Height / 2);
            SongShardUI.Box.Tappable(OnClickInfo).Reach = Space.ReachOf(SongShardUI.Box.Height);
        }
        SongShardUI.Show(PlayerDataService.Instance.GetPlayerData().SyncLocalData.CurrentSongShard, options.unlockShard);
    }

    public override void OnSeeAllClicked()
    {
        if (datas.Count == 0) return;
        base.OnSeeAllClicked();
        _layout.ShowSongList(Title, 0, 0, [.. datas], default, 0, skipAnim: false, "");
    }

    /// <summary>Tells what the notes are good for.</summary>
    private void OnClickInfo() => SceneManager.Instance.Tell("1128", Words.Of("Discovery.Notes", ABTestManager.Instance.ABTestNextEvolution.unlockShard));

    protected override RowKind Cells() => Cells<SongShardDiscoverItem>((cell, index) =>
    {
        cell.SetData(datas[index], _layout, _data);
        cell.SetTempPos(index + 1);
    });
}
